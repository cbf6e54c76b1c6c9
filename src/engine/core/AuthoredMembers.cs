using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace Orrery;

/// <summary>The authored members of a component class, and a compiled copier for them.</summary>
internal sealed class AuthoredMembers
{
    private static readonly Dictionary<Type, AuthoredMembers> byType = [];
    private static readonly MethodInfo repoint = typeof(AuthoredMembers).GetMethod(nameof(Repoint), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly Action<Component, Component, Dictionary<EngineObject, EngineObject>> copy;

    internal IReadOnlyList<MemberInfo> members { get; }

    private AuthoredMembers(Type type)
    {
        members = [.. type.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(m => m.IsDefined(typeof(AuthoredAttribute), inherit: true))];
        copy = Compile(type, members.Where(m => m.GetCustomAttribute<AuthoredAttribute>(inherit: true)!.copied));
    }

    internal static AuthoredMembers Of(Type type) => byType.TryGetValue(type, out var known) ? known : byType[type] = new AuthoredMembers(type);

    /// <summary>Copies all values; references into the template's tree become references into the copy's.</summary>
    internal void Copy(Component from, Component to, Dictionary<EngineObject, EngineObject> copies) => copy(from, to, copies);

    private static Action<Component, Component, Dictionary<EngineObject, EngineObject>> Compile(Type type, IEnumerable<MemberInfo> members)
    {
        var from = Expression.Parameter(typeof(Component));
        var to = Expression.Parameter(typeof(Component));
        var copies = Expression.Parameter(typeof(Dictionary<EngineObject, EngineObject>));
        var steps = members.Select(member =>
        {
            var source = Expression.MakeMemberAccess(Expression.Convert(from, type), member);
            var target = Expression.MakeMemberAccess(Expression.Convert(to, type), member);
            Expression value = HoldsReferences(source.Type) ? Expression.Convert(Expression.Call(repoint, source, copies), source.Type) : source;
            return (Expression)Expression.Assign(target, value);
        });
        return Expression.Lambda<Action<Component, Component, Dictionary<EngineObject, EngineObject>>>(Expression.Block([.. steps, Expression.Empty()]), from, to, copies).Compile();
    }

    private static bool HoldsReferences(Type type) => !type.IsValueType && type != typeof(string);

    private static object? Repoint(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        switch (value)
        {
            case EngineObject reference:
                return copies.GetValueOrDefault(reference, reference);
            case Array { Rank: 1 } array:
                var other = (Array)array.Clone();
                for (var i = 0; HoldsReferences(array.GetType().GetElementType()!) && i < other.Length; i++) other.SetValue(Repoint(other.GetValue(i), copies), i);
                return other;
            case IList list and not Array:
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) items.Add(Repoint(item, copies));
                return items;
            default:
                return value;
        }
    }
}
