namespace Game;

/// <summary>A fractional number shown with three decimals, and with one where its total stands alone.</summary>
public class PartAttributeFloat3(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit)
{
    protected override object descValue => Text(total);

    public override string GetValueText() => AttributeValueFmt.Float3(total, added);
    public override string GetTotalText() => AttributeValueFmt.Float(total);
    public override string GetAddText() => AttributeValueFmt.Float3AddOnly(total);
    protected override string Text(float value) => AttributeValueFmt.Float3(value);
    protected override float Round(float value) => AttributeValueFmt.F3(value);
}
