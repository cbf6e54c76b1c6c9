/*
 * Packs colours whose rows start at the bottom into premultiplied pixels from the top row on,
 * which are later copied unscaled into a bitmap.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orrery;

/// <summary>A picture made from colours by the game.</summary>
internal sealed class RuntimePicture(uint[] pixels) : PictureSource
{
    internal override bool isImmediate => true;

    internal override SKBitmap Draw(int width, int height)
    {
        var bitmap = Blank(width, height);
        // Throws if the bitmap has fewer pixels than the array.
        MemoryMarshal.AsBytes(pixels).CopyTo(bitmap.GetPixelSpan());
        return bitmap;
    }

    internal static uint[] Premultiply(int width, int height, ReadOnlySpan<Color> fromBelow)
    {
        var pixels = new uint[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) pixels[(height - 1 - y) * width + x] = Pack(fromBelow[y * width + x]);
        return pixels;
    }

    /// <summary>
    /// Red lies in the lowest byte: red 1 at alpha 0.5 gives 128 for both, so 0x80000080.
    /// </summary>
    private static uint Pack(Color c) => Byte(c.r * c.a) | Byte(c.g * c.a) << 8 | Byte(c.b * c.a) << 16 | Byte(c.a) << 24;

    private static uint Byte(float part) => (uint)Math.Clamp(part * 255 + 0.5f, 0, 255);
}
