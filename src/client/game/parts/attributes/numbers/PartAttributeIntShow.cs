namespace Game;

/// <summary>A whole number that was worked out elsewhere, with what of it was added.</summary>
public class PartAttributeIntShow(string descKey, int total, int char_) : PartAttributeRow(descKey)
{
    public readonly int total = total;
    public readonly int char_ = char_;

    public override string GetValueText() => AttributeValueFmt.Int(total, char_);
    public override string GetTotalText() => AttributeValueFmt.Int(total);
    public override string GetAddText() => AttributeValueFmt.IntAddOnly(char_);
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, total);
}
