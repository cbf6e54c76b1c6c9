namespace Game;

/// <summary>Leads the unit that has just been unlocked into the fleet.</summary>
public sealed class UIGuideFunction_FleetUnitLockDrag : FleetUnitDragStep
{
    protected override string unit => UIGuideFunction_FleetUnitLockClick.targetUnit;
}
