using System.Text.RegularExpressions;
using System.Xml;

namespace Game;

/// <content>
/// Fills texts with values, in numbered places ("{0}") or by name and format ("{gold:A}"), and turns the short markup of the language
/// files into rich text.
/// </content>
public static partial class KestLocalization
{
    private const string hiddenPart = "#HIDE=";
    private const string fourBlanks = "    ";
    private const string rule = "<color=#0096CFFF>-----------------------------------------------------</color>";

    private static readonly (string markup, string tag)[] basicMarkup =
    [
        ("[n]", "\n"), ("[i]", "<i>"), ("[/i]", "</i>"), ("[b]", "<b>"), ("[/b]", "</b>"),
        ("[/c]", "</color>"), ("[/s]", "</size>"), ("[p]", fourBlanks),
    ];

    private static readonly (string markup, string tag)[] hyperMarkup =
    [
        .. basicMarkup,
        ("[cp]", "<color=yellow>"), ("[/cp]", "</color>"),
        // The colours of the qualities.
        ("[cq0]", "<color=#AFAFAFFF>"), ("[cq1]", "<color=#8dc120ff>"), ("[cq2]", "<color=#2B61FFFF>"), ("[cq3]", "<color=#9900ffff>"),
        ("[cq4]", "<color=#FF1900FF>"), ("[cq5]", "<color=#ffe204ff>"), ("[cq6]", "<color=#ff9800ff>"), ("[cq7]", "<color=#FF1900FF>"),
        ("[cq8]", "<color=#ff9800ff>"), ("[cq9]", "<color=#ffe204ff>"), ("[/cq]", "</color>"),
        ("[ck]", "<color=#ff9800ff>"), ("[/ck]", "</color>"),
        ("[c1]", "<color=#E7E780FF>"), ("[/c1]", "</color>"),
        ("[c2]", "<color=#A8FAFDFF>"), ("[/c2]", "</color>"),
        ("[c3]", "<color=#00DA00FF>"), ("[/c3]", "</color>"),
        ("[line]", rule), ("[bookline]", ""),
    ];

    [GeneratedRegex("{([^:]+?)(:.+?)?}")]
    private static partial Regex NamedPlace();

    [GeneratedRegex(@"\[c=(.+?)\]")]
    private static partial Regex ColorMarkup();

    [GeneratedRegex(@"\[s=([0-9]+)\]")]
    private static partial Regex SizeMarkup();

    [GeneratedRegex("@(.*?)@")]
    private static partial Regex SelfReference();

    [GeneratedRegex(@"\[\$(.*?)\]")]
    private static partial Regex InlineIcon();

    /// <summary>Fills the numbered places of a text.</summary>
    public static string Format(int langFileId, string? type, string name, params object?[] args)
    {
        try
        {
            return Numbers.Format(Get(langFileId, type, name), args);
        }
        catch (FormatException failure)
        {
            EngineLog.Warning($"{NotFound(langFileId, type, name)} or format fail: {failure.Message}");
            return Placeholder(langFileId, type, name);
        }
    }

    /// <summary>With a text as its only value, a call means this form; take <see cref="FormatType"/> to be clear.</summary>
    public static string Format(string type, string name, params object?[] args) => Format(Common, type, name, args);

    public static string Format(string name, params object?[] args) => Format(Common, defaultName, name, args);
    public static string FormatType(string type, string name, params object?[] args) => Format(Common, type, name, args);
    public static string FormatUIType(string type, string name, params object?[] args) => Format(UI, type, name, args);
    public static string FormatUI(string name, params object?[] args) => Format(UI, sceneName, name, args);
    public static string FormatCore(string type, string name, params object?[] args) => Format(Core, type, name, args);
    public static string FormatSceneType(string type, string name, params object?[] args) => Format(Scene, type, name, args);
    public static string FormatScene(string name, params object?[] args) => Format(Scene, sceneName, name, args);

    public static string FormatWithFillKey(string fullKey, params object?[] args)
    {
        try
        {
            return Numbers.Format(GetWithFullKey(fullKey), args);
        }
        catch (Exception failure) when (failure is FormatException or ArgumentOutOfRangeException)
        {
            EngineLog.Warning($"<{fullKey}> lang dict no found or format fail: {failure.Message}");
            return $"%{fullKey}%";
        }
    }

    /// <summary>Fills places like "{hp:N0}" by name: D and N0 whole, N, F and P with decimals, % percent, A short, S seconds.</summary>
    public static string Format(int langFileId, string? type, string name, IReadOnlyDictionary<string, string> formatDict) =>
        Fill(langFileId, type, name, formatDict.Select(value => (value.Key, value.Value)));

    /// <summary>Fills a text's named places from a list of names and a list of values.</summary>
    public static string Format(int langFileId, string? type, string name, IReadOnlyList<string>? keys, IReadOnlyList<string>? values)
    {
        if (keys is not null && keys.Count == values?.Count)
            return Fill(langFileId, type, name, keys.Zip(values));
        EngineLog.Warning($"<{m_LangFiles[langFileId]}><{type}><{name}>: keys or values format is error");
        return Placeholder(langFileId, type, name);
    }

