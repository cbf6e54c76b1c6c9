namespace Orrery;

/// <summary>Whole pixels of the window or of a target, from the lower left corner.</summary>
internal readonly record struct PixelRect(int x, int y, int width, int height)
{
    internal static PixelRect Around(Rect area)
    {
        int left = (int)MathF.Round(area.xMin), bottom = (int)MathF.Round(area.yMin);
        return new PixelRect(left, bottom, Math.Max(0, (int)MathF.Round(area.xMax) - left),
            Math.Max(0, (int)MathF.Round(area.yMax) - bottom));
    }
}
