/*
 * Holds a base's level, stars and unit name as XML attributes.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>The enemy's base.</summary>
public class QXPlayerBaseInfo
{
    [XmlAttribute] public int level, star;
    [XmlAttribute] public string unitName = "";
}
