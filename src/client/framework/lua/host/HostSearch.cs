using System.Reflection;

namespace KestLua;

/// <summary>Finds the public members of a name on a host class: all methods of it, or one value or nested class.</summary>
internal static class HostSearch
{
    private const BindingFlags own = BindingFlags.Public | BindingFlags.Instance;
    private const BindingFlags shared = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    internal static MemberInfo[] Find(Type type, string name, bool isStatic)
    {
        if (isStatic) return Sort(type.GetMember(name, shared));
        var found = Sort(type.GetMember(name, own));
        if (found.Length > 0) return found;
        // What a class gives only through an interface; typed forms before those for any object.
        foreach (var face in type.GetInterfaces().OrderByDescending(i => i.IsGenericType))
            if (Sort(face.GetMember(name, own)) is { Length: > 0 } hidden) return hidden;
        if (Sort(typeof(HostExtras).GetMember(name, shared), type) is { Length: > 0 } extra) return extra;
        // What a class shares can also be reached through its objects.
        return Sort(type.GetMember(name, shared));
    }

    private static MemberInfo[] Sort(MemberInfo[] found, Type? receiver = null)
    {
        // A class may use a name of its base anew, as a unit does "id"; the nearest one counts.
        found = [.. found.OrderByDescending(member => HostClass.DepthOf(member.DeclaringType!))];
        if (found is [var nearest, ..] && IsValue(nearest)) return new[] { nearest };
        var methods = found.OfType<MethodInfo>().Where(method => receiver is null || TakesFirst(method, receiver)).ToList();
        if (methods.Where(HostOverload.IsUsable).ToArray() is { Length: > 0 } usable) return usable;
        return methods.Where(HostGeneric.IsUsable).ToArray();
    }

    private static bool TakesFirst(MethodInfo method, Type receiver) => method.GetParameters()[0].ParameterType.IsAssignableFrom(receiver);

    // An indexer is reached by its method.
    private static bool IsValue(MemberInfo member) => member switch
    {
        PropertyInfo property => property.GetIndexParameters().Length == 0,
        _ => member is FieldInfo or Type,
    };
}
