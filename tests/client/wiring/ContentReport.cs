using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>
/// What is wrong with tables, templates and scenes, a line for each mistake. ./test asks for it before it runs anything,
/// since one wrong value would fail every test that starts the game.
/// </summary>
internal static partial class ContentReport
{
    internal static int Tell()
    {
        var mistakes = Run();
        mistakes.ForEach(Console.WriteLine);
        return mistakes is [] ? 0 : 1;
    }

    internal static List<string> Run()
    {
        TestLog.Listen();
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        PartTables.TryLoadAll();
        var inTables = TestLog.TakeErrors().Select(error => Reading().Match(error)).Where(error => error.Success)
            .Select(error => error.Result("content/${file}.xml:${line}:${column}: ${message}"));
        return [.. inTables.Concat(ContentCheck.Run().Select(mistake => $"content/{mistake}")).Concat(TableReference.Loose()).Distinct()];
    }

    /// <summary>The game's log names the table and the place in it, with the calls that led there in between.</summary>
    [GeneratedRegex(@"\[(?<file>Data/[^\]]+)\].*?XmlException: (?<message>.*?) Line (?<line>\d+), position (?<column>\d+)", RegexOptions.Singleline)]
    private static partial Regex Reading();
}
