namespace Game;

/// <summary>The tab that has the editor's list show one kind of ships.</summary>
public sealed class QXFleetUseEditorTypeButton : QX2FleetItemTypeButton
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;
}
