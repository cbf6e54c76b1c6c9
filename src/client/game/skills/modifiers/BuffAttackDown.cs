/*
 * Cuts the attack while attack values are being calculated, so cancelling only has to stop the
 * sparks.
 */
namespace Game;

/// <summary>Lowers the attack, and lets sparks run over the hull.</summary>
public sealed class BuffAttackDown : TimedDebuff
{
    [Attr("attackDownPercent")] public float downPercent;

    protected override void OnStart()
    {
        ShowBad("AttackDown");
        unitOn.StartHullDamage();
    }

    protected override void OnCancel(BuffCancelReason reason) => unitOn.StopHullDamage();

    /// <summary>
    /// The cut is measured on the original attack: 20 percent of 150 takes 30, whatever buffedInfo
    /// already holds.
    /// </summary>
    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) =>
        buffedInfo.attack -= Percent.RoundedUp(downPercent, orignInfo.attack);
}
