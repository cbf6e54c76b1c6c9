namespace Orrery;

/// <summary>The files of a folder and of the folders below it; hidden ones are left out.</summary>
public sealed class FolderSource(string folder) : IContentSource
{
    private static readonly EnumerationOptions visible = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden };

    public IEnumerable<string> files { get; } =
    [
        .. Directory.EnumerateFiles(folder, "*", visible)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal),
    ];

    public byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));

    public void Dispose() { }
}
