/*
 * Flies at minSpeed until age reaches speedChangeTimer, then jumps to maxSpeed without a ramp.
 * OnStep sets the speed before the base step, so it counts in that same step.
 */
namespace Game;

/// <summary>Leaves slowly and changes to its full speed after some real time.</summary>
public sealed class MissileSpeed : Missile
{
    [Param("minScale")] private float minSpeed = 200;
    [Param("maxScale")] private float maxSpeed = 800;
    [Param("scaleTime")] private float speedChangeTimer = 2;

    private float age;

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        // Set after the base call, so it replaces any speed set there.
        speed = minSpeed;
        age = 0;
    }

    protected override void OnStep()
    {
        age += Time.unscaledStep;
        if (age >= speedChangeTimer) speed = maxSpeed;
        base.OnStep();
    }
}
