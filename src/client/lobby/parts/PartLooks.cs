namespace Game;

/// <summary>The pictures and colours that all screens give to parts.</summary>
internal static class PartLooks
{
    internal static Sprite? SubIcon(PartSub sub) => IconCacheManager.CommonIcon($"PartSubType/{sub}");

    internal static Sprite? CategoryIcon(string category) =>
        IconCacheManager.CommonIcon($"CategoryPositionIcon/{category}") ?? IconCacheManager.CommonIcon("CategoryPositionIcon/Error");

    internal static bool CarriesAffixes(DataPart part) => CarriesAffixes(part.quality);

    internal static bool CarriesAffixes(int quality) => PartQuality.IsRandomQuality(quality) || PartQuality.IsAdvRandomQuality(quality);

    /// <summary>Leaves out the affixes that the table doesn't know.</summary>
    internal static List<InfoAffix> AffixesOf(DataPart part) =>
        CarriesAffixes(part) ? [.. part.affixIds.Select(InfoAffix.Get).OfType<InfoAffix>()] : [];

    internal static Color ColorOf(InfoAffix affix) => Common.affixQualityColors[affix.quality];

    /// <summary>Shows a mark in the colour of an affix, or hides it when there is none.</summary>
    internal static void Mark(Image mark, InfoAffix? affix)
    {
        mark.sceneObject.SetActive(affix is not null);
        if (affix is not null) mark.color = ColorOf(affix);
    }

    /// <summary>The name of a category, and in the next line what it is good for.</summary>
    internal static (string name, string meaning) CategoryTexts(string category) =>
        (KestLocalization.Get("PartCategoryMain", category), KestLocalization.Get("PartCategoryMainDesc", category));
}
