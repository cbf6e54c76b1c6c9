namespace Orrery;

/// <summary>How the present space falls on the pixels of the window: scale and origin, if it is not turned.</summary>
internal readonly record struct PixelGrid(float scaleX, float scaleY, float x, float y, bool isUpright)
{
    internal static PixelGrid Unplaced(float scale) => new(scale, scale, 0, 0, false);

    /// <summary>A grid without a place, whose scale is one of a few.</summary>
    internal PixelGrid Coarse() => Unplaced(MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(scaleY, 0.01f)) * 2) / 2));
}
