namespace Orrery;

/// <summary>A text in a rectangle, with tags for colour, size and pictures. By default the pointer goes through it.</summary>
public class Text : Graphic
{
    private readonly TextLayout set = new();
    private string source = "";
    private bool isSet;

    public Text() => takesPointer = false;

    [Authored] public virtual string text { get => source; set => Change(ref source, value); }
    [Authored] public Font font { get; set => Change(ref field, value); } = Font.normal;
    [Authored] public int fontSize { get; set => Change(ref field, value); } = 32;
    [Authored] public Anchor align { get; set => Change(ref field, value); }
    [Authored] public bool bold { get; set => Change(ref field, value); }
    [Authored] public bool italic { get; set => Change(ref field, value); }

    /// <summary>Off, tags are shown as they are written.</summary>
    [Authored] public bool rich { get; set => Change(ref field, value); } = true;

    /// <summary>Breaks lines at the right edge.</summary>
    [Authored] public bool wraps { get; set => Change(ref field, value); } = true;

    [Authored] public float lineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>Takes the largest size between the two bounds with which the text fits.</summary>
    [Authored] public bool bestFit { get; set => Change(ref field, value); }

    [Authored] public int minSize { get; set => Change(ref field, value); } = 10;
    [Authored] public int maxSize { get; set => Change(ref field, value); } = 40;

    /// <summary>Gets smaller where it doesn't fit, down to two thirds of its size.</summary>
    [Authored] public bool shrinks { get; set => Change(ref field, value); }

    /// <summary>How many of its characters are seen; the others keep their places.</summary>
    public int shownCount { get; set => Change(ref field, value); } = int.MaxValue;

    /// <summary>Without tags.</summary>
    public int characterCount => layout.glyphs.Length;

    /// <summary>The width without line breaks of its own.</summary>
    public float preferredWidth => layout.preferredWidth;

    /// <summary>The height at the present width.</summary>
    public float preferredHeight => layout.preferredHeight;

    /// <summary>The text as it is set in its rectangle: each glyph's place and colour, rooms for pictures, boxes for links.</summary>
    public TextLayout layout
    {
        get
        {
            var place = uiRect.rect;
            if (isSet && set.area == place) return set;
            isSet = true;
            set.text = source;
            set.font = font;
            set.richText = rich;
            set.bold = bold;
            set.italic = italic;
            set.area = place;
            set.anchor = align;
            set.wrap = wraps;
            set.lineSpacing = lineSpacing;
            set.shownCount = shownCount;
            if (bestFit) set.FitSize(minSize, maxSize);
            else if (shrinks) set.FitSize(fontSize * 2 / 3, fontSize);
            else set.fontSize = fontSize;
            OnLaidOut(set);
            return set;
        }
    }

    /// <summary>Runs whenever the text has been set anew, before it is drawn or measured.</summary>
    protected virtual void OnLaidOut(TextLayout layout) { }

    /// <summary>Has the text set anew although nothing of it has changed.</summary>
    protected void ForgetLayout()
    {
        isSet = false;
        uiRect.ContentChanged();
    }

    internal override float PreferredLength(int axis) => axis == 0 ? preferredWidth : preferredHeight;

    internal override void Draw(QuadBatch batch, Rect place, Color shown) => layout.Draw(batch, shown, material);

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        isSet = false;
        SetContent(ref field, value);
    }
}
