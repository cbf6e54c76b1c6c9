namespace Game;

/// <summary>Gathers the attribute rows of a part for one show mode, in their order.</summary>
public class PartShowContentCollector(PartAttributeShowContent showContent)
{
    public readonly List<PartAttribute> allAttrList = [];
    public readonly List<PartAttribute> attrList = [];

    /// <summary>The short list.</summary>
    public readonly List<PartAttribute> lessAttrList = [];

    /// <summary>The few that a panel shows in its head.</summary>
    public readonly List<PartAttribute> mainAttrList = [];

    public readonly List<CharInfoBlock> charList = [];
    public PartAttributeShowContent showContent = showContent;

    public void Clear()
    {
        allAttrList.Clear();
        attrList.Clear();
        lessAttrList.Clear();
        mainAttrList.Clear();
        charList.Clear();
    }

    /// <param name="less">Also in the short list.</param>
    public void Add(PartAttribute attr, bool less)
    {
        Insert(attrList, attr);
        if (less) Insert(lessAttrList, attr);
        Insert(allAttrList, attr);
    }

    public void AddMainAttr(PartAttribute attr)
    {
        Insert(mainAttrList, attr);
        Insert(allAttrList, attr);
    }

    public void AddDefenceType(DefenceType type) =>
        Add(new PartAttributeTextIcon("DefenceType") { type = "DefenceType", key = $"{type}" }, true);

    /// <summary>Adds a row for a gain that comes from characteristics alone, if there is any.</summary>
    public void AddGain(string descKey, int gain)
    {
        if (gain > 0) Add(new PartAttributeIntChar(descKey, 0) { char_ = gain }, false);
    }

    public void AddGainPercent(string descKey, float gain)
    {
        if (gain > 0) Add(new PartAttributePercent("", descKey, 0) { char_ = gain }, false);
    }

    private static void Insert(List<PartAttribute> list, PartAttribute attr)
    {
        var index = list.FindIndex(other => other.sort >= attr.sort);
        list.Insert(index < 0 ? list.Count : index, attr);
    }

    public void SortCharList() => charList.Sort((a, b) => Weight(a.key).CompareTo(Weight(b.key)));

    private static int Weight(string key) => key switch
    {
        _ when key.StartsWith("PartSet") => 1,
        _ when key.StartsWith("StarUpUnlock") => 2,
        _ when key.StartsWith("Affix") => 10,
        _ => 0,
    };

    /// <summary>A line for each row that has something to show in the mode.</summary>
    public string ToString(Part part) =>
        string.Join('\n', allAttrList.Select(attr => attr.ToTextString(part, showContent)).Where(text => text != "")).TrimEnd('\n');
}
