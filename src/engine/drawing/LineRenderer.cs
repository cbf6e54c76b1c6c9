namespace Orrery;

/// <summary>Shows a line through points, with the picture of its material along it.</summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>The points, in the world or in the space of its object.</summary>
    [Authored] public List<Vector3> points { get; set; } = [];

    [Authored] public bool worldSpace { get; set; } = true;
    [Authored] public float startWidth { get; set; } = 1;
    [Authored] public float endWidth { get; set; } = 1;
    [Authored] public Color startColor { get; set; } = Color.white;
    [Authored] public Color endColor { get; set; } = Color.white;

    /// <summary>How often the picture repeats along the line, and how far it is pushed on.</summary>
    [Authored] public Vector2 textureScale { get; set; } = Vector2.one;
    [Authored] public Vector2 textureOffset { get; set; }

    public override Bounds bounds => new(sceneObject.position, default);

    public void SetPoints(params ReadOnlySpan<Vector3> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
    }

    internal override void Draw(QuadBatch batch) { }
}
