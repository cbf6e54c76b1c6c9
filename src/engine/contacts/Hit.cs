namespace Orrery;

/// <summary>A collider that a query found.</summary>
/// <param name="point">Where a ray enters it, or its nearest point to the middle of an area.</param>
/// <param name="normal">Points out of the collider; against the ray where that began inside.</param>
/// <param name="distance">From the start of the ray or the middle of the area to the point.</param>
public readonly record struct Hit(Collider collider, Vector2 point, Vector2 normal, float distance);
