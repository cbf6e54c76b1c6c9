using System.Xml.Serialization;

namespace Game;

/// <summary>A look that a model can take, with effects of its own.</summary>
[XmlType("Skin")]
public class InfoSkin
{
    [XmlAttribute] public string name = "";

    /// <summary>The skin slot of the model.</summary>
    [XmlAttribute] public int slot;

    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
}

/// <summary>The skins of a model by name.</summary>
public class InfoSkinList() : NamedRecords<InfoSkin>("Skin")
{
    /// <summary>The first one of the file.</summary>
    public InfoSkin? defaultSkin => Values.FirstOrDefault();
}
