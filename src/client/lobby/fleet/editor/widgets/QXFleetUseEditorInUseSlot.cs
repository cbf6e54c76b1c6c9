namespace Game;

/// <summary>A place in the fleet that is being edited.</summary>
public sealed class QXFleetUseEditorInUseSlot : QX2FleetInUseSlot
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;
}
