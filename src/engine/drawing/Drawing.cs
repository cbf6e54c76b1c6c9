namespace Orrery;

/// <summary>Draws the frame, if there is a window.</summary>
public static class Drawing
{
    internal static void DrawFrame() { }
}
