namespace Game;

/// <summary>Leads a standard unit from the list into the fleet, and ends the step when it is there.</summary>
public abstract class FleetUnitDragStep : FleetGuideStep
{
    private int slotId;

    protected abstract string unit { get; }

    /// <summary>The place that the unit is to take among those in use.</summary>
    protected abstract int ChooseSlot(List<string> inUse);

    public override void OnFocusCheck(KestUIGuideFocus[] focus)
    {
        slotId = ChooseSlot([.. QXWorldData.fleetInUse.units]);
        AimDrag(focus, () => CardOf(unit), () => SlotOf(page.panelUnitInUseList, slotId));
    }

    public override bool LeaveCondition() => QX2FleetUIEvent.arrangement.GetInUseSource(GenericType.Unit, slotId)?.name == unit;
}
