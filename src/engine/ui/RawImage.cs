namespace Orrery;

/// <summary>A whole texture in a rectangle, such as the picture of a camera; it repeats where its part goes beyond 0 to 1.</summary>
public sealed class RawImage : Graphic
{
    [Authored] public Texture? texture { get; set; }

    /// <summary>The part that is shown, in fractions of the texture.</summary>
    [Authored] public Rect uvRect { get; set; } = new(0, 0, 1, 1);

    internal override void Draw(QuadBatch batch) { }
}
