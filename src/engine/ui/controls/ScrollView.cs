namespace Orrery;

/// <summary>Moves a content, by dragging and by the wheel, behind the window that its parent's rectangle forms.</summary>
public sealed class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>The part of its speed that the content keeps for a second after the release.</summary>
    private const float slide = 0.135f;

    private const float secondsToReturn = 0.08f;

    private bool isDragged;
    private Vector2 grip;
    private Vector2 placeAtGrip;
    private Vector2 lastPlace;

    [Authored] public UIRect? content { get; set; }
    [Authored] public bool horizontal { get; set; }
    [Authored] public bool vertical { get; set; } = true;

    /// <summary>Goes on after the release.</summary>
    [Authored] public bool inertia { get; set; } = true;

    /// <summary>How far a step of the wheel goes.</summary>
    [Authored] public float wheelStep { get; set; } = 100;

    public Vector2 velocity { get; set; }

    /// <summary>Called with the normalized position whenever the content has moved.</summary>
    public Listeners<Vector2> changed { get; } = new();

    /// <summary>What is seen: (0, 0) the lower left end, (1, 1) the upper right one.</summary>
    public Vector2 normalizedPosition
    {
        get
        {
            if (!TryMeasure(out var window, out var all)) return Vector2.zero;
            return new Vector2(Share(window.x - all.x, all.width - window.width), Share(window.y - all.y, all.height - window.height));
        }
        set
        {
            if (!TryMeasure(out var window, out var all)) return;
            velocity = Vector2.zero;
            MoveBy(new Vector2(
                window.x - all.x - value.x * (all.width - window.width),
                window.y - all.y - value.y * (all.height - window.height)));
        }
    }

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    protected override void OnCreate()
    {
        if (content?.parent is { } window) window.sceneObject.GetOrAdd<Mask>();
    }

    protected override void OnDisable() => isDragged = false;

    public void OnBeginDrag(PointerEvent e)
    {
        if (content?.parent is not { } window) return;
        isDragged = true;
        grip = window.FromScreen(e.pressPosition);
        placeAtGrip = lastPlace = content.anchoredPosition;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragged || content?.parent is not { } window) return;
        MoveBy(placeAtGrip + window.FromScreen(e.position) - grip - content.anchoredPosition);
        // Beyond its end the content follows less and less.
        var (back, room) = (WayBack(), window.size);
        MoveBy(back - new Vector2(Stretch(back.x, room.x), Stretch(back.y, room.y)));
    }

    public void OnEndDrag(PointerEvent e) => isDragged = false;

    public void OnScroll(PointerEvent e)
    {
        velocity = Vector2.zero;
        MoveBy(vertical ? e.wheel * -wheelStep : new Vector2(e.wheel.y + e.wheel.x, 0) * wheelStep);
        MoveBy(WayBack());
    }

    protected override void OnLateStep()
    {
        if (content == null) return;
        if (isDragged) Measure(Time.unscaledStep);
        else if (PointerEvents.IsHeld(sceneObject)) velocity = Vector2.zero;
        else Glide(Time.unscaledStep);
        if (content.anchoredPosition == lastPlace) return;
        lastPlace = content.anchoredPosition;
        changed.Call(normalizedPosition);
    }

    private void Measure(float seconds)
    {
        if (inertia && seconds > 0) velocity = Vector2.Lerp(velocity, (content!.anchoredPosition - lastPlace) / seconds, seconds * 10);
    }

    private void Glide(float seconds)
    {
        velocity *= MathF.Pow(slide, seconds);
        if (velocity.lengthSquared < 1) velocity = Vector2.zero;
        var back = WayBack();
        if (back.x != 0) velocity = new Vector2(0, velocity.y);
        if (back.y != 0) velocity = new Vector2(velocity.x, 0);
        if (velocity == Vector2.zero && back == Vector2.zero) return;
        MoveBy(velocity * seconds + (back.lengthSquared < 0.25f ? back : back * (1 - MathF.Exp(-seconds / secondsToReturn))));
    }

    private void MoveBy(Vector2 way) => content!.anchoredPosition += new Vector2(horizontal ? way.x : 0, vertical ? way.y : 0);

    /// <summary>How far the content must move so that it covers the window again.</summary>
    private Vector2 WayBack()
    {
        if (!TryMeasure(out var window, out var all)) return Vector2.zero;
        return new Vector2(
            horizontal ? Math.Min(0, window.xMin - all.xMin) + Math.Max(0, window.xMax - all.xMax) : 0,
            vertical ? Math.Min(0, window.yMin - all.yMin) + Math.Max(0, window.yMax - all.yMax) : 0);
    }

    /// <summary>Measures window and content in the window's space; a content smaller than the window counts as large as it.</summary>
    private bool TryMeasure(out Rect window, out Rect all)
    {
        window = all = default;
        if (content?.parent is not { } parent) return false;
        window = parent.rect;
        var own = content.rect;
        var place = content.sceneObject.localPosition;
        var scale = content.sceneObject.localScale;
        var (width, height) = (Math.Max(own.width * scale.x, window.width), Math.Max(own.height * scale.y, window.height));
        all = new Rect(place.x - width * content.pivot.x, place.y - height * content.pivot.y, width, height);
        return true;
    }

    private static float Share(float part, float whole) => whole > 0.01f ? part / whole : 0;

    private static float Stretch(float back, float room) =>
        back == 0 ? 0 : MathF.Sign(back) * room * (1 - 1 / (MathF.Abs(back) * 0.55f / room + 1));
}
