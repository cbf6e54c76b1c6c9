namespace Game;

/// <summary>A place onto which cards are dropped; it pulses while one that fits is dragged.</summary>
public abstract class FleetDropTarget : FleetWidget, IDrop
{
    [Authored] public DropHighlight imageDropHighlight = null!;

    // A page that is left in the middle of a drag must not come back with its marks.
    protected override void OnDisable()
    {
        base.OnDisable();
        OnEndDrag(QX2GenericSource.EMPTY);
    }

    public void OnDrop(PointerEvent e)
    {
        if (e.dragged.Living()?.Get<QX2FleetItemDragButton>() is { inDragging: true } button) Receive(button);
    }

    protected abstract void Receive(QX2FleetItemDragButton button);

    protected override void OnEndDrag(QX2GenericSource source) => imageDropHighlight.Stop();
}
