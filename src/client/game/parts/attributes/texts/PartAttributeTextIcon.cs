namespace Game;

/// <summary>A row whose value is a word with its icon, as the class of a hull.</summary>
public class PartAttributeTextIcon(string descKey) : PartAttributeText(descKey), PartAttributeIcon
{
    public override string GetValueText() => ConfigInlineIcon.Get(key) + base.GetValueText();
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, type, key);
}
