namespace Orrery;

/// <summary>
/// Takes the pages of very large pictures back when they haven't been shown for a while; the disk still has their pixels.
/// </summary>
internal static class Backdrops
{
    internal const int framesKept = 1200;

    /// <summary>Smaller pictures stay, since a battle may need them at any moment.</summary>
    private const float leastShareOfWindow = 0.6f;

    /// <summary>Pixels that the graphics device has copied, from which on collecting them is worth it.</summary>
    private const int worthwhile = 4 << 20;

    /// <summary>Frames after the last of some new pictures.</summary>
    private const int patience = 30;

    private static readonly List<PicturePlace> placed = [];

    private static int copied, lastCopied;

    /// <summary>Counts the frames that were drawn.</summary>
    internal static int frame { get; private set; }

    internal static void Watch(PicturePlace place, Page page)
    {
        (copied, lastCopied) = (copied + (page.whole?.Length ?? 0), frame);
        var isVeryLarge = page.width * page.height >= leastShareOfWindow * Screen.place.width * Screen.place.height;
        if (isVeryLarge && !placed.Contains(place)) placed.Add(place);
    }

    /// <summary>Once a frame: lets go of those that haven't been shown for long.</summary>
    internal static void Tidy()
    {
        frame++;
        if (copied > worthwhile && frame > lastCopied + patience) CollectPixels();
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            if (frame - placed[i].lastShown <= framesKept) continue;
            placed[i].Release();
            placed.RemoveAt(i);
        }
    }

    /// <summary>By itself the runtime would let forty megabytes of them gather. Its threads do the work while the game runs on.</summary>
    private static void CollectPixels()
    {
        copied = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
