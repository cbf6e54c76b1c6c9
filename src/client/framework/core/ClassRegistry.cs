using System.Collections.Frozen;

namespace Game;

/// <summary>
/// The classes of one family by their names. Data names classes only through it, so that it reaches nothing outside the family.
/// </summary>
public static class ClassRegistry<T> where T : class
{
    private static readonly FrozenDictionary<string, Type> types = typeof(ClassRegistry<T>).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(T)))
        .ToFrozenDictionary(type => type.Name);

    public static Type? Find(string name) => types.GetValueOrDefault(name);

    /// <summary>Makes an object of the class; a name that the family doesn't have is an error.</summary>
    public static T Create(string name) =>
        (T)Activator.CreateInstance(Find(name) ?? throw new KeyNotFoundException($"there is no {typeof(T).Name} named {name}"),
            nonPublic: true)!;
}
