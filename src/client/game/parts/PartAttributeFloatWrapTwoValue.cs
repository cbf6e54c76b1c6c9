/*
 * Shows two float attributes as one row, their texts joined by a slash. The first lives in the
 * base class, the second only here.
 */
namespace Game;

/// <summary>Two other attributes in one row, as duration and cooldown.</summary>
public class PartAttributeFloatWrapTwoValue(string descKey, PartAttributeFloat first, PartAttributeFloat second, string unitKeyTextFormat)
    : PartAttributeFloatWrapValue(descKey, first, unitKeyTextFormat)
{
    public override string GetValueText() => $"{base.GetValueText()}/{second.GetValueText()}";
    public override string GetTotalText() => $"{base.GetTotalText()}/{second.GetTotalText()}";
    public override string GetAddText() => $"{base.GetAddText()}/{second.GetAddText()}";

    /// <summary>
    /// The current line is built by the base class, which calls the overridden GetValueText, so the
    /// unit goes once around the joined pair.
    /// </summary>
    public override string ToTextString(Part part, PartAttributeShowContent content) =>
        content == PartAttributeShowContent.Current ? ToTextString() : $"{base.ToTextString(part, content)} {second.ToTextString(part, content)}";

    /// <summary>
    /// Here each total gets its own unit, as two separate values for the description.
    /// </summary>
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(
        part, descKey, WithUnit(AttributeValueFmt.Float(value.total)), WithUnit(AttributeValueFmt.Float(second.total)));
}
