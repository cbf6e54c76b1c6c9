/*
 * Swaps the formatting and rounding of its base class for the two-decimal ones; loading and
 * summing stay the same.
 */
namespace Game;

/// <summary>A fractional number shown with two decimals.</summary>
public class PartAttributeFloat2(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit)
{
    /// <summary>
    /// Hands over finished text, so that the description gets the same format as Text gives
    /// elsewhere.
    /// </summary>
    protected override object descValue => Text(total);

    public override string GetValueText() => AttributeValueFmt.Float2(total, added);
    public override string GetAddText() => AttributeValueFmt.Float2AddOnly(total);
    protected override string Text(float value) => AttributeValueFmt.Float2(value);
    protected override float Round(float value) => AttributeValueFmt.F2(value);
}
