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

    /// <summary>Finds room for a block on the shelf that fits best, or on a new one.</summary>
    internal bool TryPlace(int blockWidth, int blockHeight, out int x, out int y)
    {
        (x, y) = (0, 0);
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.height < blockHeight || shelf.height > blockHeight * 3 / 2 || shelf.end + blockWidth > width) continue;
            if (best < 0 || shelf.height < shelves[best].height) best = i;
        }
        if (best < 0)
        {
            if (top + blockHeight > height || blockWidth > width) return false;
            best = shelves.Count;
            shelves.Add(new Shelf { y = top, height = blockHeight });
            top += blockHeight;
        }
        var chosen = shelves[best];
        (x, y) = (chosen.end, chosen.y);
        chosen.end += blockWidth;
        shelves[best] = chosen;
        return true;
    }
}
