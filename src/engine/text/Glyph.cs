namespace Orrery;

/// <summary>A character of a laid out text, as it will be drawn.</summary>
public struct Glyph
{
    /// <summary>The place of its character in the text, tags counted.</summary>
    public int index;

    /// <summary>The room that it takes: from the pen to the next glyph, from the foot to the head of its line.</summary>
    public Rect box;

    /// <summary>May be changed until the text is laid out again.</summary>
    public Color color;

    /// <summary>Whether a tag gave it its colour, which the colour of the whole text then leaves alone.</summary>
    internal bool isColored;

    internal GlyphShape shape;
    internal float size;

    /// <summary>The height of the line that it stands on.</summary>
    internal float baseline;

    internal GlyphKind kind;
}

internal enum GlyphKind : byte { Character, Blank, NewLine, Picture }
