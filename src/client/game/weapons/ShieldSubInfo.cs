/*
 * Holds one part's share as three attributes, built with the same arguments as their counterparts
 * in ShieldMainInfo, whose Add takes this object; keep the two sets matching.
 */
using System.Xml;

namespace Game;

/// <summary>The shield values that one part brings.</summary>
public sealed class ShieldSubInfo
{
    public readonly PartAttributeInt shieldHp = new("shieldHp", "ShieldHp", 0);
    public readonly PartAttributeInt shieldDefence = new("shieldDefence", "ShieldDefence", 0);
    public readonly PartAttributeInt shieldRps = new("shieldRps", "ShieldRps", 0);

    public void Load(XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, Part part) => throw new NotImplementedException();
    public void ToInfoText(PartShowContentCollector collector) => throw new NotImplementedException();
}
