using System.Xml;

namespace Game;

/// <summary>Gives a part its behaviour and adds its values to the unit when that recalculates.</summary>
public abstract class PartImp : Component
{
    /// <summary>The values in the definition of its part, and what a level and a star add to them.</summary>
    protected (XmlElement? values, XmlElement? levelUp, XmlElement? starUp) partAttributes =>
        (PartDefine.GetInfoAttrBase(name), PartDefine.GetInfoAttrLevelUp(name), PartDefine.GetInfoAttrStarUp(name));

    /// <summary>The attribute elements of one part of a simple unit, whose definition holds several parts.</summary>
    protected static (XmlElement? values, XmlElement? levelUp, XmlElement? starUp) SimpleUnitAttributes(Unit unit, PartType type) => (
        SimpleUnitDefine.GetInfoAttrBase(unit.unitName, type), SimpleUnitDefine.GetInfoAttrLevelUp(unit.unitName, type),
        SimpleUnitDefine.GetInfoAttrStarUp(unit.unitName, type));
}
