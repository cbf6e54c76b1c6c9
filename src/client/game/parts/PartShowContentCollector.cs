namespace Game;

/// <summary>Gathers the attribute rows of a part for one show mode, in their order.</summary>
public class PartShowContentCollector(PartAttributeShowContent showContent)
{
    public readonly List<PartAttribute> allAttrList = [];
    public readonly List<PartAttribute> attrList = [];
    public readonly List<PartAttribute> lessAttrList = [];
    public readonly List<PartAttribute> mainAttrList = [];
    public readonly List<CharInfoBlock> charList = [];
    public PartAttributeShowContent showContent = showContent;

    public void Clear() => throw new NotImplementedException();

    /// <param name="less">Also in the short list.</param>
    public void Add(PartAttribute attr, bool less) => throw new NotImplementedException();

    public void AddMainAttr(PartAttribute attr) => throw new NotImplementedException();
    public void SortCharList() => throw new NotImplementedException();
    public string ToString(Part part) => throw new NotImplementedException();
}
