namespace Orrery;

/// <summary>The files of a folder and of the folders below it; hidden ones are left out.</summary>
public sealed class FolderSource(string folder) : IContentSource
{
    public IEnumerable<string> files { get; } =
    [
        .. Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden })
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal),
    ];

    public byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));

    public void Dispose() { }
}
