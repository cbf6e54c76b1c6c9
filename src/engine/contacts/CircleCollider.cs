namespace Orrery;

/// <summary>A round collider; it stays round and takes the larger scale of its object.</summary>
public sealed class CircleCollider : Collider
{
    [Authored] public float radius { get; set; } = 0.5f;
}
