namespace Game;

/// <summary>Points at the unit that "unitName" names.</summary>
public sealed class UIGuideFunction_NameUnitTarget : BuildButtonTarget
{
    protected override IEnumerable<int> Candidates(QX2PlayerBuilding building) =>
        slots.Where(slot => building.unitInfos[slot]?.name == infoFunction.GetStr("unitName"));
}
