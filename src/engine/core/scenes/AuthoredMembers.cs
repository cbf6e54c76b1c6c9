/*
 * Finds the public instance members of a type that carry AuthoredAttribute, and offers them by
 * name and through a compiled copier. Of builds this once per type and keeps it; the constructor
 * already starts the compilation on a worker thread, and Copy waits for it if need be. The copier
 * assigns value types and strings directly and sends the rest through Repoint, which swaps
 * references to copied objects and copies arrays, lists and records, coming back to Copy for
 * nested records.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using Copies = System.Collections.Generic.Dictionary<Orrery.EngineObject, Orrery.EngineObject>;

namespace Orrery;

/// <summary>The authored members of a component class, or of a record that components hold, and a compiled copier for them.</summary>
internal sealed class AuthoredMembers
{
    private static readonly Dictionary<Type, AuthoredMembers> byType = [];
    private static readonly MethodInfo repoint = ((Func<object?, Copies, object?>)Repoint).Method;

    private readonly Dictionary<string, AuthoredMember> byName;
    private readonly Lazy<Copier> copier;

    private delegate void Copier(object from, object to, Copies copies);

    private AuthoredMembers(Type type)
    {
        const BindingFlags shared = BindingFlags.Instance | BindingFlags.Public;
        // Asked for members of all kinds, the runtime would also keep a record of every method for good.
        var members = type.GetProperties(shared).Concat<MemberInfo>(type.GetFields(shared))
            .Where(member => member.IsDefined(typeof(AuthoredAttribute), inherit: true)).ToArray();
        // Names must be unique within a type, since ToDictionary throws on a second one.
        byName = members.ToDictionary(m => m.Name, m => new AuthoredMember(m));
        names = [.. byName.Keys.Order(StringComparer.Ordinal)];
        // Lazy lets only one thread compile, while another that asks meanwhile waits for the
        // result. Compile may run on the worker, so it must stay away from byType, a plain
        // dictionary.
        copier = new Lazy<Copier>(() => Compile(type, members));
        // What a file describes will soon be copied; until then another core can compile this.
        if (members.Length > 0) Task.Run(() => copier.Value);
    }

    internal string[] names { get; }

    internal static AuthoredMembers Of(Type type) =>
        byType.TryGetValue(type, out var known) ? known : byType[type] = new AuthoredMembers(type);

    internal AuthoredMember? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>Copies all values; references into the template's tree become references into the copy's.</summary>
    internal void Copy(object from, object to, Copies copies) => copier.Value(from, to, copies);

    private static Copier Compile(Type type, IEnumerable<MemberInfo> members)
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var copies = Expression.Parameter(typeof(Copies));
        var steps = members.Select(member =>
        {
            var source = Expression.MakeMemberAccess(Expression.Convert(from, type), member);
            var target = Expression.MakeMemberAccess(Expression.Convert(to, type), member);
            Expression value = HoldsReferences(source.Type)
                ? Expression.Convert(Expression.Call(repoint, source, copies), source.Type)
                : source;
            return (Expression)Expression.Assign(target, value);
        });
        // The closing Empty makes the block void and gives it an expression even when the type has
        // no authored members.
        return Expression.Lambda<Copier>(Expression.Block([.. steps, Expression.Empty()]), from, to, copies).Compile();
    }

    /// <summary>
    /// A struct is assigned whole, so references inside it keep their targets.
    /// </summary>
    private static bool HoldsReferences(Type type) => !type.IsValueType && type != typeof(string);

    private static object? Repoint(object? value, Copies copies)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject reference:
                // The map must hold the whole copied tree before the first Copy, because an object
                // that isn't in it is taken for one outside the tree and stays shared.
                return copies.GetValueOrDefault(reference, reference);
            case Array { Rank: 1 } array:
                var other = (Array)array.Clone();
                // For an int[] the clone is enough; elements that may hold references are
                // repointed one by one.
                if (!HoldsReferences(array.GetType().GetElementType()!)) return other;
                for (var i = 0; i < other.Length; i++) other.SetValue(Repoint(other.GetValue(i), copies), i);
                return other;
            case IList list and not Array:
                // The list's class needs a constructor without parameters, as does a record's
                // class in CopyRecord.
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) items.Add(Repoint(item, copies));
                return items;
            default:
                return CopyRecord(value, copies);
        }
    }

    private static object CopyRecord(object value, Copies copies)
    {
        var members = Of(value.GetType());
        // An object without authored members is shared by template and copy. Others are copied
        // anew each time they are reached, so records must not refer to each other in a circle, or
        // this would never end.
        if (members.names.Length == 0) return value;
        var other = Activator.CreateInstance(value.GetType())!;
        members.Copy(value, other, copies);
        return other;
    }
}
