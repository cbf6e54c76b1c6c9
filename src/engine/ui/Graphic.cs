namespace Orrery;

/// <summary>Something that a canvas draws in the rectangle of its object.</summary>
public abstract class Graphic : Component, ICanvasDrawable, IColored
{
    private const float tintChangePerSecond = 5;
    private Color formerTint = Color.white;
    private float tintedAt;

    [Authored] public Color color { get; set; } = Color.white;

    /// <summary>Off, the pointer goes through to what lies behind.</summary>
    [Authored] public bool takesPointer { get; set; } = true;

    [Authored] public Material? material { get; set; }

    /// <summary>What the control to which it belongs puts over its colour; it comes softly.</summary>
    internal Color tint
    {
        get;
        set
        {
            (formerTint, tintedAt) = (presentTint, Time.unscaledNow);
            field = value;
        }
    } = Color.white;

    private Color presentTint => formerTint == tint ? tint : formerTint.Toward(tint, (Time.unscaledNow - tintedAt) * tintChangePerSecond);

    public UIRect uiRect => sceneObject.uiRect!;

    /// <summary>Lets the last tint count at once, as for controls that have just appeared.</summary>
    internal void FinishTint() => formerTint = tint;

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    /// <summary>The width or height that shows all of it, for layouts.</summary>
    internal virtual float PreferredLength(int axis) => 0;

    private protected void SetContent<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        uiRect.ContentChanged();
    }

    void ICanvasDrawable.Draw(QuadBatch batch)
    {
        var shown = color * presentTint;
        if (shown.a <= 0) return;
        batch.Place(sceneObject);
        Draw(batch, uiRect.rect, shown);
    }

    internal abstract void Draw(QuadBatch batch, Rect place, Color shown);
}
