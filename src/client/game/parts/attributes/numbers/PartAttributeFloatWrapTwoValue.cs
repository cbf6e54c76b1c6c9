/*
 * Joins the texts of two attributes with a slash and owns no numbers itself, so both must be
 * loaded and summed by their holder.
 */
namespace Game;

/// <summary>Two other attributes in one row, as duration and cooldown.</summary>
public class PartAttributeFloatWrapTwoValue(string descKey, PartAttributeFloat v1, PartAttributeFloat v2, string unitKeyTextFormat)
    : PartAttributeFloatWrapValue(descKey, v1, unitKeyTextFormat)
{
    public readonly PartAttributeFloat v2 = v2;

    /// <summary>
    /// The inherited ToTextString calls this override, so the unit is put once around the pair, as
    /// around "5/10", whereas the description gives each value its own.
    /// </summary>
    public override string GetValueText() => $"{base.GetValueText()}/{v2.GetValueText()}";
    public override string GetTotalText() => $"{base.GetTotalText()}/{v2.GetTotalText()}";
    public override string GetAddText() => $"{base.GetAddText()}/{v2.GetAddText()}";

    public override string ToTextString(Part part, PartAttributeShowContent content) =>
        content == PartAttributeShowContent.Current
            ? ToTextString()
            : $"{base.ToTextString(part, content)} {v2.ToTextString(part, content)}".Trim();

    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(
        part, descKey, WithUnit(AttributeValueFmt.Float(v1.total)), WithUnit(AttributeValueFmt.Float(v2.total)));
}
