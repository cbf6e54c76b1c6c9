/*
 * Mounts a ray at each named point and fires them in bursts whenever its own cooldown runs out.
 * OnUpdate plans the shots of a whole cycle at once through After.
 */
namespace Game;

/// <summary>Piercing rays, each of which fires once in each third of a cycle's duration.</summary>
public sealed class SkillBossRayLaser() : ShootingSkill("RayLaser")
{
    private const int waves = 3;

    [Param("skillPointName")] public string skillPointName = "";

    private readonly List<RayPierce> rays = [];
    private float m_FireCooldown;

    protected override void OnNew()
    {
        base.OnNew();
        foreach (var point in PointsInBattle(skillPointName)) rays.Add(Mount<RayPierce>(flyerTypeName, point, "Ray"));
        foreach (var ray in rays) ray.Init(unit!);
    }

    protected override void OnInit() => WarmUp(1);

    public override void OnUpdate()
    {
        if (!allowCast || enemiesOnLane is null) return;
        m_FireCooldown -= Time.step;
        // Adding the cooldown, rather than setting it, carries the overshoot of a frame into the
        // next cycle.
        if (m_FireCooldown >= 0) return;
        m_FireCooldown += cooldown;
        for (var wave = 0; wave < waves; wave++)
            foreach (var ray in rays)
            {
                // With a duration of 3, wave 1 falls at a random moment between 1 and 2 seconds,
                // drawn anew for each ray.
                var delay = duration / waves * (wave + EngineRandom.value);
                After(delay, (ray, attackInfo), static shot => shot.ray.Living()?.Attack(shot.attackInfo));
            }
    }

    protected override void OnDelete()
    {
        rays.ForEach(Unmount);
        rays.Clear();
    }
}
