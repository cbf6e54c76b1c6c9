/*
 * Turns names written in scripts into host types, starting from the list in HostClasses.txt.
 * ReadNames loads that list once, and groups is derived from it. Find loads a listed name directly
 * or builds it as a generic through FindGeneric and ReadTypes, which calls Find again for each
 * argument. A name off the list is found only as a public nested type of one that Find knows.
 */
using System.Reflection;

namespace KestLua;

/// <summary>The closed list of the classes that scripts can name.</summary>
internal static class HostClasses
{
    private const string globalGroup = "Game";

    /// <summary>
    /// Used only for the arguments of generics; Find itself doesn't look here.
    /// </summary>
    private static readonly Dictionary<string, Type> basics = new()
    {
        ["object"] = typeof(object),
        ["string"] = typeof(string),
        ["bool"] = typeof(bool),
        ["int"] = typeof(int),
        ["float"] = typeof(float),
    };

    /// <summary>
    /// Keys are whole namespaces. One that is missing here, even below a listed one, is looked for
    /// in this class's own assembly.
    /// </summary>
    private static readonly Dictionary<string, Assembly> homes = new()
    {
        ["Orrery"] = typeof(SceneObject).Assembly,
        ["System"] = typeof(Action).Assembly,
        ["System.Collections.Generic"] = typeof(List<>).Assembly,
    };

    /// <summary>Every name as scripts write it, with the namespace in which its class lies.</summary>
    internal static IReadOnlyDictionary<string, string> names { get; } = ReadNames();

    /// <summary>
    /// Must stay below names, because static fields are set in the order of the text.
    /// </summary>
    private static readonly HashSet<string> groups = [.. names.Values.Where(space => !IsGlobal(space)).SelectMany(Above)];

    /// <summary>What stands before the names of the classes of a namespace.</summary>
    internal static string PrefixOf(string? space) => space is null || IsGlobal(space) ? "" : space + ".";

    /// <summary>The class behind a name; null for names off the list.</summary>
    internal static Type? Find(string name)
    {
        var cut = name.LastIndexOf('.');
        // For "A.B.C" off the list, "A.B" is looked up and then asked for its nested type C.
        if (!names.TryGetValue(name, out var space)) return cut < 0 ? null : Find(name[..cut])?.GetNestedType(name[(cut + 1)..]);
        var own = name[(cut + 1)..];
        // The plain name goes first, so a class with an underscore in its own name isn't split.
        return Load(space, own) ?? FindGeneric(space, own.Split('_'));
    }

    /// <summary>Whether classes are found below this name.</summary>
    internal static bool IsGroup(string name) => groups.Contains(name);

    /// <summary>
    /// True for "Game" and "Game.Shop", false for "GameData".
    /// </summary>
    private static bool IsGlobal(string space) => space.Split('.')[0] == globalGroup;

    private static Type? Load(string space, string name) =>
        homes.GetValueOrDefault(space, typeof(HostClasses).Assembly).GetType($"{space}.{name}");

    /// <summary>Reads "Func_KestUI_KestButton_bool" as the generic Func of a KestUI.KestButton and a bool.</summary>
    private static Type? FindGeneric(string space, string[] words)
    {
        // For the words Func, KestUI, KestButton, bool the first cut leaves three words that read
        // as two types, so Func`2 is loaded. Later cuts allow for underscores in the generic's own
        // name.
        for (var cut = 1; cut < words.Length; cut++)
            if (ReadTypes(words.AsSpan(cut)) is { } types
                && Load(space, $"{string.Join('_', words[..cut])}`{types.Count}") is { } definition)
                return definition.MakeGenericType([.. types]);
        return null;
    }

    private static List<Type>? ReadTypes(ReadOnlySpan<string> words)
    {
        if (words.IsEmpty) return [];
        // Tries the longest name first and takes a shorter one when the name or the remaining
        // words can't be read: "KestUI.KestButton.bool" fails, then "KestUI.KestButton" leaves
        // "bool".
        for (var length = words.Length; length > 0; length--)
        {
            var name = string.Join('.', words[..length]);
            if ((basics.GetValueOrDefault(name) ?? Find(name)) is not { } first || ReadTypes(words[length..]) is not { } rest) continue;
            return [first, .. rest];
        }
        return null;
    }

    private static Dictionary<string, string> ReadNames()
    {
        var found = new Dictionary<string, string>();
        var space = globalGroup;
        foreach (var line in LuaResources.Text("HostClasses.txt").Split('\n'))
        {
            if (line.StartsWith('#')) continue;
            if (line.StartsWith('['))
            {
                space = line.Trim('[', ']');
                continue;
            }
            // Add throws on a duplicate. Classes of two namespaces under Game share one set of
            // names, as neither gets a prefix.
            foreach (var name in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                found.Add(PrefixOf(space) + name, space);
        }
        return found;
    }

    private static IEnumerable<string> Above(string space)
    {
        // "System.Collections.Generic" gives itself, "System.Collections" and "System"; then
        // LastIndexOf gives -1 and the loop ends.
        for (var end = space.Length; end > 0; end = space.LastIndexOf('.', end - 1)) yield return space[..end];
    }
}
