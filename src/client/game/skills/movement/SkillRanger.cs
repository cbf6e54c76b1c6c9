namespace Game;

/// <summary>Lets its ship sprint and dodge until its first shot.</summary>
public sealed class SkillRanger() : BuffGivingSkill<BuffRanger>("Ranger");
