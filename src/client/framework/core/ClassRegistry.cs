using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Reflection;

namespace Game;

/// <summary>
/// The classes of one family by their names. Data names classes only through it, so that it reaches nothing outside the family.
/// </summary>
public static class ClassRegistry<T> where T : class
{
    private static readonly FrozenDictionary<string, Type> types = typeof(ClassRegistry<T>).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(T)))
        .ToFrozenDictionary(type => type.Name);

    private static readonly ConcurrentDictionary<string, ConstructorInvoker> constructors = [];

    public static Type? Find(string name) => types.GetValueOrDefault(name);

    /// <summary>Makes an object of the class; a name that the family doesn't have is an error.</summary>
    public static T Create(string name) => (T)constructors.GetOrAdd(name, ConstructorOf).Invoke();

    private static ConstructorInvoker ConstructorOf(string name)
    {
        var type = Find(name) ?? throw new KeyNotFoundException($"there is no {typeof(T).Name} named {name}");
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        return ConstructorInvoker.Create(constructor ?? throw new MissingMethodException($"{name} can't be made by its name alone"));
    }
}
