namespace Orrery;

/// <summary>Writes a body to a file; a body that breaks off leaves no file.</summary>
public sealed class FileDownload(string path) : WebDownload
{
    private FileStream? file;

    // Without a buffer a full disk shows when a part is written, and closing the file can't fail.
    protected internal override void Begin(long? length) =>
        file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);

    protected internal override bool Take(ReadOnlySpan<byte> part)
    {
        file!.Write(part);
        return true;
    }

    protected internal override void End() => file!.Dispose();

    protected internal override void Abort()
    {
        if (file is null) return;
        file.Dispose();
        File.Delete(path);
    }
}
