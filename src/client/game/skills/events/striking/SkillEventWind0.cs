namespace Game;

/// <summary>The wind that tears at light ships.</summary>
public sealed class SkillEventWind0() : WindSkill(DefenceType.Light);
