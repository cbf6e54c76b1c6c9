using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>A file of the repository, for checks that read code and content as it is written.</summary>
internal sealed record SourceFile(string path, string text)
{
    private static readonly string root = Path.GetDirectoryName(Content.folder)!;

    internal static IEnumerable<SourceFile> All(string folder, string pattern) =>
        from path in Directory.EnumerateFiles(Path.Combine(root, folder), pattern, SearchOption.AllDirectories)
        select new SourceFile(Path.GetRelativePath(root, path), File.ReadAllText(path));

    internal string PlaceOf(Match match) => $"{path}:{text.AsSpan(0, match.Index).Count('\n') + 1}";
}
