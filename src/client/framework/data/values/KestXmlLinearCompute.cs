using System.Xml.Serialization;

namespace Game;

/// <summary>A linear formula of one or two values.</summary>
public class KestXmlLinearCompute
{
    [XmlAttribute] public float a, b, c;

    public float Get(float x, float y) => a * x + b * y + c;
    public float Get(float x) => a * x + b;
}
