/*
 * Walks once through the text and turns each character into a glyph that carries the style in
 * force at that point. TryTag takes over at each '<': an opening tag saves the present style on a
 * list and changes it, a closing tag brings a saved one back, and a quad tag adds a picture glyph.
 * TextLayout later breaks the glyphs into lines and places them.
 */
using System.Globalization;
using System.Text;

namespace Orrery;

/// <summary>
/// Reads a text with its tags into glyphs without places. What is no known tag is text; what a tag says wrongly is left out.
/// </summary>
internal ref struct RichText(ReadOnlySpan<char> text, Font font, TextStyle style, bool hasTags)
{
    private readonly ReadOnlySpan<char> text = text;
    private TextStyle style = style;

    /// <summary>The tags by their names; a material tag changes nothing here, but is no text either.</summary>
    private enum Tag { Color, Size, B, I, Material, Quad }

    internal void Read(List<Glyph> glyphs)
    {
        using var before = Scratch<(Tag tag, TextStyle style)>.Rent();
        for (var at = 0; at < text.Length;)
        {
            if (hasTags && text[at] == '<' && TryTag(at, before.list, glyphs, out var end))
            {
                at = end;
                continue;
            }
            // Half a surrogate pair decodes to the replacement character with length 1, so the
            // loop moves on even in broken text.
            Rune.DecodeFromUtf16(text[at..], out var character, out var length);
            // A carriage return gives no glyph but still counts in at, so each index fits the text
            // as it was given.
            if (character.Value != '\r') glyphs.Add(GlyphOf(character, at));
            at += length;
        }
    }

    private readonly Glyph GlyphOf(Rune character, int at)
    {
        var isNewLine = character.Value == '\n';
        var shape = font.ShapeOf(new Rune(isNewLine ? ' ' : character.Value), style.bold, style.italic);
        return new Glyph
        {
            index = at,
            shape = isNewLine ? default : shape,
            size = style.size,
            color = style.color,
            isColored = style.isColored,
            kind = isNewLine ? GlyphKind.NewLine : Rune.IsWhiteSpace(character) ? GlyphKind.Blank : GlyphKind.Character,
        };
    }

    private bool TryTag(int at, List<(Tag tag, TextStyle style)> before, List<Glyph> glyphs, out int end)
    {
        end = text[at..].IndexOf('>');
        if (end < 0) return false;
        var inner = text.Slice(at + 1, end - 1);
        // From here end is a place in the whole text, just behind the '>': for "a<b>c" with at 1
        // it goes from 2 to 4.
        end += at + 1;
        var closes = inner.StartsWith("/");
        if (closes) inner = inner[1..];
        var nameLength = inner.IndexOfAny('=', ' ') is var cut and >= 0 ? cut : inner.Length;
        // The test for a letter is needed because Enum.TryParse also takes numbers, and "<3>"
        // would pass for a tag.
        if (nameLength == 0 || !char.IsAsciiLetter(inner[0]) || !Enum.TryParse(inner[..nameLength], ignoreCase: true, out Tag tag))
            return false;
        if (closes) Close(tag, before);
        else if (tag == Tag.Quad) glyphs.Add(PictureOf(inner, at));
        else
        {
            // Saved even if the value turns out wrong, so that the closing tag finds its own
            // partner: in "<size=40><size=x>a</size>b" the b keeps size 40.
            before.Add((tag, style));
            Open(tag, nameLength < inner.Length ? inner[(nameLength + 1)..].Trim(" \"'") : []);
        }
        return true;
    }

    private void Open(Tag tag, ReadOnlySpan<char> value)
    {
        if (tag == Tag.Color && Color.TryParse(value, out var color)) style = style with { color = color, isColored = true };
        if (tag == Tag.Size && TryNumber(value, out var size)) style = style with { size = size };
        if (tag == Tag.B) style = style with { bold = true };
        if (tag == Tag.I) style = style with { italic = true };
    }

    /// <summary>Goes back to the style before the last such tag, whatever was left open inside it.</summary>
    private void Close(Tag tag, List<(Tag tag, TextStyle style)> before)
    {
        // In "<b><i>x</b>y</i>" the </b> also drops the open i, so y is plain and the </i> finds
        // nothing to close.
        var last = before.Count - 1;
        while (last >= 0 && before[last].tag != tag) last--;
        if (last < 0) return;
        style = before[last].style;
        before.RemoveRange(last, before.Count - last);
    }

    private readonly Glyph PictureOf(ReadOnlySpan<char> tag, int at)
    {
        var height = Attribute(tag, " size=", style.size);
        return new Glyph
        {
            index = at,
            size = height,
            shape = new GlyphShape(null, 0, Attribute(tag, " width=", 1)),
            color = style.color,
            kind = GlyphKind.Picture,
        };
    }

    private static float Attribute(ReadOnlySpan<char> tag, string opening, float otherwise)
    {
        // The blank at the start of opening keeps it from matching the end of a longer name.
        var at = tag.IndexOf(opening);
        if (at < 0) return otherwise;
        var value = tag[(at + opening.Length)..];
        return TryNumber(value[..(value.IndexOf(' ') is var end and >= 0 ? end : value.Length)], out var number) ? number : otherwise;
    }

    private static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && number is > 0 and < 1000;
}
