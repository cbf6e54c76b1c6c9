namespace Game;

/// <summary>Answers where the player has just put a finger.</summary>
internal static class Taps
{
    /// <summary>Where the first touch that began in this frame is.</summary>
    internal static Vector2? begun
    {
        get
        {
            foreach (var touch in PointerEvents.touches)
                if (touch.phase == TouchPhase.Began) return touch.position;
            return null;
        }
    }

    /// <summary>Whether a touch began in this frame that meets neither the object nor anything below it.</summary>
    internal static bool Outside(SceneObject target)
    {
        if (begun is not { } place) return false;
        using var hits = Scratch<PointerHit>.Rent();
        PointerEvents.HitAll(place, hits.list);
        foreach (var hit in hits.list)
            if (IsBelow(hit.target, target)) return false;
        return true;
    }

    private static bool IsBelow(SceneObject? at, SceneObject top)
    {
        while (at != null && at != top) at = at.parent;
        return at != null;
    }
}
