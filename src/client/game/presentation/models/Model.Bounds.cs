namespace Game;

/// <content>How large a model is.</content>
public partial class Model
{
    /// <summary>The part of the radius that surely lies inside the picture.</summary>
    private const float innerPart = 0.707f;

    public float boundRadius;

    /// <summary>The model's bounds, seen from its own position.</summary>
    public Bounds bound;

    public Vector3 boundCenter2;
    public float boundRadius2;

    private Collider? FindCollider() =>
        sceneObject.Get<Collider>() ?? sceneObject.FindDeep("Collider")?.Get<Collider>() ?? sceneObject.GetInChildren<Collider>();

    /// <summary>The size of an object by its collider, seen from its own position.</summary>
    public static void CalcBound(
        SceneObject transform, Collider? collider, out Bounds bound, out float boundRadius, out Vector3 center2, out float radius2,
        bool isInitZeroAngles)
    {
        var angles = transform.angles;
        if (!isInitZeroAngles) transform.angles = Vector3.zero;
        if (collider == null) collider = transform.Get<Collider>();
        bound = collider != null ? new Bounds(collider.bounds.center - transform.position, collider.bounds.extents) : default;
        if (!isInitZeroAngles) transform.angles = angles;
        boundRadius = bound.extents.length;
        (center2, radius2) = (bound.center, boundRadius * innerPart);
    }
}
