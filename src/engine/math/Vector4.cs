namespace Orrery;

/// <summary>Four numbers that go together, such as a property of a material.</summary>
public readonly record struct Vector4(float x, float y, float z = 0, float w = 0);
