namespace Game;

/// <summary>A card of the editor; its window opens towards the middle of the screen, also for young players.</summary>
public sealed class QXFleetUseEditorItemDragButton : QX2FleetItemDragButton
{
    protected override FleetArrangement arrangement => QXFleetUseEditorUIEvent.arrangement;

    protected override void OpenWindow(bool inUse)
    {
        var point = KestPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var isUpper, sceneObject.uiRect!, 1, 0);
        OpenOwnWindow(point, hangs: isUpper);
    }
}
