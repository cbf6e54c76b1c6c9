namespace Game;

/// <summary>What a skill is cast at.</summary>
public enum SkillTargetType
{
    SingleEnemy, Circle, Position, Direciton, Self, None,
}
