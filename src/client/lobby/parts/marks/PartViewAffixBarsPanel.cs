/*
 * Shows a part's category icon in its quality colour and passes its affixes to a fixed row of
 * bars. Show and Hide both end in ShowBars, which goes through the whole array each time, so no
 * bar keeps an affix of the part before.
 */
namespace Game;

/// <summary>The category of a part, and a bar for each of its affixes.</summary>
public class PartViewAffixBarsPanel : Component
{
    [Authored] public Image imageCategory = null!;
    [Authored] public Image[] imageAffixs = [];
    [Authored] public Sprite? spriteAffixPost, spriteAiffxPre;

    public void Show(DataPart dataPart)
    {
        imageCategory.sprite = IconCacheManager.CommonIcon($"PartCategoryIcon/{PartDefine.GetCategoryMain(dataPart.name)}");
        imageCategory.color = Common.qualityColors[dataPart.quality];
        // Without a sprite the image would be drawn as a plain coloured box.
        imageCategory.enabled = imageCategory.sprite != null;
        ShowBars(PartLooks.AffixesOf(dataPart));
    }

    public void Hide()
    {
        imageCategory.enabled = false;
        ShowBars([]);
    }

    private void ShowBars(List<InfoAffix> affixes)
    {
        foreach (var (index, bar) in imageAffixs.Index())
        {
            // Null past the end of the list: with two affixes and four bars, bars 2 and 3 are
            // marked with null.
            var affix = affixes.ElementAtOrDefault(index);
            PartLooks.Mark(bar, affix);
            bar.sprite = affix is { isPreAffix: false } ? spriteAffixPost : spriteAiffxPre;
        }
    }
}
