namespace Game;

/// <summary>A strip with a mark for each affix of a part, and a second one for each suffix.</summary>
public class PartViewAffixTipsPanel : Component
{
    [Authored] public SceneObject panelAffix = null!;
    [Authored] public Image[] imageAffixNormal = [], imageAffixPost = [];

    public virtual void Show(DataPart dataPart)
    {
        panelAffix.SetActive(PartLooks.CarriesAffixes(dataPart));
        var affixes = PartLooks.AffixesOf(dataPart);
        for (var i = 0; i < imageAffixNormal.Length; i++)
        {
            var affix = affixes.ElementAtOrDefault(i);
            PartLooks.Mark(imageAffixNormal[i], affix);
            PartLooks.Mark(imageAffixPost[i], affix is { isPreAffix: false } ? affix : null);
        }
    }

    public virtual void Hide() => panelAffix.SetActive(false);
}
