namespace KestLua;

/// <summary>One host class as scripts see it; a member is bound when a script first names it.</summary>
internal sealed class HostClass
{
    private static readonly List<HostClass> all = [];
    private static readonly Dictionary<Type, HostClass> byType = [];

    private readonly Dictionary<(string name, bool isStatic, bool isWrite), HostMember> members = [];

    internal readonly int id = all.Count;
    internal readonly Type type;

    private HostClass(Type type)
    {
        this.type = type;
        all.Add(this);
    }

    internal static HostClass Of(Type type) => byType.TryGetValue(type, out var known) ? known : byType[type] = new HostClass(type);

    internal static HostClass At(int id) => all[id];

    internal HostMember Member(string name, bool isStatic, bool isWrite)
    {
        if (members.TryGetValue((name, isStatic, isWrite), out var known)) return known;
        return members[(name, isStatic, isWrite)] = isWrite
            ? HostMember.ToWrite(type, name, isStatic)
            : HostMember.ToRead(type, name, isStatic);
    }

    /// <summary>How many classes lie above one.</summary>
    internal static int DepthOf(Type type) => type.BaseType is { } above ? 1 + DepthOf(above) : 0;

    /// <summary>The name under which scripts know a class, or would know it.</summary>
    internal static string NameOf(Type type)
    {
        if (type.IsArray) return NameOf(type.GetElementType()!) + "[]";
        var outer = type.DeclaringType is { } above ? NameOf(above) + "." : HostClasses.PrefixOf(type.Namespace);
        if (!type.IsGenericType) return outer + type.Name;
        return outer + type.Name.Split('`')[0] + "_" + string.Join("_", type.GetGenericArguments().Select(NameOf));
    }
}
