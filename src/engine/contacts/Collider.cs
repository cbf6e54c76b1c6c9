using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Common;
using Complex = nkast.Aether.Physics2D.Common.Complex;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Orrery;

/// <summary>A shape by which an object is touched and found; there are no forces.</summary>
public abstract class Collider : Component
{
    private static int lastTurn;

    /// <summary>The pieces of the shape, scaled but not turned, around the place of its offset.</summary>
    internal readonly List<Convex> pieces = [];

    internal Transform pose;
    internal AABB box;

    /// <summary>The box around it and, during the contact phase, around its way as well.</summary>
    internal AABB reach;

    /// <summary>The way that it has come since the last contact phase.</summary>
    internal Point motion;

    internal Collider? nextOnObject;
    internal LayerSpace? space;
    internal int slot;
    internal int movedSlot = -1;
    internal int proxy = -1;
    internal AABB proxyBox;

    private Stretch stretch;
    private Stretch turned;
    private AABB around;
    private bool isStale = true;
    private Point lastPlace;
    private int lastPhase;

    /// <summary>Whether a component of its object wants to know of contacts in this phase.</summary>
    internal bool isHeard { get; private set; }

    /// <summary>The collider's number in the order in which colliders were enabled; 0 while it is off.</summary>
    internal int turn { get; private set; }

    /// <summary>The middle of the shape in the space of its object.</summary>
    [Authored]
    public Vector2 offset
    {
        get;
        set
        {
            field = value;
            NoteMove();
        }
    }

    /// <summary>The upright box around it in the world, as it stands at this moment.</summary>
    public Bounds bounds
    {
        get
        {
            // While it is off, nobody tells it of moves.
            isStale |= turn == 0;
            Refresh();
            var middle = box.Center;
            var half = box.Extents;
            return new Bounds(new Vector3(middle.X, middle.Y, sceneObject.position.z), new Vector3(half.X, half.Y));
        }
    }

    /// <summary>Makes the pieces anew for a stretch of its object.</summary>
    private protected abstract void Shape(in Stretch by);

    /// <summary>Adds a piece, unless its object is squeezed so flat that nothing of it is left.</summary>
    private protected void AddPiece(Vertices corners)
    {
        if (corners.GetArea() > 1e-4f) pieces.Add(Convex.Polygon(corners));
    }

    internal sealed override void OnTakenIn()
    {
        turn = ++lastTurn;
        lastPhase = -1;
        isStale = true;
        nextOnObject = sceneObject.firstCollider;
        sceneObject.firstCollider = this;
        LayerSpace.Of(sceneObject.layer).Add(this);
    }

    internal sealed override void OnTakenOut()
    {
        if (turn == 0) return;
        turn = 0;
        space!.Remove(this);
        ref var link = ref sceneObject.firstCollider;
        while (!ReferenceEquals(link, this)) link = ref link!.nextOnObject;
        link = nextOnObject;
    }

    internal void ChangeLayer()
    {
        space!.Remove(this);
        LayerSpace.Of(sceneObject.layer).Add(this);
    }

    internal void NoteMove()
    {
        isStale = true;
        if (turn != 0) space!.NoteMove(this);
    }

    /// <summary>Sets something on which the shape depends.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        field = value;
        stretch = turned = default;
        NoteMove();
    }

    internal void Refresh()
    {
        if (!isStale) return;
        isStale = false;
        var now = new Stretch(sceneObject.worldMatrix, 0, 1);
        if (now != turned) Turn(now);
        pose.p = sceneObject.ToWorld(offset).ToPoint();
        box = reach = new AABB(around.LowerBound + pose.p, around.UpperBound + pose.p);
    }

    // Most moves are straight on and don't come here.
    private void Turn(in Stretch now)
    {
        turned = now;
        var (sin, cos) = MathF.SinCos(sceneObject.angle * Angle.radians);
        pose.q = new Complex(cos, sin);
        var straight = new Stretch(sceneObject.worldMatrix, sin, cos);
        if (!straight.IsNear(stretch))
        {
            stretch = straight;
            Shape(straight);
        }
        var place = new Transform(Point.Zero, pose.q);
        around = pieces.Count == 0 ? default : new AABB(new Point(float.MaxValue), new Point(float.MinValue));
        foreach (var piece in pieces) piece.Enclose(ref place, ref around);
    }

    /// <summary>Takes in where it has come to since the phase before; in its first one it only stands where it is.</summary>
    internal void BeginPhase(int phase)
    {
        Refresh();
        reach = box;
        motion = lastPhase == phase - 1 ? pose.p - lastPlace : Point.Zero;
        lastPhase = phase;
        lastPlace = pose.p;
        isHeard = sceneObject.HearsContacts();
        if (motion == Point.Zero) return;
        var back = new AABB(box.LowerBound - motion, box.UpperBound - motion);
        reach.Combine(ref back);
        space!.NoteMove(this);
    }

    internal bool Meets(ref RayCastInput ray, out float share, out Vector2 normal)
    {
        share = float.MaxValue;
        normal = default;
        foreach (var piece in pieces)
        {
            if (!piece.Meets(ref pose, ref ray, out var entry) || entry.Fraction >= share) continue;
            share = entry.Fraction;
            normal = entry.Normal.ToVector();
        }
        return share <= 1;
    }

    internal bool Overlaps(Transform boxPose, Vector2 half)
    {
        foreach (var piece in pieces)
            if (piece.Overlaps(ref pose, ref boxPose, half)) return true;
        return false;
    }
}
