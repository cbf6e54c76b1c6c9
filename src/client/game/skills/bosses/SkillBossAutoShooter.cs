/*
 * Fires from each point at a fixed rate, at up to two enemies that it remembers between shots.
 * OnCasting counts down both timers, has FindTargets refill the slots when one is empty or dead,
 * and then calls FireAt for each point whose slot holds a living unit.
 */
namespace Game;

/// <summary>A stream of missiles at the two foremost enemies of the lane; the points take turns.</summary>
public sealed class SkillBossAutoShooter() : ShootingSkill("Missile", SkillMode.Passive)
{
    private const float searchInterval = 0.25f;
    private const float jitter = 30;

    /// <summary>Shots a second from each point.</summary>
    [Attr("fireRate")] public float fireRate;

    /// <summary>
    /// Even points shoot at slot 0, odd points at slot 1.
    /// </summary>
    private readonly Unit?[] targets = new Unit?[2];
    private List<SceneObject> firePoints = [];
    private float m_FireCooldown, _findCDTimer;

    protected override void OnNew()
    {
        base.OnNew();
        firePoints = PointsNamed("AutoFire");
    }

    protected override void OnInit() => Array.Clear(targets);

    protected override bool OnCasting()
    {
        m_FireCooldown -= Time.step;
        _findCDTimer -= Time.step;
        if (m_FireCooldown > 0) return true;
        // A rate of 4 gives a shot each 0.25 seconds; the addition keeps the rate even when frames
        // overshoot.
        m_FireCooldown += 1 / fireRate;
        if (!IsTarget(targets[0]) || !IsTarget(targets[1])) FindTargets();
        for (var i = 0; i < firePoints.Count; i++)
        {
            var enemy = targets[i % targets.Length];
            if (IsTarget(enemy)) FireAt(enemy!, firePoints[i].position);
        }
        return true;
    }

    private static bool IsTarget(Unit? enemy) => enemy != null && enemy.isAlive;

    private void FindTargets()
    {
        // While this wait runs, points whose target has died stay silent.
        if (_findCDTimer > 0) return;
        _findCDTimer = searchInterval;
        Array.Clear(targets);
        var found = 0;
        for (var node = enemiesOnLane?.First; node is not null && found < targets.Length; node = node.Next)
        {
            if (node.Value == null || !IsTarget(node.Value.unit)) continue;
            var enemy = node.Value.unit;
            // Slots fill in list order, so a single enemy takes slot 0 and the odd points do not
            // fire.
            if (MathF.Abs(enemy.position.y) <= QXConst.battleFaraway) targets[found++] = enemy;
        }
    }

    private void FireAt(Unit enemy, Vector3 from)
    {
        // Range counts along y alone; the sideways distance is ignored.
        if (MathF.Abs(enemy.position.y - from.y) > castDistance) return;
        var muzzle = KestMath.Z(from + EngineRandom.onUnitSphere * jitter, 0);
        // The direction starts from the point itself, not from the jittered muzzle, so the jitter
        // shifts a shot without turning it.
        Fire(Direction(from, enemy.position), muzzle, attackInfo);
    }
}
