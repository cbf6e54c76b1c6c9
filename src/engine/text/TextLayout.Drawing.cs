using System.Runtime.InteropServices;

namespace Orrery;

/// <content>Draws the glyphs.</content>
public sealed partial class TextLayout
{
    /// <summary>The font size, in pixels, up to which glyphs are drawn sharp.</summary>
    private const float largestPicture = 512;

    private readonly List<Inked> inked = [];
    private PixelGrid grid;
    private int generation;
    private bool isDrawn;
    private float lastScale;

    /// <summary>A glyph's picture and the place of its lower left corner, in the pixels of the grid.</summary>
    private readonly record struct Inked(int glyph, GlyphPicture picture, float x, float y);

    /// <summary>Draws the text; the tint colours what no tag has coloured, its alpha counts for all.</summary>
    internal void Draw(QuadBatch batch, Color tint, Material? material = null)
    {
        if (tint.a <= 0) return;
        Place();
        batch.Use(null, material);
        Ink(batch.grid);
        var all = CollectionsMarshal.AsSpan(glyphList);
        var (width, height) = (1 / grid.scaleX, 1 / grid.scaleY);
        foreach (ref readonly var ink in CollectionsMarshal.AsSpan(inked))
        {
            if (ink.glyph >= shownCount) break;
            ref readonly var glyph = ref all[ink.glyph];
            if (glyph.color.a <= 0) continue;
            var color = glyph.isColored ? glyph.color.WithAlpha(glyph.color.a * tint.a) : glyph.color * tint;
            var place = new Rect((ink.x - grid.x) * width, (ink.y - grid.y) * height, ink.picture.width * width,
                ink.picture.height * height);
            batch.AddGlyph(ink.picture.region, place, color);
        }
    }

    /// <summary>Finds the pictures of all glyphs for the pixels that they fall on.</summary>
    private void Ink(PixelGrid wanted)
    {
        // While a text grows or shrinks it is drawn from a few sizes only, or every frame would need new pictures.
        var moves = !wanted.isUpright || lastScale != 0 && MathF.Abs(wanted.scaleX - lastScale) > 0.001f * wanted.scaleX;
        lastScale = wanted.scaleX;
        if (moves) wanted = wanted.Coarse();
        // A camera that passes through a text would ask for pictures of any size; the largest ones are stretched instead.
        if (wanted.scaleY * fontSize > largestPicture) wanted = PixelGrid.Unplaced(largestPicture / fontSize);
        if (isDrawn && grid == wanted && generation == Atlas.generation) return;
        isDrawn = true;
        grid = wanted;
        generation = Atlas.generation;
        inked.Clear();
        var all = CollectionsMarshal.AsSpan(glyphList);
        for (var i = 0; i < all.Length; i++)
            if (all[i].kind == GlyphKind.Character && all[i].shape.face is not null) Ink(i, all[i]);
    }

    private void Ink(int index, in Glyph glyph)
    {
        var size = (int)MathF.Round(glyph.size * grid.scaleY * GlyphPictures.steps);
        if (size <= 0) return;
        var pen = grid.x + glyph.box.x * grid.scaleX;
        var line = grid.y + glyph.baseline * grid.scaleY;
        var shift = 0;
        if (grid.isUpright)
        {
            // Chinese glyphs are finest when their strokes fall on whole pixels; Latin ones need an even rhythm.
            var isWide = glyph.shape.advance >= 1;
            var steps = (int)MathF.Round(pen * GlyphPictures.steps);
            if (!isWide) shift = steps & GlyphPictures.steps - 1;
            pen = isWide ? MathF.Round(pen) : steps >> 2;
            line = MathF.Round(line);
        }
        var picture = GlyphPictures.Get(glyph.shape, size, shift);
        if (picture.width > 0) inked.Add(new Inked(index, picture, pen + picture.left, line + picture.bottom));
    }
}
