/*
 * Offers the build places whose unit has light defence, from the highest place down, passing over
 * empty ones.
 */
namespace Game;

/// <summary>Points at the last light unit.</summary>
public sealed class UIGuideFunction_LightUnitTarget : BuildButtonTarget
{
    protected override IEnumerable<int> Candidates(QX2PlayerBuilding building) =>
        slots.Where(slot => building.unitInfos[slot] is { } unit && SimpleUnitDefine.GetDefenceType(unit.name) == DefenceType.Light);
}
