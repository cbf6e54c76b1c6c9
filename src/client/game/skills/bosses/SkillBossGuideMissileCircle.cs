namespace Game;

/// <summary>A ring of missiles around each point.</summary>
public sealed class SkillBossGuideMissileCircle() : BossPointSkill("Missile", "CirclePoint")
{
    protected override void FireFrom(SceneObject point) => FireRing(point.position, attackCount);
}
