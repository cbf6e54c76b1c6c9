namespace Orrery;

/// <summary>Draws the way that its object has come in the last moments.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>Seconds that a point of the trail lives.</summary>
    [Authored] public float time { get; set; } = 1;

    [Authored] public float startWidth { get; set; } = 1;
    [Authored] public float endWidth { get; set; }
    [Authored] public Color startColor { get; set; } = Color.white;
    [Authored] public Color endColor { get; set; } = Color.clear;

    /// <summary>How far the object has to move before the trail gets another point.</summary>
    [Authored] public float pointDistance { get; set; } = 4;

    public override Bounds bounds => new(sceneObject.position, default);

    /// <summary>Forgets the way so far.</summary>
    public void Clear() { }

    internal override void Draw(QuadBatch batch) { }
}
