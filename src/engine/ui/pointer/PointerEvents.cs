namespace Orrery;

/// <summary>Turns what the player did since the last frame into events on objects; the mouse counts as one finger.</summary>
public static partial class PointerEvents
{
    private static readonly List<Touch> touchList = [];
    private static PointerEvent pointer = new();
    private static TouchPhase? phase;
    private static bool isKnown;
    private static bool isDown;
    private static bool hasMoved;

    static PointerEvents() => Engine.OnReset(() =>
    {
        touchList.Clear();
        hovered.Clear();
        pointer = new PointerEvent();
        wheel = default;
        phase = null;
        isKnown = isDown = false;
        selected = null;
        dragThreshold = 10;
    });

    /// <summary>How far the pointer must move before a press becomes a drag.</summary>
    public static float dragThreshold { get; set; } = 10;

    /// <summary>The control that was pressed last, until something else is pressed.</summary>
    public static SceneObject? selected { get; private set; }

    /// <summary>The fingers on the screen in this frame, those that were just lifted too; the pressed mouse is one of them.</summary>
    public static IReadOnlyList<Touch> touches => touchList;

    /// <summary>Where the mouse is, from the lower left corner of the screen.</summary>
    public static Vector2 mousePosition => pointer.position;

    /// <summary>How far the wheel was turned in this frame, up and to the right.</summary>
    public static Vector2 wheel { get; private set; }

    /// <summary>Whether the pointer is over an object or over something below it in the tree.</summary>
    public static bool IsOver(SceneObject target) => IsBelow(pointer.hit, target);

    /// <summary>Whether a press that may become a drag lies on the object.</summary>
    internal static bool IsHeld(SceneObject target) => isDown && pointer.dragged == target;

    public static void Select(SceneObject? target)
    {
        var before = selected;
        if (before == target) return;
        selected = target;
        if (before != null) Tell<IDeselect>(before, pointer, (x, _) => x.OnDeselect());
        if (selected != null) Tell<ISelect>(selected, pointer, (x, _) => x.OnSelect());
    }

    /// <summary>All that lies under a point of the screen and takes the pointer, the front-most first.</summary>
    public static void HitAll(Vector2 screenPoint, List<PointerHit> into) => PointerHits.Find(screenPoint, into);

    /// <summary>Hands an event to an object; tells whether one of its components takes this kind.</summary>
    public static bool Pass<T>(SceneObject? target, PointerEvent e) where T : class, IPointerTarget =>
        target != null && Tell(target, e, PointerCalls<T>.call);

    /// <summary>Hands an event to the nearest object that takes this kind, from this one upwards, and returns that object.</summary>
    public static SceneObject? PassUpwards<T>(SceneObject? target, PointerEvent e) where T : class, IPointerTarget
    {
        var taker = TakerOf<T>(target);
        return Pass<T>(taker, e) ? taker : null;
    }

    /// <summary>The nearest object that takes this kind of event, from this one upwards.</summary>
    public static SceneObject? TakerOf<T>(SceneObject? target) where T : class, IPointerTarget
    {
        for (var at = target.Living(); at is not null; at = at.parent)
            if (Takes<T>(at)) return at;
        return null;
    }

    private static bool Takes<T>(SceneObject target) where T : class
    {
        foreach (var component in target.componentList)
            if (component is T && component.isActiveAndEnabled) return true;
        return false;
    }

    private static bool Tell<T>(SceneObject target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        using var takers = Scratch<T>.Rent();
        target.GetAll(takers.list);
        var isTaken = false;
        foreach (var taker in takers.list)
        {
            if (taker is not Component { isActiveAndEnabled: true } component) continue;
            isTaken = true;
            try
            {
                call(taker, e);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, component);
            }
        }
        return isTaken;
    }
}
