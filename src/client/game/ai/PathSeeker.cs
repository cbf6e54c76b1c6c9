namespace Game;

/// <summary>Finds ways for its object around the units that stand, and answers at the end of the frame.</summary>
public sealed class PathSeeker : Component
{
    /// <summary>A way that needs more detours within detours counts as blocked.</summary>
    private const int deepest = 8;

    /// <summary>A detour passes an obstacle at so many times the least distance.</summary>
    private const float clearance = 1.5f;

    private RVO2DController own = null!;
    private (Vector3 from, Vector3 to, Action<List<Vector3>?> answer)? request;

    protected override void OnCreate() => own = sceneObject.Get<RVO2DController>()!;

    /// <param name="answer">Gets the points of the way with both its ends; null when there is none.</param>
    public void StartPath(Vector3 from, Vector3 to, Action<List<Vector3>?> answer) => request = (from, to, answer);

    protected override void OnLateStep()
    {
        if (request is not var (from, to, answer)) return;
        request = null;
        List<Vector3> way = [from];
        answer(Extend(way, to, deepest) ? way : null);
    }

    /// <summary>Leads a way on to a point; false when that takes more detours than are left.</summary>
    private bool Extend(List<Vector3> way, Vector3 to, int detours)
    {
        if (Detour(way[^1], to) is { } aside) return detours > 0 && Extend(way, aside, detours - 1) && Extend(way, to, detours - 1);
        way.Add(to);
        return true;
    }

    /// <summary>A point beside an obstacle that lies on a straight way; null when the way is free.</summary>
    private Vector2? Detour(Vector2 from, Vector2 to)
    {
        var ahead = (to - from).normalized;
        foreach (var other in QXBattle.rvoSimulator!.agents)
        {
            if (other == own || !other.locked) continue;
            var along = Vector2.Dot(other.middle - from, ahead);
            var nearest = from + ahead * MathF.Min(along, (to - from).length);
            var miss = nearest - other.middle;
            var room = other.radius + own.radius;
            if (along <= 0 || miss.length >= room) continue;
            var side = KestDir2D.Rotate90(ahead, 1);
            return other.middle + side * MathF.CopySign(room * clearance, Vector2.Dot(miss, side));
        }
        return null;
    }
}
