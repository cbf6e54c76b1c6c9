/*
 * Casts a ray from its mounted lance every 0.2 seconds and lets the lance attack the first
 * suitable unit that the ray has met. OnNew mounts the lance at the first point found; without a
 * point there is no lance and OnUpdate skips Burn. Burn keeps the picked target between picks,
 * while PickTarget and FirstShip choose a new one.
 */
namespace Game;

/// <summary>One lance along a fixed line, which burns the first ship that crosses it.</summary>
public sealed class SkillBossRayLance() : ShootingSkill("Lance_1", SkillMode.Passive)
{
    private const float pickInterval = 0.2f;

    /// <summary>
    /// Shared by the instances of this class, so its content counts only within one call of
    /// PickTarget.
    /// </summary>
    private static readonly Hit[] hits = new Hit[256];

    [Param("firePoint")] public string skillPointName = "LancePoint";

    private readonly TargetPick _targetPick = new();
    private AppointLance? m_MyLance;
    private Unit? _attackTarget;
    private float pickTimer;

    protected override void OnNew()
    {
        base.OnNew();
        if (PointsInBattle(skillPointName) is [var point, ..]) m_MyLance = Lance.MakeBeam(this, point, "Lance");
    }

    protected override void OnInit()
    {
        WarmUp(1);
        _attackTarget = null;
        pickTimer = 0;
    }

    public override void OnUpdate()
    {
        if (allowCast && m_MyLance != null) Burn(m_MyLance);
        base.OnUpdate();
    }

    private void Burn(AppointLance lance)
    {
        if (pickTimer <= 0)
        {
            _attackTarget = PickTarget(lance.sceneObject);
            pickTimer = pickInterval;
        }
        pickTimer -= Time.step;
        // A running attack is left to finish, and the target is checked again because it may have
        // died since the last pick.
        if (!lance.inAttack && _attackTarget != null && _attackTarget.isAlive) lance.Attack(_attackTarget, attackInfo, duration);
    }

    private Unit? PickTarget(SceneObject from)
    {
        var count = Contacts.Ray(from.position, from.up, castDistance, LayerManager.GetLayer(unit!).oppUnitMask, hits);
        var ship = FirstShip(hits.AsSpan(0, count));
        // What stayed in here would keep its whole battle in memory.
        Array.Clear(hits, 0, count);
        return ship;
    }

    private Unit? FirstShip(ReadOnlySpan<Hit> crossed)
    {
        // The order is the one in which Contacts.Ray has filled the buffer; special units and
        // buildings are passed over.
        foreach (ref readonly var hit in crossed)
        {
            if (!_targetPick.From(hit)) continue;
            var other = _targetPick.ownUnit!;
            if (!other.isSpecial && other.defenceType != DefenceType.Building) return other;
        }
        return null;
    }

    protected override void OnDelete() => Unmount(m_MyLance);
}
