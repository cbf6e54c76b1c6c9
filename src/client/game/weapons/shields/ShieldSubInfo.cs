/*
 * Reads three shield attributes of one part from its base, level-up and star-up XML elements, and
 * passes those worth showing to the collector of the part's info text.
 */
using System.Xml;

namespace Game;

/// <summary>The shield values that one part brings.</summary>
public sealed class ShieldSubInfo
{
    public readonly PartAttributeInt shieldHp = new("shieldHp", "ShieldHp", 0);
    public readonly PartAttributeInt shieldDefence = new("shieldDefence", "ShieldDefence", 0);
    public readonly PartAttributeInt shieldRps = new("shieldRps", "ShieldRps", 0);

    public void Load(XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, Part part)
    {
        shieldHp.LoadBase(part, e_base, e_levelup, e_starup, 0);
        shieldDefence.LoadBase(part, e_base, e_levelup, e_starup, 0);
        shieldRps.LoadBase(part, e_base, e_levelup, e_starup, 0);
    }

    public void ToInfoText(PartShowContentCollector collector)
    {
        // An attribute whose base_ is 0 or less gets no entry; the others are added in this order.
        foreach (var attribute in new[] { shieldHp, shieldDefence, shieldRps })
            if (attribute.base_ > 0) collector.Add(attribute, true);
    }
}
