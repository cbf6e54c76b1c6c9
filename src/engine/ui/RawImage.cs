namespace Orrery;

/// <summary>
/// A whole texture in a rectangle, such as the picture of a camera; with a texture that repeats it goes on beyond 0 to 1.
/// </summary>
public sealed class RawImage : Graphic
{
    [Authored] public Texture? texture { get; set => SetContent(ref field, value); }

    /// <summary>The part that is shown, in fractions of the texture.</summary>
    [Authored] public Rect uvRect { get; set; } = new(0, 0, 1, 1);

    internal override float PreferredLength(int axis) => texture == null ? 0 : axis == 0 ? texture.width : texture.height;

    internal override void Draw(QuadBatch batch, Rect place, Color shown)
    {
        batch.Use(texture, material);
        var (width, height) = texture == null ? (1, 1) : (texture.width, texture.height);
        batch.Add(place, new Rect(uvRect.x * width, uvRect.y * height, uvRect.width * width, uvRect.height * height), shown);
    }
}
