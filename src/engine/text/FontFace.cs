/*
 * Wraps one Skia typeface for two uses: ShapeOf measures a character once for every font size, and
 * Draw renders a glyph at one exact size into the atlas. Font asks for shapes while a text is
 * read; GlyphPictures calls Draw for pictures that it doesn't hold yet.
 */
using System.Text;
using SkiaSharp;

namespace Orrery;

/// <summary>One style of a typeface: tells the shapes of characters and draws them.</summary>
internal sealed record FontFace
{
    private const float measuringSize = 1000;
    /// <summary>
    /// Skia's y grows downwards, so a negative skew leans the upper part to the right.
    /// </summary>
    private const float slant = -0.21f;

    private readonly SKTypeface typeface;
    private readonly SKFont measuring;

    internal FontFace(string path, int index)
    {
        typeface = SKTypeface.FromFile(path, index);
        measuring = new SKFont(typeface, measuringSize) { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true };
    }

    internal bool isSlanted { get; init; }
    internal bool isThickened { get; init; }

    internal GlyphShape ShapeOf(Rune character)
    {
        var glyph = measuring.GetGlyph(character.Value);
        // An advance of 600 at the measuring size becomes 0.6, to be multiplied by any font size.
        // Glyph 0 means that the typeface lacks the character, and Font then tries the next.
        return new GlyphShape(this, glyph, measuring.GetGlyphWidths([glyph])[0] / measuringSize);
    }

    /// <summary>Draws a glyph in white whose pen stands at the given part of a pixel.</summary>
    internal GlyphPicture Draw(ushort glyph, float size, float shift)
    {
        using var font = new SKFont(typeface, size)
        {
            Subpixel = true,
            Hinting = SKFontHinting.Slight,
            Edging = SKFontEdging.Antialias,
            LinearMetrics = true,
            SkewX = isSlanted ? slant : 0,
            Embolden = isThickened,
        };
        font.GetGlyphWidths([glyph], out var boxes);
        // The spare pixel on each side leaves room for the shift, at most 3/4, and for soft edges:
        // 0.3 to 7.6 becomes -1 to 9.
        var box = SKRectI.Ceiling(SKRect.Inflate(boxes[0], 1, 1), true);
        if (boxes[0].IsEmpty) return default;
        using var bitmap = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([glyph], font, SKPoint.Empty);
        using var blob = builder.Build();
        canvas.DrawText(blob, shift - box.Left, -box.Top, white);
        canvas.Flush();
        var pixels = PixelBlock.Framed(PixelBlock.Pixels(bitmap.GetPixelSpan()), box.Width, box.Height, isGlyph: true);
        // Turns Skia's downward y around: a box that ends 3 pixels below the baseline gets bottom
        // -3.
        return new GlyphPicture(Atlas.Place(box.Width, box.Height, pixels), box.Left, -box.Bottom, box.Width, box.Height);
    }
}
