namespace Game;

/// <summary>Points at the last unit that costs skill points.</summary>
public sealed class UIGuideFunction_SkillPointUnitTarget : BuildButtonTarget
{
    protected override IEnumerable<int> Candidates(QX2PlayerBuilding building) =>
        slots.Where(slot => building.unitBuildPoint[slot] < building.unitBuildSkillPoint[slot]);
}
