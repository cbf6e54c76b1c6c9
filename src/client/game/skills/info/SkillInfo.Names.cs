/*
 * Turns a granted skill into what a list entry shows: icon, quality colour and a rich-text name.
 * ToNameText builds the name in steps, calling LevelText for level and stars, RemarkText for the
 * origin line and HasQualityColor for the tint. The remark string steers much of this: its first
 * piece, before the point, tells the kind of grant, and the second carries an affix id or a star
 * count. Nothing here changes the object, so the methods can be called in any order.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <content>Its name, its origin and its picture.</content>
public partial class SkillInfo
{
    private const int core = KestLocalization.Core;

    public bool IsAffix() => remark.StartsWith("Affix");
    public string GetAffixId() => IsAffix() ? AfterPoint(remark) : "";
    /// <summary>
    /// Looks up the same key as ToNameText, so false means that ToNameText answers with the
    /// unknown-name text.
    /// </summary>
    public bool IsNameTextVaild() => KestLocalization.GetNullIfNull(core, "Skill", name) is not null;

    public Sprite? GetIcon()
    {
        var resources = KestResourceManager.instance!;
        // The skill's own picture wins, then the icon named in its definition, then the common
        // Unknown picture.
        return resources.LoadAsset<Sprite>("GUI/SkillIcon", name)
            ?? (infoSkill is { generic.icon: { Length: > 0 } icon } ? resources.LoadAsset<Sprite>("GUI/SkillIcon", icon) : null)
            ?? resources.LoadAsset<Sprite>("GUI/CommonIcon", "Unknown");
    }

    /// <summary>The colour of the quality that grants it; false when there is none.</summary>
    public bool HasQualityColor(out Color color)
    {
        var found = QualityColor();
        color = found ?? Color.white;
        return found is not null;
    }

    private Color? QualityColor()
    {
        if (isOnSimpleUnit) return null;
        if (IsAffix()) return Common.affixQualityColors[quality];
        // "Fix" grants come with quality -1 from LoadXml_Fix, so the colour index has to be the
        // part's own quality; the last line would give them no colour.
        if (remark == "Fix") return Common.qualityColors[partLevel.quality];
        return remark.StartsWith("StarUpUnlock") || quality >= 1 ? Common.qualityColors[quality] : null;
    }

    private bool isOnSimpleUnit => partLevel.part is var part && part != null && part.partType == PartType.SimpleUnit;

    /// <param name="showRemarkMode">2 tells where it came from, 1 only for affixes.</param>
    /// <param name="showLevel">1 the level, 2 only what the grant adds to that of the part.</param>
    public string ToNameText(int showRemarkMode, bool showQualityColor, bool showHighlight, bool showCate, int showLevel)
    {
        if (KestLocalization.GetNullIfNull(core, "Skill", name) is not { } text) return KestLocalization.Get("UnknownSkillName");
        if (showCate && infoSkill is { generic.category: not SkillCategory.None and var category })
            text += $" [{KestLocalization.Get("SkillCategory", $"{category}")}]";
        if (showLevel > 0 && infoSkill is { canLevelUp: true }) text += LevelText(showLevel);
        var origin = showRemarkMode == 2 || (showRemarkMode == 1 && IsAffix()) ? RemarkText() : "";
        if (origin != "") text = $"<size=28>{origin}</size>\n{text}";
        if (showQualityColor && HasQualityColor(out var color)) return QXUtils.TextColor(text, color);
        return showHighlight ? AttributeValueFmt.Highlight2(text) : text;
    }

    private string LevelText(int showLevel)
    {
        static string Level(string value) => KestLocalization.FormatType("Default", "LevelText", value);
        var added = levelAdd > 0 ? $"+{levelAdd}" : "";
        // With levelAdd 0, added is empty and the leading space parts the level from the name;
        // with levelAdd 2 the text starts with "+2 " right after the name.
        var text = $"{added} {Level(AttributeValueFmt.Int(level, levelCharAdd))}";
        if (showLevel == 2) text = added == "" ? "" : Level(added);
        return star > 0 ? $"{text} {KestLocalization.FormatType("Default", "StarText", star)}" : text;
    }

    /// <summary>Where the grant came from, in words.</summary>
    public string RemarkText() => remark.Split('.')[0] switch
    {
        "Affix" => InfoAffix.Get(GetAffixId())?.GetNameText(true) ?? "",
        "StarUpUnlock" => KestLocalization.Get("CharRemark", "StarUpUnlock")
            + $"({KestLocalization.FormatType("CharRemark", "StarUpUnlockStarCount", AfterPoint(remark))})",
        "Quality" => KestLocalization.Get("CharRemark", "Quality"),
        _ => "",
    };

    private static string AfterPoint(string text) => text.Split('.').ElementAtOrDefault(1) ?? "";
}
