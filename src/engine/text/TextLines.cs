namespace Orrery;

/// <summary>Breaks glyphs into lines.</summary>
internal sealed class TextLines
{
    /// <summary>What a line reaches above and below its base, for a font size of 1; the same for all typefaces.</summary>
    internal const float ascent = 0.95f;
    internal const float descent = 0.27f;

    /// <summary>The middle of capital letters above the base, where pictures are centred.</summary>
    private const float middle = 0.355f;

    private const string noLineStart = ",.:;!?)]}%'\"，。、；：！？）》】」』”’…％·～";
    private const string noLineEnd = "([{（《【「『“‘";

    internal readonly List<Line> lines = [];

    internal struct Line
    {
        internal int start, end;
        internal float width, ascent, descent;
    }

    internal float width { get; private set; }
    internal float height { get; private set; }

    /// <summary>Whether a word was too long for a line of its own.</summary>
    internal bool hasBrokenWord { get; private set; }

    internal void Break(ReadOnlySpan<Glyph> glyphs, string text, float limit, float fontSize, float spacing)
    {
        lines.Clear();
        width = height = 0;
        hasBrokenWord = false;
        var start = 0;
        while (FindEnd(glyphs, text, start, limit) is { } end)
        {
            Add(glyphs, start, end, fontSize, spacing);
            start = end;
        }
        Add(glyphs, start, glyphs.Length, fontSize, spacing);
    }

    /// <summary>Where the line that begins at a glyph ends; null when all the rest fits on it.</summary>
    private int? FindEnd(ReadOnlySpan<Glyph> glyphs, string text, int start, float limit)
    {
        var lastBreak = start;
        var pen = 0f;
        for (var i = start; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if (glyph.kind == GlyphKind.NewLine) return i + 1;
            if (i > start && CanBreak(glyphs[i - 1], glyph, text)) lastBreak = i;
            pen += Advance(glyph);
            if (pen <= limit + 0.01f || glyph.kind == GlyphKind.Blank || i == start) continue;
            if (lastBreak > start) return lastBreak;
            hasBrokenWord = true;
            return i;
        }
        return null;
    }

    internal static float Advance(in Glyph glyph) => glyph.shape.advance * glyph.size;

    /// <summary>The base of a picture below the base of its line.</summary>
    internal static float PictureFoot(float height, float fontSize) => height / 2 - middle * fontSize;

    private void Add(ReadOnlySpan<Glyph> glyphs, int start, int end, float fontSize, float spacing)
    {
        var line = new Line { start = start, end = end };
        var pen = 0f;
        var size = 0f;
        for (var i = start; i < end; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            pen += Advance(glyph);
            if (glyph.kind is GlyphKind.Character or GlyphKind.Picture) line.width = pen;
            if (glyph.kind == GlyphKind.Picture)
            {
                var foot = PictureFoot(glyph.size, fontSize);
                line.descent = MathF.Max(line.descent, foot);
                line.ascent = MathF.Max(line.ascent, glyph.size - foot);
            }
            else size = MathF.Max(size, glyph.size);
        }
        if (size == 0) size = fontSize;
        line.ascent = MathF.Max(line.ascent, ascent * size) * spacing;
        line.descent = MathF.Max(line.descent, descent * size) * spacing;
        width = MathF.Max(width, line.width);
        height += line.ascent + line.descent;
        lines.Add(line);
    }

    /// <summary>Lines break after blanks and between Chinese characters, but leave marks where they belong.</summary>
    private static bool CanBreak(in Glyph before, in Glyph after, string text)
    {
        if (after.kind == GlyphKind.Blank) return false;
        if (before.kind == GlyphKind.Blank) return true;
        // A picture stays with what follows it, as a coin with its amount.
        if (before.kind == GlyphKind.Picture || after.kind == GlyphKind.Picture) return after.kind == GlyphKind.Picture;
        char a = text[before.index], b = text[after.index];
        if (noLineStart.Contains(b) || noLineEnd.Contains(a)) return false;
        return a == '-' || IsWide(a) || IsWide(b);
    }

    private static bool IsWide(char c) => c >= 0x2E80;
}
