using System.IO.Compression;
using System.Security.Cryptography;
using SkiaSharp;

namespace Orrery;

/// <summary>Keeps drawn pictures on disk, by the hash of their file and their size.</summary>
internal static class PictureCache
{
    private static readonly string folder = Path.Combine(Storage.cacheFolder, "pictures");

    internal static SKBitmap GetOrDraw(byte[] source, int width, int height, Func<SKBitmap> draw)
    {
        var file = Path.Combine(folder, $"{Convert.ToHexString(SHA256.HashData(source), 0, 16)}-{width}x{height}");
        if (TryRead(file, width, height) is { } known) return known;
        var pixels = draw();
        TryWrite(file, pixels);
        return pixels;
    }

    private static SKBitmap? TryRead(string file, int width, int height)
    {
        if (!File.Exists(file)) return null;
        try
        {
            using var stream = new ZLibStream(File.OpenRead(file), CompressionMode.Decompress);
            var pixels = PictureSource.Blank(width, height);
            stream.ReadExactly(pixels.GetPixelSpan());
            return pixels;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    // The game runs on without the cache, for instance on a full disk.
    private static void TryWrite(string file, SKBitmap pixels)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // Always the same name, as what a full disk has cut off stays there until the next try.
            var fresh = $"{file}.new";
            using (var stream = new ZLibStream(File.Create(fresh), CompressionLevel.Fastest))
                stream.Write(pixels.GetPixelSpan());
            File.Move(fresh, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
