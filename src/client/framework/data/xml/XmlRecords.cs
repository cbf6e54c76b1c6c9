/*
 * Walks an XML reader forward once and builds records by the maps of XmlRecordType, or writes
 * records by the same maps. ReadElement picks the way by type and calls itself through ReadChild
 * and ReadWrapped for nested values. The rule that holds it together is the reader's position: a
 * method that reads an element starts on its start tag and leaves the reader just past its end, so
 * the loops don't advance after such a call. Errors in the content are thrown as XmlException with
 * line and column. Apart from onUnknown no state is kept between calls.
 */
using System.Collections;
using System.Xml;
using System.Xml.Serialization;

namespace Game;

/// <summary>Fills records from XML and writes them, by the class library's marks on their members.</summary>
/// <remarks>
/// The class library's serializer compiles code for each class at its first use, which would take most of the time in which the
/// tables load, and it can't tell a missing element.
/// </remarks>
internal static class XmlRecords
{
    /// <summary>Hears of each attribute and element that no member takes; tests find misspelled names in tables by it.</summary>
    public static Action<string>? onUnknown { get; set; }

    public static object Read(XmlReader reader, Type type)
    {
        // Passes over the XML declaration and comments before the root element, whose name must
        // fit; nested elements are checked by their parents instead.
        reader.MoveToContent();
        var name = XmlRecordType.NameOf(type);
        return reader.LocalName == name
            ? ReadElement(reader, type)
            : throw Error(reader, $"<{name}> was expected, not <{reader.LocalName}>");
    }

    /// <summary>Reads the element on which the reader stands, whatever its name, and steps past its end.</summary>
    public static object ReadElement(XmlReader reader, Type type)
    {
        // The order counts: a class that reads its own XML does so even if it is also a list, and
        // what is left over is taken as a record with members.
        if (typeof(IXmlSerializable).IsAssignableFrom(type)) return ReadSelfReading(reader, type);
        if (XmlValues.IsValue(type)) return ReadValue(reader, type);
        if (XmlMember.ItemTypeOf(type) is { } itemType) return ReadList(reader, type, itemType);
        var map = XmlRecordType.Of(type);
        var record = Activator.CreateInstance(type)!;
        // Notes the members that occurred: null for a single value, the gathered entries for a
        // list. Lists are set at the end because an array needs its final length and entries may
        // lie scattered between other elements. A list that doesn't occur keeps what the record's
        // constructor gave it.
        var found = new Dictionary<XmlMember, List<object?>?>();
        // Taken before the reader moves on, so that a missing member is reported at the record's
        // start tag.
        var start = Place(reader);
        ReadAttributes(reader, map, record, found);
        ReadChildren(reader, map, record, found);
        foreach (var (member, items) in found)
            if (items is not null) member.SetItems(record, items);
        foreach (var member in map.required) Check(map, member, found, start);
        return record;
    }

    public static void Write(XmlWriter writer, object record, Type type) => WriteElement(writer, XmlRecordType.NameOf(type), record, type);

    private static object ReadSelfReading(XmlReader reader, Type type)
    {
        var made = (IXmlSerializable)Activator.CreateInstance(type)!;
        // Whatever it reads or leaves, it can't run past its own element.
        using (var inner = reader.ReadSubtree())
        {
            // A subtree reader starts before its first node; this step puts it on the element,
            // where ReadXml expects to stand.
            inner.Read();
            made.ReadXml(inner);
        }
        // Closing the inner reader leaves the outer one on the element's end tag, or on the
        // element itself if it is empty; this steps past it.
        reader.Read();
        return made;
    }

    private static IList ReadList(XmlReader reader, Type type, Type itemType)
    {
        // Serves a list that is the root or an entry of another list; lists that are members go
        // through ReadChild. The entries are named by their type, so a List of int holds "int"
        // elements.
        var list = (IList)Activator.CreateInstance(type)!;
        ReadWrapped(reader, XmlRecordType.NameOf(itemType), itemType, list);
        return list;
    }

