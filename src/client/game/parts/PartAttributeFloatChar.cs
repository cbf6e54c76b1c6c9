/*
 * Shows a number read from a single characteristic of a part: LoadChar stores the gain, total caps
 * it, and the text methods format the capped value.
 */
namespace Game;

/// <summary>A fractional row whose whole value comes from one characteristic.</summary>
public class PartAttributeFloatChar(string descKey, float limit) : PartAttributeRow(descKey)
{
    public float char_;
    public readonly float limit = limit;

    /// <summary>
    /// With limit 5 a gain of 7.5 gives 5; with limit 0 or below it stays 7.5.
    /// </summary>
    public float total => limit > 0 ? Math.Min(char_, limit) : char_;

    public void Clear() => char_ = 0;
    /// <summary>
    /// Overwrites the earlier gain, so loading twice doesn't add up.
    /// </summary>
    public void LoadChar(Part part, CharType charTypeAdd) => char_ = part.charList.GetCharGainFloat(charTypeAdd);
    public override string GetValueText() => AttributeValueFmt.Highlight(GetTotalText());
    public override string GetTotalText() => AttributeValueFmt.Float(total);
    public override string ToTextString() => GetNameText() + PartAttributeConfig.space + AttributeValueFmt.Highlight(GetValueText());
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, GetTotalText());
}
