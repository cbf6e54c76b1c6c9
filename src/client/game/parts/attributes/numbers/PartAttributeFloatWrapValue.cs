namespace Game;

/// <summary>Another attribute under a name and with a unit of its own.</summary>
/// <param name="unitKeyTextFormat">The key of the text that puts the value and its unit together; empty for none.</param>
public class PartAttributeFloatWrapValue(string descKey, PartAttributeFloat v1, string unitKeyTextFormat) : PartAttributeRow(descKey)
{
    public readonly PartAttributeFloat v1 = v1;

    public override string GetValueText() => v1.GetValueText();
    public override string GetTotalText() => v1.GetTotalText();
    public override string GetAddText() => v1.GetAddText();
    public override string ToTextString() => GetNameText() + PartAttributeConfig.space + WithUnit(GetValueText());

    public override string ToTextString(Part part, PartAttributeShowContent content) =>
        content == PartAttributeShowContent.Current ? ToTextString() : v1.ToTextString(part, content);

    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, v1.total);

    protected string WithUnit(string text) =>
        string.IsNullOrEmpty(unitKeyTextFormat) ? text : KestLocalization.FormatType("Default", unitKeyTextFormat, text);
}
