namespace Game;

/// <summary>Leads the first flagship to the place of the bomber, or else to the last one.</summary>
public sealed class UIGuideFunction_FleetSkillUnitDrag : FleetUnitDragStep
{
    private const int lastSlot = 3;

    protected override string unit => firstFlagship;

    protected override int ChooseSlot(List<string> inUse) => inUse.IndexOf("Human_Bomber") is >= 0 and var slot ? slot : lastSlot;
}
