/*
 * Carries one part's share of the move speed from its XML attributes to EngineMainInfo.Add, which
 * sums it for the unit.
 */
using System.Xml;

namespace Game;

/// <summary>The move speed that one part brings.</summary>
public sealed class EngineSubInfo
{
    public readonly PartAttributeIntInfo moveSpeed = new("moveSpeed", "MoveSpeed", 0);

    public void Load(XmlElement? e, XmlElement? e_levelup, XmlElement? e_starup, Part part) =>
        moveSpeed.LoadBase(part, e, e_levelup, e_starup, 0);

    public void ToInfoText(PartShowContentCollector pi)
    {
        // Tests base_ and not a total, since only base values are loaded here.
        if (moveSpeed.base_ > 0) pi.Add(moveSpeed, false);
    }
}
