using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.Decomposition;
using nkast.Aether.Physics2D.Common.PolygonManipulation;

namespace Orrery;

/// <summary>A collider with any outline that doesn't cross itself, hollows included.</summary>
public sealed class PolygonCollider : Collider
{
    [Authored] public Vector2[] points { get; set => Change(ref field, value); } = [];

    private protected override void Shape(in Stretch by)
    {
        pieces.Clear();
        var outline = new Vertices(points.Length);
        foreach (var point in points) outline.Add(by.Apply(point).ToPoint());
        // The library stumbles over points that lie on each other or on a line.
        outline = SimplifyTools.CollinearSimplify(SimplifyTools.MergeIdenticalPoints(outline), 0.001f);
        if (outline.Count < 3) return;
        // It would fill the hollows of a single shape. Its other ways to split one can end the process when an outline crosses itself.
        if (outline.IsConvex()) AddPiece(outline);
        else foreach (var part in Triangulate.ConvexPartition(outline, TriangulationAlgorithm.Earclip)) AddPiece(part);
    }
}
