namespace Game;

/// <summary>Fits views into the part of the screen that nothing of the device covers.</summary>
internal static class SafeView
{
    /// <summary>An inset this small at the lower edge counts as none.</summary>
    private const float noInset = 0.01f;

    /// <summary>The part of the screen that a camera fills; all of it unless the lower edge is covered.</summary>
    internal static Rect Viewport(Rect safe) => safe.y <= noInset ? new Rect(0, 0, 1, 1) : Share(safe);

    /// <summary>The safe area in fractions of the screen.</summary>
    internal static Rect Share(Rect safe) => new(
        safe.x / Screen.width, safe.y / Screen.height,
        Math.Min(safe.width, Screen.width) / Screen.width, Math.Min(safe.height, Screen.height) / Screen.height);
}
