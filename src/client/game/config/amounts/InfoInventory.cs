/*
 * Describes kinds of inventory things and finds them by name. Init must have loaded the table
 * first: until then the dictionary is empty and Get gives null, as for an unknown name.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>A kind of things in the inventory.</summary>
[XmlType("Inventory")]
public class InfoInventory
{
    [XmlAttribute] public string name = "", icon = "";
    [XmlAttribute] public int quality;
    [XmlAttribute] public float sort;

    public static InfoInventoryList itemDict { get; private set; } = [];

    /// <summary>
    /// Puts a new dictionary in place of the old one, so read itemDict anew instead of keeping it.
    /// </summary>
    public static bool Init() => Tables.Load<InfoInventoryList>(Tables.define, "Inventory", table => itemDict = table);
    public static InfoInventory? Get(string name) => itemDict.GetValueOrDefault(name);
}

/// <summary>The kinds by name.</summary>
[XmlRoot("InventoryList")]
public class InfoInventoryList : KestXmlDictionary_Item<InfoInventory>;
