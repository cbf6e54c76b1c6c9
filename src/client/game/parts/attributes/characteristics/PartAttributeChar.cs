using System.Numerics;

namespace Game;

/// <summary>A row whose whole value comes from one characteristic.</summary>
public abstract class PartAttributeChar<T>(string descKey, T limit) : PartAttributeRow(descKey) where T : struct, INumber<T>
{
    public T char_;

    /// <summary>The most that the total can be; 0 or less means no limit.</summary>
    public readonly T limit = limit;

    public T total => limit > T.Zero ? T.Min(char_, limit) : char_;

    public void Clear() => char_ = T.Zero;
    public abstract void LoadChar(Part part, CharType charTypeAdd);

    public abstract override string GetTotalText();
    public override string GetValueText() => AttributeValueFmt.Highlight(GetTotalText());
    public override string ToTextString() => GetNameText() + PartAttributeConfig.space + AttributeValueFmt.Highlight(GetValueText());
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, GetTotalText());
}
