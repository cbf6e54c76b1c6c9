namespace Orrery;

/// <summary>How an image fills its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched.</summary>
    Simple,

    /// <summary>The sprite's border keeps its width, the rest is stretched.</summary>
    Sliced,

    /// <summary>Repeated in its own size.</summary>
    Tiled,

    /// <summary>Seen as far as the fill amount goes.</summary>
    Filled,
}
