/*
 * Opens assets for tests either from the content folder of the source tree or from texts held in
 * memory; both reach Assets as an IContentSource.
 */
using System.Text;

namespace ClientTests;

/// <summary>Content for tests: the game's own, or files written in the test.</summary>
internal static class Content
{
    internal static string folder { get; } = Find(AppContext.BaseDirectory);

    internal static void OpenGame() => Assets.Open(Game());

    internal static IContentSource Game() => new Packer.GameContent(folder);

    internal static void Open(params (string path, string text)[] files) => Assets.Open(Written(files));

    internal static IContentSource Written(params (string path, string text)[] files) =>
        new WrittenSource(files.ToDictionary(file => file.path, file => file.text));

    /// <summary>
    /// Climbs from the test's output folder until one holds Game.slnx, and takes content beside it;
    /// above the root GetDirectoryName gives null, and Path.Combine throws.
    /// </summary>
    private static string Find(string from) =>
        File.Exists(Path.Combine(from, "Game.slnx")) ? Path.Combine(from, "content") : Find(Path.GetDirectoryName(from)!);

    private sealed class WrittenSource(Dictionary<string, string> texts) : IContentSource
    {
        public IEnumerable<string> files => texts.Keys.Order(StringComparer.Ordinal);
        public byte[] Read(string file) => Encoding.UTF8.GetBytes(texts[file]);
        public void Dispose() { }
    }
}
