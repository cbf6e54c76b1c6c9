/*
 * Finds by reflection which members of a class carry AuthoredAttribute, and keeps the result per
 * type together with a compiled copier. Of is the way in: names and Find serve to match written
 * fields, and Copy moves values between two objects of the type. The copier sends what may hold
 * references through Repoint, which calls itself for the items of arrays and lists, and CopyRecord
 * for records, which comes back to Of for the record's class.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace Orrery;

/// <summary>The authored members of a component class, or of a record that components hold, and a compiled copier for them.</summary>
internal sealed class AuthoredMembers
{
    private static readonly Dictionary<Type, AuthoredMembers> byType = [];
    private static readonly MethodInfo repoint = typeof(AuthoredMembers).GetMethod(nameof(Repoint), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly Dictionary<string, AuthoredMember> byName;
    private readonly Action<object, object, Dictionary<EngineObject, EngineObject>> copy;

    private AuthoredMembers(Type type)
    {
        MemberInfo[] members = [.. type.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(m => m.IsDefined(typeof(AuthoredAttribute), inherit: true))];
        byName = members.ToDictionary(m => m.Name, m => new AuthoredMember(m));
        names = [.. byName.Keys.Order(StringComparer.Ordinal)];
        copy = Compile(type, members);
    }

    internal string[] names { get; }

    /// <summary>
    /// Built at the first request. A class may hold records of its own kind, because their types
    /// are looked up only while a copy runs, not here.
    /// </summary>
    internal static AuthoredMembers Of(Type type) => byType.TryGetValue(type, out var known) ? known : byType[type] = new AuthoredMembers(type);

    internal AuthoredMember? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>Copies all values; references into the template's tree become references into the copy's.</summary>
    internal void Copy(object from, object to, Dictionary<EngineObject, EngineObject> copies) => copy(from, to, copies);

    private static Action<object, object, Dictionary<EngineObject, EngineObject>> Compile(Type type, IEnumerable<MemberInfo> members)
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var copies = Expression.Parameter(typeof(Dictionary<EngineObject, EngineObject>));
        var steps = members.Select(member =>
        {
            var source = Expression.MakeMemberAccess(Expression.Convert(from, type), member);
            var target = Expression.MakeMemberAccess(Expression.Convert(to, type), member);
            Expression value = HoldsReferences(source.Type) ? Expression.Convert(Expression.Call(repoint, source, copies), source.Type) : source;
            return (Expression)Expression.Assign(target, value);
        });
        // Expression.Empty gives the block a content even for a class without authored members.
        return Expression.Lambda<Action<object, object, Dictionary<EngineObject, EngineObject>>>(Expression.Block([.. steps, Expression.Empty()]), from, to, copies).Compile();
    }

    /// <summary>
    /// Structs and strings are assigned as they are; an engine object inside a struct is not
    /// repointed.
    /// </summary>
    private static bool HoldsReferences(Type type) => !type.IsValueType && type != typeof(string);

    private static object? Repoint(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject reference:
                // An object with a copy in the map gives that copy; one without, such as a shared
                // sprite, stays the same.
                return copies.GetValueOrDefault(reference, reference);
            case Array { Rank: 1 } array:
                var other = (Array)array.Clone();
                // For an int[] the clone is enough; the loop runs only where elements can hold
                // references.
                for (var i = 0; HoldsReferences(array.GetType().GetElementType()!) && i < other.Length; i++) other.SetValue(Repoint(other.GetValue(i), copies), i);
                return other;
            case IList list and not Array:
                // A fresh list of the same class, so that adding to the copy's list doesn't change
                // the template's.
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) items.Add(Repoint(item, copies));
                return items;
            default:
                return CopyRecord(value, copies);
        }
    }

    private static object CopyRecord(object value, Dictionary<EngineObject, EngineObject> copies)
    {
        var members = Of(value.GetType());
        // A class without authored members isn't copied; both sides then share the one object.
        if (members.names.Length == 0) return value;
        var other = Activator.CreateInstance(value.GetType())!;
        members.Copy(value, other, copies);
        return other;
    }
}
