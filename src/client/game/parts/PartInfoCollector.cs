namespace Game;

/// <summary>Gathers the rows of a part with their present values and its characteristics.</summary>
public class PartInfoCollector() : PartShowContentCollector(PartAttributeShowContent.Current);
