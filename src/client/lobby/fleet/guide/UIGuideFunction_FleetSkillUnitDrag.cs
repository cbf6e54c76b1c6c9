namespace Game;

/// <summary>Leads the first flagship into the fleet.</summary>
public sealed class UIGuideFunction_FleetSkillUnitDrag : FleetUnitDragStep
{
    protected override string unit => firstFlagship;
}
