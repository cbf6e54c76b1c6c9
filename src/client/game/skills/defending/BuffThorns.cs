/*
 * Fires a missile from the unit when its hull is damaged by a living attacker within reach. OnInit
 * prepares the missile's attack once, and OnDamageBy uses it for each shot.
 */
namespace Game;

/// <summary>Sends a missile of its skill off in some direction for each hit on the hull from nearby.</summary>
public sealed class BuffThorns : Buff
{
    private const int directions = 12;
    private const float offset = 50;

    private SkillThorns? skill;
    private AttackInfo missile = null!;

    protected override void OnNew()
    {
        SetKind(BuffGainType.Buf, BuffGetMode.Normal);
        attackByEffect = true;
    }

    protected override void OnInit()
    {
        skill = srcSkill as SkillThorns;
        if (skill is null) return;
        // A copy keeps the two changes below out of the skill's own attack info.
        missile = skill.attackInfo.Copy();
        missile.srcBuff = this;
        missile.triggerAttackOnEffect = false;
    }

    public override void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (skill is null || attacker == null || !attacker.isAlive) return;
        // Only the vertical distance counts, however far away the attacker is sideways.
        if (MathF.Abs(attacker.position.y - unitOn.position.y) >= skill.radius) return;
        // Twelve directions give steps of 30 degrees, regardless of where the attacker is.
        var direction = QXUtils.AngleToDir(360 / directions * KestRandom.Range(0, directions));
        BulletManager.CreateBullet(skill.flyerTypeName, direction, unitOn.position + direction * offset, unitOn, missile);
    }
}
