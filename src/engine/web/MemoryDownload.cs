/*
 * Gathers a body's parts in one growing stream; each read of bytes copies everything received so
 * far.
 */
namespace Orrery;

/// <summary>Keeps a body in memory.</summary>
internal sealed class MemoryDownload : WebDownload
{
    private readonly MemoryStream block = new();

    internal byte[] bytes => block.ToArray();

    protected internal override bool Take(ReadOnlySpan<byte> part)
    {
        block.Write(part);
        return true;
    }
}
