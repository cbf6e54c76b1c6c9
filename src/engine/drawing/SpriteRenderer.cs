namespace Orrery;

/// <summary>Shows a sprite at its object.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Authored] public Sprite? sprite { get; set; }
    [Authored] public Color color { get; set; } = Color.white;
    [Authored] public bool flipX { get; set; }
    [Authored] public bool flipY { get; set; }

    /// <summary>Its width and height in the world; zero stands for the size of the sprite.</summary>
    [Authored] public Vector2 size { get; set; }

    public override Bounds bounds => new(sceneObject.position, default);

    internal override void Draw(QuadBatch batch) { }
}
