namespace Orrery;

/// <summary>
/// Takes back the pages of pictures that are too large for a shared one when they are no longer needed; the disk still has their pixels.
/// </summary>
internal static class LargePictures
{
    /// <summary>So long a very large one is kept while it is hidden.</summary>
    internal const float secondsKept = 20;

    /// <summary>Some are shown only now and then, by a camera that paints in parts.</summary>
    private const float leastSecondsKept = 1;

    /// <summary>A smaller picture stays as long as its scene, since a battle may need it at any moment.</summary>
    private const float leastShareOfWindow = 0.6f;

    private static readonly List<PicturePlace> placed = [];

    private static float lastFrame, sceneBegan;

    /// <summary>Until then no very large one is kept while it is hidden.</summary>
    private static float tidyUntil;

    internal static void Watch(PicturePlace place)
    {
        // Else a walk through the lobby would gather those of all its pages.
        if (IsVeryLarge(place)) ReleaseUnseenFor(leastSecondsKept);
        if (!placed.Contains(place)) placed.Add(place);
    }

    private static bool IsVeryLarge(PicturePlace place) => place.pixels >= leastShareOfWindow * Screen.place.width * Screen.place.height;

    /// <summary>Once a frame: lets go of those that haven't been shown for long.</summary>
    internal static void Tidy()
    {
        lastFrame = Time.unscaledNow;
        ReleaseUnseenFor(lastFrame < tidyUntil ? leastSecondsKept : secondsKept);
    }

    /// <summary>Another scene comes, which may show the same ones much smaller.</summary>
    internal static void Outdate()
    {
        sceneBegan = Time.unscaledNow;
        foreach (var place in placed) place.Outdate();
    }

    /// <summary>Lets go of what only another scene has shown, and of the very large ones that are out of sight or soon will be.</summary>
    internal static void ReleaseHidden()
    {
        tidyUntil = lastFrame + 3 * leastSecondsKept;
        ReleaseUnseenFor(leastSecondsKept);
        for (var i = placed.Count - 1; i >= 0; i--)
            if (placed[i].lastShown < MathF.Min(sceneBegan, lastFrame)) Release(i);
    }

    private static void ReleaseUnseenFor(float seconds)
    {
        for (var i = placed.Count - 1; i >= 0; i--)
            if (IsVeryLarge(placed[i]) && placed[i].lastShown < lastFrame - seconds) Release(i);
    }

    private static void Release(int index)
    {
        placed[index].Release();
        placed.RemoveAt(index);
    }
}
