namespace Game;

/// <summary>Answers where the player has just put a finger.</summary>
internal static class Taps
{
    /// <summary>Where the first touch that began in this frame is.</summary>
    internal static Vector2? begun
    {
        get
        {
            for (var i = 0; i < PointerEvents.touches.Count; i++)
                if (PointerEvents.touches[i].phase == TouchPhase.Began) return PointerEvents.touches[i].position;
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
