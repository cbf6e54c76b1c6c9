namespace Game;

/// <summary>The wind that tears at middle ships.</summary>
public sealed class SkillEventWind1() : WindSkill(DefenceType.Middle);
