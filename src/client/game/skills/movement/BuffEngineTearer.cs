/*
 * Takes a share of the engine's speed and starts smoke on start, and reverses both on cancel.
 */
namespace Game;

/// <summary>Slows a ship down and makes it smoke.</summary>
public sealed class BuffEngineTearer : TimedDebuff
{
    [Attr("speedDownPercent")] public float speedDownPercent;
    public int speedSlowDown;

    protected override void OnStart()
    {
        // Kept in a field because moveSpeed may differ by the time of the cancel, which must
        // return exactly this number.
        speedSlowDown = Percent.Of(speedDownPercent, unitOn.engine.moveSpeed);
        unitOn.engine.moveSpeedBuffAdd -= speedSlowDown;
        unitOn.StartSmoke();
        ShowBad("EngineTearer");
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        unitOn.engine.moveSpeedBuffAdd += speedSlowDown;
        unitOn.StopSmoke();
    }
}
