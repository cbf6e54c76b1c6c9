namespace Orrery;

/// <summary>A point of a line or trail: how wide and in which colour it passes, and how far along the picture.</summary>
internal readonly record struct BandPoint(Vector3 place, float width, Color color, float along);
