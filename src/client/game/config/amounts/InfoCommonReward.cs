/*
 * Carries the values of one reward entry from XML attributes and nested Reward elements, without
 * any logic of its own.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>Rewards with free values, for lists that need no records of their own.</summary>
[XmlType("CommonReward")]
public class InfoCommonReward
{
    [XmlAttribute] public int id;
    [XmlAttribute] public string name = "";
    /// <summary>
    /// Stays null when the attribute is missing, unlike name and target, which are then empty;
    /// paramStr, data and data2 do the same.
    /// </summary>
    [XmlAttribute] public string? type;
    [XmlAttribute] public string target = "";
    [XmlAttribute] public int paramInt, paramFloat;
    [XmlAttribute] public string? paramStr;
    [XmlAttribute] public float sort;
    [XmlAttribute] public int id2, number, number2;
    [XmlAttribute] public float value, value2;
    [XmlAttribute] public string? data, data2;
    [XmlAttribute] public bool enable = true;
    [XmlElement("Reward")] public InfoReward[] rewards = [];
}
