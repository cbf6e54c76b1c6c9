namespace Orrery;

/// <summary>
/// The files of one typeface, such as NotoSans-Regular.ttf and NotoSans-Bold.ttf; the index chooses one inside a collection.
/// </summary>
public sealed record Typeface(string file, int index = 0)
{
    private readonly FontFace?[] faces = new FontFace?[4];
    private readonly bool[] isKnown = new bool[4];

    internal FontFace? Face(bool bold, bool italic)
    {
        var style = (bold ? 1 : 0) + (italic ? 2 : 0);
        if (isKnown[style]) return faces[style];
        isKnown[style] = true;
        return faces[style] = Load(bold, italic);
    }

    /// <summary>Takes the file of the style, or slants and thickens the one that comes nearest.</summary>
    private FontFace? Load(bool bold, bool italic)
    {
        var style = (bold, italic) switch
        {
            (true, true) => "BoldItalic",
            (true, false) => "Bold",
            (false, true) => "Italic",
            _ => "Regular"
        };
        if (FontFiles.Find($"{file}-{style}") is { } path) return new FontFace(path, index);
        if (italic && Face(bold, false) is { } upright) return upright with { isSlanted = true };
        if (bold && Face(false, false) is { } thin) return thin with { isThickened = true };
        if (style == "Regular") EngineLog.Warning($"The typeface {file} is not installed; its characters can't be shown");
        return null;
    }
}
