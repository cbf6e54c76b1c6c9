namespace Game;

/// <summary>
/// Lets an avoidance agent move the unit, so that it flows around others. One that is stuck steers aside until it is free.
/// </summary>
public abstract class MoveCtrlAvoid : MainFrame.MoveCtrl
{
    /// <summary>Slower than this among others, a unit counts as blocked.</summary>
    private const float blockedSpeed = 50;

    public RVO2DController controller = null!;

    /// <summary>To which side it steers when it is blocked.</summary>
    public float turnAngleWhenBlocked;

    public override void OnInit(MainFrame hull)
    {
        controller = hull.m_myUnit!.sceneObject.Add<RVO2DController>();
        controller.enableRotation = false;
        turnAngleWhenBlocked = EngineRandom.Range(0, 2) == 1 ? -30 : 30;
        SetUp(controller, hull.m_myUnit);
    }

    protected abstract void SetUp(RVO2DController agent, Unit unit);

    /// <summary>How fast and in which direction it wants to go; none while it can't.</summary>
    protected abstract Vector3 Steer(MainFrame hull, Vector3 way);

    /// <summary>Goes straight on, as avoidance is switched off.</summary>
    protected abstract void UpdateWithoutBlock(MainFrame hull);

    public override void OnUpdate(MainFrame hull)
    {
        var wasBlocked = hull.isBlocked;
        hull.Rest();
        if (!blockEnable)
        {
            UpdateWithoutBlock(hull);
            return;
        }
        controller.maxSpeed = hull.engine.moveSpeedBuffed;
        var wish = HasWay(hull, out var way) ? Steer(hull, way) : default;
        if (hull.moveToDestPos.z <= 0) Aim(hull);
        controller.desiredVelocity = wasBlocked ? KestDir2D.Rotate(wish, -turnAngleWhenBlocked) : wish;
        if (wish != default)
        {
            hull.speed = controller.velocity.length;
            hull.velocity = controller.velocity;
            hull.inMoving = true;
        }
        if (hull.speed > controller.maxSpeed * 0.25f) hull.flameCtrl.Start(FlameCtrl.MAIN);
        else IdleFlame(hull);
        hull.isBlocked = hull.inMoving && controller.neighbourCount > 0 && hull.speed < blockedSpeed;
    }

    public override void OnUpdateStop(MainFrame hull)
    {
        base.OnUpdateStop(hull);
        controller.desiredVelocity = default;
    }

    public override void OnBlockEnable(MainFrame hull, bool yes) => controller.enabled = blockEnable = yes;

    public override void OnStartTeleport(MainFrame hull)
    {
        controller.enabled = false;
        base.OnStartTeleport(hull);
    }

    public override void OnEndTeleport(MainFrame hull, Vector3 pos, Vector3 face)
    {
        base.OnEndTeleport(hull, pos, face);
        Resume(pos);
    }

    public override void OnReset(MainFrame hull, Vector3 pos, float faceAngle)
    {
        base.OnReset(hull, pos, faceAngle);
        Resume(pos);
    }

    private void Resume(Vector3 pos)
    {
        controller.enabled = blockEnable;
        controller.Teleport(pos);
    }

    public override void OnFree(MainFrame hull)
    {
        controller.enabled = false;
        base.OnFree(hull);
    }
}
