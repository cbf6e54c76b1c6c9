/*
 * Changes only how the number is shown; loading, rounding and summing are those of
 * PartAttributeFloat.
 */
namespace Game;

/// <summary>A fractional number shown as a percentage.</summary>
public class PartAttributePercent(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit)
{
    protected override object descValue => Text(total);
    protected override string stepSign => "-";

    public override string GetValueText() => AttributeValueFmt.Percent(total, added);
    /// <summary>
    /// Passes only what was added, where the base class passes the total.
    /// </summary>
    public override string GetAddText() => AttributeValueFmt.PercentAddOnly(added);
    protected override string Text(float value) => AttributeValueFmt.Percent(value);
}
