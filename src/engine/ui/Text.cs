namespace Orrery;

/// <summary>A text in a rectangle, with tags for colour, size and pictures.</summary>
public sealed class Text : Graphic
{
    private readonly TextLayout set = new();

    [Authored] public string text { get; set => SetContent(ref field, value); } = "";
    [Authored] public Font font { get; set => SetContent(ref field, value); } = Font.normal;
    [Authored] public int fontSize { get; set => SetContent(ref field, value); } = 32;
    [Authored] public Anchor align { get; set; }
    [Authored] public bool bold { get; set => SetContent(ref field, value); }
    [Authored] public bool italic { get; set => SetContent(ref field, value); }

    /// <summary>Off, tags are shown as they are written.</summary>
    [Authored] public bool rich { get; set => SetContent(ref field, value); } = true;

    /// <summary>Breaks lines at the right edge.</summary>
    [Authored] public bool wraps { get; set => SetContent(ref field, value); } = true;

    [Authored] public float lineSpacing { get; set => SetContent(ref field, value); } = 1;

    /// <summary>Takes the largest size between the two bounds with which the text fits.</summary>
    [Authored] public bool bestFit { get; set => SetContent(ref field, value); }

    [Authored] public int minSize { get; set => SetContent(ref field, value); } = 10;
    [Authored] public int maxSize { get; set => SetContent(ref field, value); } = 40;

    /// <summary>The width without line breaks of its own.</summary>
    public float preferredWidth => layout.preferredWidth;

    /// <summary>The height at the present width.</summary>
    public float preferredHeight => layout.preferredHeight;

    /// <summary>The text as it is set in its rectangle: each glyph's place and colour, rooms for pictures, boxes for links.</summary>
    public TextLayout layout
    {
        get
        {
            (set.text, set.font, set.richText, set.bold, set.italic) = (text, font, rich, bold, italic);
            set.color = color.WithAlpha(1);
            (set.area, set.anchor, set.wrap, set.lineSpacing) = (uiRect.rect, align, wraps, lineSpacing);
            if (bestFit) set.FitSize(minSize, maxSize);
            else set.fontSize = fontSize;
            return set;
        }
    }

    internal override float PreferredLength(int axis) => axis == 0 ? preferredWidth : preferredHeight;

    // A fade changes no colour of a glyph, so that it needs no new layout.
    internal override void Draw(QuadBatch batch, Rect place, Color shown) => layout.Draw(batch, tint.WithAlpha(shown.a), material);
}
