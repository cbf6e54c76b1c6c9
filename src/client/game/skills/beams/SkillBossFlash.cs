/*
 * Runs on the clock m_FireCooldown, which EndVolley winds up by cooldown + duration: once it has
 * fallen to duration the flashes strike in turn, and below zero the volley ends and the filter
 * forgets whom it struck. Without a list of enemies both clocks stand still.
 */
namespace Game;

/// <summary>Volleys of flashes, one point after another, each at an enemy that the volley hasn't struck yet if there is one.</summary>
public sealed class SkillBossFlash() : ShootingSkill("Flash", SkillMode.Passive)
{
    [Param("skillPointName")] public string skillPointName = "";

    private readonly List<AppointFlash> flashes = [];
    private readonly AttackUtils.AttackRangeFilter m_Filter = new();

    /// <summary>Seconds to the end of the volley.</summary>
    private float m_FireCooldown;

    /// <summary>Seconds to its next flash.</summary>
    private float _attackInterval;

    private int _curAttackPoint;

    protected override void OnNew()
    {
        base.OnNew();
        foreach (var point in PointsNamed(skillPointName)) flashes.Add(Mount<AppointFlash>(flyerTypeName, point, "Flash", depth: -1));
        foreach (var flash in flashes) flash.Init(unit!);
    }

    protected override bool OnCasting()
    {
        if (enemiesOnLane is not { } enemies) return true;
        m_FireCooldown -= Time.step;
        if (_attackInterval > 0) _attackInterval -= Time.step;
        if (m_FireCooldown <= duration && _attackInterval <= 0)
        {
            if (_curAttackPoint < flashes.Count) Strike(flashes[_curAttackPoint++], enemies);
            // With 4 flashes and a duration of 1 s the interval is 0.2 s, so they strike at about
            // 0, 0.2, 0.4 and 0.6 s and the rest stays empty. Adding instead of setting carries
            // over what a step overshoots.
            _attackInterval += duration / (flashes.Count + 1);
        }
        if (m_FireCooldown < 0) EndVolley();
        return true;
    }

    private void EndVolley()
    {
        _attackInterval = 0;
        _curAttackPoint = 0;
        // Added and not set, so that the time below zero counts towards the next volley.
        m_FireCooldown += cooldown + duration;
        m_Filter.Clear();
    }

    private void Strike(AppointFlash flash, KestLinkedList<QXUnitAI> enemies)
    {
        if (ChooseTarget(enemies) is not { } enemy) return;
        flash.sceneObject.up = Direction(flash.sceneObject.position, enemy.position);
        flash.Attack(unit!, enemy, attackInfo);
    }

    private Unit? ChooseTarget(KestLinkedList<QXUnitAI> enemies)
    {
        Unit? foremost = null;
        foreach (var enemy in enemies)
        {
            if (enemy == null || !enemy.unit.isAlive) continue;
            if (MathF.Abs(enemy.unit.position.y - unit!.position.y) >= castDistance) continue;
            if (m_Filter.Test(enemy.unit)) return enemy.unit;
            if (foremost == null) foremost = enemy.unit;
        }
        // With two enemies in reach and four flashes, the first two flashes take one each; the
        // others find both taken and get the first of the list.
        return foremost;
    }

    protected override void OnDelete()
    {
        flashes.ForEach(Unmount);
        flashes.Clear();
    }
}
