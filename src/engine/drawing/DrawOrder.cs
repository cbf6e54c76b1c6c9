using System.Runtime.CompilerServices;

namespace Orrery;

/// <summary>Sorts what is to be drawn by layer and camera, order, depth and age, without garbage.</summary>
internal sealed class DrawOrder
{
    private Entry[] entries = new Entry[1024];
    private Entry[] other = new Entry[1024];
    private int count;

    /// <summary>A renderer seen by one camera. The group holds layer and camera; the key holds order and depth.</summary>
    internal struct Entry
    {
        internal ulong key;
        internal uint group;
        internal int index;
    }

    internal ReadOnlySpan<Entry> sorted => entries.AsSpan(0, count);

    internal void Clear() => count = 0;

    internal void Add(uint group, int order, float depth, int index)
    {
        if (count == entries.Length)
        {
            Array.Resize(ref entries, count * 2);
            other = new Entry[count * 2];
        }
        entries[count++] = new Entry { key = (ulong)((uint)order ^ 0x80000000) << 32 | Far(depth), group = group, index = index };
    }

    /// <summary>A number that is the greater the nearer the depth is, that is, the smaller.</summary>
    private static uint Far(float depth)
    {
        var bits = BitConverter.SingleToUInt32Bits(depth + 0f);
        return (bits & 0x80000000) != 0 ? bits : ~bits & 0x7FFFFFFF;
    }

    /// <summary>Sorts byte by byte, lowest first; each pass keeps the order of equal ones, so the oldest stay first.</summary>
    internal void Sort()
    {
        ulong keys = 0;
        uint groups = 0;
        for (var i = 1; i < count; i++)
        {
            keys |= entries[i].key ^ entries[0].key;
            groups |= entries[i].group ^ entries[0].group;
        }
        for (var shift = 0; shift < 64; shift += 8)
            if ((keys >> shift & 0xFF) != 0) Pass(shift, byGroup: false);
        for (var shift = 0; shift < 32; shift += 8)
            if ((groups >> shift & 0xFF) != 0) Pass(shift, byGroup: true);
    }

    [SkipLocalsInit]
    private void Pass(int shift, bool byGroup)
    {
        Span<int> starts = stackalloc int[256];
        starts.Clear();
        foreach (ref readonly var entry in sorted) starts[Digit(entry, shift, byGroup)]++;
        var sum = 0;
        foreach (ref var start in starts) (start, sum) = (sum, sum + start);
        foreach (ref readonly var entry in sorted) other[starts[Digit(entry, shift, byGroup)]++] = entry;
        (entries, other) = (other, entries);
    }

    private static int Digit(in Entry entry, int shift, bool byGroup) => (int)((byGroup ? entry.group : entry.key) >> shift & 0xFF);
}
