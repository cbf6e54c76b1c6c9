using System.Xml.Serialization;

namespace Game;

/// <summary>Whole numbers from min to max, of which random ones are drawn in steps of align.</summary>
public class KestXmlRangeInt
{
    [XmlAttribute] public int min, max;

    /// <summary>Below 1 for no steps.</summary>
    [XmlAttribute] public int align;

    public int randomValue => _Align(KestRandom.Range(min, max + 1));

    public int _Align(int v) => align < 1 ? v : v / align * align;
}

/// <summary>Numbers from min to max, of which random ones are drawn in steps of align.</summary>
public class KestXmlRangeFloat
{
    [XmlAttribute] public float min, max;

    /// <summary>Below 1 for no steps.</summary>
    [XmlAttribute] public int align;

    public float randomValue => _Align(KestRandom.Range(min, max));

    public float _Align(float v) => align < 1 ? v : Numbers.Truncate(v / align) * align;
}
