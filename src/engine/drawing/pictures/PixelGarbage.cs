namespace Orrery;

/// <summary>
/// Has the pixels of new pictures on shared pages collected soon after the graphics device has copied them; by itself the runtime would
/// let forty megabytes of them gather.
/// </summary>
internal static class PixelGarbage
{
    /// <summary>So many are worth a collection.</summary>
    private const int worthwhile = 1 << 19;

    /// <summary>Seconds after the last of some new pictures.</summary>
    private const float patience = 0.5f;

    private static int count, collections;
    private static float lastAdded;

    internal static void Add(int pixels)
    {
        count += pixels;
        (lastAdded, collections) = (Time.unscaledNow, GC.CollectionCount(GC.MaxGeneration));
    }

    /// <summary>Once a frame: the runtime's threads do the work while the game runs on.</summary>
    internal static void Tidy()
    {
        if (count < worthwhile || Time.unscaledNow < lastAdded + patience) return;
        count = 0;
        if (GC.CollectionCount(GC.MaxGeneration) == collections)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
