namespace Orrery;

/// <summary>Where a picture lies on its page, in fractions of the page: its lower left corner and the way to its upper right one.</summary>
internal readonly record struct Region(Page page, float u, float v, float width, float height)
{
    /// <summary>The region of a picture of the given size whose upper left pixel lies at x and y.</summary>
    internal static Region At(Page page, float x, float y, float width, float height) =>
        new(page, x / page.width, (y + height) / page.height, width / page.width, -height / page.height);
}
