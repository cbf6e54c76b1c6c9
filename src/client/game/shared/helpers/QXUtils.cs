/*
 * Holds the text helpers of QXUtils: markup for colour and size, names of qualities, names of
 * scene objects for the log, and the check of names that players type in. The quality texts build
 * on one another, from the plain word in QualityText to the coloured descriptions of parts.
 * NameInputCheck turns the key that NameProblem returns into a message.
 */
namespace Game;

/// <summary>Small helpers that the whole game and its scripts share.</summary>
public static partial class QXUtils
{
    public const int nickNameMinLength = 2;

    private const string badWord = "NameContainsBadWord";

    /// <summary>Puts a text into a colour.</summary>
    public static string TextColor(string text, Color color) => $"<color=#{KestColor.ColorToHexStr(color)}>{text}</color>";

    public static string GetFontSizeStr(string text, int size) => $"<size={size}>{text}</size>";
    /// <summary>
    /// The quality is an index into Common.qualityColors, so it must lie within that array.
    /// </summary>
    public static string QualityColor(string text, int quality) => TextColor(text, Common.qualityColors[quality]);
    public static string QualityTextColor(int quality) => QualityColor(QualityText(quality), quality);

    private static string QualityText(int quality) => KestLocalization.Get("Quality", $"i{quality}");

    /// <summary>
    /// The short form is coloured as a whole; in the long form only the quality's word is coloured,
    /// and the words of the format around it are not.
    /// </summary>
    public static string PartQualityText(int quality, bool useShort) => useShort
        ? QualityColor(KestLocalization.FormatType("Default", "QualityPartShortTextFormat", QualityText(quality)), quality)
        : KestLocalization.FormatType("Default", "QualityPartTextFormat", QualityTextColor(quality));

    /// <summary>
    /// Like PartQualityText, but names the kind of part too, and the short form takes its quality
    /// word from the table "QualityShort".
    /// </summary>
    public static string PartQualitySubText(int quality, PartSub sub, bool useShort)
    {
        var kind = KestLocalization.Get("PartSub", $"{sub}");
        if (!useShort) return KestLocalization.FormatType("Default", "QualityTypePartTextFormat", QualityTextColor(quality), kind);
        var name = KestLocalization.Get("QualityShort", $"i{quality}");
        return QualityColor(KestLocalization.FormatType("Default", "QualityTypePartShortTextFormat", name, kind), quality);
    }

    /// <summary>Where something is in its scene, for the log.</summary>
    public static string TraceName(SceneObject transform) => transform.path;

    public static string TraceName(Component component) => $"{component.sceneObject.path}[{component.GetType().Name}]";

    /// <summary>The style that a name carries after its first "_".</summary>
    public static string GetStyleFromName(string type, string name) =>
        name == type || !name.Contains('_') ? type : $"{type}_{name[(name.IndexOf('_') + 1)..]}";

    /// <summary>Whether a player may take this name; if not, why, and whether it holds a bad word.</summary>
    public static bool NameInputCheck(string? name, out string msg, out bool needClean)
    {
        var problem = NameProblem(name);
        // Only a bad word asks for cleaning; the other problems leave this false.
        needClean = problem == badWord;
        msg = problem is null ? "" : KestLocalization.GetUI("TextInputErrorMsg", problem);
        return problem is null;
    }

    /// <summary>
    /// Returns the key of the first problem found, or null for a good name. The order matters: the
    /// test for blank text comes first, so the later ones can rely on a name that isn't null, and a
    /// name with several faults reports just the earliest.
    /// </summary>
    private static string? NameProblem(string? name)
    {
        if (string.IsNullOrWhiteSpace(name)) return "InputIsEmpty";
        // Names that pass IsAlnum have a length limit of their own.
        var longest = KestStringTool.IsAlnum(name) ? ConfigMisc._.NameMaxLengthAlnum : ConfigMisc._.NameMaxLength;
        if (name.Length > longest.value) return "NameIsLong";
        if (name.Length < nickNameMinLength) return "NameIsShort";
        if (KestStringTool.HasSpecChar(name)) return "NameContainsSpecChar";
        return KestLocalization.badWordMask.Check(name) ? null : badWord;
    }
}
