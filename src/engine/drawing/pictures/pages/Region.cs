namespace Orrery;

/// <summary>Where a picture lies on its page, in fractions of the page: its lower left corner and the way to its upper right one.</summary>
internal readonly record struct Region(Page page, float u, float v, float width, float height)
{
    /// <summary>The region of a picture of the given size whose upper left pixel lies at x and y.</summary>
    internal static Region At(Page page, int x, int y, int width, int height) =>
        new(page, (float)x / page.width, (float)(y + height) / page.height, (float)width / page.width, -(float)height / page.height);
}
