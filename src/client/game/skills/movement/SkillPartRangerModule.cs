namespace Game;

/// <summary>Lets an assembled unit sprint until its first shot.</summary>
public sealed class SkillPartRangerModule() : BuffGivingSkill<BuffRangerModule>("RangerModule");
