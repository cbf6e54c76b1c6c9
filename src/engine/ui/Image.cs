namespace Orrery;

/// <summary>A sprite in a rectangle, or a plain colour without one.</summary>
public sealed class Image : Graphic
{
    [Authored] public Sprite? sprite { get; set; }
    [Authored] public ImageKind kind { get; set; }

    /// <summary>How much of a filled image is seen, from 0 to 1.</summary>
    [Authored] public float fillAmount { get; set; } = 1;

    [Authored] public FillKind fill { get; set; }

    /// <summary>Fills from the right, from the top or counter-clockwise.</summary>
    [Authored] public bool fillsBackwards { get; set; }

    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    [Authored] public bool keepsAspect { get; set; }

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void UseSpriteSize() { }

    internal override void Draw(QuadBatch batch) { }
}
