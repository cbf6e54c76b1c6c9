namespace Game;

/// <summary>A fractional number that gains make smaller, as a cooldown; its limit is a floor.</summary>
public class PartAttributeFloatReduce(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit)
{
    public override float total
    {
        get
        {
            var left = MathF.Max(base_ - sp - char_, 0);
            return limit > 0 && left < limit ? limit : left;
        }
    }

    protected override string stepSign => "-";

    public override string ToTextString() => Line(AttributeValueFmt.FloatSub(total, char_ + sp));
}
