using System.Globalization;
using System.Text.RegularExpressions;

namespace Orrery;

/// <summary>A value that materials give to a shader, and what it is when they don't.</summary>
internal readonly partial record struct ShaderProperty(string name, int size, Vector4 standard)
{
    internal bool isTexture => size == 0;

    /// <summary>Reads lines such as "uniform float _Fade = 1.0;".</summary>
    internal static IEnumerable<ShaderProperty> Uniforms(string source) => UniformLine().Matches(source)
        .Select(match => new ShaderProperty(match.Groups[2].Value, SizeOf(match.Groups[1].Value), Numbers(match.Groups[3].Value)));

    /// <summary>Reads a line such as "// factors: _Alpha=1 _Glow=1".</summary>
    internal static IEnumerable<ShaderProperty> Factors(string source) => FactorLine().Match(source).Groups[1].Value
        .Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('='))
        .Select(pair => new ShaderProperty(pair[0], 1, Numbers(pair[1])));

    /// <summary>How many numbers the type holds; none for a picture.</summary>
    private static int SizeOf(string type) => type switch { "sampler2D" => 0, "vec2" => 2, "vec3" => 3, "vec4" => 4, _ => 1 };

    private static Vector4 Numbers(string text)
    {
        var all = Number().Matches(text).Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture))
            .Concat([0, 0, 0, 0]).ToArray();
        return new Vector4(all[0], all[1], all[2], all[3]);
    }

    [GeneratedRegex(@"^uniform (\w+) (\w+)(?: = (?:vec\d)?([^;]*))?;", RegexOptions.Multiline)]
    private static partial Regex UniformLine();

    [GeneratedRegex(@"^// factors: (.*)$", RegexOptions.Multiline)]
    private static partial Regex FactorLine();

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Number();
}
