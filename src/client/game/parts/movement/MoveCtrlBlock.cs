/*
 * Gives the agent that MoveCtrlAvoid runs a wish of full speed towards the destination, or none
 * until the hull faces it.
 */
namespace Game;

/// <summary>Turns to its destination, then drives there around other ships.</summary>
public sealed class MoveCtrlBlock : MoveCtrlAvoid
{
    protected override void SetUp(RVO2DController agent, Unit unit)
    {
        agent.neighbourDist = 100;
        agent.radius = unit.boundRadius * 0.5f;
    }

    protected override Vector3 Steer(MainFrame hull, Vector3 way) =>
        hull.RotateToDir(way) ? way.normalized * hull.engine.moveSpeedBuffed : default;

    protected override void UpdateWithoutBlock(MainFrame hull)
    {
        if (HasWay(hull, out var way) && hull.RotateToDir(way))
        {
            Drive(hull, way);
            return;
        }
        if (hull.moveToDestPos.z <= 0) Aim(hull);
        // With a target or a wanted facing the flame is only stopped, even where IdleFlame would
        // shut it down.
        if (hull._aimTarget != null || hull.m_FaceToDir.z > 0) hull.flameCtrl.Stop(FlameCtrl.MAIN);
        else IdleFlame(hull);
    }
}
