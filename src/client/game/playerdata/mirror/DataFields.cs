using System.Xml;

namespace Game;

/// <summary>A named set of free values that saves itself as the attributes of one element.</summary>
public class DataFields : Param
{
    public void Set(string name, object value) => this[name] = string.Create(Numbers.culture, $"{value}");

    public override void WriteXml(XmlWriter writer)
    {
        writer.WriteAttributeString(nameof(name), name);
        // A set that was read has its name among its values too.
        foreach (var (key, text) in this)
            if (key != nameof(name)) writer.WriteAttributeString(key, text);
    }
}
