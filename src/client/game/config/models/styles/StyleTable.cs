using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Looks by name: those of each art style, and those for all of them.</summary>
internal sealed class StyleTable<T>
{
    private readonly Dictionary<string, T>[] byStyle = [[], []];

    public Dictionary<string, T> common { get; } = [];

    public Dictionary<string, T> Of(Style style) => byStyle[(int)style];

    /// <summary>The look of an art style, or else the common one.</summary>
    public bool TryGet(Style style, string name, [MaybeNullWhen(false)] out T look) =>
        Of(style).TryGetValue(name, out look) || common.TryGetValue(name, out look);

    /// <summary>The looks that a file fills; its name ends in "default", "human" or "alien".</summary>
    public Dictionary<string, T>? ForFile(string name) => name switch
    {
        "default" => common,
        "human" => Of(Style.Human),
        "alien" => Of(Style.Alien),
        _ => null,
    };
}
