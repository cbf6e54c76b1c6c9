/*
 * Colours one image by the highest affix quality of a part, and hides it for null or for a part
 * that PartLooks says carries no affixes.
 */
namespace Game;

/// <summary>A mark in the colour of a part's best affix.</summary>
public class PartViewAffixBestImage : Component
{
    [Authored] public Image? imageQuality;

    public void Show(DataPart? dataPart)
    {
        if (imageQuality == null) imageQuality = sceneObject.Get<Image>()!;
        imageQuality.enabled = dataPart is not null && PartLooks.CarriesAffixes(dataPart);
        if (!imageQuality.enabled) return;
        // An empty list yields 0 instead of making Max throw, so the colour is then entry 0.
        var best = PartLooks.AffixesOf(dataPart!).Select(affix => affix.quality).DefaultIfEmpty().Max();
        imageQuality.color = Common.affixQualityColors[best];
    }
}
