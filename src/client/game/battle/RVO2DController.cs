namespace Game;

/// <summary>Makes a unit take part in the avoidance: it says where it wants to go and gets the velocity that is free.</summary>
public class RVO2DController : Component
{
    public bool debug;
    public float neighbourDist;
    public float radius;
    public bool enableRotation;
    public int layer;
    public int collidesWith;
    public Vector3 center;
    public float maxSpeed;
    public Vector3 desiredVelocity;

    public Vector3 velocity { get; protected set; }

    /// <summary>How many others it keeps clear of at this moment.</summary>
    public int neighbourCount { get; protected set; }

    public void Teleport(Vector3 position) => throw new NotImplementedException();
}
