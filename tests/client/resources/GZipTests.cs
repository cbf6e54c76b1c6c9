/*
 * Checks the gzip tool in two ways: files make a round trip through a temporary folder, and
 * streams are handed wrong arguments to see them refused. xUnit builds a new instance for each
 * case and disposes it afterwards, so no case finds the files of another.
 */
using System.IO.Compression;

namespace ClientTests;

public sealed class GZipTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("gzip").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 6)]
    [InlineData(100_000, 0)]
    [InlineData(100_000, 9)]
    public void APackedFileUnpacksToTheSameAndAlwaysLooksTheSame(int size, int level)
    {
        var plain = Path.Combine(folder, "a");
        var packed = Path.Combine(folder, "a.za");
        var unpacked = Path.Combine(folder, "b");
        var bytes = new byte[size];
        new Random(1).NextBytes(bytes);
        File.WriteAllBytes(plain, bytes);
        GZipTool.Compress(plain, packed, 4096, level);
        // The header is fixed: the time stamp in bytes 4 to 7 is zero and the system is 255,
        // unknown, so packing the same bytes later gives no other header.
        Assert.Equal([0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 255], File.ReadAllBytes(packed)[..10]);
        GZipTool.Decompress(packed, unpacked);
        Assert.Equal(bytes, File.ReadAllBytes(unpacked));
        // The first unpacking left its file behind, and a second one has to fail rather than
        // overwrite it.
        Assert.Throws<IOException>(() => GZipTool.Decompress(packed, unpacked));

        // A reader of its own, which checks length and sum.
        using var other = new MemoryStream();
        using (var reader = new GZipStream(File.OpenRead(packed), CompressionMode.Decompress)) reader.CopyTo(other);
        Assert.Equal(size, other.Length);
    }

    [Fact]
    public void WrongArgumentsAreToldBeforeAnythingIsWritten()
    {
        using var target = new MemoryStream();
        Assert.Contains("Input stream is null",
            Assert.Throws<ArgumentNullException>(() => GZipTool.Decompress(null!, target, false)).Message);
        // 511 is one below the smallest buffer that is taken; the level 10 further down is one
        // above the highest.
        Assert.Contains(">= 512",
            Assert.Throws<ArgumentOutOfRangeException>(() => GZipTool.Compress(new MemoryStream([1]), target, false, 511)).Message);
        Assert.Contains("0-9",
            Assert.Throws<ArgumentOutOfRangeException>(() => GZipTool.Compress(new MemoryStream([1]), target, false, 512, 10)).Message);
        Assert.Equal(0, target.Length);

        var stream = new GZipOutputStream2(target);
        stream.Finish();
        Assert.Equal("Write not permitted in current state", Assert.Throws<InvalidOperationException>(() => stream.Write([1])).Message);
    }
}
