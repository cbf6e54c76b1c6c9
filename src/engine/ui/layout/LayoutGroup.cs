namespace Orrery;

/// <summary>Places the active children of its object; those that are off take no room.</summary>
public abstract class LayoutGroup : LayoutComponent
{
    /// <summary>The room left free at the edges.</summary>
    [Authored] public Border padding { get; set => Set(ref field, value); }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    [Authored] public Anchor align { get; set => Set(ref field, value); }

    internal override void OnMade()
    {
        base.OnMade();
        sceneObject.uiRect!.group = this;
    }

    /// <summary>The length that the children want together.</summary>
    internal abstract LayoutWish Wish(UIRect rect, int axis);

    /// <summary>Places the children along one axis; widths come first, since heights may follow from them.</summary>
    internal abstract void Arrange(UIRect rect, int axis);

    internal float PaddingBefore(int axis) => axis == 0 ? padding.left : padding.top;
    internal float Padding(int axis) => axis == 0 ? padding.left + padding.right : padding.top + padding.bottom;

    /// <summary>The part of the free room that lies before the children: 0, 0.5 or 1.</summary>
    internal float Alignment(int axis) => (axis == 0 ? (int)align % 3 : (int)align / 3) / 2f;

    internal static void GetChildren(UIRect rect, List<UIRect> into)
    {
        foreach (var child in rect.sceneObject.childList)
        {
            if (!child.activeSelf || child.uiRect is not { } own) continue;
            if (child.Get<LayoutElement>() is not { enabled: true, ignoresLayout: true }) into.Add(own);
        }
    }
}
