namespace Game;

/// <summary>Puts what pops up into the rectangle of its parent.</summary>
internal static class PopupPlace
{
    /// <summary>Moves it back inside; what is larger than its parent keeps to the lower left.</summary>
    internal static void Clamp(UIRect rect, Vector2 edgePadding = default)
    {
        var own = rect.rect;
        var all = rect.parent!.rect;
        var place = rect.sceneObject.localPosition;
        rect.sceneObject.localPosition = new Vector3(
            Clamp(place.x, all.xMin - own.xMin + edgePadding.x, all.xMax - own.xMax - edgePadding.x),
            Clamp(place.y, all.yMin - own.yMin + edgePadding.y, all.yMax - own.yMax - edgePadding.y),
            place.z);
    }

    private static float Clamp(float value, float low, float high) => MathF.Max(low, MathF.Min(value, high));
}
