using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>Shows a line through points, with the picture of its material along it.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly List<BandPoint> band = [];

    /// <summary>The points, in the world or in the space of its object.</summary>
    [Authored] public List<Vector3> points { get; set; } = [];

    [Authored] public bool worldSpace { get; set; } = true;
    [Authored] public float startWidth { get; set; } = 1;
    [Authored] public float endWidth { get; set; } = 1;
    [Authored] public Color startColor { get; set; } = Color.white;
    [Authored] public Color endColor { get; set; } = Color.white;

    /// <summary>How often the picture repeats along the line.</summary>
    [Authored] public float textureScale { get; set; } = 1;

    /// <summary>How far the picture is pushed on along the line, in lengths of itself.</summary>
    [Authored] public float textureOffset { get; set; }

    public override Bounds bounds
    {
        get
        {
            var own = Bounds.Around(CollectionsMarshal.AsSpan(points));
            return points.Count == 0 ? new Bounds(sceneObject.position, default) : worldSpace ? own : BoundsOf(own.center, own.extents);
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector3> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
    }

    internal override void Draw(QuadBatch batch)
    {
        var length = 0f;
        for (var i = 1; i < points.Count; i++) length += Vector3.Distance(points[i - 1], points[i]);
        if (length <= 0) return;
        band.Clear();
        var way = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            if (i > 0) way += Vector3.Distance(points[i - 1], points[i]);
            var part = way / length;
            var width = startWidth + (endWidth - startWidth) * part;
            band.Add(new BandPoint(points[i], width, Color.Lerp(startColor, endColor, part), part * textureScale - textureOffset));
        }
        if (worldSpace) batch.PlaceInWorld();
        else batch.Place(sceneObject);
        batch.AddBand(band, material);
    }
}
