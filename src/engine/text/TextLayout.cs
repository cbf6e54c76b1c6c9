namespace Orrery;

/// <summary>
/// Sets rich text: nested color, size, b, i and material tags, and quad tags that keep room for pictures.
/// Change what you like and read the results; it is laid out again only when something has changed.
/// </summary>
public sealed class TextLayout
{
    public string text { get; set; } = "";
    public Font font { get; set; } = Font.normal;
    public float fontSize { get; set; } = 28;
    public bool bold { get; set; }
    public bool italic { get; set; }
    public Color color { get; set; } = Color.white;

    /// <summary>Off, tags are shown as they are.</summary>
    public bool richText { get; set; } = true;

    /// <summary>The rectangle to lay the text out in.</summary>
    public Rect area { get; set; }

    public Anchor anchor { get; set; }

    /// <summary>Whether lines break at the width of the area.</summary>
    public bool wrap { get; set; } = true;

    /// <summary>The distance of lines, as a factor of the font's own.</summary>
    public float lineSpacing { get; set; } = 1;

    /// <summary>The width of the longest line if none has to break.</summary>
    public float preferredWidth => 0;

    /// <summary>The height at the width of the area.</summary>
    public float preferredHeight => 0;

    /// <summary>All glyphs in their order, blanks included; their colours may be written.</summary>
    public Span<Glyph> glyphs => [];

    /// <summary>The rooms that quad tags keep, with the place of each tag in the text.</summary>
    public IReadOnlyList<(int index, Rect box)> pictures => [];

    /// <summary>Adds one box for each line that the given part of the text touches.</summary>
    public void GetBoxes(int start, int end, List<Rect> boxes) { }

    /// <summary>Takes the largest font size between two whole numbers at which the text fits its area.</summary>
    public void FitSize(int min, int max) { }

    internal void Draw(QuadBatch batch, Color tint, Material? material = null) { }
}
