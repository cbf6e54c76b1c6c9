/*
 * Starts a new sweep from each point whenever the cooldown, refilled with the duration, runs out.
 * OnCasting picks the direction of each sweep, Sweep plans its missiles one after another through
 * After, and Launch fires each of them.
 */
namespace Game;

/// <summary>Sweeps a fan of missiles to and fro from each point, without pause.</summary>
public sealed class SkillBossStrafe() : ShootingSkill("Missile", SkillMode.Passive)
{
    private const float fan = 90;
    private const int width = 160;

    [Attr("attackCount")] public int attackCount;
    private List<SceneObject> firePoints = [];
    private float m_FireCooldown;
    private bool isWayBack;

    protected override void OnNew()
    {
        base.OnNew();
        firePoints = PointsInBattle("Strafe");
    }

    protected override void OnInit() => WarmUp(1);

    protected override bool OnCasting()
    {
        if (!allowCast) return true;
        m_FireCooldown -= Time.step;
        if (m_FireCooldown > 0) return true;
        m_FireCooldown += duration;
        // Neighbouring points sweep against each other.
        for (var i = 0; i < firePoints.Count; i++) Sweep(firePoints[i], backwards: isWayBack != (i % 2 == 1));
        // Flipped once for all points, so neighbours stay opposed in the next sweep too.
        isWayBack = !isWayBack;
        return true;
    }

    private void Sweep(SceneObject point, bool backwards)
    {
        var last = attackCount - 1;
        var gap = last > 0 ? width / last : 0;
        for (var i = 0; i <= last; i++)
        {
            var place = backwards ? last - i : i;
            // With 4 missiles, place 0 gets -45 degrees and offset 80, place 3 gets 45 degrees and
            // offset -79, as the gap of 160 / 3 is cut to 53. A single missile keeps the point's
            // own direction.
            var angle = last > 0 ? fan / last * place - fan / 2 : 0;
            var direction = Turned(point.up, angle);
            var offset = width / 2 - gap * place;
            // The direction is fixed now, but Launch reads the position of the point when the
            // missile leaves, so shots follow a moving boss.
            After(Spacing(attackCount) * i, (skill: this, point, offset, direction),
                static shot => shot.skill.Launch(shot.point, shot.offset, shot.direction));
        }
    }

    private void Launch(SceneObject point, int offset, Vector3 direction) =>
        Fire(direction, point.position + point.right * offset, attackInfo);
}
