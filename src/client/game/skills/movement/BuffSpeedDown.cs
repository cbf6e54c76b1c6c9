/*
 * Fixes the loss of speed on init, applies it with an icon on start, and takes both back on
 * cancel.
 */
namespace Game;

/// <summary>Slows a ship down, which its bar shows.</summary>
public sealed class BuffSpeedDown : TimedDebuff
{
    /// <summary>
    /// Showing and hiding must use the same key, or the icon would stay.
    /// </summary>
    private const string icon = "MoveSpeedDown";

    [Attr("speedDownPercent")] public float percent;
    public int speedDown;

    protected override void OnInit()
    {
        base.OnInit();
        speedDown = Percent.Of(percent, unitOn.engine.moveSpeed);
    }

    protected override void OnStart()
    {
        unitOn.engine.moveSpeedBuffAdd -= speedDown;
        ShowBad("SpeedDown");
        // A unit without this component is slowed all the same.
        unitOn.sceneObject.Get<QXUnitAI>()?.HpBarIconShow(icon, "");
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        unitOn.engine.moveSpeedBuffAdd += speedDown;
        unitOn.sceneObject.Get<QXUnitAI>()?.HpBarIconHide(icon);
    }
}
