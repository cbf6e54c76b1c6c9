namespace Game;

/// <summary>The kinds of target that a skill can be cast at.</summary>
public enum SkillTargetType
{
    SingleEnemy, Circle, Position, Direciton, Self, None,
}
