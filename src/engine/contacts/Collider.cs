namespace Orrery;

/// <summary>A shape by which an object is touched and found; there are no forces.</summary>
public abstract class Collider : Component
{
    private Vector2 ownOffset;

    /// <summary>The middle of the shape in the space of its object.</summary>
    [Authored]
    public Vector2 offset
    {
        get => ownOffset;
        set => ownOffset = value;
    }

    /// <summary>The upright box around it in the world, as it stands at this moment.</summary>
    public Bounds bounds => default;
}
