namespace Game;

/// <summary>Tells scripts what lies under the pointer, the front-most first.</summary>
public static class EventSystemLuaHelper
{
    public static PointerHit[] RaycastAll(PointerEvent eventData) => At(eventData.position);

    /// <summary>At the touch that began in this frame; nothing without one.</summary>
    public static PointerHit[] PointerRaycastAll() => Taps.begun is { } place ? At(place) : [];

    private static PointerHit[] At(Vector2 place)
    {
        using var hits = Scratch<PointerHit>.Rent();
        PointerEvents.HitAll(place, hits.list);
        return [.. hits.list];
    }
}
