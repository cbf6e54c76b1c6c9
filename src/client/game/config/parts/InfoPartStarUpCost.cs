using System.Xml.Serialization;

namespace Game;

/// <summary>Which parts are used up when a part gets its next star.</summary>
[XmlType("StarUpCost")]
public class InfoPartStarUpCost
{
    private const string samePart = "__Bind__";
    private const string mappedPart = "__BindMapping__";
    private const string mappedForUse = "__BindMapping#";

    private static InfoPartStarUpCostList costs = [];

    [XmlAttribute] public string name = "";

    /// <summary>The cost of the next star by the stars that the part has.</summary>
    [XmlElement("Star")] public InfoPartStarUpCostItem[] items = [];

    public static bool Init() =>
        Tables.Load<InfoPartStarUpCostList>(Tables.define, "PartStarUpCost", table => costs = table, nameof(InfoPartStarUpCost),
            mayBeEmpty: false);

    public static bool Get(string starUpCostName, string partName, int star, out string targetName, out int targetQuality,
        out int starRequire)
    {
        targetName = partName;
        targetQuality = -1;
        starRequire = -1;
        if (!costs.TryGetValue(starUpCostName, out var cost))
        {
            KestLog.Error($"InfoPartStarUpCost.Get: get StarUpCost fail,starUpCostName={starUpCostName}");
            return false;
        }
        if (star < 0 || star >= cost.items.Length)
        {
            KestLog.Error(
                $"InfoPartStarUpCost.Get: get StarUpCost's item  out of range,starUpCostName={starUpCostName}, star={Numbers.Text(star)}");
            return false;
        }
        var item = cost.items[star];
        starRequire = item.starRequire;
        targetName = TargetOf(item.name, partName, ref targetQuality);
        if (item.quality >= 0) targetQuality = item.quality;
        return true;
    }

    /// <summary>The part that a name of a table means for the part that is paid for.</summary>
    internal static string TargetOf(string name, string partName, ref int quality) => name switch
    {
        samePart => partName,
        mappedPart => InfoPartMapping.Get(partName, out quality),
        _ when name.StartsWith(mappedForUse, StringComparison.Ordinal) =>
            InfoPartMapping.Get(partName, name[mappedForUse.Length..].Replace("__", ""), out quality, true),
        _ => name,
    };
}

/// <summary>The part that one star costs.</summary>
[XmlType("Star")]
public class InfoPartStarUpCostItem
{
    /// <summary>A part name, or a word for the part itself or for the one that stands for it.</summary>
    [XmlAttribute] public string name = "";

    [XmlAttribute] public int quality = -1, starRequire = -1;
}

/// <summary>The costs by name.</summary>
[XmlRoot("InfoPartStarUpCostList")]
public class InfoPartStarUpCostList : KestXmlDictionary_Item<InfoPartStarUpCost>;
