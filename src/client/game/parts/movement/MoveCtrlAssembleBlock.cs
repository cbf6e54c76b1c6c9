namespace Game;

/// <summary>Drives where it is heading while it turns, and around other large ships.</summary>
public sealed class MoveCtrlAssembleBlock : MoveCtrlAvoid
{
    /// <summary>On which assembled units avoid each other.</summary>
    private const int agentLayer = 4;

    private const float slowest = 50;

    protected override void SetUp(RVO2DController agent, Unit unit)
    {
        var shield = unit.shieldInfo;
        agent.layer = agentLayer;
        agent.collidesWith = agentLayer;
        agent.radius = shield.shieldRadiusXFromMainframe;
        agent.neighbourDist = shield.shieldRadiusXFromMainframe + 500;
        agent.center = new Vector3(shield.shieldOffsetXFromMainframe, shield.shieldOffsetYFromMainframe);
    }

    protected override Vector3 Steer(MainFrame hull, Vector3 way) =>
        hull.m_myUnit!.up * MathF.Max(hull.engine.moveSpeedBuffed * TurnShare(hull, way), slowest);

    protected override void UpdateWithoutBlock(MainFrame hull)
    {
        if (HasWay(hull, out var way))
        {
            Drive(hull, way, TurnShare(hull, way));
            return;
        }
        if (hull.moveToDestPos.z <= 0) FaceOrHandOverTarget(hull);
        IdleFlame(hull);
    }

    /// <summary>The block's weapons turn to the target themselves.</summary>
    protected override void Aim(MainFrame hull)
    {
        if (!HandOverTarget(hull)) Face(hull);
    }

    /// <summary>The block drives at half its speed until it faces its way.</summary>
    private static float TurnShare(MainFrame hull, Vector3 way) => hull.RotateToDir(way) ? 1 : 0.5f;
}
