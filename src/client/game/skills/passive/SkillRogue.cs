namespace Game;

/// <summary>Makes the first shot of each life an ambush.</summary>
public sealed class SkillRogue() : BuffGivingSkill<BuffRogue>("Rogue");
