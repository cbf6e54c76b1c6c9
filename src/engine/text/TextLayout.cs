using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>
/// Sets rich text: nested color, size, b, i and material tags, and quad tags that keep room for pictures.
/// Change what you like and read the results; it is laid out again only when something has changed.
/// </summary>
public sealed class TextLayout
{
    /// <summary>The font size, in pixels, up to which glyphs are drawn sharp.</summary>
    private const float largestPicture = 512;

    private readonly List<Glyph> glyphList = [];
    private readonly List<(int index, Rect box)> pictureList = [];
    private readonly TextLines lines = new();
    private readonly TextLines free = new();
    private bool isRead;
    private bool isPlaced;

    /// <summary>The pictures of the glyphs, as they were found for this grid and this generation of the atlas.</summary>
    private readonly List<Inked> inked = [];
    private PixelGrid grid;
    private int generation;
    private bool isDrawn;
    private float lastScale;

    public string text { get; set => Change(ref field, value, readAgain: true); } = "";
    public Font font { get; set => Change(ref field, value, readAgain: true); } = Font.normal;
    public float fontSize { get; set => Change(ref field, value, readAgain: true); } = 28;
    public bool bold { get; set => Change(ref field, value, readAgain: true); }
    public bool italic { get; set => Change(ref field, value, readAgain: true); }

    /// <summary>Off, tags are shown as they are.</summary>
    public bool richText { get; set => Change(ref field, value, readAgain: true); } = true;

    /// <summary>The rectangle to lay the text out in.</summary>
    public Rect area { get; set => Change(ref field, value); }

    public Anchor anchor { get; set => Change(ref field, value); }

    /// <summary>Whether lines break at the width of the area.</summary>
    public bool wrap { get; set => Change(ref field, value); } = true;

    /// <summary>The distance of lines, as a factor of the font's own.</summary>
    public float lineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>How many glyphs are drawn.</summary>
    public int shownCount { get; set; } = int.MaxValue;

    /// <summary>The width of the longest line if none has to break.</summary>
    public float preferredWidth
    {
        get
        {
            Read();
            return free.width;
        }
    }

    /// <summary>The height at the width of the area.</summary>
    public float preferredHeight
    {
        get
        {
            Place();
            return lines.height;
        }
    }

    /// <summary>All glyphs in their order, blanks included; their colours may be written.</summary>
    public Span<Glyph> glyphs
    {
        get
        {
            Place();
            return CollectionsMarshal.AsSpan(glyphList);
        }
    }

    /// <summary>Where the inline pictures stand: for each quad tag its index in the text and the box that is kept free for it.</summary>
    public IReadOnlyList<(int index, Rect box)> pictures
    {
        get
        {
            Place();
            return pictureList;
        }
    }

    /// <summary>Adds one box for each line that the given part of the text touches.</summary>
    public void GetBoxes(int start, int end, List<Rect> boxes)
    {
        Place();
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines.lines))
        {
            Rect? box = null;
            foreach (ref readonly var glyph in CollectionsMarshal.AsSpan(glyphList)[line.start..line.end])
                if (glyph.index >= start && glyph.index < end && glyph.kind != GlyphKind.NewLine)
                    box = box is { } known ? Around(known, glyph.box) : glyph.box;
            if (box is { } found) boxes.Add(found);
        }
    }

    /// <summary>Takes the largest font size between two whole numbers at which the text fits its area.</summary>
    public void FitSize(int min, int max)
    {
        while (min < max)
        {
            var middle = (min + max + 1) / 2;
            fontSize = middle;
            if (Fits()) min = middle;
            else max = middle - 1;
        }
        fontSize = min;
    }

    /// <summary>Whether it reaches beyond its area or breaks inside a word; the blank above and below the letters may stick out.</summary>
    public bool overflows => !Fits(spareHeight: fontSize * (TextLines.ascent + TextLines.descent - 1));

    private bool Fits(float spareHeight = 0)
    {
        Place();
        return lines.height <= area.height + spareHeight + 0.5f && (wrap ? !lines.hasBrokenWord : lines.width <= area.width + 0.5f);
    }

    private void Change<T>(ref T field, T value, bool readAgain = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isPlaced = false;
        isRead &= !readAgain;
    }

    private void Read()
    {
        if (isRead) return;
        isRead = true;
        isPlaced = false;
        glyphList.Clear();
        new RichText(text, font, new TextStyle(fontSize, bold, italic, Color.white), richText).Read(glyphList);
        free.Break(CollectionsMarshal.AsSpan(glyphList), text, float.PositiveInfinity, fontSize, lineSpacing);
    }

    private void Place()
    {
        Read();
        if (isPlaced) return;
        isPlaced = true;
        isDrawn = false;
        pictureList.Clear();
        var all = CollectionsMarshal.AsSpan(glyphList);
        lines.Break(all, text, wrap && area.width > 0 ? area.width : float.PositiveInfinity, fontSize, lineSpacing);
        var (column, row) = ((int)anchor % 3, (int)anchor / 3);
        var top = area.yMax - (area.height - lines.height) * row / 2;
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines.lines))
        {
            PlaceLine(all[line.start..line.end], area.x + (area.width - line.width) * column / 2, top, line);
            top -= line.ascent + line.descent;
        }
    }

    private void PlaceLine(Span<Glyph> glyphs, float pen, float top, in TextLines.Line line)
    {
        var baseline = top - line.ascent;
        foreach (ref var glyph in glyphs)
        {
            var width = TextLines.Advance(glyph);
            glyph.baseline = baseline;
            glyph.box = new Rect(pen, baseline - line.descent, width, line.ascent + line.descent);
            if (glyph.kind == GlyphKind.Picture)
                pictureList.Add((glyph.index, new Rect(pen, baseline - TextLines.PictureFoot(glyph.size, fontSize), width, glyph.size)));
            pen += width;
        }
    }

    private static Rect Around(Rect a, Rect b) =>
        Rect.FromEdges(MathF.Min(a.xMin, b.xMin), MathF.Min(a.yMin, b.yMin), MathF.Max(a.xMax, b.xMax), MathF.Max(a.yMax, b.yMax));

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
        var moves = !wanted.isUpright || lastScale != 0 && MathF.Abs(wanted.scaleX - lastScale) > 0.00001f * wanted.scaleX;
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

    /// <summary>A glyph's picture and the place of its lower left corner, in the pixels of the grid.</summary>
    private readonly record struct Inked(int glyph, GlyphPicture picture, float x, float y);
}