    private static object ReadValue(XmlReader reader, Type type)
    {
        // Kept for the error text, as reading the content moves the reader past the element.
        var name = reader.LocalName;
        return Parse(reader, name, reader.ReadElementContentAsString(), type);
    }

    private static void ReadAttributes(XmlReader reader, XmlRecordType map, object record, Dictionary<XmlMember, List<object?>?> found)
    {
        while (reader.MoveToNextAttribute())
        {
            if (map.attributes.TryGetValue(reader.LocalName, out var member))
            {
                // The null marks the member as present for Check, with no entries to count.
                found[member] = null;
                member.Set(record, Parse(reader, reader.LocalName, reader.Value, member.type));
            }
            else if (reader.Prefix is not "xmlns" && reader.LocalName is not "xmlns")
            {
                Unknown(reader, map, "attribute");
            }
        }
        // Needed before ReadChildren: on an attribute IsEmptyElement is false, so an empty element
        // with attributes would seem to have content, and the loop would run on into what follows
        // it.
        reader.MoveToElement();
    }

    private static void ReadChildren(XmlReader reader, XmlRecordType map, object record, Dictionary<XmlMember, List<object?>?> found)
    {
        // Has to be asked before Read moves on. An empty element has no end tag, so the loop and
        // the closing Read must both be left out, or the next sibling would be lost.
        var isEmpty = reader.IsEmptyElement;
        reader.Read();
        while (!isEmpty && reader.NodeType != XmlNodeType.EndElement)
        {
            // ReadChild and ReadContentAsString move the reader on by themselves; only a node that
            // nobody takes needs a Read of its own.
            if (reader.NodeType == XmlNodeType.Element) ReadChild(reader, map, record, found);
            else if (map.text is { } text) text.Set(record, Parse(reader, text.name, reader.ReadContentAsString(), text.type));
            else reader.Read();
        }
        if (!isEmpty) reader.Read();
    }

    private static void ReadChild(XmlReader reader, XmlRecordType map, object record, Dictionary<XmlMember, List<object?>?> found)
    {
        if (!map.elements.TryGetValue(reader.LocalName, out var member))
        {
            Unknown(reader, map, "element");
            // Steps over the unknown element with all its content, so that its children aren't
            // taken for members of this record.
            reader.Skip();
            return;
        }
        if (member.itemType is null)
        {
            // A single element that occurs again replaces the earlier value, whereas a list member
            // gathers its entries over all occurrences.
            found[member] = null;
            member.Set(record, ReadElement(reader, member.type));
            return;
        }
        // The entry is made even when the wrapper turns out empty, so the list counts as present
        // with 0 entries, and an array member becomes an empty array.
        if (!found.TryGetValue(member, out var items)) found[member] = items = [];
        if (member.hasWrapper) ReadWrapped(reader, member.itemName, member.itemType, items!);
        else items!.Add(ReadElement(reader, member.itemType));
    }

    private static void ReadWrapped(XmlReader reader, string itemName, Type itemType, IList items)
    {
        var isEmpty = reader.IsEmptyElement;
        reader.Read();
        if (isEmpty) return;
        while (reader.NodeType != XmlNodeType.EndElement)
        {
            // Skip takes an element of another name with its content, or a single comment or text
            // node. Such elements aren't reported to onUnknown.
            if (reader.NodeType == XmlNodeType.Element && reader.LocalName == itemName) items.Add(ReadElement(reader, itemType));
            else reader.Skip();
        }
        reader.Read();
    }

