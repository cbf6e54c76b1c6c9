namespace Game;

/// <summary>The groups of skills by which characteristics and texts tell them apart.</summary>
public enum SkillCategory
{
    None, Damage, Support, Modify, AttackEffect,
}
