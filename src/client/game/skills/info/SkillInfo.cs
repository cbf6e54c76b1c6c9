/*
 * Joins one skill definition with the part that grants it, and gives its level, stars, colour,
 * icon and texts. The constructor fixes the grant and looks up the definition; the other add
 * fields start at 0 and are filled from outside, as when SkillInfoList.LoadChar hands the object
 * to the part's charList. Level and star are summed on each read, so texts follow later changes.
 * ToInfoText is the widest path: it takes the title from ToNameText, which draws on LevelText,
 * RemarkText and HasQualityColor, and the rest from a SkillDescription.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>One skill as a part grants it: what the grant and the characteristics add, and its texts.</summary>
public class SkillInfo(string name, IPartProperty part, int levelAdd, int starAdd, int quality, string remark)
{
    private const int core = KestLocalization.Core;

    /// <summary>What the details show when the description doesn't.</summary>
    public static readonly string[] commonAttrName = ["cooldownReducePoint", "cooldown", "duration", "castDistance", "auraAreaDesc"];

    public readonly string name = name;

    /// <summary>The level and star of the granting part.</summary>
    public readonly IPartProperty partLevel = part;

    public readonly int levelAdd = levelAdd;
    public int levelCharAdd;
    public readonly int starAdd = starAdd;
    public int starCharAdd;
    public float specialAddPercent;
    public int specialUp;
    /// <summary>
    /// Points that ToCDText passes to GetCooldown; 0 leaves the full cooldown unless minCooldown is
    /// higher.
    /// </summary>
    public int cdReducePointChar;
    public float attrAddPercentChar;
    public int attackCountAddChar;
    public float durationAddChar;
    public readonly int quality = quality;

    /// <summary>Where the grant came from.</summary>
    public readonly string remark = remark;

    /// <summary>
    /// Null for a name that InfoSkill doesn't know. ToNameText, GetIcon and ToInfoText allow for
    /// that; ToCDText, ToAttrStarUpText and ToSAGainText need a known skill.
    /// </summary>
    public readonly InfoSkill? infoSkill = InfoSkill.Get(name);

    /// <summary>
    /// A part of level 10 with levelAdd 2 and levelCharAdd 1 gives 13.
    /// </summary>
    public int level => partLevel.level + levelAdd + levelCharAdd;
    public int star => partLevel.star + starAdd + starCharAdd;
    /// <summary>
    /// Takes the quality of the part, not that of the grant, which is -1 for some grants.
    /// </summary>
    public float genericLevel => ConfigPartGrowth.GetSkillenericLevel(level, star, partLevel.quality);

    public bool IsAffix() => remark.StartsWith("Affix");
    public string GetAffixId() => IsAffix() ? AfterPoint(remark) : "";
    public bool IsNameTextVaild() => KestLocalization.GetNullIfNull(core, "Skill", name) is not null;

    public Sprite? GetIcon()
    {
        var resources = KestResourceManager.instance!;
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

    /// <summary>
    /// The tests go from the special cases to the general one. An affix has its own colour table, a
    /// "Fix" grant carries quality -1 and so borrows the part's quality, and a star unlock is
    /// coloured even at quality 0; any other grant needs quality 1 or more.
    /// </summary>
    private Color? QualityColor()
    {
        if (isOnSimpleUnit) return null;
        if (IsAffix()) return Common.affixQualityColors[quality];
        if (remark == "Fix") return Common.qualityColors[partLevel.quality];
        return remark.StartsWith("StarUpUnlock") || quality >= 1 ? Common.qualityColors[quality] : null;
    }

    private bool isOnSimpleUnit => partLevel.part is var part && part != null && part.partType == PartType.SimpleUnit;

    /// <param name="showRemarkMode">2 tells where it came from, 1 only for affixes.</param>
    /// <param name="showLevel">1 the level, 2 only what the grant adds to that of the part.</param>
    public string ToNameText(int showRemarkMode, bool showQualityColor, bool showHighlight, bool showCate, int showLevel)
    {
        // A skill without a name text returns at once, with no category, level, origin or colour.
        if (KestLocalization.GetNullIfNull(core, "Skill", name) is not { } text) return KestLocalization.Get("UnknownSkillName");
        if (showCate && infoSkill is { generic.category: not SkillCategory.None and var category })
            text += $" [{KestLocalization.Get("SkillCategory", $"{category}")}]";
        if (showLevel > 0 && infoSkill is { canLevelUp: true }) text += LevelText(showLevel);
        var origin = showRemarkMode == 2 || (showRemarkMode == 1 && IsAffix()) ? RemarkText() : "";
        if (origin != "") text = $"<size=28>{origin}</size>\n{text}";
        // The colour wraps the name and the origin line together, and highlighting is used only
        // when no colour was applied.
        if (showQualityColor && HasQualityColor(out var color)) return QXUtils.TextColor(text, color);
        return showHighlight ? AttributeValueFmt.Highlight2(text) : text;
    }

    private string LevelText(int showLevel)
    {
        static string Level(string value) => KestLocalization.FormatType("Default", "LevelText", value);
        var added = levelAdd > 0 ? $"+{levelAdd}" : "";
        var text = $"{added} {Level(AttributeValueFmt.Int(level, levelCharAdd))}";
        // Mode 2 drops the total level and shows "+2" for levelAdd 2, or nothing for 0; the star
        // text below still uses the whole star total.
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

    /// <summary>
    /// "Affix.abc" gives "abc" and "Fix" gives "". Only the second piece is returned, so an id with
    /// a point of its own would be cut there.
    /// </summary>
    private static string AfterPoint(string text) => text.Split('.').ElementAtOrDefault(1) ?? "";

    /// <summary>The unit whose values go into the texts of a part's skills.</summary>
    internal static Unit? UnitOf(Part? part) => part == null ? null : part.unit.Living() ?? part.sceneObject.Get<Unit>();

    public static float GetCooldown(InfoSkill infoSkill, int cdReducePoint)
    {
        var cooldown = infoSkill.generic.cooldown;
        // Points equal to CooldownFactor take half off: 8 becomes 4, or minCooldown if that is
        // higher.
        return Math.Max(cooldown - cooldown * cdReducePoint / (cdReducePoint + SkillAttr.CooldownFactor), infoSkill.generic.minCooldown);
    }

    public string ToCDText(bool showLabel, string cooldownStr)
    {
        var full = infoSkill!.generic.cooldown;
        // Tested on the full cooldown, so reduction points can't turn a one-off skill into one
        // that shows seconds.
        if (cooldownStr == "" && full > QXConst.oneOffSkillCDTime) return KestLocalization.GetCore("SkillAttr", "cooldown_OneOff");
        if (cooldownStr == "")
        {
            var reduced = GetCooldown(infoSkill, cdReducePointChar);
            cooldownStr = AttributeValueFmt.FloatSub(reduced, full - reduced);
        }
        return (showLabel ? KestLocalization.GetCore("Attribute", "Cooldown") + " " : "") + Seconds(cooldownStr);
    }

    private static string Seconds(string value) => KestLocalization.FormatType("Default", "Second", value);

    /// <summary>The description with its present numbers, and apart from it all that isn't in there.</summary>
    public string ToInfoText(
        bool showAttrDetail, out string textAttrDetail, bool showName, int showRemarkMode, bool showQualityColor,
        bool showHighlight, bool showCate, int showLevel)
    {
        textAttrDetail = "";
        var title = showName ? ToNameText(showRemarkMode, showQualityColor, showHighlight, showCate, showLevel) + "\n" : "";
        // A skill with no definition shows its title alone; textAttrDetail stays empty and Trim
        // takes off the newline.
        if (infoSkill is null) return title.Trim();
        var description = new SkillDescription(this);
        if (showAttrDetail) textAttrDetail = description.ToDetailText();
        return (title + description.ToText()).Trim();
    }

    /// <summary>A line for each attribute that grows with stars.</summary>
    public string ToAttrStarUpText()
    {
        var formats = KestLocalization.GetFormatGainedAttrFmt(core, "SkillDesc", name);
        var factor = ConfigPartGrowth.qualityStarUpSkillLevelFactor[partLevel.quality];
        // Attributes come from attrBase, so one that appears only in attrStarUp gets no line. At 0
        // stars an attribute still gets its line if factor times its level growth is above 0.
        return string.Concat(
            from attribute in infoSkill!.attrBase.Keys
            let gain = factor * infoSkill.attrLevelUp.GetFloat(attribute) + star * infoSkill.attrStarUp.GetFloat(attribute)
            where gain > 0
            let text = SkillDescription.Text(formats.GetValueOrDefault(attribute), gain, 0)
            select $"{KestLocalization.GetCore("SkillAttr", attribute)}{PartAttributeConfig.space}+{text}\n");
    }

    public string ToSAGainText() => infoSkill!.GetSAGainText(!isOnSimpleUnit);
}
