namespace Orrery;

/// <summary>A glyph on its page, in pixels: the place of its lower left corner as seen from the pen, and its size.</summary>
internal readonly record struct GlyphPicture(Region region, int left, int bottom, int width, int height);