    /// <summary>Fills places like "{hp}" from the attributes of an XML element.</summary>
    public static string Format(int langFileId, string? type, string name, XmlAttributeCollection attributes) =>
        attributes.Cast<XmlAttribute>()
            .Aggregate(Get(langFileId, type, name), (text, attribute) => text.Replace($"{{{attribute.Name}}}", attribute.Value));

    private static string Fill(int langFileId, string? type, string name, IEnumerable<(string key, string text)> values)
    {
        if (GetNullIfNull(langFileId, type, name) is { } text)
            return values.Aggregate(text, (filled, value) => FormatOneValue(filled, value.key, value.text));
        EngineLog.Warning(NotFound(langFileId, type, name));
        return Placeholder(langFileId, type, name);
    }

    private static string FormatOneValue(string text, string key, string value)
    {
        try
        {
            foreach (Match place in Regex.Matches(text, $"{{{Regex.Escape(key)}(:.+?)?}}"))
                text = text.Replace(place.Value, ValueText(place.Groups[1].Value, value));
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            EngineLog.Error($"_FormatOneValue: raw={text}, key={key}, value={value}");
        }
        return text;
    }

    private static string ValueText(string format, string value) => format switch
    {
        _ when format.Contains(":D") || format.Contains(":N0") =>
            Numbers.Format($"{{0{format}}}", Numbers.Truncate(Numbers.ParseDouble(value))),
        _ when format.Contains(":N") || format.Contains(":F") || format.Contains(":P") =>
            Numbers.Format($"{{0{format}}}", Numbers.ParseFloat(value)),
        ":%" => Numbers.Format("{0:P1}", Numbers.ParseFloat(value)),
        ":A" => new KestAmount(Numbers.Truncate(Numbers.ParseDouble(value))).Abbreviate().ToString(),
        _ when format.Contains(":S") || format.Contains(":s") => FormatType(defaultName, "Second", Numbers.Text(Numbers.ParseFloat(value))),
        _ => value,
    };

    /// <summary>The text of a skill's values without the part that players don't see; the values are inserted as they are.</summary>
    public static string FormatGainedAttr(int langFileId, string? type, string name, IReadOnlyDictionary<string, string> formatDict)
    {
        var text = Get(langFileId, type, name);
        if (text.LastIndexOf(hiddenPart, StringComparison.Ordinal) is >= 0 and var cut) text = text[..cut];
        return NamedPlace().Replace(text, place => formatDict.GetValueOrDefault(place.Groups[1].Value, place.Value));
    }

    /// <summary>Tells for each place of a text what kind of number it shows.</summary>
    public static Dictionary<string, string> GetFormatGainedAttrFmt(int langFileId, string? type, string name)
    {
        var kinds = new Dictionary<string, string>();
        foreach (Match place in NamedPlace().Matches(Get(langFileId, type, name)))
            kinds.TryAdd(place.Groups[1].Value, KindOf(place.Groups[2].Value));
        return kinds;
    }

    private static string KindOf(string format) => format switch
    {
        _ when format.Contains(":N0") || format.Contains(":D") => "Int",
        _ when format.Contains(":N") || format.Contains(":F") => "Float",
        _ when format.Contains(":P") || format.Contains(":%") => "Percent",
        _ when format.Contains(":S") || format.Contains(":s") => "Second",
        _ => "",
    };

    /// <summary>Takes away the indentation of each line.</summary>
    public static string LineTrim(string str) => string.Join('\n', str.Trim().Split('\n').Select(line => line.Trim()));

    /// <summary>Knows line breaks, bold and italic letters, colours, sizes and indents.</summary>
    public static string RichTextTrans(string str) => Replace(str, basicMarkup);

    /// <summary>Knows the colours of qualities and key words too.</summary>
    public static string RichTextTransHyper(string str) => Replace(str, hyperMarkup);

    private static string Replace(string text, (string markup, string tag)[] table)
    {
        text = text.Trim();
        foreach (var (markup, tag) in table) text = text.Replace(markup, tag);
        return SizeMarkup().Replace(ColorMarkup().Replace(text, "<color=$1>"), "<size=$1>");
    }

    /// <summary>Puts other texts in place of their keys: "@UI.Shop.Title@".</summary>
    public static string SelfRefTrans(string str) => SelfReference().Replace(str, match => GetWithFullKey(match.Groups[1].Value));

    /// <summary>Puts icons in place of their names: "[$Money]"; unknown ones stay as written.</summary>
    public static string InlineIconTrans(string str)
    {
        if (confingInlineIcon is not { } icons) return str;
        return InlineIcon().Replace(str, match => icons.GetIconText(match.Groups[1].Value) is { Length: > 0 } icon ? icon : match.Value);
    }
}
