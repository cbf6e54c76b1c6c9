using System.Xml.Serialization;

namespace Game;

/// <summary>The chests by name, and their rules of good luck.</summary>
[XmlRoot("ChestList")]
public sealed class ConfigChestList : KestXmlDictionary_Item<ConfigChest>
{
    private const string logName = "ConfigChest";

    public static ConfigChestList _ { get; private set; } = [];
    public static ConfigChestGoodLuckList goodLuck { get; private set; } = [];

    public static bool Init() => Tables.Load<ConfigChestList>(Tables.config, "Chest", table => _ = table, logName)
        && Tables.Load<ConfigChestGoodLuckList>(Tables.config, "ChestGoodLuck", table => goodLuck = table, logName);

    public static ConfigChest? Get(string name) => _.GetValueOrDefault(name);
    public static ConfigGoodLuckOpenChest? GetGoodLuck(string? name) => goodLuck.GetValueOrDefault(name ?? "");
}

/// <summary>The rules of good luck by name.</summary>
[XmlRoot("ChestGoodLuckList")]
public sealed class ConfigChestGoodLuckList : KestXmlDictionary_Item<ConfigGoodLuckOpenChest>;

/// <summary>What one chest can hold.</summary>
[XmlType("Chest")]
public class ConfigChest
{
    [XmlAttribute] public string name = "";

    /// <summary>The rule of good luck that opening it feeds, and the chest that is opened instead when that strikes.</summary>
    [XmlAttribute] public string goodLuckUse = "", goodLuckChest = "";

    [XmlElement("Item")] public List<ConfigChestItem> items = [];
}
