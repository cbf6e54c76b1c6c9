namespace Orrery;

/// <summary>A finger on the screen.</summary>
public readonly record struct Touch(int finger, TouchPhase phase, Vector2 position);
