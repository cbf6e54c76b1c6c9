/*
 * Builds a part's display texts from localization keys made of its type, a kind such as "Desc",
 * and its name. They rely on type, sub and isValid, which must have been computed from the name
 * beforehand; only DebugScore refreshes these itself.
 */
namespace Game;

/// <content>What screens say of a part.</content>
public partial class DataPart
{
    public string nameText => isValid ? KestLocalization.GetCore($"{type}", name) : KestLocalization.Get("UnknownPartName");
    public string descText => isValid ? OwnText("Desc") : KestLocalization.Get("UnknownPartDesc");
    public string descRemarkRichText =>
        OwnText("DescRemark") is { Length: > 0 } remark ? $"<color=#CFB53BFF><i>\"{remark}\"</i></color>" : "";
    public string subMarkText => isValid ? OwnText("SubMark") : KestLocalization.Get("UnknownPartDesc");
    public string partSubAdvanceText => KestLocalization.Get("PartSubAdvance", subKey);
    public string partSubAdvanceShortText => KestLocalization.Get("PartSubAdvanceShort", subKey);
    public string partCategoryMainText => KestLocalization.Get("PartCategoryMain", PartDefine.GetCategoryMain(name));

    public string partCategoryFlagText
    {
        get
        {
            if (type == PartType.MainFrame) return OwnText("SubMark");
            var flags = PartDefine.GetCategoryFlag(name);
            // An empty first flag counts as having no flags at all.
            if (flags is [] or ["", ..]) return "";
            var texts = flags.Select(flag => KestLocalization.GetEmptyIfNull(KestLocalization.Common, "PartCategoryFlag", flag));
            // Flags without a text are dropped so that they leave no double spaces.
            return string.Join(' ', texts.Where(text => text != "")).Trim();
        }
    }

    private string subKey => PartDefine.GetSub2(name) is { Length: > 0 } second ? $"{sub}.{second}" : $"{sub}";

    /// <summary>What its score comes from, for developers.</summary>
    public string DebugScore()
    {
        // This writes type, sub and isValid, but leaves the stored scores as they are.
        CalcType();
        isValid = type != PartType.Error;
        var value = PartDefine.GetBaseValue(name);
        if (!PartQuality.IsRandomQuality(quality)) return $"Fix:{value}";
        // A base value of 100 with potential 3 shows 25 - 10 + 6 = 21.
        var text = $"Base:{value * 0.25f - 10 + potential * 2:0}\n";
        if (ActiveAffixes() is not { Count: > 0 } affixes) return text;
        // A suffix counts as 20 item levels higher: a prefix and a suffix, both of level 60,
        // average 70.
        var average = affixes.Average(affix => affix.ilvl + (affix.isPreAffix ? 0 : 20));
        // The lower bound of 1 prevents a division by zero for a sub type without affixes.
        return $"{text}Affix AVG:{average:0}\nGSBase:{affixes.Count} * {15 / Math.Max(ConfigPartQuality.maxAffixCount[(int)sub], 1)}\n";
    }

    private string OwnText(string kind) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, $"{type}{kind}", name);
}
