namespace Orrery;

/// <summary>
/// The rectangle of a UI object: held by anchors to its parent's rectangle, it drives the object's local position.
/// Sizes and places are worked out when somebody reads them, layouts included, so that they are always right.
/// </summary>
public sealed class UIRect : Component
{
    private static readonly Vector2 due = new(float.NaN, float.NaN);

    private Vector2 lowerAnchor = new(0.5f, 0.5f);
    private Vector2 upperAnchor = new(0.5f, 0.5f);
    private Vector2 center = new(0.5f, 0.5f);
    private Vector2 fromAnchors;
    private Vector2 extraSize = new(100, 100);

    // An unknown rectangle has no known one below it, and its object's place in the world is unknown as well.
    private bool isKnown;
    private Vector2 realSize;

    // The size for which the children were laid out last; not a number while that is due.
    private Vector2 arrangedSize = due;
    private bool isListed;

    internal LayoutGroup? group;
    internal ContentFitter? fitter;
    internal Canvas? canvas;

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

    private bool hasLayout => group is { isDestroyed: false, enabled: true } || fitter is { isDestroyed: false, enabled: true };

    private Rect anchorArea
    {
        get
        {
            if (parent is not { } above) return default;
            var all = above.rect;
            return new Rect(
                all.x + all.width * lowerAnchor.x, all.y + all.height * lowerAnchor.y,
                all.width * (upperAnchor.x - lowerAnchor.x), all.height * (upperAnchor.y - lowerAnchor.y));
        }
    }

    private bool fillsScreen => canvas != null && canvas.camera == null && sceneObject.parent is null;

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

    internal override void OnMade()
    {
        fromAnchors = sceneObject.localPosition;
        sceneObject.uiRect = this;
        sceneObject.Invalidate();
        parent?.ChildrenChanged();
    }

    /// <summary>Works out size and place, those above first, and lays out the children if that is due.</summary>
    internal void Settle()
    {
        if (isKnown) return;
        parent?.Settle();
        // The layout above may have asked for this one already.
        if (isKnown) return;
        isKnown = true;
        realSize = fillsScreen ? Screen.size / canvas!.scale : anchorArea.size + extraSize;
        Place();
        if (!hasLayout) return;
        LayOut(0);
        LayOut(1);
    }

    private void LayOut(int axis)
    {
        if (arrangedSize.Along(axis) == realSize.Along(axis)) return;
        if (fitter is { isDestroyed: false, enabled: true } && fitter.Fits(axis))
            Fit(axis, fitter.Limit(axis, LayoutWish.Of(this, axis).preferred));
        arrangedSize = arrangedSize.With(axis, realSize.Along(axis));
        if (group is { isDestroyed: false, enabled: true }) group.Arrange(this, axis);
        // Texts below may need another height at another width.
        if (axis == 0) arrangedSize.y = float.NaN;
    }

    private void Fit(int axis, float length)
    {
        extraSize = extraSize.With(axis, length - anchorArea.size.Along(axis));
        realSize = realSize.With(axis, length);
        Place();
    }

    private void Place()
    {
        var area = anchorArea;
        var place = fillsScreen ? Part(Screen.size, center) : new Vector2(area.x, area.y) + Part(area.size, center) + fromAnchors;
        sceneObject.PlaceInPlane(place);
    }

    /// <summary>The object was moved by hand, so the way from the anchors follows.</summary>
    internal void MoveTo(Vector2 place)
    {
        var area = anchorArea;
        anchoredPosition = place - new Vector2(area.x, area.y) - Part(area.size, center);
    }

    /// <summary>A layout gives it a length and a distance from the left or upper edge of the parent.</summary>
    internal void Drive(int axis, float start, float length)
    {
        var anchor = axis == 0 ? 0 : 1;
        var place = axis == 0 ? start + center.x * length : -start - (1 - center.y) * length;
        var isResized = size.Along(axis) != length;
        lowerAnchor = lowerAnchor.With(axis, anchor);
        upperAnchor = upperAnchor.With(axis, anchor);
        extraSize = extraSize.With(axis, length);
        fromAnchors = fromAnchors.With(axis, place);
        if (isResized) Forget();
        else Place();
    }

    /// <summary>What it shows or holds has changed, so the layouts that look at it are to run again.</summary>
    internal void ContentChanged()
    {
        var top = this;
        MarkDue();
        while (top.parent is { hasLayout: true } above)
        {
            top = above;
            top.MarkDue();
        }
        if (top.hasLayout) top.Forget();
    }

    private void MarkDue()
    {
        arrangedSize = due;
        if (isListed || !hasLayout) return;
        isListed = true;
        Layouts.Add(this);
    }

    internal void LayOutAgain()
    {
        isListed = false;
        arrangedSize = due;
        Forget();
    }

    internal void ChildrenChanged()
    {
        if (hasLayout) ContentChanged();
    }

    /// <summary>Lays out this object and all below it anew, at once.</summary>
    public void LayOut()
    {
        Forget();
        SpreadDue();
        Settle();
    }

    private void SpreadDue()
    {
        arrangedSize = due;
        foreach (var child in sceneObject.childList)
            if (child.uiRect is { } below) below.SpreadDue();
    }

    /// <summary>Size and place are to be worked out again, here and below.</summary>
    internal void Forget()
    {
        if (!isKnown) return;
        isKnown = false;
        sceneObject.Invalidate();
        foreach (var child in sceneObject.childList)
            if (child.uiRect is { } below) below.Forget();
    }

    /// <summary>The rectangle's corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var own = rect;
        corners[0] = sceneObject.ToWorld(new Vector3(own.xMin, own.yMin));
        corners[1] = sceneObject.ToWorld(new Vector3(own.xMin, own.yMax));
        corners[2] = sceneObject.ToWorld(new Vector3(own.xMax, own.yMax));
        corners[3] = sceneObject.ToWorld(new Vector3(own.xMax, own.yMin));
    }

    /// <summary>The point of its plane that lies under a point of the screen, in its own space.</summary>
    public Vector2 FromScreen(Vector2 point) => new PointerRay(point, Canvas.CameraOf(sceneObject)).On(sceneObject);

    /// <summary>Where a point of its own space is seen on the screen.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var world = sceneObject.ToWorld(point);
        return Canvas.CameraOf(sceneObject) is { } camera ? camera.ToScreen(world) : world;
    }

    public bool ContainsScreenPoint(Vector2 point) => rect.Contains(FromScreen(point));
}
