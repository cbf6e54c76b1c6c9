namespace Orrery;

/// <summary>The length that something wants along one axis.</summary>
/// <param name="flexible">Its share of the room that is left over.</param>
internal readonly record struct LayoutWish(float min, float preferred, float flexible)
{
    /// <summary>What an object wants by its layout element, else by its own layout, text or picture.</summary>
    internal static LayoutWish Of(UIRect rect, int axis)
    {
        var content = OfContent(rect, axis);
        if (rect.sceneObject.Get<LayoutElement>() is not { enabled: true } element) return content;
        var min = Or(axis == 0 ? element.minWidth : element.minHeight, content.min);
        var preferred = Or(axis == 0 ? element.preferredWidth : element.preferredHeight, content.preferred);
        var flexible = Or(axis == 0 ? element.flexibleWidth : element.flexibleHeight, content.flexible);
        return new LayoutWish(min, Math.Max(min, preferred), flexible);
    }

    private static LayoutWish OfContent(UIRect rect, int axis)
    {
        var wish = rect.sceneObject.Get<LayoutGroup>() is { enabled: true } group ? group.Wish(rect, axis) : default;
        return rect.sceneObject.Get<Graphic>() is { enabled: true } graphic
            ? wish with { preferred = Math.Max(wish.preferred, graphic.PreferredLength(axis)) }
            : wish;
    }

    private static float Or(float own, float other) => own >= 0 ? own : other;
}
