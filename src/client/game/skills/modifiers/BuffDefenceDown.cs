/*
 * Fixes the loss of hull defence on init, takes it off on start and returns the same number on
 * cancel.
 */
namespace Game;

/// <summary>Lowers the defence of the hull.</summary>
public sealed class BuffDefenceDown : TimedDebuff
{
    [Attr("defenceDownPercent")] public float percent;
    [Attr("defenceDownLimit", keep = true)] public float defenceDownLimit = 50;
    public int defenceDown;

    protected override void OnInit()
    {
        base.OnInit();
        // The smaller percentage wins: 30 stays 30 under a limit of 50, but 65 becomes 50.
        defenceDown = Percent.Of(Math.Min(percent, defenceDownLimit), unitOn.defence);
    }

    protected override void OnStart()
    {
        unitOn.defenceBuffAdd -= defenceDown;
        ShowBad("DefenceBroker");
    }

    protected override void OnCancel(BuffCancelReason reason) => unitOn.defenceBuffAdd += defenceDown;
}
