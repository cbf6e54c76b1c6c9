namespace Game;

/// <summary>Marks a unit that waits for the others when it is far ahead; its AI looks for this skill.</summary>
public sealed class SkillPartGuardModule : SkillEmpty;
