/*
 * Fixes the loss of shield defence on init, so that start and cancel move defenceBuffAdd by the
 * same number.
 */
namespace Game;

/// <summary>Lowers the defence of the shield.</summary>
public sealed class BuffDebShieldDefenceDown : TimedDebuff
{
    [Attr("shieldDefenceDownPercent")] public float percent;
    [Attr("defenceDownLimit", keep = true)] public float shieldDefenceDownLimit = 50;
    public int shieldDefenceDown;

    protected override void OnInit()
    {
        base.OnInit();
        // The limit caps the percentage, not the points: 70 percent with a limit of 50 takes 60
        // from a defence of 120.
        if (unitOn.shield != null) shieldDefenceDown = Percent.Of(Math.Min(percent, shieldDefenceDownLimit), unitOn.shield.defence);
    }

    protected override void OnStart()
    {
        if (unitOn.shield == null) return;
        unitOn.shield.defenceBuffAdd -= shieldDefenceDown;
        ShowBad("ShieldDefenceBroker");
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        if (unitOn.shield != null) unitOn.shield.defenceBuffAdd += shieldDefenceDown;
    }
}
