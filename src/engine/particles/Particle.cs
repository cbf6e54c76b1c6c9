namespace Orrery;

/// <summary>One of the sprites that a particle system lets fly.</summary>
internal struct Particle
{
    internal Vector2 place;
    internal Vector2 speed;
    internal float age;
    internal float life;
    internal float size;
    internal float angle;
    internal float spin;
    internal Color color;
}
