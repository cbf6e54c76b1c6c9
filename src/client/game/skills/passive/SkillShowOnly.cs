namespace Game;

/// <summary>Only has texts; the factory makes no skill of it.</summary>
public sealed class SkillShowOnly : SkillEmpty;
