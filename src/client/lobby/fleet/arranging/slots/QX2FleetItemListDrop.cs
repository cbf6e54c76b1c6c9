/*
 * Takes a card dropped on the list out of the fleet: Receive ends the drag, asks for a refusal,
 * empties the slot and reloads the view. Tips and pulse show during a drag, whatever is dragged.
 */
namespace Game;

/// <summary>The list as a place to drop cards: what comes from the fleet leaves it.</summary>
public class QX2FleetItemListDrop : FleetDropTarget
{
    [Authored] public QX2FleetItemListView view = null!;
    [Authored] public SceneObject panelDropTips = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        panelDropTips.SetActive(false);
    }

    protected override void OnBeginDrag(QX2GenericSource source)
    {
        panelDropTips.SetActive(true);
        imageDropHighlight.Pulse();
    }

    protected override void OnEndDrag(QX2GenericSource source)
    {
        base.OnEndDrag(source);
        panelDropTips.Living()?.SetActive(false);
    }

    protected override void Receive(QX2FleetItemDragButton button)
    {
        button.Drop();
        var source = button.itemSlot.Get();
        if (Refuses(arrangement.DropRefusal(toList: true, GenericType.Base, -1, source), this, QXAudio.UICancel)) return;
        // A card that came from the list has nothing to leave, so it just falls back.
        if (!arrangement.IsInUse(source)) return;
        // The slot is emptied before the reload, so that the list can offer the entry again.
        button.itemSlot.Take();
        view.Reload();
        Play(QXAudio.UIUnitUse);
    }
}
