using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>
/// Premultiplied pixels from the top row on, with a margin around the picture; pictures also have copies of half and quarter size.
/// </summary>
internal sealed class PixelBlock
{
    private const int levelCount = 3;

    /// <summary>Sizes on shared pages are multiples of this, so that the smaller copies have whole pixels.</summary>
    private const int grain = 1 << (levelCount - 1);

    /// <summary>Repeats the edge around a picture, so that its neighbours don't shine in.</summary>
    internal const int margin = grain;

    internal readonly uint[][] levels;

    private PixelBlock(int width, int height, uint[] pixels, int levelCount)
    {
        levels = new uint[levelCount][];
        levels[0] = pixels;
        for (var level = 1; level < levelCount; level++)
            levels[level] = Halve(levels[level - 1], width >> (level - 1), height >> (level - 1));
    }

    internal static int Outer(int inner) => (inner + 2 * margin + grain - 1) / grain * grain;

    /// <summary>Puts a margin around a picture: its edge drawn out, or nothing around a glyph, which is never shown smaller.</summary>
    internal static PixelBlock Framed(ReadOnlySpan<uint> picture, int width, int height, bool isGlyph = false)
    {
        int outerWidth = Outer(width), outerHeight = Outer(height);
        var pixels = new uint[outerWidth * outerHeight];
        for (var y = 0; y < outerHeight; y++)
        {
            var from = y - margin;
            if (isGlyph && (from < 0 || from >= height)) continue;
            var source = picture.Slice(Math.Clamp(from, 0, height - 1) * width, width);
            var row = pixels.AsSpan(y * outerWidth, outerWidth);
            source.CopyTo(row[margin..]);
            if (isGlyph) continue;
            row[..margin].Fill(source[0]);
            row[(margin + width)..].Fill(source[^1]);
        }
        return new PixelBlock(outerWidth, outerHeight, pixels, isGlyph ? 1 : levelCount);
    }

    private static uint[] Halve(uint[] from, int width, int height)
    {
        int halfWidth = width / 2, halfHeight = height / 2;
        var half = new uint[halfWidth * halfHeight];
        for (var y = 0; y < halfHeight; y++)
            for (var x = 0; x < halfWidth; x++)
            {
                var at = 2 * y * width + 2 * x;
                half[y * halfWidth + x] = Mean(from[at], from[at + 1], from[at + width], from[at + width + 1]);
            }
        return half;
    }

    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint even = 0x00FF00FF;
        var low = (a & even) + (b & even) + (c & even) + (d & even) + 0x00020002;
        var high = ((a >> 8) & even) + ((b >> 8) & even) + ((c >> 8) & even) + ((d >> 8) & even) + 0x00020002;
        return ((low >> 2) & even) | (((high >> 2) & even) << 8);
    }

    internal static ReadOnlySpan<uint> Pixels(ReadOnlySpan<byte> bytes) => MemoryMarshal.Cast<byte, uint>(bytes);
}
