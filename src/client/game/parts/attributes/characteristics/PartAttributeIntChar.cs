namespace Game;

/// <summary>A whole-number row whose whole value comes from one characteristic.</summary>
public class PartAttributeIntChar(string descKey, int limit) : PartAttributeChar<int>(descKey, limit)
{
    public override void LoadChar(Part part, CharType charTypeAdd) => char_ = part.charList.GetCharGainInt(charTypeAdd);
    public override string GetTotalText() => AttributeValueFmt.Int(total);
}
