using System.Xml.Serialization;

namespace Game;

/// <summary>A group of levels, for the scripts.</summary>
[XmlType("Galaxy")]
public class InfoGalaxy
{
    /// <summary>The galaxy's name, and the level that comes before it.</summary>
    [XmlAttribute] public string name = "", frontLevel = "";

    [XmlElement("Id")] public List<int> ids = [];

    static InfoGalaxy() => Engine.OnReset(() => galaxyList = null);

    /// <summary>Null until it has been read.</summary>
    public static GalaxyList? galaxyList { get; private set; }

    public static void Init() => galaxyList ??= Tables.resources.LoadXmlData<GalaxyList>(Tables.define, "InfoGalaxy");
}

/// <summary>The galaxies in the order of their file.</summary>
[XmlRoot("GalaxyList")]
public class GalaxyList : List<InfoGalaxy>;
