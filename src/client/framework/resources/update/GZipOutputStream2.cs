using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Game;

/// <summary>Writes one gzip member whose header carries no time, so that the same input always gives the same bytes.</summary>
public sealed class GZipOutputStream2(Stream baseStream, int bufferSize = 4096) : Stream
{
    private enum OutputState { Header, Footer, Finished, Closed }

    private const byte unknownSystem = 255;

    private readonly Crc32 crc = new();
    private readonly BufferedStream output = new(baseStream, bufferSize);
    private OutputState state;
    private DeflateStream? deflater;
    private long size;
    private int level = 6;

    /// <summary>Whether closing this stream closes the one below it.</summary>
    public bool isStreamOwner { get; set; } = true;

    public override bool CanRead => false;
    public override bool CanSeek => false;
    public override bool CanWrite => true;
    public override long Length => throw new NotSupportedException();
    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

    /// <summary>From 0, stored as it is, to 9, packed as small as possible.</summary>
    public void SetLevel(int value)
    {
        GZipTool.CheckLevel(value);
        level = value;
    }

    public int GetLevel() => level;

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        if (state == OutputState.Header) WriteHeader();
        if (state != OutputState.Footer) throw new InvalidOperationException("Write not permitted in current state");
        crc.Append(buffer);
        size += buffer.Length;
        deflater!.Write(buffer);
    }

    /// <summary>Writes what still belongs to the member; nothing can follow.</summary>
    public void Finish()
    {
        if (state == OutputState.Header) WriteHeader();
        if (state != OutputState.Footer) return;
        state = OutputState.Finished;
        deflater!.Dispose();
        // The library writes nothing at all for no data, but a member holds at least an empty block.
        if (size == 0) output.Write([3, 0]);
        Span<byte> trailer = stackalloc byte[8];
        crc.GetCurrentHash(trailer);
        BinaryPrimitives.WriteUInt32LittleEndian(trailer[4..], (uint)size);
        output.Write(trailer);
        output.Flush();
    }

    protected override void Dispose(bool disposing)
    {
        if (!disposing || state == OutputState.Closed) return;
        try
        {
            Finish();
        }
        finally
        {
            state = OutputState.Closed;
            if (isStreamOwner) baseStream.Dispose();
        }
    }

    private void WriteHeader()
    {
        state = OutputState.Footer;
        output.Write([0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, unknownSystem]);
        deflater = new DeflateStream(output, new ZLibCompressionOptions { CompressionLevel = level }, leaveOpen: true);
    }

    public override void Flush() { }
    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();
}
