namespace Orrery;

/// <summary>A part of a picture, to be shown in the world or on the screen.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect? rect = null, string? name = null)
    {
        this.texture = texture;
        this.rect = rect ?? new Rect(0, 0, texture.width, texture.height);
        this.name = name ?? texture.name;
    }

    public Texture texture { get; }

    /// <summary>The part of the picture, in its pixels, from its lower left corner.</summary>
    public Rect rect { get; }

    /// <summary>How many pixels fill one unit of the world.</summary>
    public float pixelsPerUnit { get; init; } = 1;

    /// <summary>The point of the sprite that lies on its object, in fractions of its size.</summary>
    public Vector2 pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>The width of the edges that keep their size when the sprite is stretched.</summary>
    public Border border { get; init; }

    /// <summary>Set if it shows nothing but a round light in white.</summary>
    public Falloff? falloff { get; init; }

    /// <summary>The sprite's size in the world.</summary>
    public Vector2 size => rect.size / pixelsPerUnit;
}
