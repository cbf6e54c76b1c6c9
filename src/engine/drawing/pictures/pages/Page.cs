using SkiaSharp;

namespace Orrery;

/// <summary>A picture of the graphics device, shared by many small ones or filled by one.</summary>
internal sealed class Page(int width, int height, PageKind kind)
{
    /// <summary>The lower edge of the blocks that lie on the page: it has the height y from x on, up to the next entry.</summary>
    private readonly List<(int x, int y)> edge = [(0, 0)];

    /// <summary>How many of its pixels are covered.</summary>
    private int used;

    internal readonly int width = width;
    internal readonly int height = height;
    internal readonly PageKind kind = kind;

    /// <summary>What the graphics device has yet to take over.</summary>
    internal readonly Queue<(PixelRect place, uint[] pixels)> uploads = [];

    /// <summary>The pixels of a page that holds a single picture, until the device has them.</summary>
    internal SKBitmap? whole;

    /// <summary>The device's own number for it, 0 before it was first used.</summary>
    internal uint deviceName;

    /// <summary>
    /// Whether its only picture needs smaller copies, as it has been shown small. One that repeats has them from the start, as drivers
    /// that draw in software compile for it, and those of beams are first drawn while the screen is covered.
    /// </summary>
    internal bool needsCopies = kind == PageKind.Repeating;

    /// <summary>Whether the device has made them.</summary>
    internal bool hasCopies;

    /// <summary>Whether a battle with many kinds of ships would need a second page beside what lies on this one.</summary>
    internal bool isTooFull => used > width * height / 8;

    /// <summary>Frees all its room; the old pixels stay until new ones cover them.</summary>
    internal void Empty()
    {
        edge.Clear();
        edge.Add((0, 0));
        uploads.Clear();
        used = 0;
    }

    /// <summary>Lays a block as far up as it gets below the others.</summary>
    internal bool TryPlace(int blockWidth, int blockHeight, out int x, out int y)
    {
        var best = -1;
        (x, y) = (0, height - blockHeight + 1);
        for (var i = 0; i < edge.Count && edge[i].x + blockWidth <= width; i++)
        {
            var top = LowestBelow(i, edge[i].x + blockWidth);
            if (top < y) (best, x, y) = (i, edge[i].x, top);
        }
        if (best < 0) return false;
        Cover(best, x + blockWidth, y + blockHeight);
        used += blockWidth * blockHeight;
        return true;
    }

    /// <summary>How far down the edge reaches from one of its entries to the given right end.</summary>
    private int LowestBelow(int first, int right)
    {
        var lowest = 0;
        for (var i = first; i < edge.Count && edge[i].x < right; i++) lowest = Math.Max(lowest, edge[i].y);
        return lowest;
    }

    private void Cover(int first, int right, int bottom)
    {
        var end = first;
        while (end < edge.Count && edge[end].x < right) end++;
        var left = edge[first].x;
        var behind = edge[end - 1].y;
        var isCutShort = right < (end < edge.Count ? edge[end].x : width);
        edge.RemoveRange(first, end - first);
        if (isCutShort) edge.Insert(first, (right, behind));
        edge.Insert(first, (left, bottom));
    }
}
