namespace Orrery;

/// <summary>A round collider; it stays round and takes the larger scale of its object.</summary>
public sealed class CircleCollider : Collider
{
    private float ownRadius = 0.5f;

    [Authored]
    public float radius
    {
        get => ownRadius;
        set
        {
            ownRadius = value;
            NoteChange();
        }
    }

    private protected override void Shape(in Stretch by)
    {
        var scaled = ownRadius * by.most;
        if (pieces.Count == 0) pieces.Add(Convex.Circle(scaled));
        else pieces[0].SetRadius(scaled);
    }
}
