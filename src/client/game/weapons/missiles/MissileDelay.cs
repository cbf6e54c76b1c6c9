/*
 * Keeps a missile adrift with its main flame off after each OnInit; once Drift returns false,
 * OnStep lights the flame and leaves the flight to Missile.
 */
namespace Game;

/// <summary>Drifts for a while before its engine starts.</summary>
public sealed class MissileDelay : Missile
{
    private const float delay = 2;

    private float delayTimer;

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        delayTimer = delay;
        flame.Stop(FlameCtrl.MAIN);
    }

    protected override void OnStep()
    {
        if (Drift(ref delayTimer)) return;
        // Reached in each step after the drift, not just in the first.
        flame.Start(FlameCtrl.MAIN);
        base.OnStep();
    }
}
