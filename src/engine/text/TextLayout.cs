using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>
/// Sets rich text: nested color, size, b, i and material tags, and quad tags that keep room for pictures.
/// Change what you like and read the results; it is laid out again only when something has changed.
/// </summary>
public sealed partial class TextLayout
{
    private readonly List<Glyph> glyphList = [];
    private readonly List<(int index, Rect box)> pictureList = [];
    private readonly TextLines lines = new();
    private readonly TextLines free = new();
    private bool isRead;
    private bool isPlaced;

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
}
