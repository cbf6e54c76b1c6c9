/*
 * Takes half of the original attack off the buffed one, so what other buffs add is not halved.
 */
namespace Game;

/// <summary>Halves the attack.</summary>
public sealed class BuffEventAttackDown : Buff
{
    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Special);

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) =>
        buffedInfo.attack -= Percent.RoundedUp(50, orignInfo.attack);
}
