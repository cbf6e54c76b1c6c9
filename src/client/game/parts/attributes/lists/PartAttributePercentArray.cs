/*
 * Loads gains as fractions and shows the entries as percentages, capped by the limit. Rows go
 * through Text, which also gets the gain, and descriptions through TotalText, so a subclass that
 * changes the look must override both to keep them alike.
 */
namespace Game;

/// <summary>A row of percentages.</summary>
public class PartAttributePercentArray(string name, string descKey, string[] icons, float limit)
    : PartAttributeNumberArray<float>(name, descKey, icons, limit)
{
    public void LoadChar(Part part, int index, CharType charAdd, CharType charAdd2 = CharType.None) =>
        charArray[index] = part.charList.GetCharGain2Float(charAdd, charAdd2);

    protected override string Text(float total, float add) => AttributeValueFmt.Percent(total, add);
    protected virtual string TotalText(float total) => AttributeValueFmt.Percent(total);

    public override string ToDetailDescText(Part part) =>
        PartAttributeConfig.GetAttribueDesc(part, descKey, [.. icons.Select((_, i) => TotalText(GetTotal(i)))]);
}
