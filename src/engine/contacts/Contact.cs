namespace Orrery;

/// <summary>What a component learns when its collider meets another one.</summary>
/// <param name="point">The first common point.</param>
/// <param name="normal">Points from the other collider towards the receiver's.</param>
public readonly record struct Contact(Collider other, Vector2 point, Vector2 normal);
