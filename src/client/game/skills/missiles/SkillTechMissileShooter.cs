/*
 * Schedules its missiles at the cast, but aims each one only when it leaves.
 */
namespace Game;

/// <summary>A few missiles at its target, passing it by turns on the left and the right at first.</summary>
public sealed class SkillTechMissileShooter() : ShootingSkill("PositionAOEMissile")
{
    private const float angle = 10;

    [Attr("attackCount", keep = true)] public int attackCount = 1;

    protected override void OnNew()
    {
        base.OnNew();
        forbidAvoid = true;
    }

    protected override void OnStartCast()
    {
        for (var i = 0; i < attackCount; i++)
        {
            PlayFireSound();
            var turn = i % 2 == 0 ? angle : -angle;
            // Each delay counts from the cast, not from the missile before, so all later ones
            // leave within 0.2 to 0.4 and may swap order.
            var delay = i == 0 ? 0 : EngineRandom.Range(0.2f, 0.4f);
            After(delay, (skill: this, turn), static shot => shot.skill.Launch(shot.turn));
        }
    }

    private void Launch(float turn)
    {
        var info = Scattered(turnSpread: 0.1f);
        // Checked at launch, because the target may have died during the delay; the missile then
        // flies ahead without a lock.
        info.targetLocked = target?.single.Living() is { isAlive: true } enemy ? enemy : null;
        var ahead = info.targetLocked != null ? Direction(unit!.position, info.targetLocked.position) : unit!.up;
        var direction = Turned(ahead, turn);
        Fire(direction, unit.position + direction * unit.boundRadius, info);
    }
}
