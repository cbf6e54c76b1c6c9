namespace Orrery;

/// <summary>A program that colours pixels; it names the properties that materials can set.</summary>
public sealed class Shader : EngineObject
{
    private static readonly Dictionary<string, Shader> byName = [];

    private Shader(string name) => this.name = name;

    /// <summary>The shader of sprites, texts and meshes that name no other.</summary>
    public static Shader sprite { get; } = new("Sprite");

    /// <summary>The shader of a name, or null.</summary>
    public static Shader? Find(string name) => byName.GetValueOrDefault(name);
}
