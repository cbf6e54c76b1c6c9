namespace Game;

/// <summary>What the rows share that only show a value: a name before it, and nothing for the previews of a level or a star.</summary>
public abstract class PartAttributeRow(string descKey) : PartAttribute
{
    public readonly string descKey = descKey;

    public float sort { get; set; } = PartAttributeConfig.GetSort(descKey);

    public virtual string GetNameText() => PartAttributeConfig.GetAttribueName(descKey);
    public abstract string GetValueText();
    public virtual string GetTotalText() => GetValueText();
    public virtual string GetAddText() => "";
    public virtual string ToTextString() => GetNameText() + PartAttributeConfig.space + GetValueText();
    public virtual string ToTextString(Part part, PartAttributeShowContent content) =>
        content == PartAttributeShowContent.Current ? ToTextString() : "";
    public abstract string ToDetailDescText(Part part);
}
