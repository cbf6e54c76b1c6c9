namespace Game;

/// <summary>Waves of missiles that rain straight down the field from a line through each point.</summary>
public sealed class SkillBossMissileSector() : BossPointSkill("Missile", "SectorPoint")
{
    private const int width = 400;

    [Attr("circleCount")] public int circleCount;

    protected override void FireFrom(SceneObject point)
    {
        // Whole-number division: 5 missiles stand 100 apart, from -200 to 200. The test keeps a
        // single missile from dividing by zero.
        var gap = attackCount > 1 ? width / (attackCount - 1) : 0;
        for (var wave = 0; wave < circleCount; wave++)
            for (var i = 0; i < attackCount; i++)
            {
                var offset = new Vector3(gap * i - width / 2, 0);
                // Each missile lags its wave by up to a quarter of the spacing.
                var delay = Spacing(circleCount) * (wave + EngineRandom.Range(0, 0.25f));
                After(delay, (skill: this, point, offset), static shot => shot.skill.Launch(shot.point.position + shot.offset));
            }
    }

    private void Launch(Vector3 from) => Fire(-Vector3.up, from, Scattered());
}
