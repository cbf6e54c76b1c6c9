namespace Orrery;

/// <summary>The names of the layers 0 to 31 on which objects stand.</summary>
public static class Layers
{
    private static readonly string[] names = new string[32];

    static Layers() => Engine.OnReset(Reset);

    public static void SetName(int layer, string name) => names[layer] = name;

    /// <summary>The name of a layer, or its number where it has none.</summary>
    public static string NameOf(int layer) => names[layer] is { Length: > 0 } name ? name : $"{layer}";

    /// <summary>The layer of a name or number; -1 if there is none.</summary>
    public static int Find(string name)
    {
        var found = Array.IndexOf(names, name);
        return found >= 0 || !int.TryParse(name, out var number) || number is < 0 or > 31 ? found : number;
    }

    /// <summary>A mask that takes in the layers of these names.</summary>
    public static int Mask(params ReadOnlySpan<string> wanted)
    {
        var mask = 0;
        foreach (var name in wanted)
            if (Find(name) is >= 0 and var layer) mask |= 1 << layer;
        return mask;
    }

    private static void Reset()
    {
        Array.Fill(names, "");
        names[0] = "Default";
    }
}
