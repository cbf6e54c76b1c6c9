namespace Orrery;

/// <summary>Pixels that are shown for each of a picture's own, along the axis that is stretched more and the one that is stretched less.</summary>
internal readonly record struct PixelDensity(float most, float least, bool isStill = false)
{
    internal PixelDensity(float both) : this(both, both) { }

    /// <summary>A picture with more pixels than this would flicker when it moves; one that stands still looks sharper from a few more.</summary>
    internal float finest => least * (isStill ? 1.7f : 1.4142f);
}
