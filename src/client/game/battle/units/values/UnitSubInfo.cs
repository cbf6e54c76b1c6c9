/*
 * Reads one part's hull values from its base, level-up and star-up nodes and holds them until
 * UnitMainInfo.Add merges them into the unit's. Load has to run before either that or ToInfoText.
 */
using System.Xml;

namespace Game;

/// <summary>The hull values that one part brings.</summary>
public sealed class UnitSubInfo
{
    public readonly PartAttributeInt hp = new("hp", "Hp", 0);
    public readonly PartAttributeInt hpRps = new("hpRps", "HpRps", 0);
    public readonly PartAttributeInt defence = new("defence", "Defence", 0);
    public readonly PartAttributeInt powerSupply = new("powerSupply", "PowerSupply", 0);
    public readonly PartAttributePercent dodge = new("dodge", "Dodge", 0);

    public void Load(XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, Part part)
    {
        hp.LoadBase(part, e_base, e_levelup, e_starup, 0);
        hpRps.LoadBase(part, e_base, e_levelup, e_starup, 0);
        defence.LoadBase(part, e_base, e_levelup, e_starup, 0);
        powerSupply.LoadBase(part, e_base, e_levelup, e_starup, 0);
        dodge.LoadBase(part, e_base, e_levelup, e_starup, 0);
    }

    public void ToInfoText(PartShowContentCollector collector)
    {
        foreach (var attribute in new[] { hp, hpRps, defence, powerSupply })
            if (attribute.base_ > 0) collector.Add(attribute, true);
        // Dodge is tested apart from the loop because it is a PartAttributePercent and can't join
        // an array of PartAttributeInt.
        if (dodge.base_ > 0) collector.Add(dodge, true);
    }
}
