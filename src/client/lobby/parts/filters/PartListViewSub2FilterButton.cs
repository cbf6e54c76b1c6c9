namespace Game;

/// <summary>Narrows the lists of parts to a finer kind, such as energy weapons.</summary>
public class PartListViewSub2FilterButton() : PartListViewValueFilterButton<string>("")
{
    public string sub2 => value;

    protected override string chosen
    {
        get => PartListViewSubFilterListPanel.partSub2Filter;
        set => PartListViewSubFilterListPanel.partSub2Filter = value;
    }

    protected override void ShowLabel() => text!.text = KestLocalization.Get("PartSub2FilterLabel", sub2);
}
