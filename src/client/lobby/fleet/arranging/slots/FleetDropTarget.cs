namespace Game;

/// <summary>A place onto which cards are dropped; it pulses while one that fits is dragged.</summary>
public abstract class FleetDropTarget : FleetWidget, IDrop
{
    private const float faintAlpha = 0.1f;
    private const float pulseTime = 0.7f;

    [Authored] public Image imageDropHighlight = null!;

    private float highlightAlpha;

    protected override void OnCreate()
    {
        highlightAlpha = imageDropHighlight.color.a;
        imageDropHighlight.enabled = false;
    }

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

    protected override void OnEndDrag(QX2GenericSource source)
    {
        Tweens.Kill(imageDropHighlight);
        imageDropHighlight.enabled = false;
    }

    protected void Pulse(float delay)
    {
        imageDropHighlight.enabled = true;
        imageDropHighlight.color = imageDropHighlight.color.WithAlpha(highlightAlpha);
        Tweens.Fade(imageDropHighlight, faintAlpha, pulseTime).Loops(-1, Loop.ThereAndBack).Delay(delay).Unscaled();
    }
}
