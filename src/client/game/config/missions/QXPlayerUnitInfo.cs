using System.Xml.Serialization;

namespace Game;

/// <summary>A unit of a side, by name, level and stars.</summary>
public class QXPlayerUnitInfo(string name, int level, int star)
{
    [XmlAttribute] public string name = name;
    [XmlAttribute] public int level = level, star = star;

    public QXPlayerUnitInfo() : this("", 0, 0) { }
}
