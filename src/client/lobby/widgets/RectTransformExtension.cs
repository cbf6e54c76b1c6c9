namespace Game;

/// <summary>Tells by its corners whether a rectangle is on the screen; no camera stands for a canvas that lies on the screen.</summary>
public static class RectTransformExtension
{
    public static bool IsVisibleFrom(this UIRect rect, Camera? camera) => CornersOnScreen(rect, camera) > 0;
    public static bool IsFullyVisibleFrom(this UIRect rect, Camera? camera) => CornersOnScreen(rect, camera) == 4;

    private static int CornersOnScreen(UIRect rect, Camera? camera)
    {
        if (!rect.sceneObject.activeInHierarchy) return 0;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        var screen = new Rect(0, 0, Screen.width, Screen.height);
        var count = 0;
        foreach (var corner in corners)
            if (screen.Contains(camera == null ? corner : camera.ToScreen(corner))) count++;
        return count;
    }
}
