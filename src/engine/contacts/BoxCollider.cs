namespace Orrery;

/// <summary>A rectangular collider that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] public Vector2 size { get; set; } = Vector2.one;
}
