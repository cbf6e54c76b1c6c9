namespace Orrery;

/// <summary>Pixels that are shown for each of a picture's own, along the axis that is stretched more and the one that is stretched less.</summary>
internal readonly record struct PixelDensity(float most, float least)
{
    internal PixelDensity(float both) : this(both, both) { }
}
