namespace Game;

/// <summary>A row whose value is a word with its icon, as the class of a hull.</summary>
public class PartAttributeTextIcon(string descKey) : PartAttributeRow(descKey), PartAttributeIcon
{
    /// <summary>Where the word is among the texts.</summary>
    public string type = "";

    public string key = "";

    public override string GetValueText() => ConfigInlineIcon.Get(key) + KestLocalization.Get(type, key);
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, type, key);
}
