namespace Orrery;

/// <summary>Files that assets come from, such as a folder or an archive; it is read from several threads at once.</summary>
public interface IContentSource : IDisposable
{
    /// <summary>All files as paths with "/" and extension, in the order of their names.</summary>
    IEnumerable<string> files { get; }

    byte[] Read(string file);
}
