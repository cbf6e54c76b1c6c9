namespace Orrery;

/// <summary>Where particles begin: at a point, in a circle, on its rim, in a cone along +y, or in a box.</summary>
public enum ParticleShape { Point, Circle, Ring, Cone, Box }
