namespace Game;

/// <summary>Another attribute under a name and with a unit of its own.</summary>
/// <param name="unitKeyTextFormat">The key of the text that puts the value and its unit together; empty for none.</param>
public class PartAttributeFloatWrapValue(string descKey, PartAttributeFloat value, string unitKeyTextFormat) : PartAttributeRow(descKey)
{
    protected readonly PartAttributeFloat value = value;

    public override string GetValueText() => value.GetValueText();
    public override string GetTotalText() => value.GetTotalText();
    public override string GetAddText() => value.GetAddText();
    public override string ToTextString() => GetNameText() + PartAttributeConfig.space + WithUnit(GetValueText());

    public override string ToTextString(Part part, PartAttributeShowContent content) =>
        content == PartAttributeShowContent.Current ? ToTextString() : value.ToTextString(part, content);

    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, value.total);

    protected string WithUnit(string text) => unitKeyTextFormat == "" ? text : KestLocalization.FormatType("Default", unitKeyTextFormat, text);
}
