namespace Orrery;

/// <summary>Draws any number of sprites, each in a rectangle of its object's space; no sprite stands for plain colour.</summary>
public class SpriteQuads : Graphic
{
    public List<(Rect place, Sprite? sprite)> quads { get; } = [];

    /// <summary>A factor of its alpha, for quads that fade with something else.</summary>
    protected virtual float opacity => 1;

    internal override void Draw(QuadBatch batch, Rect place, Color shown)
    {
        shown.a *= opacity;
        foreach (var (room, sprite) in quads)
        {
            batch.Use(sprite == null ? null : sprite.texture, material);
            batch.Add(room, sprite == null ? new Rect(0, 0, 1, 1) : sprite.rect, shown);
        }
    }
}
