/*
 * Ties one card to one slot of the fleet: Put and Take change both the card and the arrangement,
 * while Reload only reads the arrangement back into the card. When a drag begins, slots that fit
 * grow and pulse and the others fade; its end undoes this. A drop comes through the base class to
 * Receive, which asks for a refusal before it swaps the entries.
 */
namespace Game;

/// <summary>A place in a fleet; what is dropped on it takes the place of what it holds, which goes where the other came from.</summary>
public class QX2FleetInUseSlot : FleetDropTarget, IQX2FleetItemSlot, IPointerClick
{
    private const float invitingScale = 1.15f;
    private const float growTime = 0.25f;
    private const float pulseDelay = 0.2f;
    private const float unfitAlpha = 0.5f;

    /// <summary>The only kind that it takes.</summary>
    [Authored] public GenericType type;
    [Authored] public int slotId;
    [Authored] public SceneObject prefabItemDragButton = null!;
    [Authored] public Image imageType = null!;

    public QX2FleetItemDragButton itemButton { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        itemButton = QX2FleetItemDragButton.Create(prefabItemDragButton, sceneObject, this);
        imageType.sprite = IconCacheManager.CommonIcon($"UnitType/{type}");
    }

    protected override void OnStart() => Reload();

    public QX2GenericSource Get() => itemButton.source ?? QX2GenericSource.EMPTY;

    public void Put(QX2GenericSource source)
    {
        Show(source);
        arrangement.SetUse(type, slotId, source);
    }

    public void Take()
    {
        Show(null);
        arrangement.SetUse(type, slotId, null);
    }

    public void Refresh() => itemButton.Refresh();

    public void OnPointerClick(PointerEvent e)
    {
        Play(QXAudio.UIButtonClick);
        arrangement.ChangeItemType(type);
    }

    protected override void OnItemTypeChange(GenericType type) => Reload();

    protected override void OnBeginDrag(QX2GenericSource source)
    {
        // The slot that the dragged card came from fades too, since it already holds that entry.
        var fits = source.type == type && source != Get();
        sceneObject.GetOrAdd<CanvasGroup>().alpha = fits ? 1 : unfitAlpha;
        if (!fits) return;
        imageDropHighlight.Pulse(pulseDelay);
        GrowTo(invitingScale);
        if (itemButton.isEmpty) itemButton.group.alpha = 0;
    }

    protected override void OnEndDrag(QX2GenericSource source)
    {
        base.OnEndDrag(source);
        // The base class also calls this from OnDisable, when there may be no card.
        if (itemButton == null) return;
        itemButton.group.alpha = sceneObject.GetOrAdd<CanvasGroup>().alpha = 1;
        GrowTo(1);
    }

    protected override void Receive(QX2FleetItemDragButton button)
    {
        if (button == itemButton || button.source!.type != type) return;
        // Ends the drag before anything is moved or refused, so the card's own OnEndDrag finds
        // nothing left to do and plays no second sound.
        button.Drop();
        // Both entries are read before either slot changes, since Put overwrites what Get returns.
        // If A is dropped here on B, this slot gets A and the slot that A came from is given B.
        var (incoming, previous) = (button.itemSlot.Get(), Get());
        if (Refuses(arrangement.DropRefusal(toList: false, type, slotId, incoming), this, QXAudio.UICancel)) return;
        Put(incoming);
        if (previous.isEmpty) button.itemSlot.Take();
        else button.itemSlot.Put(previous);
        Play(QXAudio.UIUnitUse);
    }

    private void Reload() => Show(arrangement.GetInUseSource(type, slotId));

    private void Show(QX2GenericSource? source)
    {
        itemButton.Show(source);
        // An empty slot must come as null: an EMPTY source would leave the type icon hidden.
        imageType.enabled = source is null;
    }

    private void GrowTo(float scale)
    {
        // Stops the tween still running under this id, so that after a short drag growing and
        // shrinking don't pull against each other.
        Tweens.Kill(this);
        Tweens.Scale(sceneObject, scale, growTime).Unscaled().Id(this);
    }
}
