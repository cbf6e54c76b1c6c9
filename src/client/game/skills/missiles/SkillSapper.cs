/*
 * Looks for a siege target whenever it is ready, and casts by itself once one is in range.
 */
namespace Game;

/// <summary>Siege shots that are only fired at the enemy's base or turret.</summary>
public sealed class SkillSapper() : ShootingSkill("Missile")
{
    private List<SceneObject> firePoints = [];

    protected override void OnNew()
    {
        base.OnNew();
        forbidAvoid = true;
        firePoints = PointsInBattle("SkillPoint");
    }

    public override void OnUpdate()
    {
        if (GetSkillState() == SkillState.Ready && ai.Living() is { } own)
        {
            // The base goes first; a turret is tried only without one.
            attackInfo.targetLocked = own.IsEnemyBaseInRange(castDistance) ?? own.IsEnemyTurretInRange(castDistance);
            if (attackInfo.targetLocked != null) Cast();
        }
        // Runs with or without a cast, so the states keep advancing.
        m_States.OnUpdate();
    }

    protected override void OnStartCast()
    {
        // All points share one attack and thus one locked target.
        foreach (var point in firePoints) Fire(point.up, point.position, attackInfo);
    }
}
