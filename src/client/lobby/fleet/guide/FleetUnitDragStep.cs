namespace Game;

/// <summary>Leads a standard unit from the list into the fleet; the player decides which one makes room.</summary>
public abstract class FleetUnitDragStep : FleetGuideStep
{
    /// <summary>The hand points at the first of these that the fleet has: a free place, then the ships that a beginner can best spare.</summary>
    private static readonly string[] spare = ["", "Human_Bomber", "Human_SmallTank"];

    protected abstract string unit { get; }

    public override void OnFocusCheck(KestUIGuideFocus[] focus)
    {
        var row = page.panelUnitInUseList;
        AimDrag(focus, () => CardOf(unit), () => SlotOf(row, ChooseSlot()));
        focus[1].choice = row;
    }

    public override bool LeaveCondition() => QXWorldData.fleetInUse.IsUnitInUse(unit);

    private static int ChooseSlot()
    {
        var inUse = QXWorldData.fleetInUse.units;
        return spare.Select(name => inUse.IndexOf(name)).FirstOrDefault(slot => slot >= 0, inUse.Count - 1);
    }
}
