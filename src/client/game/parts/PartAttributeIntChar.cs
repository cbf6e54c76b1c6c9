/*
 * Holds a row that has no base share: LoadChar replaces char_ with the gain of one characteristic,
 * and the texts are made from the limited total.
 */
namespace Game;

/// <summary>A whole-number row whose whole value comes from one characteristic.</summary>
public class PartAttributeIntChar(string descKey, int limit) : PartAttributeRow(descKey)
{
    public int char_;
    public readonly int limit = limit;

    /// <summary>
    /// A limit of 0 or less means no cap: char_ 70 gives 50 with limit 50, and 70 with limit 0.
    /// </summary>
    public int total => limit > 0 ? Math.Min(char_, limit) : char_;

    public void Clear() => char_ = 0;
    public void LoadChar(Part part, CharType charTypeAdd) => char_ = part.charList.GetCharGainInt(charTypeAdd);
    public override string GetValueText() => AttributeValueFmt.Highlight(GetTotalText());
    public override string GetTotalText() => AttributeValueFmt.Int(total);
    public override string ToTextString() => GetNameText() + PartAttributeConfig.space + AttributeValueFmt.Highlight(GetValueText());
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, GetTotalText());
}
