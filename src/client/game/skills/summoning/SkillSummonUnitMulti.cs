namespace Game;

/// <summary>Summons one at each of several places in turn.</summary>
public sealed class SkillSummonUnitMulti : SkillSummonUnit;
