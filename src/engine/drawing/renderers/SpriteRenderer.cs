namespace Orrery;

/// <summary>Shows a sprite at its object.</summary>
public sealed class SpriteRenderer : Renderer, IColored
{
    [Authored] public Sprite? sprite { get; set; }
    [Authored] public Color color { get; set; } = Color.white;
    [Authored] public bool flipX { get; set; }
    [Authored] public bool flipY { get; set; }

    /// <summary>The width and height in the world; zero stands for the size of the sprite.</summary>
    [Authored] public Vector2 size { get; set; }

    public override Bounds bounds => sprite == null ? new Bounds(sceneObject.position, default) : BoundsOf(place.center, place.size / 2);

    /// <summary>The rectangle that it fills in the space of its object.</summary>
    private Rect place
    {
        get
        {
            var full = size == Vector2.zero ? sprite!.size : size;
            return new Rect(-sprite!.pivot.x * full.x, -sprite.pivot.y * full.y, full.x, full.y);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        if (sprite == null || color.a <= 0) return;
        batch.Place(sceneObject);
        batch.Use(sprite.texture, material);
        if (sprite.falloff is { } falloff && batch.TryAddLight(place, falloff, color)) return;
        if (!sprite.border.isEmpty && size != Vector2.zero) batch.AddSliced(sprite, place, color);
        else batch.Add(place, Flipped(sprite.rect), color);
    }

    private Rect Flipped(Rect part) => new(
        flipX ? part.xMax : part.x, flipY ? part.yMax : part.y, flipX ? -part.width : part.width, flipY ? -part.height : part.height);
}
