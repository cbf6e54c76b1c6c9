using System.Xml.Serialization;

namespace Game;

/// <summary>A ready-made part with a name, for rewards and units that come with their parts.</summary>
[XmlType("Item")]
public class InfoPartTemplate : InfoPartData
{
    private static KestXmlDictionary_Item<InfoPartTemplate> templates = [];

    [XmlAttribute("name")] public string templateName = "";
    [XmlAttribute] public float w;

    public static bool Init() => Tables.Load<KestXmlDictionary_Item<InfoPartTemplate>>(
        Tables.define, "PartTemplate", table => templates = table, nameof(InfoPartTemplate), mayBeEmpty: false);

    public static InfoPartTemplate? Get(string name) => templates.GetValueOrDefault(name);
    public static DataPart? CreatePartData(string name) => Get(name)?.Create();
}
