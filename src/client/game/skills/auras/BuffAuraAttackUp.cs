/*
 * Adds a percentage to the attack whenever an attack's numbers are worked out.
 */
namespace Game;

/// <summary>Raises the attack of those in an aura.</summary>
public class BuffAuraAttackUp : AuraBuff
{
    [Attr("attackUpPercent")] public float percent;
    [Param("textShow")] public string textShow = "AttackUp";

    protected override void OnStart() => ShowGood(textShow);

    /// <summary>
    /// The share is taken from the unbuffed attack, so several buffs add up and don't compound.
    /// </summary>
    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) =>
        buffedInfo.attack += Percent.RoundedUp(percent, orignInfo.attack);
}
