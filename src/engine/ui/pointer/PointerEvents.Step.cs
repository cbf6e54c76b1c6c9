namespace Orrery;

/// <content>Turns the input of a frame into events.</content>
public static partial class PointerEvents
{
    // The objects under the resting pointer that know of it, the front-most first.
    private static readonly List<SceneObject> hovered = [];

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
        Pass<IPointerUp>(pointer.pressed, pointer);
        EndPress();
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
