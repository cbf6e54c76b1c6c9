namespace Orrery;

/// <summary>
/// The rectangle of a UI object: held by anchors to its parent's rectangle, it drives the object's local position.
/// Sizes and places are worked out when somebody reads them, layouts included, so that they are always right.
/// </summary>
public sealed partial class UIRect : Component
{
    private Vector2 lowerAnchor = new(0.5f, 0.5f);
    private Vector2 upperAnchor = new(0.5f, 0.5f);
    private Vector2 center = new(0.5f, 0.5f);
    private Vector2 fromAnchors;
    private Vector2 extraSize = new(100, 100);

    /// <summary>The lower left anchor, in fractions of the parent's rectangle.</summary>
    [Authored] public Vector2 anchorMin { get => lowerAnchor; set => Reshape(ref lowerAnchor, value); }

    /// <summary>The upper right anchor; where it lies apart from the other one, the rectangle stretches with its parent.</summary>
    [Authored] public Vector2 anchorMax { get => upperAnchor; set => Reshape(ref upperAnchor, value); }

    /// <summary>The point of the rectangle that is placed and that it turns about, in fractions of its size.</summary>
    [Authored] public Vector2 pivot { get => center; set => Reshape(ref center, value); }

    /// <summary>What it is larger than the span of its anchors; where they lie together, its size.</summary>
    [Authored] public Vector2 sizeDelta { get => extraSize; set => Reshape(ref extraSize, value); }

    /// <summary>The way from the anchors to the pivot; the object's local position moves with it.</summary>
    [Authored]
    public Vector2 anchoredPosition
    {
        get => fromAnchors;
        set
        {
            if (fromAnchors == value) return;
            fromAnchors = value;
            if (isKnown) Place();
        }
    }

    /// <summary>The rectangle's real size; written, it changes by as much as needed at the present size of the parent.</summary>
    public Vector2 size
    {
        get
        {
            Settle();
            return realSize;
        }
        set => sizeDelta = value - anchorArea.size;
    }

    public float width { get => size.x; set => sizeDelta = new Vector2(value - anchorArea.width, extraSize.y); }
    public float height { get => size.y; set => sizeDelta = new Vector2(extraSize.x, value - anchorArea.height); }

    /// <summary>The way from the lower left anchor to the lower left corner.</summary>
    public Vector2 offsetMin
    {
        get => fromAnchors - Part(extraSize, center);
        set => SetOffsets(value, offsetMax);
    }

    /// <summary>The way from the upper right anchor to the upper right corner.</summary>
    public Vector2 offsetMax
    {
        get => fromAnchors + Part(extraSize, Vector2.one - center);
        set => SetOffsets(offsetMin, value);
    }

    /// <summary>The rectangle in its own space, where the pivot is (0, 0).</summary>
    public Rect rect
    {
        get
        {
            Settle();
            return new Rect(-center.x * realSize.x, -center.y * realSize.y, realSize.x, realSize.y);
        }
    }

    public UIRect? parent => sceneObject.parent is { } above ? above.uiRect : null;

    /// <summary>Stretches it over its whole parent and leaves this margin.</summary>
    public void Fill(float margin = 0)
    {
        anchorMin = Vector2.zero;
        anchorMax = Vector2.one;
        SetOffsets(new Vector2(margin, margin), new Vector2(-margin, -margin));
    }

    private void SetOffsets(Vector2 lower, Vector2 upper)
    {
        sizeDelta = upper - lower;
        anchoredPosition = lower + Part(extraSize, center);
    }

    private void Reshape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Forget();
        parent?.ContentChanged();
    }

    private static Vector2 Part(Vector2 whole, Vector2 fraction) => new(whole.x * fraction.x, whole.y * fraction.y);
}
