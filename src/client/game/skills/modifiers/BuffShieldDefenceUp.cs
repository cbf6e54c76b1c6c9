/*
 * Fixes the gain in shield defence on init, adds it on start and takes the same number away on
 * cancel; a unit without a shield is left alone.
 */
namespace Game;

/// <summary>Raises the defence of the shield for a while.</summary>
public sealed class BuffShieldDefenceUp : Buff
{
    [Attr("shieldDefenceUpPercent")] public float percent;
    [Attr("shieldDefenceUpLimit", keep = true)] public float shieldDefenceUpLimit = 50;
    [Attr("effectTime")] public float effectTime;
    public int shieldDefenceUp;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Normal);

    protected override void OnInit()
    {
        duration = effectTime;
        // Taken from the defence at this moment, and later changes don't alter it: 60 percent,
        // capped at 50, of 80 gives 40.
        if (unitOn.shield != null) shieldDefenceUp = Percent.Of(Math.Min(percent, shieldDefenceUpLimit), unitOn.shield.defence);
    }

    protected override void OnStart()
    {
        if (unitOn.shield == null) return;
        unitOn.shield.defenceBuffAdd += shieldDefenceUp;
        ShowBad("ShieldDefenceUp");
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        if (unitOn.shield != null) unitOn.shield.defenceBuffAdd -= shieldDefenceUp;
    }
}
