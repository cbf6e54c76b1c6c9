using System.Text.RegularExpressions;

namespace Game;

/// <content>Turns the short markup of the language files into rich text, once, when they are loaded.</content>
public static partial class KestLocalization
{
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

    [GeneratedRegex(@"\[c=(.+?)\]")]
    private static partial Regex ColorMarkup();

    [GeneratedRegex(@"\[s=([0-9]+)\]")]
    private static partial Regex SizeMarkup();

    [GeneratedRegex("@(.*?)@")]
    private static partial Regex SelfReference();

    [GeneratedRegex(@"\[\$(.*?)\]")]
    private static partial Regex InlineIcon();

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
