/*
 * Loads the gains of each entry from up to two characteristics and shows the entries as whole
 * numbers; it passes a limit of 0 to its base class, so GetTotal never caps them.
 */
namespace Game;

/// <summary>A row of whole numbers, one for each damage type.</summary>
public class PartAttributeIntArray(string name, string descKey, string[] icons) : PartAttributeNumberArray<int>(name, descKey, icons, 0)
{
    public void LoadChar(Part part, int index, CharType charAdd, CharType charAdd2 = CharType.None) =>
        charArray[index] = part.charList.GetCharGain2Int(charAdd, charAdd2);

    protected override string Text(int total, int add) => AttributeValueFmt.Int(total, add);

    public override string ToDetailDescText(Part part) =>
        PartAttributeConfig.GetAttribueDesc(part, descKey, icons.Select((_, i) => GetTotal(i)).ToArray());
}
