namespace Orrery;

/// <summary>A text in a rectangle, with tags for colour, size and pictures.</summary>
public sealed class Text : Graphic
{
    [Authored] public string text { get; set; } = "";
    [Authored] public Font font { get; set; } = Font.normal;
    [Authored] public int fontSize { get; set; } = 32;
    [Authored] public Anchor align { get; set; }

    /// <summary>Off, tags are shown as they are written.</summary>
    [Authored] public bool rich { get; set; } = true;

    /// <summary>Breaks lines at the right edge.</summary>
    [Authored] public bool wraps { get; set; } = true;

    [Authored] public float lineSpacing { get; set; } = 1;

    /// <summary>Takes the largest size between the two bounds with which the text fits.</summary>
    [Authored] public bool bestFit { get; set; }

    [Authored] public int minSize { get; set; } = 10;
    [Authored] public int maxSize { get; set; } = 40;

    /// <summary>The width without line breaks of its own.</summary>
    public float preferredWidth => layout.preferredWidth;

    /// <summary>The height at the present width.</summary>
    public float preferredHeight => layout.preferredHeight;

    /// <summary>The text as it is set in its rectangle: each glyph's place and colour, rooms for pictures, boxes for links.</summary>
    public TextLayout layout { get; } = new();

    internal override void Draw(QuadBatch batch) { }
}
