namespace Orrery;

/// <summary>
/// Takes the pages of very large pictures back when they haven't been shown for a while; the disk still has their pixels.
/// </summary>
internal static class Backdrops
{
    internal const float secondsKept = 20;

    /// <summary>Smaller pictures stay, since a battle may need them at any moment.</summary>
    private const float leastShareOfWindow = 0.6f;

    private static readonly List<PicturePlace> placed = [];

    private static float lastFrame;

    internal static void Watch(PicturePlace place, Page page)
    {
        var isVeryLarge = page.width * page.height >= leastShareOfWindow * Screen.place.width * Screen.place.height;
        if (!isVeryLarge || placed.Contains(place)) return;
        // Else a walk through the lobby would gather those of all its pages.
        ReleaseHidden();
        placed.Add(place);
    }

    /// <summary>Once a frame: lets go of those that haven't been shown for long.</summary>
    internal static void Tidy()
    {
        lastFrame = Time.unscaledNow;
        ReleaseUnseenSince(lastFrame - secondsKept);
    }

    /// <summary>Another scene comes, which may show the same ones much smaller.</summary>
    internal static void Outdate()
    {
        foreach (var place in placed) place.Outdate();
    }

    /// <summary>Lets go of all that are out of sight; some are shown only now and then, by a camera that paints in parts.</summary>
    internal static void ReleaseHidden() => ReleaseUnseenSince(lastFrame - 1);

    private static void ReleaseUnseenSince(float time)
    {
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            if (placed[i].lastShown >= time) continue;
            placed[i].Release();
            placed.RemoveAt(i);
        }
    }
}
