/*
 * Subclasses fill firePoints through AddPoint. At each aimInterval OnCasting runs Aim, which turns
 * the busy beams to their targets and notes these in m_Filter, then offers the free lances enemies
 * that pass CanBeLanced and the filter; the subclass's Attack does the firing. The filter is
 * rebuilt at each look from the beams in attack.
 */
namespace Game;

/// <summary>Base of skills that keep several lances at each of their points and lay the free ones on the enemies of their lane.</summary>
public abstract class LanceSkill : ShootingSkill
{
    /// <summary>Lances at each point.</summary>
    [Attr("attackCount", keep = true)] public int attackCount;

    /// <summary>How many lances an enemy can get: with 0 any number, with 1 one of each point, else one of the whole skill.</summary>
    [Param("avoidAttackSameUnitLevel")] public int avoidAttackSameUnitLevel;

    protected readonly List<(SceneObject point, List<Lance> lances)> firePoints = [];

    private readonly AttackUtils.AttackRangeFilter m_Filter = new();
    private float m_FireTimer;

    protected LanceSkill(SkillMode mode, int attackCount, int avoidAttackSameUnitLevel) : base("Lance_1", mode)
    {
        this.attackCount = attackCount;
        this.avoidAttackSameUnitLevel = avoidAttackSameUnitLevel;
    }

    /// <summary>Seconds between two looks for targets.</summary>
    protected abstract float aimInterval { get; }

    /// <summary>
    /// Should make the lance busy at once: TakeTargets asks for a free one before each enemy and
    /// would otherwise move the same lance on to the next.
    /// </summary>
    protected abstract void Attack(Lance lance, Unit enemy);

    protected List<Lance> AddPoint(SceneObject point, string lanceName)
    {
        var lances = new List<Lance>();
        firePoints.Add((point, lances));
        // The number is settled here; raising attackCount later adds no lances.
        for (var i = 0; i < attackCount; i++) lances.Add(new Lance(Lance.MakeBeam(this, point, lanceName)));
        return lances;
    }

    protected override bool OnCasting()
    {
        m_FireTimer -= Time.step;
        if (m_FireTimer > 0) return true;
        m_FireTimer = aimInterval;
        if (enemiesOnLane is { } enemies) Aim(enemies);
        return true;
    }

    private void Aim(KestLinkedList<QXUnitAI> enemies)
    {
        m_Filter.Clear();
        var isPerPoint = avoidAttackSameUnitLevel == 1;
        // All points report their targets before any point picks, or the first could take an enemy
        // that a lance of a later point already holds.
        if (!isPerPoint)
            foreach (var (_, lances) in firePoints) FollowTargets(lances);
        foreach (var (point, lances) in firePoints)
        {
            if (isPerPoint)
            {
                m_Filter.Clear();
                FollowTargets(lances);
            }
            TakeTargets(point, lances, enemies);
        }
    }

    private void FollowTargets(List<Lance> lances)
    {
        foreach (var lance in lances)
        {
            if (!lance.beam.inAttack) continue;
            lance.beam.PointAt(lance.beam.target!.position);
            m_Filter.Add(lance.beam.target);
        }
    }

    private void TakeTargets(SceneObject point, List<Lance> lances, KestLinkedList<QXUnitAI> enemies)
    {
        foreach (var enemy in enemies)
        {
            // One pass lays at most one lance of a point on an enemy, so even at level 0 three
            // lances of a point need three looks to meet on a lone enemy.
            if (lances.Find(static lance => lance.isFree) is not { } free) return;
            if (enemy == null || !CanBeLanced(enemy.unit, point)) continue;
            if (avoidAttackSameUnitLevel != 0 && !m_Filter.Test(enemy.unit)) continue;
            free.beam.PointAt(enemy.unit.position);
            Attack(free, enemy.unit);
        }
    }

    private bool CanBeLanced(Unit enemy, SceneObject point)
    {
        if (enemy == null || !enemy.isAlive || enemy.isSpecial) return false;
        // Only the distance along the lane counts, ahead or behind, and exactly castDistance is
        // still in reach.
        return MathF.Abs(enemy.position.y - point.position.y) <= castDistance && !enemy.IsProjectByOtherShield();
    }

    protected override void OnDelete()
    {
        foreach (var lance in firePoints.SelectMany(point => point.lances)) Unmount(lance.beam);
        firePoints.Clear();
    }
}
