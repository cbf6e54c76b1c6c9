using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Game;

/// <summary>A table of named entries that reads and writes its own XML; subclasses tell what an entry looks like.</summary>
public abstract class XmlDictionary<TKey, TValue> : Dictionary<TKey, TValue>, IXmlSerializable where TKey : notnull
{
    public XmlSchema? GetSchema() => null;

    /// <summary>Adds the entries between the tags of the element on which the reader stands; stops at its end tag.</summary>
    public void ReadXml(XmlReader reader)
    {
        if (reader.IsEmptyElement) return;
        var depth = reader.Depth;
        reader.Read();
        while (!reader.EOF && (reader.NodeType != XmlNodeType.EndElement || reader.Depth > depth))
            if (reader.NodeType != XmlNodeType.Element || !ReadEntry(reader)) reader.Read();
    }

    public void WriteXml(XmlWriter writer)
    {
        foreach (var (key, value) in this) WriteEntry(writer, key, value);
    }

    /// <summary>Takes an element as an entry if it is one; tells whether the reader went past it.</summary>
    protected abstract bool ReadEntry(XmlReader reader);

    protected abstract void WriteEntry(XmlWriter writer, TKey key, TValue value);
}
