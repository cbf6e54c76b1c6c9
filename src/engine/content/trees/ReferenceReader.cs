/*
 * Resolves a written word to the object, component or asset that a field can hold. TryRead splits
 * off an optional class after the last colon, then searches the tree being built for a path with
 * "&", or else the assets. The helpers signal failure by a FormatException or by null, and TryRead
 * turns both into a report at the word's place. The builder's objects must exist before this runs.
 */
using System.Reflection;

namespace Orrery;

/// <summary>
/// Finds what a value refers to: "&amp;Path" an object of the file, "Folder/Name" an asset, a word one that its class offers.
/// </summary>
internal readonly struct ReferenceReader(TreeBuilder builder, SceneObject? owner)
{
    private static readonly Type[] assetClasses = [typeof(SceneObject), typeof(Sprite), typeof(Texture), typeof(AudioClip),
        typeof(TextAsset)];

    /// <summary>
    /// True with a null value means "none". After false, value isn't to be used, since a find of
    /// the wrong type may still stand in it.
    /// </summary>
    internal bool TryRead(Type type, WordText word, out object? value)
    {
        value = null;
        if (word is { text: "none", isQuoted: false }) return true;
        try
        {
            // "&Panel:Image" and "GUI/Hit:Sprite" choose a class where the field takes several.
            var colon = word.text.LastIndexOf(':');
            var path = colon < 0 ? word.text : word.text[..colon];
            var wanted = colon < 0 ? type : FindClass(word.text[(colon + 1)..]);
            value = path.StartsWith('&') ? OfObject(FindObject(path[1..]), wanted) : FindAsset(wanted, path);
            // Tests against the field's own type, not the written class, so "&Panel:Image" is
            // still refused for an AudioClip field. A null fails here too.
            if (!type.IsInstanceOfType(value)) throw new FormatException($"no {wanted.Name} \"{path}\"");
            return true;
        }
        catch (FormatException error)
        {
            builder.Report(word.place, error.Message);
            return false;
        }
    }

    private static Type FindClass(string name) =>
        ComponentClasses.Find(name) ?? Array.Find(assetClasses, type => type.Name == name)
            ?? throw new FormatException($"no class \"{name}\"");

    private static object? OfObject(SceneObject? target, Type wanted) => wanted.IsInstanceOfType(target) ? target : target?.Get(wanted);

    private static object? FindAsset(Type wanted, string path)
    {
        // For an interface or a component class the path names a template, whose matching
        // component becomes the value.
        if (wanted.IsInterface || wanted.IsSubclassOf(typeof(Component)))
            return OfObject(Assets.Resolve(typeof(SceneObject), path) as SceneObject, wanted);
        // A public static property of exactly the wanted type goes before an asset of the same
        // name.
        var own = wanted.GetProperty(path, BindingFlags.Public | BindingFlags.Static);
        return own is not null && own.PropertyType == wanted ? own.GetValue(null) : Assets.Resolve(wanted, path);
    }

    /// <summary>
    /// Looks below the object itself, then below its parent, and so on; the nearest tree that has the path must have it once.
    /// </summary>
    private SceneObject FindObject(string path)
    {
        using var found = Scratch<SceneObject>.Rent();
        for (var scope = owner; scope is not null && found.list.Count == 0; scope = scope.parent) Collect(scope, path, found.list);
        if (found.list.Count == 0)
            foreach (var root in builder.roots) Collect(root, path, found.list);
        return found.list.Count switch
        {
            1 => found.list[0],
            0 => throw new FormatException($"no object \"{path}\" in this file"),
            _ => throw new FormatException(
                $"\"&{path}\" fits {string.Join(" and ", found.list.Select(one => one.path))}; write more of the path"),
        };
    }

    /// <summary>
    /// Searches on below a match, so that FindObject sees a second one and can refuse the path as
    /// ambiguous.
    /// </summary>
    private static void Collect(SceneObject at, string path, List<SceneObject> found)
    {
        if (at.name == path) found.Add(at);
        else if (path.StartsWith($"{at.name}/", StringComparison.Ordinal) && at.Find(path[(at.name.Length + 1)..]) is { } below)
            found.Add(below);
        foreach (var child in at.children) Collect(child, path, found);
    }
}
