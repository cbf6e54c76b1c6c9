namespace Game;

/// <summary>Wanders in curves towards the enemy, then dives on its target and bursts into an area attack.</summary>
public class MissileCruise : MissileAOE
{
    private const float diveSpeed = 3, diveTurn = 4;

    /// <summary>A waypoint as near as this is reached.</summary>
    private const float arrived = 5;

    /// <summary>The missile wanders at least the first time, and with a target at most the second.</summary>
    [Param("readyTimeMin")] private float readyTimeMin = 0.5f;
    [Param("readyTimeMax")] private float readyTimeMax = 1.5f;
    [Param("randomDelayTime")] private float randomDelayTime = 0.5f;

    /// <summary>In between it dives once the target is nearer than its range less this part.</summary>
    [Param("readyDistanceRate")] private float readyDistanceRate = 0.2f;

    private Drone2Effect? effect;
    private Vector2 randomTarget;
    private float readyTimer, readyTargetDistance;

    /// <summary>The side of the next waypoint, 1 or -1.</summary>
    private int side;
    private bool attackState;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        effect = FindSignal();
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        readyTimer = -EngineRandom.Range(0, randomDelayTime);
        readyTargetDistance = EngineRandom.Range(0.8f, 1.2f) * distance * (1 - readyDistanceRate);
        side = EngineRandom.value < 0.5f ? 1 : -1;
        attackState = false;
        _SetNewRandomTarget();
        if (effect != null) effect.SetDurationSlow();
    }

    protected override MissileType KindOf(AttackInfo info) => MissileType.GuideAuto;

    private void _SetNewRandomTarget()
    {
        var ahead = destTarget == null || destTarget.isVeryLarge ? sceneObject.up : destTarget.position - sceneObject.position;
        var heading = Angle.Of(ahead) - EngineRandom.Range(20f, 40f) * side;
        randomTarget = (Vector2)sceneObject.position + Angle.Direction(heading) * EngineRandom.Range(300f, 400f);
        side = -side;
    }

    protected override void OnStep()
    {
        if (!isChasing)
        {
            FindTarget();
            _SetNewRandomTarget();
        }
        if (!attackState) GetReady();
        if (!attackState) Wander();
        else if (isChasing) KestDir2D.RotateToDir(wayToTarget, sceneObject, diveTurn * rotateSpeed);
        direction = sceneObject.up with { z = 0 };
        Fly(attackState ? diveSpeed * speed : speed);
        if (leftDistance < 0 || collided) SelfDestory();
    }

    private void GetReady()
    {
        readyTimer += Time.step;
        if (readyTimer <= readyTimeMin || !isChasing) return;
        attackState = readyTimer > readyTimeMax
            || KestDir2D.DistanceLessThan(sceneObject.position, destTarget!.position, readyTargetDistance);
        if (attackState && effect != null) effect.SetDurationFast();
    }

    private void Wander()
    {
        var way = randomTarget - (Vector2)sceneObject.position;
        if (Vector2.Dot(sceneObject.up, way) <= 0 || way.length < arrived) _SetNewRandomTarget();
        KestDir2D.RotateToDir(way, sceneObject, rotateSpeed);
    }
}
