namespace Game;

/// <summary>Points at the costliest unit that the player's build points pay for, with one to spare.</summary>
public sealed class UIGuideFunction_BuildPointUnitTarget : BuildButtonTarget
{
    protected override IEnumerable<int> Candidates(QX2PlayerBuilding building) =>
        from slot in slots
        let cost = building.unitBuildPoint[slot]
        where building.unitBuildSkillPoint[slot] < cost && cost < building.point
        orderby cost descending
        select slot;
}
