namespace Orrery;

/// <summary>A round collider; it stays round and takes the larger scale of its object.</summary>
public sealed class CircleCollider : Collider
{
    [Authored] public float radius { get; set => Change(ref field, value); } = 0.5f;

    private protected override void Shape(in Stretch by)
    {
        var scaled = radius * by.most;
        if (pieces.Count == 0) pieces.Add(Convex.Circle(scaled));
        else pieces[0].SetRadius(scaled);
    }
}
