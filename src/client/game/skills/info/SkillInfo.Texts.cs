/*
 * Puts a skill's effect into words: cooldown, description, details and star growth. ToInfoText
 * joins the title from ToNameText with the text of one SkillDescription made for this object. The
 * numbers come from infoSkill and the additions kept on the object, so characteristics have to be
 * loaded before the texts are asked for. ToCDText, ToAttrStarUpText and ToSAGainText need a known
 * skill, while ToInfoText copes with a null infoSkill.
 */
namespace Game;

/// <content>What it does, in words and numbers.</content>
public partial class SkillInfo
{
    /// <summary>What the details show when the description doesn't.</summary>
    public static readonly string[] commonAttrName = ["cooldownReducePoint", "cooldown", "duration", "castDistance", "auraAreaDesc"];

    /// <summary>The unit whose values go into the texts of a part's skills.</summary>
    internal static Unit? UnitOf(Part? part) => part == null ? null : part.unit.Living() ?? part.sceneObject.Get<Unit>();

    public static float GetCooldown(InfoSkill infoSkill, int cdReducePoint)
    {
        var cooldown = infoSkill.generic.cooldown;
        // Points have falling returns: as many as CooldownFactor halve the cooldown, 10 to 5, and
        // three times as many bring it to 2.5, with minCooldown as the floor.
        return Math.Max(cooldown - cooldown * cdReducePoint / (cdReducePoint + SkillAttr.CooldownFactor), infoSkill.generic.minCooldown);
    }

    public string ToCDText(bool showLabel, string cooldownStr)
    {
        var full = infoSkill!.generic.cooldown;
        // A caller's own cooldownStr skips both this test and the calculation, and only gets the
        // unit and the label.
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
        // The factor part doesn't depend on stars: factor 2, level growth 3, 2 stars and star
        // growth 1.5 give 2 * 3 + 2 * 1.5 = 9.
        return string.Concat(
            from attribute in infoSkill!.attrBase.Keys
            let gain = factor * infoSkill.attrLevelUp.GetFloat(attribute) + star * infoSkill.attrStarUp.GetFloat(attribute)
            where gain > 0
            let text = SkillDescription.Text(formats.GetValueOrDefault(attribute), gain, 0)
            select $"{KestLocalization.GetCore("SkillAttr", attribute)}{PartAttributeConfig.space}+{text}\n");
    }

    public string ToSAGainText() => infoSkill!.GetSAGainText(!isOnSimpleUnit);
}
