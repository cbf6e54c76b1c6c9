namespace Orrery;

/// <summary>The pages that pictures, glyphs and the white pixel share.</summary>
internal static class Atlas
{
    /// <summary>A few backdrops would fill a page and scatter the many small pictures over several.</summary>
    private const int largestShared = 512;

    /// <summary>Starting over more often than this many frames means that so much is really shown at once.</summary>
    private const int shortestLife = 200;

    private static readonly List<Page> shared = [];

    /// <summary>With more shared pages than this it starts over, since most of what they hold is no longer shown.</summary>
    private static int mostPages = 5;
    private static int age;
    private static bool isOutdated;

    /// <summary>Pages that the graphics device can forget.</summary>
    internal static readonly Queue<Page> dropped = [];

    /// <summary>Changes when all places on shared pages have become void.</summary>
    internal static int generation { get; private set; } = 1;

    /// <summary>
    /// Enough for a battle to which every kind of ship has come, since each change between pages costs a draw call; it grows with the
    /// window.
    /// </summary>
    private static (int width, int height) pageSize => Screen.scale switch
    {
        <= 0.6f => (2048, 3072),
        <= 1.1f => (3072, 3584),
        _ => (4096, 6144),
    };

    internal static bool IsLarge(int width, int height) => width > largestShared || height > largestShared;

    /// <summary>
    /// Finds a place for one level of a framed picture of the given inner size; without a window it has no pixels.
    /// </summary>
    internal static Region Place(int width, int height, PixelBlock? pixels, int level = 0)
    {
        int outerWidth = PixelBlock.Outer(width) >> level, outerHeight = PixelBlock.Outer(height) >> level;
        var (page, x, y) = FindRoom(outerWidth, outerHeight);
        if (pixels is not null) page.uploads.Enqueue((new PixelRect(x, y, outerWidth, outerHeight), pixels.levels[level]));
        float shrink = 1 << level, margin = PixelBlock.margin / shrink;
        return Region.At(page, x + margin, y + margin, width / shrink, height / shrink);
    }

    private static (Page, int, int) FindRoom(int width, int height)
    {
        foreach (var page in shared)
            if (page.TryPlace(width, height, out var x, out var y)) return (page, x, y);
        var (pageWidth, pageHeight) = pageSize;
        // The first page does for nearly everything, and a driver that draws in software needs several frames for another as large.
        if (shared.Count > 0) (pageWidth, pageHeight) = (pageWidth / 2, pageHeight / 4);
        var added = new Page(pageWidth, pageHeight, PageKind.Shared);
        shared.Add(added);
        added.TryPlace(width, height, out var left, out var top);
        return (added, left, top);
    }

    /// <summary>Says that other pictures will be shown from now on: unless they fit beside the old ones, these aren't worth keeping.</summary>
    internal static void Outdate() => isOutdated = shared is [{ isTooFull: true }, ..];

    /// <summary>Between two frames: forgets everything if too much has gathered, so that only what is still shown comes back.</summary>
    internal static void Tidy()
    {
        age++;
        if (isOutdated || shared is [var first, ..] && (first.width, first.height) != pageSize) EmptyPages();
        if (shared.Count <= mostPages) return;
        if (age < shortestLife) mostPages *= 2;
        age = 0;
        EmptyPages();
    }

    /// <summary>A new graphics device has none of the pages that there were before it.</summary>
    internal static void ForgetDevice()
    {
        dropped.Clear();
        shared.Clear();
        EmptyPages();
    }

    /// <summary>Only the first page stays, since most scenes need no other, unless the window wants another size.</summary>
    private static void EmptyPages()
    {
        var kept = shared is [var first, ..] && (first.width, first.height) == pageSize ? 1 : 0;
        foreach (var page in shared.Skip(kept)) dropped.Enqueue(page);
        shared.RemoveRange(kept, shared.Count - kept);
        if (kept == 1) shared[0].Empty();
        isOutdated = false;
        generation++;
    }
}
