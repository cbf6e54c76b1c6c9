namespace Orrery;

/// <summary>Triangles made at run time; the arrays may be changed at any time and count from the next drawing on.</summary>
public sealed class Mesh : EngineObject
{
    public Vector3[] vertices { get; set; } = [];

    /// <summary>Places in the picture, in fractions from its lower left corner.</summary>
    public Vector2[] uv { get; set; } = [];

    /// <summary>Places in the second picture of shaders that cross two.</summary>
    public Vector2[] uv2 { get; set; } = [];

    /// <summary>One colour for each vertex, or none for white.</summary>
    public Color[] colors { get; set; } = [];

    /// <summary>Three numbers of vertices for each triangle; both faces are seen.</summary>
    public int[] triangles { get; set; } = [];

    public Bounds bounds => Bounds.Around(vertices);

    /// <summary>A rectangle around the origin.</summary>
    public static Mesh Quad(float width, float height) => new()
    {
        vertices = [new(-width / 2, -height / 2), new(width / 2, -height / 2), new(-width / 2, height / 2), new(width / 2, height / 2)],
        uv = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
        triangles = [0, 3, 1, 0, 2, 3],
    };
}
