using System.Xml.Serialization;

namespace Game;

/// <summary>A unit of a table with its level and star.</summary>
public partial class DataGenericUnit
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public int level;
    [XmlAttribute] public int star;

    public DataGenericUnit() { }
    public DataGenericUnit(string name, int level, int star) => (this.name, this.level, this.star) = (name, level, star);

    public static int GetScore(string name, int level, int star) => throw new NotImplementedException();
}
