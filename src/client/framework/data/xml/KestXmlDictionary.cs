using System.Xml;

namespace Game;

/// <summary>Texts by name: each element is an entry, its name the key and its content the text.</summary>
public class KestXmlDictionary_Content : XmlDictionary<string, string>
{
    protected override bool ReadEntry(XmlReader reader)
    {
        Add(reader.LocalName, reader.ReadElementContentAsString());
        return true;
    }

    protected override void WriteEntry(XmlWriter writer, string key, string value) => writer.WriteElementString(key, value);
}

/// <summary>Whole numbers by name: each element is an entry, its name the key and its content the number; no content means 0.</summary>
public class KestXmlDictionary_ContentInt : XmlDictionary<string, int>
{
    protected override bool ReadEntry(XmlReader reader)
    {
        Add(reader.LocalName, KestStrReader.ReadInt(reader.ReadElementContentAsString()));
        return true;
    }

    protected override void WriteEntry(XmlWriter writer, string key, int value) => writer.WriteElementString(key, Numbers.Text(value));
}

/// <summary>Texts by name: each element is an entry, its name the key and its attribute "value" the text.</summary>
public class KestXmlDictionary_Value : XmlDictionary<string, string>
{
    protected override bool ReadEntry(XmlReader reader)
    {
        Add(reader.LocalName, reader.GetAttribute("value") ?? "");
        return false;
    }

    protected override void WriteEntry(XmlWriter writer, string key, string value)
    {
        writer.WriteStartElement(key);
        writer.WriteAttributeString("value", value);
        writer.WriteEndElement();
    }
}

/// <summary>Values by name: each element of one name is an entry with the attributes "name" and "value".</summary>
public abstract class XmlItemValues<TValue> : XmlDictionary<string, TValue>
{
    public string itemName { get; set; } = "Item";

    protected abstract TValue ValueOf(string? text);

    protected override bool ReadEntry(XmlReader reader)
    {
        if (reader.LocalName == itemName && reader.GetAttribute("name") is { Length: > 0 } name)
            Add(name, ValueOf(reader.GetAttribute("value")));
        return false;
    }

    protected override void WriteEntry(XmlWriter writer, string key, TValue value)
    {
        writer.WriteStartElement(itemName);
        writer.WriteAttributeString("name", key);
        writer.WriteAttributeString("value", XmlValues.Text(value!));
        writer.WriteEndElement();
    }
}

/// <summary>Texts by name, written as "Item" elements.</summary>
public class KestXmlDictionary_ItemValue : XmlItemValues<string>
{
    protected override string ValueOf(string? text) => text ?? "";
}

/// <summary>Whole numbers by name, written as "Item" elements.</summary>
public class KestXmlDictionary_ItemValueInt : XmlItemValues<int>
{
    protected override int ValueOf(string? text) => Numbers.ParseInt(text ?? throw new FormatException("an entry has no value"));
}
