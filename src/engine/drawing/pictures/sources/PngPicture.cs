/*
 * Recognises PNG bytes by their first four, reads their size without decoding, and decodes them
 * straight into the asked size.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Orrery;

/// <summary>A picture from a PNG file.</summary>
internal sealed class PngPicture(byte[] bytes) : PictureSource
{
    internal static bool Fits(byte[] bytes) => bytes is [0x89, (byte)'P', (byte)'N', (byte)'G', ..];

    /// <summary>
    /// Width and height follow the 8-byte signature and the first chunk's length and type, high
    /// byte first.
    /// </summary>
    internal static (int width, int height) SizeOf(byte[] bytes) =>
        (BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(20)));

    internal override SKBitmap Draw(int width, int height) =>
        SKBitmap.Decode(bytes, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul))
        ?? throw new InvalidDataException("The picture can't be read");
}
