/*
 * Works out by reflection which members of a class stand in its XML, and under which names, for
 * XmlRecords to look up while reading and to walk through while writing. Of is the way in: it
 * builds the map at the first request for a type and keeps it in a table shared by all callers.
 * The constructor gathers the members through MembersOf and sorts them into attributes, elements
 * and text.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Serialization;

namespace Game;

/// <summary>How one class of records is written in XML.</summary>
internal sealed class XmlRecordType
{
    private static readonly ConcurrentDictionary<Type, XmlRecordType> known = [];

    private XmlRecordType(Type type)
    {
        name = NameOf(type);
        // The first of two members with the same kind and name stays, which is the base class's
        // one, as those come first; without this ToDictionary would throw. An attribute and an
        // element may share a name, since the kind is part of the key.
        XmlMember[] members = [.. MembersOf(type).DistinctBy(member => (member.isAttribute, member.name))];
        attributes = members.Where(member => member.isAttribute).ToDictionary(member => member.name);
        elements = members.Where(member => !member.isAttribute && !member.isText).ToDictionary(member => member.name);
        text = members.FirstOrDefault(member => member.isText);
        required = [.. members.Where(member => member.isRequired)];
    }

    /// <summary>The name of the element that holds such a record when nothing else names it.</summary>
    public string name { get; }

    public Dictionary<string, XmlMember> attributes { get; }
    public Dictionary<string, XmlMember> elements { get; }
    public XmlMember? text { get; }

    /// <summary>What each such record must have.</summary>
    public XmlMember[] required { get; }

    public static XmlRecordType Of(Type type) => known.GetOrAdd(type, static type => new XmlRecordType(type));

    /// <summary>
    /// XmlRoot goes before XmlType, and both before the built-in names. A generic class without
    /// marks loses its arity: "Pair`1" gives "Pair".
    /// </summary>
    public static string NameOf(Type type)
    {
        var given = type.GetCustomAttribute<XmlRootAttribute>()?.ElementName;
        if (string.IsNullOrEmpty(given)) given = type.GetCustomAttribute<XmlTypeAttribute>()?.TypeName;
        if (!string.IsNullOrEmpty(given)) return given;
        if (type == typeof(float)) return "float";
        if (type == typeof(int)) return "int";
        if (type == typeof(string)) return "string";
        if (type == typeof(bool)) return "boolean";
        return type.Name.Split('`')[0];
    }

    private static IEnumerable<XmlMember> MembersOf(Type type)
    {
        // The base class comes first, as in a declaration.
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType))
            foreach (var member in MembersOf(parent)) yield return member;
        const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        // DeclaredOnly leaves inherited members to the recursion above, which would otherwise give
        // them a second time.
        foreach (var info in type.GetFields(own).Concat<MemberInfo>(type.GetProperties(own)))
            if (XmlMember.Of(info) is { } member) yield return member;
    }
}
