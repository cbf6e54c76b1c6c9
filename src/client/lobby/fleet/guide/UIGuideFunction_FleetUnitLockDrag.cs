namespace Game;

/// <summary>Leads the unit that has just been unlocked to the place of the first light unit, or else to the first one.</summary>
public sealed class UIGuideFunction_FleetUnitLockDrag : FleetUnitDragStep
{
    protected override string unit => UIGuideFunction_FleetUnitLockClick.targetUnit;

    protected override int ChooseSlot(List<string> inUse) =>
        Math.Max(inUse.FindIndex(name => name != "" && SimpleUnitDefine.GetDefenceType(name) == DefenceType.Light), 0);
}
