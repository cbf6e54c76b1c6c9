using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml.Serialization;

namespace Game;

/// <summary>A field or property of a record, and where its value stands in the XML.</summary>
internal sealed class XmlMember
{
    private readonly Action<object, object?> set;

    private XmlMember(MemberInfo member, Type type, Func<object, object?> get, Action<object, object?> set)
    {
        this.type = type;
        Get = get;
        this.set = set;
        var asElement = member.GetCustomAttribute<XmlElementAttribute>();
        isAttribute = member.IsDefined(typeof(XmlAttributeAttribute));
        isText = member.IsDefined(typeof(XmlTextAttribute));
        itemType = ItemTypeOf(type);
        hasWrapper = itemType is not null && asElement is null;
        var given = isAttribute
            ? member.GetCustomAttribute<XmlAttributeAttribute>()!.AttributeName
            : asElement?.ElementName ?? member.GetCustomAttribute<XmlArrayAttribute>()?.ElementName;
        name = string.IsNullOrEmpty(given) ? member.Name : given;
        var entries = member.GetCustomAttribute<EntriesAttribute>();
        itemName = !hasWrapper ? name
            : entries?.name ?? member.GetCustomAttribute<XmlArrayItemAttribute>()?.ElementName ?? XmlRecordType.NameOf(itemType!);
        leastEntries = entries?.least ?? 0;
        isRequired = leastEntries > 0 || member.IsDefined(typeof(RequiredMemberAttribute));
    }

    public string name { get; }
    public Type type { get; }
    public bool isAttribute { get; }

    /// <summary>Whether it is the text between the tags of its record.</summary>
    public bool isText { get; }

    /// <summary>What a list holds; null for what is no list.</summary>
    public Type? itemType { get; }

    public string itemName { get; }

    /// <summary>Whether a list's entries stand inside an element of their own.</summary>
    public bool hasWrapper { get; }

    public int leastEntries { get; }

    /// <summary>Whether a record is of no use without it, as its "required" says.</summary>
    public bool isRequired { get; }

    public Func<object, object?> Get { get; }

    public static XmlMember? Of(MemberInfo member) => member.IsDefined(typeof(XmlIgnoreAttribute)) ? null : member switch
    {
        FieldInfo { IsInitOnly: false, IsLiteral: false } field => new XmlMember(field, field.FieldType, field.GetValue, field.SetValue),
        PropertyInfo { GetMethod.IsPublic: true, SetMethod.IsPublic: true } property when property.GetIndexParameters().Length == 0 =>
            new XmlMember(property, property.PropertyType, property.GetValue, property.SetValue),
        _ => null,
    };

    public void Set(object record, object? value) => set(record, value);

    /// <summary>Puts entries into the record's list: into an array of their number, else behind those that the list holds.</summary>
    public void SetItems(object record, List<object?> items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType!, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
            Set(record, array);
            return;
        }
        var list = (IList?)Get(record) ?? (IList)Activator.CreateInstance(type)!;
        foreach (var item in items) list.Add(item);
        Set(record, list);
    }

    /// <summary>What a type holds that is an array or a list; null for all others.</summary>
    public static Type? ItemTypeOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        for (var at = type; at is not null; at = at.BaseType)
            if (at.IsGenericType && at.GetGenericTypeDefinition() == typeof(List<>)) return at.GetGenericArguments()[0];
        return null;
    }
}
