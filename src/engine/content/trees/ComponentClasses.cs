using System.Reflection;

namespace Orrery;

/// <summary>The component classes that scene and template files can name.</summary>
public static class ComponentClasses
{
    private static readonly Dictionary<string, Type?> byName = [];

    static ComponentClasses() => Add(typeof(ComponentClasses).Assembly);

    /// <summary>Adds all components of an assembly. Where two share a name, files write it with its namespace.</summary>
    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.IsGenericType) continue;
            if (byName.TryAdd(type.FullName!, type)) byName[type.Name] = byName.ContainsKey(type.Name) ? null : type;
        }
    }

    internal static Type? Find(string name) => byName.GetValueOrDefault(name);
}
