namespace Game;

/// <summary>A fractional row whose whole value comes from one characteristic.</summary>
public class PartAttributeFloatChar(string descKey, float limit) : PartAttributeChar<float>(descKey, limit)
{
    public override void LoadChar(Part part, CharType charTypeAdd) => char_ = part.charList.GetCharGainFloat(charTypeAdd);
    public override string GetTotalText() => AttributeValueFmt.Float(total);
}