    private static void Check(XmlRecordType map, XmlMember member, Dictionary<XmlMember, List<object?>?> found, (int line, int column) at)
    {
        if (!found.TryGetValue(member, out var items))
            throw new XmlException($"<{map.name}> lacks {(member.isAttribute ? member.name : $"<{member.name}>")}", null,
                at.line, at.column);
        // For a single value items is null and the comparison false, so the count concerns lists
        // alone. With at least 2 entries asked for and 1 read, the error says "has 1 of 2
        // entries".
        if (items?.Count < member.leastEntries)
            throw new XmlException($"<{member.name}> has {items.Count} of {member.leastEntries} entries", null, at.line, at.column);
    }

    private static void WriteElement(XmlWriter writer, string name, object value, Type type)
    {
        writer.WriteStartElement(name);
        // Keeps the same order of cases as ReadElement, so that a value is written in the form in
        // which it is read. Name and members follow the declared type: what a subclass adds to a
        // record isn't written.
        if (value is IXmlSerializable self) self.WriteXml(writer);
        else if (XmlValues.IsValue(type)) writer.WriteString(XmlValues.Text(value));
        else if (XmlMember.ItemTypeOf(type) is { } itemType) WriteItems(writer, XmlRecordType.NameOf(itemType), itemType, (IList)value);
        else WriteMembers(writer, value, XmlRecordType.Of(type));
        writer.WriteEndElement();
    }

    private static void WriteMembers(XmlWriter writer, object record, XmlRecordType map)
    {
        // Attributes come first because the writer refuses them once the element has content. Null
        // members are left out, but a number that is 0 is written.
        foreach (var member in map.attributes.Values)
            if (member.Get(record) is { } value) writer.WriteAttributeString(member.name, XmlValues.Text(value));
        foreach (var member in map.elements.Values)
        {
            if (member.Get(record) is not { } value) continue;
            // A list without a wrapper puts its entries directly among the record's elements, so
            // an empty one leaves no trace; with a wrapper an empty list still writes the wrapper
            // element.
            if (member.itemType is not null && !member.hasWrapper) WriteItems(writer, member.itemName, member.itemType, (IList)value);
            else if (member.itemType is not null) WriteWrapped(writer, member, (IList)value);
            else WriteElement(writer, member.name, value, member.type);
        }
        if (map.text?.Get(record) is { } text) writer.WriteString(XmlValues.Text(text));
    }

    private static void WriteWrapped(XmlWriter writer, XmlMember member, IList items)
    {
        writer.WriteStartElement(member.name);
        WriteItems(writer, member.itemName, member.itemType!, items);
        writer.WriteEndElement();
    }

    private static void WriteItems(XmlWriter writer, string itemName, Type itemType, IList items)
    {
        // Null entries are dropped, so a list can come back shorter than it was.
        foreach (var item in items)
            if (item is not null) WriteElement(writer, itemName, item, itemType);
    }

    private static object Parse(XmlReader reader, string name, string text, Type type)
    {
        try
        {
            return XmlValues.Parse(text, type);
        }
        catch (Exception error) when (FieldValue.IsMisread(error))
        {
            // Puts the place into the error, for example count="x" is no Int32, followed by what
            // Enums.Choice gives for the type. Exceptions that IsMisread doesn't name pass through
            // unchanged.
            throw Error(reader, $"{name}=\"{text}\" is no {type.Name}{Enums.Choice(type)}");
        }
    }

    private static void Unknown(XmlReader reader, XmlRecordType map, string kind)
    {
        if (onUnknown is null) return;
        var (line, column) = Place(reader);
        onUnknown($"<{map.name}> has no {kind} \"{reader.LocalName}\" (line {line}, position {column})");
    }

    private static XmlException Error(XmlReader reader, string message)
    {
        var (line, column) = Place(reader);
        return new XmlException(message, null, line, column);
    }

    /// <summary>
    /// Gives 0, 0 when the reader knows no lines.
    /// </summary>
    private static (int line, int column) Place(XmlReader reader) =>
        reader is IXmlLineInfo info && info.HasLineInfo() ? (info.LineNumber, info.LinePosition) : (0, 0);
}
