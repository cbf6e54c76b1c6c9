namespace Game;

/// <summary>The wind that tears at heavy ships.</summary>
public sealed class SkillEventWind2() : WindSkill(DefenceType.Heavy);
