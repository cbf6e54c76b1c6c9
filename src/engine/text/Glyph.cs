namespace Orrery;

/// <summary>One character of a laid out text, as it will be drawn.</summary>
public struct Glyph
{
    /// <summary>The place of its character in the text, tags counted.</summary>
    public int index;

    /// <summary>The room that it takes: from the pen to the next glyph, from the foot to the head of its line.</summary>
    public Rect box;

    /// <summary>May be changed until the text is laid out again.</summary>
    public Color color;
}
