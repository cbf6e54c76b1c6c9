/*
 * Ties the button's value to the shared partCategoryMain, with the empty string as no choice; the
 * panel's Label draws it and copes with a missing text or icon.
 */
namespace Game;

/// <summary>Narrows the lists of parts to a main category.</summary>
public class PartListViewCategoryFilterButton() : PartListViewValueFilterButton<string>("")
{
    [Authored] public Image? icon;

    public string cateogry => value;

    protected override string chosen
    {
        get => PartListViewSubFilterListPanel.partCategoryMain;
        set => PartListViewSubFilterListPanel.partCategoryMain = value;
    }

    protected override void ShowLabel() => PartListViewSubFilterListPanel.Label(cateogry, text, icon);
}
