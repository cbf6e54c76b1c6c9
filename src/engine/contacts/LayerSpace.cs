using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Orrery;

/// <summary>The enabled colliders of one layer; the tree that finds them by place is brought up to date only when it is asked.</summary>
internal sealed class LayerSpace
{
    private static readonly LayerSpace[] byLayer = [.. Enumerable.Range(0, 32).Select(_ => new LayerSpace())];

    internal readonly List<Collider> all = [];

    private readonly DynamicTree<Collider> tree = new();
    private readonly List<Collider> moved = [];
    private readonly BroadPhaseQueryCallback take;
    private readonly BroadPhaseRayCastCallback takeOnRay;
    private List<Collider> found = [];

    static LayerSpace() => Engine.OnReset(() => Array.ForEach(byLayer, space => space.meets = 0));

    private LayerSpace()
    {
        take = proxy =>
        {
            found.Add(tree.GetUserData(proxy));
            return true;
        };
        takeOnRay = (ref ray, proxy) =>
        {
            found.Add(tree.GetUserData(proxy));
            return ray.MaxFraction;
        };
    }

    /// <summary>The layers that this one notices.</summary>
    internal int meets { get; private set; }

    /// <summary>Whether a component wants to know of contacts in this phase.</summary>
    internal bool isHeard { get; private set; }

    internal static LayerSpace Of(int layer) => byLayer[layer];

    /// <summary>Adds all colliders of some layers whose boxes may meet this one.</summary>
    internal static void Find(AABB box, int mask, List<Collider> into)
    {
        for (var rest = (uint)mask; rest != 0; rest &= rest - 1)
            if (byLayer[BitOperations.TrailingZeroCount(rest)] is { all.Count: > 0 } space) space.Find(ref box, into);
    }

    /// <summary>Adds all colliders of some layers whose boxes a ray may cross.</summary>
    internal static void Find(RayCastInput ray, int mask, List<Collider> into)
    {
        for (var rest = (uint)mask; rest != 0; rest &= rest - 1)
            if (byLayer[BitOperations.TrailingZeroCount(rest)] is { all.Count: > 0 } space) space.Find(ref ray, into);
    }

    internal void Find(ref AABB box, List<Collider> into)
    {
        Update();
        found = into;
        tree.Query(take, ref box);
    }

    private void Find(ref RayCastInput ray, List<Collider> into)
    {
        Update();
        found = into;
        tree.RayCast(takeOnRay, ref ray);
    }

    internal void SetMeeting(int layer, bool meet) => meets = meet ? meets | 1 << layer : meets & ~(1 << layer);

    internal void Add(Collider collider)
    {
        collider.space = this;
        collider.slot = all.Count;
        all.Add(collider);
        NoteMove(collider);
    }

    internal void Remove(Collider collider)
    {
        if (collider.movedSlot >= 0)
        {
            moved[collider.movedSlot] = moved[^1];
            moved[^1].movedSlot = collider.movedSlot;
            moved.RemoveAt(moved.Count - 1);
            collider.movedSlot = -1;
        }
        if (collider.proxy >= 0) RemoveProxy(collider);
        all[collider.slot] = all[^1];
        all[^1].slot = collider.slot;
        all.RemoveAt(all.Count - 1);
        collider.space = null;
    }

    private void RemoveProxy(Collider collider)
    {
        // The tree keeps its free nodes, and with them whatever they point to.
        tree.SetUserData(collider.proxy, null!);
        tree.RemoveProxy(collider.proxy);
        collider.proxy = -1;
    }

    internal void NoteMove(Collider collider)
    {
        if (collider.movedSlot >= 0) return;
        collider.movedSlot = moved.Count;
        moved.Add(collider);
    }

    internal void BeginPhase(int phase)
    {
        isHeard = false;
        foreach (var collider in all)
        {
            collider.BeginPhase(phase);
            isHeard |= collider.isHeard;
        }
    }

    private void Update()
    {
        // Asking for its place can settle a layout that moves further colliders.
        for (var i = 0; i < moved.Count; i++)
        {
            moved[i].movedSlot = -1;
            moved[i].Refresh();
            Place(moved[i]);
        }
        moved.Clear();
    }

    // The boxes in the tree have some room, so that a slow object keeps its place there for some frames.
    private void Place(Collider collider)
    {
        ref var box = ref collider.reach;
        if (collider.proxy >= 0)
        {
            if (collider.proxyBox.Contains(ref box) && collider.proxyBox.Perimeter < box.Perimeter * 3 + 8) return;
            RemoveProxy(collider);
        }
        var room = new Point(box.Width * 0.2f + 1, box.Height * 0.2f + 1);
        collider.proxyBox = new AABB(box.LowerBound - room, box.UpperBound + room);
        collider.proxy = tree.AddProxy(ref collider.proxyBox);
        tree.SetUserData(collider.proxy, collider);
    }
}
