using System.Xml;
using System.Xml.Linq;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Game;

/// <summary>A value of an enumeration that saved XML holds as a number, so that it may combine several members.</summary>
public sealed class SerizlizableMultipleValueEnum<T>(T enumValue) : IXmlSerializable where T : struct, Enum
{
    public SerizlizableMultipleValueEnum() : this(default) { }

    public T EnumValue { get; private set; } = enumValue;

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        foreach (var number in ((XElement)XNode.ReadFrom(reader)).Elements(nameof(EnumValue)))
            EnumValue = (T)Enum.ToObject(typeof(T), (int)number);
    }

    public void WriteXml(XmlWriter writer) => new XElement(nameof(EnumValue), Convert.ToInt32(EnumValue, Numbers.culture)).WriteTo(writer);
}
