namespace Game;

/// <summary>The editor's list as a place to drop cards.</summary>
public sealed class QXFleetUseEditorItemListDrop : QX2FleetItemListDrop
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;
}
