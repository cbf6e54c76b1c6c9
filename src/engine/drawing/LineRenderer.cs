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
            if (points.Count == 0) return new Bounds(sceneObject.position, default);
            Vector3 min = ToWorld(points[0]), max = min;
            foreach (var point in points)
            {
                var p = ToWorld(point);
                min = new Vector3(MathF.Min(min.x, p.x), MathF.Min(min.y, p.y), MathF.Min(min.z, p.z));
                max = new Vector3(MathF.Max(max.x, p.x), MathF.Max(max.y, p.y), MathF.Max(max.z, p.z));
            }
            return new Bounds((min + max) / 2, (max - min) / 2);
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
            band.Add(new BandPoint(points[i], startWidth + (endWidth - startWidth) * part, Color.Lerp(startColor, endColor, part), part * textureScale - textureOffset));
        }
        if (worldSpace) batch.PlaceInWorld();
        else batch.Place(sceneObject);
        batch.AddBand(band, material);
    }

    private Vector3 ToWorld(Vector3 point) => worldSpace ? point : sceneObject.ToWorld(point);
}
