namespace Orrery;

/// <summary>All glyphs that have been drawn, by face, size and part of a pixel.</summary>
internal static class GlyphPictures
{
    /// <summary>Sizes are kept in quarter pixels, and so are the places of the pen between two pixels.</summary>
    internal const int steps = 4;

    private static readonly Dictionary<(FontFace, ushort, int, int), GlyphPicture> pictures = [];
    private static int generation;

    internal static GlyphPicture Get(in GlyphShape shape, int size, int shift)
    {
        if (generation != Atlas.generation)
        {
            pictures.Clear();
            generation = Atlas.generation;
        }
        var key = (shape.face!, shape.glyph, size, shift);
        if (pictures.TryGetValue(key, out var known)) return known;
        return pictures[key] = shape.face!.Draw(shape.glyph, (float)size / steps, (float)shift / steps);
    }
}
