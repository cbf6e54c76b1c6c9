/*
 * Reads the text keys of one language from its XML files and tells which are doubled and which are
 * asked for but missing. A key has three parts: the folder of its file, the element below the root
 * as its type, and the element below that. MissingIn finds calls in source code with two patterns,
 * and the public WhatLacks takes the key from a text component; both end in the private WhatLacks,
 * which decides whether an entry fits.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace ClientTests;

/// <summary>The keys that the sources of one language define, to hold code and templates against.</summary>
internal sealed partial class TextKeys(IEnumerable<SourceFile> sources)
{
    private const string fallback = "Default";

    /// <summary>
    /// Grouped by the last part alone, because file and type may fall back to others; Fits sorts
    /// that out. A key that is not there gives an empty group, not an exception.
    /// </summary>
    private readonly ILookup<string, Entry> byKey = sources.SelectMany(EntriesOf).ToLookup(entry => entry.key);

    /// <summary>The conversations are no texts with keys.</summary>
    internal static IEnumerable<SourceFile> SourcesOf(string language) =>
        SourceFile.All($"content/Data/Lang/{language}", "*.xml").Where(source => FileOf(source) != "Dialog");

    /// <summary>
    /// Only entries alike in all three parts are doubled; the same key under two types is fine.
    /// </summary>
    internal IEnumerable<string> Doubled() =>
        from same in byKey.SelectMany(entries => entries).GroupBy(entry => $"{entry.file}.{entry.type}.{entry.key}")
        where same.Count() > 1
        select $"{same.Key} stands in {string.Join(" and in ", same.Select(entry => entry.place))}";

    /// <summary>Sees the keys that stand in C# or in a script as they are, not those that are put together.</summary>
    internal IEnumerable<string> MissingIn(SourceFile code) =>
        from call in new[] { WithType(), ByKeyAlone() }.SelectMany(form => form.Matches(code.text))
        let file = call.Groups["file"].Success ? call.Groups["file"].Value : "Common"
        let lack = WhatLacks(file, call.Groups["type"].Value, call.Groups["key"].Value)
        where lack is not null
        select $"{code.PlaceOf(call)}: {lack}";

    internal string? WhatLacks(LocalizedText text)
    {
        // The key is the component's key, its name, or the text already shown by a Text or else a
        // TextMesh; with neither it is empty, and then no text is needed.
        var key = text.sourceFrom switch
        {
            LocalizedText.UISourceFrom.Key => text.key,
            LocalizedText.UISourceFrom.Name => text.name,
            _ => text.sceneObject.Get<Text>()?.text ?? text.sceneObject.Get<TextMesh>()?.text ?? "",
        };
        var needsText = key != "" && !text.disableTextTransfer && text is not KestTextLocalizeKN;
        return needsText ? WhatLacks($"{text.langType}", text.type, key) : null;
    }

    /// <param name="type">Empty where it is the name of the scene that happens to run.</param>
    private string? WhatLacks(string file, string type, string key)
    {
        // UI.Shop.Buy is satisfied by Buy under Shop or Default in UI, or under Default in Common.
        // With an empty type any type in the file will do.
        bool Fits(Entry entry) =>
            (entry.file == file && (type == "" || entry.type == type || entry.type == fallback))
                || entry is { file: "Common", type: fallback };
        return byKey[key].Any(Fits) ? null : $"no text {file}.{(type == "" ? "*" : type)}.{key}";
    }

    /// <summary>
    /// Takes exactly the second level below the root:
    /// &lt;Lang&gt;&lt;Shop&gt;&lt;Buy/&gt;&lt;/Shop&gt;&lt;/Lang&gt; gives type Shop and key Buy.
    /// </summary>
    private static IEnumerable<Entry> EntriesOf(SourceFile source) =>
        from text in XElement.Parse(source.text, LoadOptions.SetLineInfo).Elements().Elements()
        let place = $"{source.path}:{((IXmlLineInfo)text).LineNumber}"
        select new Entry(FileOf(source), text.Parent!.Name.LocalName, text.Name.LocalName, place);

    private static string FileOf(SourceFile source) => Path.GetFileName(Path.GetDirectoryName(source.path))!;

    /// <summary>
    /// The file comes from the method's name, as in GetCore, or from a first argument such as
    /// Common.Story; if neither names one, MissingIn takes Common. Blanks in the pattern are
    /// ignored, so a space in the code needs \s.
    /// </summary>
    [GeneratedRegex("""
        KestLocalization\.( Get(?<file>UI|Core|Scene)? | Format(?<file>Core)? | Format(?<file>UI|Scene)?Type )
        \(\s* ((KestLocalization|Common)\.(?<file>[A-Z]\w+),\s*)? "(?<type>\w+)",\s* "(?<key>\w+)" \s*[,)]
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex WithType();

    /// <summary>
    /// Get forms must close right after the key, or the type in GetUI("Shop", "Buy") would be taken
    /// for a key; Format forms may go on with values.
    /// </summary>
    [GeneratedRegex("""
        KestLocalization\.( Get(?<file>UI|Scene)? \(\s* "(?<key>\w+)" \) | Format(?<file>UI|Scene) \(\s* "(?<key>\w+)" [,)] )
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex ByKeyAlone();

    private sealed record Entry(string file, string type, string key, string place);
}
