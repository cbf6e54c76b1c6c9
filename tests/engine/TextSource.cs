/*
 * Serves files from memory to the content loader, listed in ordinal order; Read wants the exact
 * path and throws for others.
 */
namespace EngineTests;

/// <summary>Content that a test writes down.</summary>
internal sealed class TextSource(params (string path, string text)[] texts) : IContentSource
{
    public IEnumerable<string> files => texts.Select(file => file.path).Order(StringComparer.Ordinal);
    public byte[] Read(string file) => System.Text.Encoding.UTF8.GetBytes(texts.First(each => each.path == file).text);
    public void Dispose() { }
}
