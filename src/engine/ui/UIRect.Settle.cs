namespace Orrery;

/// <content>Works out its size and place, when somebody reads them.</content>
public sealed partial class UIRect
{
    // An unknown rectangle has no known one below it, and its object's place in the world is unknown as well.
    private bool isKnown;
    private Vector2 realSize;

    // The size for which the children were laid out last; not a number while that is due.
    private Vector2 arrangedSize = due;
    private bool isListed;

    internal LayoutGroup? group;
    internal ContentFitter? fitter;
    internal Canvas? canvas;

    private static readonly Vector2 due = new(float.NaN, float.NaN);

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

    private bool fillsScreen => canvas != null && canvas.camera == null && sceneObject.parent is null;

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
}
