namespace Game;

/// <summary>Gathers the rows of a part with their present values and its characteristics.</summary>
public class PartInfoCollector() : PartShowContentCollector(PartAttributeShowContent.Current)
{
    public override string ToString()
    {
        var rows = mainAttrList.Concat(attrList).Select(attr => attr.ToTextString());
        return string.Join('\n', rows.Concat(charList.SelectMany(Lines))).TrimEnd('\n');
    }

    private static IEnumerable<string> Lines(CharInfoBlock block) =>
        [$"<size=28>{block.GetTitleText()}</size>", .. block.chars.Select((_, index) => block.GetCharText(index))];
}
