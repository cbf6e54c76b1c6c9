/*
 * Builds the texts of a part's panel as plain strings and keeps no state between calls.
 * Description and TypeHint join the blocks of KindLines, Line and Backstory and trim the result; a
 * block without a value adds nothing, not even its label. Words come from KestLocalization by key,
 * and colours from the part's main category or quality.
 */
namespace Game;

/// <summary>The longer texts of a part's panel.</summary>
internal static class PartTexts
{
    /// <summary>
    /// The order here is the order of the lines in Slots.
    /// </summary>
    private static readonly PartSub[] countedSlots = [PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ModuleSkill, PartSub.ModuleNormal];

    /// <summary>
    /// Keeps the order of affixIds; an id that isn't found or isn't active is logged and left out.
    /// </summary>
    internal static List<InfoAffix> ActiveAffixes(DataPart part)
    {
        List<InfoAffix> affixes = [];
        foreach (var id in part.affixIds)
            if (InfoAffix.Get(id) is { active: true } affix) affixes.Add(affix);
            else KestLog.Debug("Load_Affix: affix not found or unactive: " + id);
        return affixes;
    }

    /// <summary>
    /// Pre picks the format PreAffixTextFormat, Post the format PostAffixTextFormat. Without a
    /// match the result is empty, which lets the panel hide the line.
    /// </summary>
    internal static string AffixNames(List<InfoAffix> affixes, InfoAffix.Category place) => string.Join(' ',
        from affix in affixes
        where affix.cate == place
        select KestLocalization.FormatType("Default", $"{place}AffixTextFormat", KestLocalization.GetCore("Affix", affix.name)));

    internal static string TypeLine(DataPart part) => InCategoryColor($"{part.partSubAdvanceText} {UseLine(part)}", part);

    /// <summary>What a part is for, and what it is good at if it has a speciality.</summary>
    internal static string UseLine(DataPart part) => $"{part.partCategoryMainText} {part.partCategoryFlagText}".TrimEnd();

    internal static string Description(DataPart part)
    {
        var (category, meaning) = PartLooks.CategoryTexts(PartDefine.GetCategoryMain(part.name));
        var categoryLines = Line("PartCategory", InCategoryColor($"{category}\n{meaning}", part));
        return (KindLines(part) + categoryLines + Line("PartCategoryFlag", part.partCategoryFlagText) + Backstory(part)).Trim();
    }

    internal static string TypeHint(DataPart part) =>
        (KindLines(part) + Line("PartCategory", part.partCategoryFlagText) + Backstory(part)).Trim();

    /// <summary>A blank, which keeps its place, for a part that can't be sold.</summary>
    internal static string SellPrice(DataPart part)
    {
        if (!part.allowed.sell) return " ";
        var price = Money(part.GetSellMoney()).ToString(KestAmount.Format.ThousandSeparated, errorCheck: false);
        return $"{KestLocalization.GetUI("SellPrice")} {price}";
    }

    internal static AmountChange Money(int amount) => AmountChange.Create(AmountClazz.Account, nameof(AccountType.Money), amount);

    internal static string Remark(DataPart part)
    {
        // Null if the part has no item or the item has no limitMainFrame, and then no limit is
        // written.
        var hulls = PartDefine.GetItem(part.name)?.limitMainFrame?.Select(hull =>
            KestLocalization.GetCore("MainFrameDefaultUnitAgent", hull));
        var limit = hulls is null ? "" : KestLocalization.FormatType("Default", "PartLimitMainFrameTextFormat", string.Join(',', hulls));
        // Without a limit the quote starts with two line breaks, which the panel trims if nothing
        // stands before them.
        return part.descRemarkRichText is { Length: > 0 } quote ? $"{limit}\n\n<size=28>{quote}</size>" : limit;
    }

    /// <summary>How many slots of each kind a hull has.</summary>
    internal static string Slots(Part hull)
    {
        List<Slot> slots = [];
        hull.sceneObject.GetAllInChildren(slots);
        // A hull with two heavy slots and one light gives the counts 2, 1, 0 and 0: a kind without
        // slots still gets its line.
        return $"\n{Label("SlotInfo")}\n{string.Concat(countedSlots.Select(CountLine))}";

        string CountLine(PartSub kind) =>
            KestLocalization.FormatType("SlotCountTextFormat", $"{kind}", slots.Count(slot => slot.slotEnable == kind)) + "\n";
    }

    private static string KindLines(DataPart part) =>
        Line("Quality", QXUtils.QualityTextColor(part.quality)) + Line("PartSub", KestLocalization.Get("PartSub", $"{part.sub}"));

    /// <summary>
    /// Line ends with a break, so the one in front here leaves a blank line before the story.
    /// </summary>
    private static string Backstory(DataPart part) => part.descText == "" ? "" : $"\n{Label("Backstory")} \n{part.descText}";

    /// <summary>Empty without a value.</summary>
    private static string Line(string label, string value) => value == "" ? "" : $"{Label(label)} {value}\n";

    private static string Label(string key) => AttributeValueFmt.Highlight2(KestLocalization.Get(key));

    private static string InCategoryColor(string text, DataPart part) =>
        QXUtils.TextColor(text, Common.GetCategoryColor(PartDefine.GetCategoryMain(part.name)));
}
