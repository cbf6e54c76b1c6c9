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
        if (isVeryLarge && !placed.Contains(place)) placed.Add(place);
    }

    /// <summary>Once a frame: lets go of those that haven't been shown for long.</summary>
    internal static void Tidy()
    {
        lastFrame = Time.unscaledNow;
        ReleaseUnseenSince(lastFrame - secondsKept);
    }

    /// <summary>Lets go of all that the last frame didn't show.</summary>
    internal static void ReleaseUnseen() => ReleaseUnseenSince(lastFrame);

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
