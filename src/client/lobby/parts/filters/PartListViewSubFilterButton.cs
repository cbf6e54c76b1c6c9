namespace Game;

/// <summary>Narrows the lists of parts to one kind, such as rear armour.</summary>
public class PartListViewSubFilterButton() : PartListViewValueFilterButton<PartSub>(PartSub._Error)
{
    public PartSub sub => value;

    protected override PartSub chosen
    {
        get => PartListViewSubFilterListPanel.partSubFilter;
        set => PartListViewSubFilterListPanel.partSubFilter = value;
    }

    protected override void ShowLabel() => text!.text = KestLocalization.Get("PartSubFilterLabel", $"{sub}");
}
