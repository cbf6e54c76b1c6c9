/*
 * Packs and unpacks gzip data between files or open streams; unpacking goes through GZipStream,
 * packing through GZipOutputStream2, which has its levels checked by CheckLevel. The stream
 * methods close both streams only when isStreamOwner says so, even when packing or unpacking
 * fails, while the file methods open and close their own.
 */
using System.IO.Compression;

namespace Game;

/// <summary>Packs and unpacks gzip files and streams.</summary>
public static class GZipTool
{
    private const int leastBufferSize = 512;

    public static void Decompress(Stream inStream, Stream outStream, bool isStreamOwner)
    {
        // Stands before the try, so a null stream throws with the other one left open.
        CheckStreams(inStream, outStream);
        try
        {
            using var unpacked = new GZipStream(inStream, CompressionMode.Decompress, leaveOpen: true);
            unpacked.CopyTo(outStream, 4096);
        }
        finally
        {
            if (isStreamOwner) Close(inStream, outStream);
        }
    }

    /// <summary>Unpacks a file into a new one; an existing one stays as it is, and that is an error.</summary>
    public static void Decompress(string inFile, string outFile, int bufferSize = 4096, int level = 0)
    {
        using var packed = new GZipStream(File.OpenRead(inFile), CompressionMode.Decompress);
        using var target = new FileStream(outFile, FileMode.CreateNew);
        packed.CopyTo(target, bufferSize);
    }

    public static void Compress(Stream inStream, Stream outStream, bool isStreamOwner, int bufferSize = 4096, int level = 6)
    {
        CheckStreams(inStream, outStream);
        // 511 is refused and 512 passes, before anything is written.
        if (bufferSize < leastBufferSize) throw new ArgumentOutOfRangeException(nameof(bufferSize), "Deflate buffer size must be >= 512");
        CheckLevel(level);
        try
        {
            // Disposed at the end of the try, before Close: that writes the last block and the
            // trailer, for which outStream must still be open.
            using var packed = new GZipOutputStream2(outStream, bufferSize) { isStreamOwner = false };
            packed.SetLevel(level);
            inStream.CopyTo(packed, bufferSize);
        }
        finally
        {
            if (isStreamOwner) Close(inStream, outStream);
        }
    }

    public static void Compress(string inFile, string outFile, int bufferSize = 4096, int level = 6)
    {
        using var target = File.Create(outFile);
        CheckLevel(level);
        using var source = File.OpenRead(inFile);
        // Declared last and so disposed first, which writes the trailer while target is open.
        // bufferSize serves only the copy, not this stream's own buffer.
        using var packed = new GZipOutputStream2(target);
        packed.SetLevel(level);
        source.CopyTo(packed, bufferSize);
    }

    internal static void CheckLevel(int level)
    {
        if (level is < 0 or > 9) throw new ArgumentOutOfRangeException(nameof(level), "Compression level must be 0-9");
    }

    private static void CheckStreams(Stream? inStream, Stream? outStream)
    {
        if (inStream is null) throw new ArgumentNullException(nameof(inStream), "Input stream is null");
        if (outStream is null) throw new ArgumentNullException(nameof(outStream), "Output stream is null");
    }

    private static void Close(Stream inStream, Stream outStream)
    {
        inStream.Dispose();
        outStream.Dispose();
    }
}
