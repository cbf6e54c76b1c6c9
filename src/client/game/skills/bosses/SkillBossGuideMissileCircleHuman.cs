/*
 * Plans all glows and rings of a cast at once, from the moment the cast starts. OnStartCast starts
 * the glow, lets the base class call FireFrom for each point, and books the end of the glow.
 */
namespace Game;

/// <summary>Several rings of missiles, each announced by a glow of the hull.</summary>
public sealed class SkillBossGuideMissileCircleHuman() : BossPointSkill("Missile", "CirclePoint")
{
    /// <summary>Seconds from the cast to the first glow, and from each glow to its ring.</summary>
    private const float warning = 0.5f;

    private const int glowFaction = 3;

    [Attr("circleCount")] public int circleCount;
    [Attr("circleTimeInterval")] public float circleTimeInterval;
    private UnitGlow? glow;

    private Action endGlow => field ??= () => glow.Living()?.GlowEnd(circleTimeInterval);

    protected override void OnInit()
    {
        glow = unit!.sceneObject.Get<UnitGlow>();
        glow.Living()?.Init(glowFaction);
    }

    public override void OnUpdate()
    {
        // The base update is not called: this method itself tries the cast and drives the states.
        if (unit == null || !unit.isAlive || unit.isForbidSkill) return;
        Cast();
        m_States.OnUpdate();
    }

    protected override void OnStartCast()
    {
        glow.Living()?.GlowStart(warning, -1);
        base.OnStartCast();
        // With an interval of 1 and 3 rings, glows come at 0.5, 1.5 and 2.5 seconds, rings at 1, 2
        // and 3, and the end at 3.5.
        Tweens.Call(circleTimeInterval * circleCount + warning, endGlow).Unscaled();
    }

    protected override void FireFrom(SceneObject point)
    {
        for (var ring = 0; ring < circleCount; ring++)
        {
            var glowTime = warning + ring * circleTimeInterval;
            After(glowTime, this, static skill => skill.glow.Living()?.Glow(skill.circleTimeInterval));
            After(glowTime + warning, (skill: this, point), static at => at.skill.FireRing(at.point.position, at.skill.attackCount));
        }
    }
}
