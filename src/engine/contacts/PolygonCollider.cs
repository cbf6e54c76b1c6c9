using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.Decomposition;

namespace Orrery;

/// <summary>A collider with any outline that doesn't cross itself, hollows included.</summary>
public sealed class PolygonCollider : Collider
{
    private Vector2[] ownPoints = [];

    [Authored]
    public Vector2[] points
    {
        get => ownPoints;
        set
        {
            ownPoints = value;
            NoteChange();
        }
    }

    private protected override void Shape(in Stretch by)
    {
        pieces.Clear();
        if (ownPoints.Length < 3) return;
        var outline = new Vertices(ownPoints.Length);
        foreach (var point in ownPoints) outline.Add(by.Apply(point).ToPoint());
        // The library would fill the hollows of a single shape.
        if (outline.IsConvex()) AddPiece(outline);
        else foreach (var part in Triangulate.ConvexPartition(outline, TriangulationAlgorithm.Bayazit)) AddPiece(part);
    }
}
