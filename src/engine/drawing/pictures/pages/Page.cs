using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>A picture of the graphics device, shared by many small ones or filled by one.</summary>
internal sealed class Page(int width, int height, PageKind kind)
{
    private readonly List<Shelf> shelves = [];
    private int top;

    internal readonly int width = width;
    internal readonly int height = height;
    internal readonly PageKind kind = kind;

    /// <summary>What the graphics device has yet to take over.</summary>
    internal readonly Queue<(int x, int y, PixelBlock pixels)> uploads = [];

    /// <summary>The pixels of a page that holds a single picture, until the device has them.</summary>
    internal uint[]? whole;

    /// <summary>The device's own number for it, 0 before it was first used.</summary>
    internal uint deviceName;

    private struct Shelf
    {
        internal int y, height, end;
    }

    internal bool isEmpty => top == 0;

    /// <summary>Frees all its room; the old pixels stay until new ones cover them.</summary>
    internal void Empty()
    {
        shelves.Clear();
        uploads.Clear();
        top = 0;
    }

    /// <summary>
    /// Finds room for a block on the shelf that fits best, or on a new one. With no height left for that, any shelf that is high enough will
    /// do: a whole new page costs a driver that draws in software as much time as several frames.
    /// </summary>
    internal bool TryPlace(int blockWidth, int blockHeight, out int x, out int y)
    {
        var shelf = FindShelf(blockWidth, blockHeight, highest: blockHeight * 3 / 2);
        if (shelf < 0) shelf = AddShelf(blockWidth, blockHeight);
        if (shelf < 0) shelf = FindShelf(blockWidth, blockHeight, highest: height);
        (x, y) = (0, 0);
        if (shelf < 0) return false;
        ref var chosen = ref CollectionsMarshal.AsSpan(shelves)[shelf];
        (x, y) = (chosen.end, chosen.y);
        chosen.end += blockWidth;
        return true;
    }

    private int FindShelf(int blockWidth, int blockHeight, int highest)
    {
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.height < blockHeight || shelf.height > highest || shelf.end + blockWidth > width) continue;
            if (best < 0 || shelf.height < shelves[best].height) best = i;
        }
        return best;
    }

    private int AddShelf(int blockWidth, int blockHeight)
    {
        if (top + blockHeight > height || blockWidth > width) return -1;
        shelves.Add(new Shelf { y = top, height = blockHeight });
        top += blockHeight;
        return shelves.Count - 1;
    }
}
