/*
 * Lets a card be lifted out of its slot, follow the pointer and fall back, and opens its window on
 * a click. OnBeginDrag asks MayLift, tells the arrangement and hangs the card under the drag area,
 * where OnDrag moves it. Drop puts it back under its old parent; it is called by the target that
 * receives the card, or else by OnEndDrag. The inDragging flag guards these stages, so a second
 * Drop does nothing.
 */
using KestUI;

namespace Game;

/// <summary>A card that is dragged between the slots of a fleet and the list; a click opens its info window.</summary>
public class QX2FleetItemDragButton : CatalogueCard, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    private const float windowDistance = 20;

    /// <summary>
    /// Must be set through Init before the card can be dropped, as targets read and write the entry
    /// through it.
    /// </summary>
    public IQX2FleetItemSlot itemSlot = null!;

    private SceneObject _orignParent = null!;

    public bool inDragging { get; private set; }

    public CanvasGroup group => sceneObject.GetOrAdd<CanvasGroup>();

    /// <summary>The editors of other fleets have subclasses that name another one.</summary>
    protected virtual FleetArrangement arrangement => QX2FleetUIEvent.arrangement;

    /// <summary>What it is dragged over, and doesn't leave.</summary>
    protected virtual UIRect dragArea => sceneObject.GetInParents<LobbyPagePanel>()!.sceneObject.uiRect!;

    public static QX2FleetItemDragButton Create(SceneObject template, SceneObject parent, IQX2FleetItemSlot slot)
    {
        var button = SceneObject.Instantiate(template, parent).Get<QX2FleetItemDragButton>()!;
        button.name = template.name;
        button.Init(slot);
        return button;
    }

    public void Init(IQX2FleetItemSlot srcSlot) => itemSlot = srcSlot;

    public void Show(QX2GenericSource? source) => ShowEntry(source ?? QX2GenericSource.EMPTY);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (inDragging || source is not { isEmpty: false }) return;
        var inUse = arrangement.IsInUse(source);
        Play(QXAudio.UIButtonClick);
        if (inUse) arrangement.ChangeItemType(source.type);
        OpenWindow(inUse);
    }

    public override void OperButton_OnClickDriverUp(KestButton button)
    {
        if (!arrangement.inDragging) base.OperButton_OnClickDriverUp(button);
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!MayLift())
        {
            e.CancelDrag();
            return;
        }
        // Slots reload when the kind changes, so this comes while the card still sits in its slot.
        if (arrangement.IsInUse(source!)) arrangement.ChangeItemType(source!.type);
        // The card travels under the pointer and would otherwise catch the drop meant for the
        // target beneath it; Drop turns this on again.
        group.blocksPointer = false;
        arrangement.BeginDrag(source!);
        inDragging = true;
        _orignParent = sceneObject.parent!;
        sceneObject.SetParent(dragArea.sceneObject);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!inDragging) return;
        var rect = sceneObject.uiRect!;
        // The parent is the drag area for as long as the drag lasts, so the pointer's position is
        // converted to that area's space and not to the slot's.
        sceneObject.localPosition = rect.parent!.FromScreen(e.position);
        PopupPlace.Clamp(rect);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        // A target that received the card has already called Drop, so the cancel sound below is
        // left for cards that no target received.
        if (!inDragging) return;
        Drop();
        Play(QXAudio.UICancel);
    }

    /// <summary>Ends the drag and returns to its slot; whoever takes the entry moves that, not the card.</summary>
    public virtual void Drop()
    {
        if (!inDragging) return;
        // Cleared first, so that a further Drop or OnDisable set off by the steps below returns at
        // once.
        inDragging = false;
        // Position and scale are local, so they can be reset to the slot's own place only after
        // the card is back under its parent.
        sceneObject.SetParent(_orignParent);
        (sceneObject.localPosition, sceneObject.localScale) = (Vector3.zero, Vector3.one);
        arrangement.EndDrag(source!);
        group.blocksPointer = true;
    }

    protected override void OnDisable()
    {
        // A card disabled in the middle of a drag must not leave its entry marked as dragged. It
        // goes home if its parent still exists; otherwise only the shared mark is cleared.
        if (!inDragging) return;
        if (_orignParent != null && Alive(this)) Drop();
        else arrangement.sourceDragging = null;
    }

    protected virtual void OpenWindow(bool inUse)
    {
        // Cards in the fleet and cards in the list get opposite vertical directions, -1 and 1.
        var point = KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, inUse ? -1 : 1), windowDistance);
        if (!isSecret) OpenOwnWindow(point, hangs: inUse);
    }

    protected override void OnUnlocked() => arrangement.ChangeItemType(source?.type ?? arrangement.curItemType);

    protected override void OpenDriverList(QX2GenericSource entry) => QX2DriverListPanel.ShowSubWindowSwitchMask(
        entry, _ => arrangement.OnDriverList(isOpen: true), () => arrangement.OnDriverList(isOpen: false));

    private bool MayLift()
    {
        // The pattern fails on null too, which is what lets OnBeginDrag use the source without a
        // check. The arrangement is asked only about entries that pass; the others just get the
        // error sound.
        if (source is { isInFleet: true, type: not GenericType.Base })
            return !FleetWidget.Refuses(arrangement.DragRefusal(source), this, QXAudio.UIError);
        Play(QXAudio.UIError);
        return false;
    }
}
