using System.Reflection;
using System.Text.RegularExpressions;

namespace Orrery;

/// <summary>
/// A program that colours pixels. Its text is a GLSL function "vec4 Shade()" with the uniforms that materials can set; what it can
/// read and call stands in Common.glsl. A line "// factors: _A=1 _B=1" names two floats that multiply the alpha and the brightness of the
/// object's colour; they cost no draw call, and a text that has only this line colours like the plain shader and shares its calls.
/// </summary>
public sealed class Shader : EngineObject
{
    private static readonly Dictionary<string, Shader> builtIn = [];

    private readonly bool isPlain;

    private Shader(string name, string source)
    {
        this.name = name;
        this.source = source;
        uniforms = [.. ShaderProperty.Uniforms(source)];
        factors = [.. ShaderProperty.Factors(source)];
        isPlain = !source.Contains("Shade()");
    }

    /// <summary>The shader of sprites, texts and meshes that name no other.</summary>
    public static Shader sprite { get; } = Find("Sprite")!;

    /// <summary>Shows no picture, which a driver that draws in software does ten times as fast.</summary>
    internal static Shader corners { get; } = Find("Corners")!;

    /// <summary>Whether the colour of object and material has a say in what it draws.</summary>
    public bool usesColor => isPlain || Regex.IsMatch(source, @"\bcolor\b");

    internal string source { get; }
    internal ShaderProperty[] uniforms { get; }
    internal ShaderProperty[] factors { get; }

    /// <summary>The shader that the graphics device runs for it.</summary>
    internal Shader program => isPlain ? sprite : this;

    /// <summary>Makes a shader from its text.</summary>
    public static Shader FromText(string name, string text) => new(name, text);

    /// <summary>A shader of the engine or of the content folder "Shader", or null.</summary>
    public static Shader? Find(string name)
    {
        if (builtIn.TryGetValue(name, out var known)) return known;
        return ReadResource(name) is { } text ? builtIn[name] = new Shader(name, text) : Assets.Load<Shader>($"Shader/{name}");
    }

    internal static string? ReadResource(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream($"{name}.glsl");
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    internal bool TryGetProperty(string property, out ShaderProperty found)
    {
        foreach (var known in uniforms.AsSpan())
            if (known.name == property) return Found(known, out found);
        foreach (var known in factors.AsSpan())
            if (known.name == property) return Found(known, out found);
        found = default;
        return false;
    }

    private static bool Found(ShaderProperty known, out ShaderProperty found)
    {
        found = known;
        return true;
    }
}
