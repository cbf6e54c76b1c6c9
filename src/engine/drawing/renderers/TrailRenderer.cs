namespace Orrery;

/// <summary>Draws the way that its object has come in the last moments.</summary>
public sealed class TrailRenderer : Renderer
{
    private readonly Queue<Mark> way = [];
    private readonly List<BandPoint> band = [];
    private Mark last;

    private readonly record struct Mark(Vector3 place, float time);

    /// <summary>Seconds that a point of the trail lives.</summary>
    [Authored] public float time { get; set; } = 1;

    [Authored] public float startWidth { get; set; } = 1;
    [Authored] public float endWidth { get; set; }
    [Authored] public Color startColor { get; set; } = Color.white;
    [Authored] public Color endColor { get; set; } = Color.clear;

    /// <summary>How far the object has to move before the trail gets another point.</summary>
    [Authored] public float pointDistance { get; set; } = 4;

    public override Bounds bounds => new(sceneObject.position, default);

    /// <summary>Forgets the way so far.</summary>
    public void Clear() => way.Clear();

    protected override void OnLateStep()
    {
        while (way.TryPeek(out var oldest) && oldest.time + time < Time.now) way.Dequeue();
        var here = sceneObject.position;
        if (way.Count > 0 && (here - last.place).lengthSquared < pointDistance * pointDistance) return;
        last = new Mark(here, Time.now);
        way.Enqueue(last);
    }

    internal override void OnTakenOut()
    {
        base.OnTakenOut();
        Clear();
    }

    internal override void Draw(QuadBatch batch)
    {
        if (way.Count == 0) return;
        band.Clear();
        foreach (var mark in way) Add(mark.place, (Time.now - mark.time) / time);
        Add(sceneObject.position, 0);
        batch.PlaceInWorld();
        batch.AddBand(band, material);
    }

    private void Add(Vector3 place, float age)
    {
        age = Math.Clamp(age, 0, 1);
        band.Add(new BandPoint(place, startWidth + (endWidth - startWidth) * age, Color.Lerp(startColor, endColor, age), 1 - age));
    }
}
