/*
 * Adds a share of the attack whenever attack values are calculated, so nothing has to be undone
 * when the buff ends.
 */
namespace Game;

/// <summary>Raises the attack for a while.</summary>
public sealed class BuffAttackUp : Buff
{
    [Attr("attackUpPercent")] public float percent;
    [Attr("attackUpDuration")] public float attackUpDuration;
    [Param("textShow")] public string textShow = "AttackUp";

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Normal);
    protected override void OnInit() => duration = attackUpDuration;
    protected override void OnStart() => ShowGood(textShow);

    /// <summary>
    /// The share comes from orignInfo, so two raises of 10 percent on 200 add 20 each and don't
    /// compound.
    /// </summary>
    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) =>
        buffedInfo.attack += Percent.RoundedUp(percent, orignInfo.attack);
}
