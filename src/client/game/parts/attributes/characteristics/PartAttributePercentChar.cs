namespace Game;

/// <summary>A percentage row whose whole value comes from one characteristic.</summary>
public class PartAttributePercentChar(string descKey, float limit) : PartAttributeFloatChar(descKey, limit)
{
    public override string GetValueText() => AttributeValueFmt.Percent(total);
}
