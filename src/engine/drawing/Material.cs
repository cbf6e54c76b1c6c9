namespace Orrery;

/// <summary>A shader with values for its properties.</summary>
public sealed class Material : EngineObject
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture?> textures = [];
    private Color? factors;

    public Material(Shader shader, string? name = null)
    {
        this.shader = shader;
        this.name = name ?? shader.name;
    }

    /// <summary>Makes a copy that can be changed alone.</summary>
    public Material(Material other) : this(other.shader, other.name)
    {
        color = other.color;
        texture = other.texture;
        isAdditive = other.isAdditive;
        foreach (var (key, value) in other.values) values[key] = value;
        foreach (var (key, value) in other.textures) textures[key] = value;
    }

    /// <summary>Adds light to what lies behind it.</summary>
    public static Material additive { get; } = new(Shader.sprite, "Additive") { isAdditive = true };

    public Shader shader { get; }

    /// <summary>Multiplied with the colour of whatever uses the material.</summary>
    public Color color { get; set; } = Color.white;

    /// <summary>The picture of meshes, lines and trails.</summary>
    public Texture? texture { get; set; }

    public bool isAdditive { get; set; }

    /// <summary>The material's colour with the factors of its shader.</summary>
    internal Color tint => color * (factors ??= ReadFactors());

    /// <summary>Whether its shader knows such a property.</summary>
    public bool Has(string property) => shader.TryGetProperty(property, out _);

    public float GetFloat(string property) => GetVector(property).x;

    public Vector4 GetVector(string property)
    {
        if (values.TryGetValue(property, out var value)) return value;
        return shader.TryGetProperty(property, out var known) ? known.standard : default;
    }

    public Color GetColor(string property)
    {
        var v = GetVector(property);
        return new Color(v.x, v.y, v.z, v.w);
    }

    public Texture? GetTexture(string property) => textures.GetValueOrDefault(property);

    public void SetFloat(string property, float value) => SetVector(property, new Vector4(value, 0));

    public void SetVector(string property, Vector4 value)
    {
        values[property] = value;
        factors = null;
    }

    public void SetColor(string property, Color value) => SetVector(property, new Vector4(value.r, value.g, value.b, value.a));

    public void SetTexture(string property, Texture? value) => textures[property] = value;

    /// <summary>Whether two materials of one shader give it the same values, as those of a ship's engines mostly do.</summary>
    internal static bool LookAlike(Material? one, Material? other)
    {
        if (ReferenceEquals(one, other)) return true;
        if (one is null || other is null) return false;
        foreach (var property in one.shader.uniforms)
            if (property.isTexture ? !ReferenceEquals(one.GetTexture(property.name), other.GetTexture(property.name))
                : one.GetVector(property.name) != other.GetVector(property.name)) return false;
        return true;
    }

    private Color ReadFactors()
    {
        if (shader.factors is not [var alpha, var brightness]) return Color.white;
        var light = GetFloat(brightness.name);
        return new Color(light, light, light, GetFloat(alpha.name));
    }
}
