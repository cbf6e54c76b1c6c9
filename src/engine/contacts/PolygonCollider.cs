namespace Orrery;

/// <summary>A collider with any outline that doesn't cross itself, hollows included.</summary>
public sealed class PolygonCollider : Collider
{
    [Authored] public Vector2[] points { get; set; } = [];
}
