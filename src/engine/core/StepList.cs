/*
 * Holds components in the order they were added; each one's index sits in an int of its own that
 * slotOf reaches, negative while it isn't in the list. Remove leaves a null hole, so the other
 * indices stay true while Run walks. BeginFrame closes the holes and fixes how far Run goes, so it
 * has to come first.
 */
using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>A list that can lose members while it is walked; each member remembers its place in it.</summary>
internal sealed class StepList(StepList.SlotOf slotOf)
{
    internal delegate ref int SlotOf(Component component);

    private readonly List<Component?> items = [];
    private int due;
    private int holes;

    internal void Add(Component component)
    {
        ref var slot = ref slotOf(component);
        if (slot >= 0) return;
        slot = items.Count;
        items.Add(component);
    }

    internal void Remove(Component component)
    {
        ref var slot = ref slotOf(component);
        if (slot < 0) return;
        items[slot] = null;
        slot = -1;
        holes++;
    }

    internal void BeginFrame()
    {
        if (holes > 0) Close();
        due = items.Count;
    }

    /// <summary>All members in their order, without holes.</summary>
    internal ReadOnlySpan<Component?> members
    {
        get
        {
            if (holes > 0) Close();
            return CollectionsMarshal.AsSpan(items);
        }
    }

    internal void Run(Action<Component> hook)
    {
        // A member removed before its turn is a hole by then and is skipped. The second bound
        // counts when closing holes has made the list shorter than due.
        for (var i = 0; i < due && i < items.Count; i++)
            if (items[i] is { } component) hook(component);
    }

    internal void Clear()
    {
        foreach (var component in items)
            if (component is not null) slotOf(component) = -1;
        items.Clear();
        due = holes = 0;
    }

    private void Close()
    {
        var next = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } component) continue;
            // With A, a hole and C, next is 1 when i is 2, so C and its slot move to 1.
            if (next != i)
            {
                slotOf(component) = next;
                items[next] = component;
            }
            next++;
        }
        items.RemoveRange(next, items.Count - next);
        holes = 0;
    }
}
