namespace Game;

/// <summary>A row whose value is a word.</summary>
public class PartAttributeText(string descKey) : PartAttributeRow(descKey)
{
    /// <summary>Where the word is among the texts.</summary>
    public string type = "";

    public string key = "";

    public override string GetValueText() => KestLocalization.Get(type, key);
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey);
}
