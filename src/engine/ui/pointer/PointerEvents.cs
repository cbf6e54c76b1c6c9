namespace Orrery;

/// <summary>Turns what the player did since the last frame into events on objects; the mouse counts as one finger.</summary>
public static class PointerEvents
{
    private static readonly List<Touch> touchList = [];

    // The objects under the resting pointer that know of it, the front-most first.
    private static readonly List<SceneObject> hovered = [];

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

    internal static void Step()
    {
        Keys.BeginFrame();
        hasMoved = false;
        wheel = default;
        var isNew = false;
        while (InputQueue.TryTake(out var input)) isNew |= Take(input);
        ListTouches(isNew);
        if (isKnown) Hover();
        if (selected != null) Tell<IUpdateSelected>(selected, pointer, (x, _) => x.OnUpdateSelected());
    }

    /// <summary>Works off one input; true if it was a press that counts.</summary>
    private static bool Take(InputEvent input)
    {
        switch (input.kind)
        {
            case InputKind.PointerMove: Move(input.place); break;
            case InputKind.PointerDown: return Touch(input.place);
            case InputKind.PointerUp:
                // After a loss the system takes the button for held, and so tells of the next click only how it ends.
                var isWhole = isDown || !Engine.hasFocus;
                var isNew = !isWhole && Touch(input.place);
                Release(input.place);
                return isNew;
            case InputKind.PointerLost: LetGo(); break;
            case InputKind.Wheel: Turn(input.place); break;
            default:
                Keys.Take(input);
                if (InputField.focused is { } field) field.Take(input);
                break;
        }
        return false;
    }

    private static bool Touch(Vector2 place)
    {
        // Those who are told of the press may ask for its touch.
        touchList.Clear();
        touchList.Add(new Touch(0, TouchPhase.Began, place));
        return Press(place);
    }

    // A click shorter than a frame shows as a touch that begins in this one and ends in the next.
    private static void ListTouches(bool isNew)
    {
        touchList.Clear();
        phase = (phase, isNew, isDown) switch
        {
            (_, true, _) => TouchPhase.Began,
            (null or TouchPhase.Ended, _, _) => null,
            (_, _, false) => TouchPhase.Ended,
            _ => hasMoved ? TouchPhase.Moved : TouchPhase.Stationary,
        };
        if (phase is { } now) touchList.Add(new Touch(0, now, pointer.position));
    }

    private static void Aim(Vector2 place)
    {
        isKnown = true;
        pointer.delta = place - pointer.position;
        pointer.position = place;
        pointer.used = false;
        using var hits = Scratch<PointerHit>.Rent();
        HitAll(place, hits.list);
        var first = hits.list.Count > 0 ? hits.list[0] : default;
        (pointer.hit, pointer.worldPosition) = (first.target, first.worldPosition);
        if (!isDown) pointer.pressCamera = first.camera;
    }

    /// <summary>False for a press that is to do nothing.</summary>
    private static bool Press(Vector2 place)
    {
        if (isDown) Release(place);
        Aim(place);
        isDown = true;
        pointer.pressPosition = place;
        pointer.delta = Vector2.zero;
        pointer.isDragging = false;
        pointer.clicked = TakerOf<IPointerClick>(pointer.hit);
        pointer.dragged = TakerOf<IDrag>(pointer.hit);
        pointer.pressed = TakerOf<IPointerDown>(pointer.hit);
        if (pointer.pressed == null) pointer.pressed = pointer.clicked;
        if (DoubleClick.IsStray(pointer.taker, place))
        {
            pointer.pressed = pointer.clicked = pointer.dragged = null;
            return false;
        }
        DoubleClick.Note(pointer.taker, place);
        if (selected != null && !IsBelow(pointer.hit, selected)) Select(null);
        Pass<IPointerDown>(pointer.pressed, pointer);
        return true;
    }

    private static bool IsBelow(SceneObject? target, SceneObject top)
    {
        for (var at = target; at is not null; at = at.parent)
            if (at == top) return true;
        return false;
    }

    private static void Move(Vector2 place)
    {
        if (isKnown && place == pointer.position) return;
        Aim(place);
        hasMoved = true;
        if (!isDown || pointer.dragged == null) return;
        if (!pointer.isDragging && !BeginDrag()) return;
        Pass<IDrag>(pointer.dragged, pointer);
    }

    private static bool BeginDrag()
    {
        if (Vector2.Distance(pointer.position, pointer.pressPosition) < dragThreshold) return false;
        pointer.isDragging = true;
        Pass<IBeginDrag>(pointer.dragged, pointer);
        if (!pointer.isDragging) return false;
        if (pointer.pressed != pointer.dragged) GiveUpPress();
        return true;
    }

    /// <summary>A button in a list that is dragged is let go without a click.</summary>
    private static void GiveUpPress()
    {
        Pass<IPointerUp>(pointer.pressed, pointer);
        pointer.pressed = pointer.clicked = null;
    }

    private static void Release(Vector2 place)
    {
        if (!isDown) return;
        if (place != pointer.position) Move(place);
        else Aim(place);
        isDown = false;
        Pass<IPointerUp>(pointer.pressed, pointer);
        if (pointer.clicked != null && TakerOf<IPointerClick>(pointer.hit) == pointer.clicked)
            Pass<IPointerClick>(pointer.clicked, pointer);
        if (pointer.isDragging) PassUpwards<IDrop>(pointer.hit, pointer);
        EndPress();
    }

    /// <summary>Ends a press whose release nobody will tell of: nothing is clicked or dropped.</summary>
    private static void LetGo()
    {
        if (!isDown) return;
        isDown = false;
        pointer.isLost = true;
        Pass<IPointerUp>(pointer.pressed, pointer);
        EndPress();
        pointer.isLost = false;
    }

    private static void EndPress()
    {
        if (pointer.isDragging) Pass<IEndDrag>(pointer.dragged, pointer);
        pointer.isDragging = false;
        pointer.pressed = pointer.clicked = pointer.dragged = null;
    }

    private static void Turn(Vector2 way)
    {
        wheel += way;
        pointer.wheel = way;
        PassUpwards<IScroll>(pointer.hit, pointer);
    }

    /// <summary>Tells objects that the pointer has come or gone, also where they moved and it didn't.</summary>
    private static void Hover()
    {
        if (!hasMoved) Aim(pointer.position);
        using var now = Scratch<SceneObject>.Rent();
        for (var at = pointer.hit.Living(); at is not null; at = at.parent) now.list.Add(at);
        using var before = Scratch<SceneObject>.Rent();
        before.list.AddRange(hovered);
        hovered.Clear();
        hovered.AddRange(now.list);
        foreach (var left in before.list)
            if (!now.list.Contains(left)) Pass<IPointerExit>(left, pointer);
        for (var i = now.list.Count - 1; i >= 0; i--)
            if (!before.list.Contains(now.list[i])) Pass<IPointerEnter>(now.list[i], pointer);
    }
}
