namespace Game;

/// <summary>Has the editor's cards show their levels or their blueprints.</summary>
public sealed class QXFleetUseEditorLvl2BpSwitchButton : QXFleetLvl2BpSwitchButton
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;
}
