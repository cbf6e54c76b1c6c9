namespace Game;

/// <summary>The ships that are not in the fleet that is being edited.</summary>
public sealed class QXFleetUseEditorItemListView : QX2FleetItemListView
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;
}
