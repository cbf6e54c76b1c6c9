namespace Orrery;

/// <summary>A text with tags for colour, size, pictures and links.</summary>
public sealed class Text : Graphic
{
    [Authored] public string text { get; set; } = "";
    [Authored] public Font? font { get; set; }
    [Authored] public int fontSize { get; set; } = 32;
    [Authored] public Anchor align { get; set; }

    /// <summary>Off, tags are shown as they are written.</summary>
    [Authored] public bool rich { get; set; } = true;

    /// <summary>Breaks lines at the right edge.</summary>
    [Authored] public bool wraps { get; set; } = true;

    /// <summary>The height of a line as a multiple of the font's.</summary>
    [Authored] public float lineSpacing { get; set; } = 1;

    /// <summary>Takes the largest size between the two bounds with which the text fits.</summary>
    [Authored] public bool fits { get; set; }

    [Authored] public int minSize { get; set; } = 10;
    [Authored] public int maxSize { get; set; } = 40;

    /// <summary>The width without line breaks of its own.</summary>
    public float preferredWidth => 0;

    /// <summary>The height at the present width.</summary>
    public float preferredHeight => 0;

    /// <summary>The number of visible glyphs, in reading order.</summary>
    public int glyphCount => 0;

    /// <summary>Gives one glyph a colour of its own until the text changes; null takes it back.</summary>
    public void SetGlyphColor(int glyph, Color? color) { }

    /// <summary>Where a glyph stands, in the space of the rectangle.</summary>
    public Rect GlyphRect(int glyph) => default;

    /// <summary>The key of the link under a point of the screen, or null.</summary>
    public string? LinkAt(Vector2 screenPoint) => null;

    internal override void Draw(QuadBatch batch) { }
}
