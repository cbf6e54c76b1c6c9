namespace Orrery;

/// <summary>A shape by which an object is touched and found; there are no forces.</summary>
public abstract class Collider : Component
{
}
