using System.Xml.Serialization;

namespace Game;

/// <summary>Which part stands for another one, such as the part that is used up when a part gets a star.</summary>
[XmlType("Mapping")]
public class InfoPartMapping
{
    private static InfoPartMappingList mappings = [];

    [XmlAttribute] public string name = "", target = "";

    /// <summary>Targets for single uses.</summary>
    [XmlElement("Usage")] public InfoPartStarUpMappingUsage[] usageList = [];

    /// <summary>The quality of the target; -1 for none given.</summary>
    [XmlAttribute] public int quality = -1;

    public static bool Init() =>
        Tables.Load<InfoPartMappingList>(Tables.define, "PartMapping", table => mappings = table, nameof(InfoPartMapping),
            mayBeEmpty: false);

    public static InfoPartMapping? GetInfo(string name)
    {
        if (mappings.TryGetValue(name, out var mapping)) return mapping;
        KestLog.Error($"InfoPartMapping.Get: use mappping but no item found,name={name}");
        return null;
    }

    /// <summary>The target for a part; the part itself when it has none.</summary>
    public static string Get(string name, out int quality)
    {
        var mapping = Find(name);
        quality = mapping?.quality ?? -1;
        return mapping?.target ?? name;
    }

    /// <summary>The target for one use of a part; the general one when there is none for this use.</summary>
    public static string Get(string name, string usage, out int quality, bool wariningWhenUseDefault)
    {
        quality = -1;
        if (Find(name) is not { } mapping) return name;
        if (Array.Find(mapping.usageList, entry => entry.usage == usage) is { } found)
        {
            quality = found.quality;
            return found.target;
        }
        if (wariningWhenUseDefault)
            KestLog.Warning($"InfoPartMapping.Get: mappping-usage no found and use default target, name={name}, sub={usage}");
        quality = mapping.quality;
        return mapping.target;
    }

    private static InfoPartMapping? Find(string name)
    {
        if (mappings.TryGetValue(name, out var mapping)) return mapping;
        KestLog.Error($"InfoPartMapping.Get: use mappping but no item found, use source name, name={name}");
        return null;
    }
}

/// <summary>The target of a part for one use.</summary>
[XmlType("Usage")]
public class InfoPartStarUpMappingUsage
{
    [XmlAttribute] public string usage = "", target = "";
    [XmlAttribute] public int quality = -1;
}

/// <summary>The mappings by part name.</summary>
[XmlRoot("InfoPartMappingList")]
public class InfoPartMappingList : KestXmlDictionary_Item<InfoPartMapping>
{
    public InfoPartMappingList()
    {
        checkItemName = true;
        itemName = "Mapping";
    }
}
