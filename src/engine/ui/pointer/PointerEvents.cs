namespace Orrery;

/// <summary>Turns what the pointer did since the last frame into events on objects.</summary>
public static class PointerEvents
{
    /// <summary>How far the pointer must move before a press becomes a drag.</summary>
    public static float dragThreshold { get; set; } = 10;

    /// <summary>The control that was pressed last, or an input field with the focus.</summary>
    public static SceneObject? selected { get; private set; }

    /// <summary>The fingers on the screen in this frame, those that were just lifted too; the pressed mouse is one of them.</summary>
    public static IReadOnlyList<Touch> touches => [];

    /// <summary>Where the mouse is, from the lower left corner of the screen.</summary>
    public static Vector2 mousePosition => default;

    public static void Select(SceneObject? target) => selected = target;

    /// <summary>All that lies under a point of the screen and takes the pointer, the front-most first.</summary>
    public static void HitAll(Vector2 screenPoint, List<PointerHit> into) { }

    /// <summary>Hands an event to an object; tells whether one of its components takes this kind.</summary>
    public static bool Pass<T>(SceneObject target, PointerEvent e) where T : class => false;

    /// <summary>Hands an event to the nearest object that takes this kind, from this one upwards, and returns that object.</summary>
    public static SceneObject? PassUpwards<T>(SceneObject target, PointerEvent e) where T : class => null;

    internal static void Step() { }
}
