/*
 * Stands between the player and the screen as a filter for pointer events. Show resets it with
 * input closed, Execute hands it one step's focus and hint and opens input at once or after a
 * delay, and the handlers then compare each event with the requested action. Events that fit are
 * passed on to the focused object or to what lies beneath, and when the action succeeds Finish
 * reports it through onLeave. The handlers index focus directly: a click or a down-up needs one
 * entry, a drag needs the goal as a second.
 */
using static Game.KestUIGuideInputActionType;

namespace Game;

/// <summary>Covers the screen during a step of the guide, and lets only the input through that the step asks for.</summary>
public class KestUIGuideMask : Component, IPointerClick, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag, IDrop
{
    private const float dragFadeTime = 0.15f;

    public KestUIGuideFocus[] focus = [];
    public KestUIGuideInfoMask? infoMask;
    public Action? onLeave;
    public bool inputValid;

    /// <summary>
    /// One buffer for every hit test: HitsAt clears and refills it, so a result holds only until
    /// the next call.
    /// </summary>
    private readonly List<PointerHit> hits = [];
    private bool _drag;
    private bool _finish;

    protected Image _imageMask { get; private set; } = null!;
    protected float _maskAlpha { get; private set; }

    protected override void OnCreate()
    {
        _imageMask = sceneObject.Get<Image>()!;
        // The authored alpha is kept because drags fade the image; Show and a failed drop return
        // to this value.
        _maskAlpha = _imageMask.color.a;
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    public virtual void Show()
    {
        sceneObject.SetActive(true);
        // Killed before the alpha is restored, or a fade still running would overwrite it and a
        // pending delay could reopen input.
        Tweens.Kill(this);
        _imageMask.color = _imageMask.color.WithAlpha(_maskAlpha);
        focus = [];
        inputValid = _drag = _finish = false;
    }

    public virtual void Hide()
    {
        Tweens.Kill(this);
        sceneObject.SetActive(false);
    }

    /// <param name="onLeave">Called when the player has done what is asked.</param>
    public virtual void Execute(KestUIGuideFocus[] focus, KestUIGuideInfoMask infoMask, Action? onLeave, float inputDelay)
    {
        this.focus = focus;
        this.infoMask = infoMask;
        this.onLeave = onLeave;
        _drag = _finish = false;
        inputValid = inputDelay <= 0;
        // Unscaled, so the delay also runs out while game time is slowed or stopped.
        if (!inputValid) Tweens.Call(inputDelay, () => inputValid = true).Unscaled().Id(this);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!Takes(Click)) return;
        // Three cases: without a valid focus any click finishes; a valid focus without a living
        // target lets the click through but does not finish; a living target must be under the
        // pointer and take the click.
        if (!focus[0].isValid) Finish();
        else if (focus[0].target.Living() is not { } target) PassBelow<IPointerClick>(e);
        else if (IsHit(target, e) && PointerEvents.Pass<IPointerClick>(target, e)) Finish();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (Takes(TouchAnywhere)) Finish();
        else if (Takes(DownUp)) PassEvent<IPointerDown>(e);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (Takes(DownUp) && PassEvent<IPointerUp>(e)) Finish();
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        // Tests where the press began, since the pointer may already have left the target by the
        // time the drag is recognised.
        if (!Takes(Drag) || !IsUnder(focus[0].target, e.pressPosition)) return;
        if (!PointerEvents.Pass<IBeginDrag>(focus[0].target, e)) return;
        // Set only once the source has taken the drag, so OnDrag and OnEndDrag stay silent after a
        // refused start.
        _drag = true;
        Tweens.Fade(_imageMask, 0, dragFadeTime).Unscaled().Id(this);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (Takes(Drag) && _drag) PointerEvents.Pass<IDrag>(focus[0].target, e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (!Takes(Drag) || !_drag) return;
        _drag = false;
        var source = focus[0].target;
        // The event is made to name the source before it is passed on, so that the receivers of
        // the drop and the end find the dragged object in it.
        e.dragged = e.pressed = source;
        // The drop goes out before the end of the drag, while the source has not yet cleaned up. A
        // lost pointer skips the drop, but the source still gets its end.
        var isDropped = !e.isLost && PointerEvents.Pass<IDrop>(GoalOf(e), e);
        PointerEvents.Pass<IEndDrag>(source, e);
        if (isDropped) Finish();
        else Tweens.Fade(_imageMask, _maskAlpha, dragFadeTime).Unscaled().Id(this);
    }

    /// <summary>Keeps a drop from what lies below the mask.</summary>
    public virtual void OnDrop(PointerEvent e) { }

    /// <summary>Hands an event on to the target, and tells whether it took it; with a fixed rectangle to whatever lies below.</summary>
    public bool PassEvent<T>(PointerEvent data) where T : class, IPointerTarget
    {
        // Checks the delay itself, because outside callers do not come through Takes. For a fixed
        // rectangle the result is false even if something below took the event.
        if (!inputValid) return false;
        if (focus[0].target != null) return IsHit(focus[0].target, data) && PointerEvents.Pass<T>(focus[0].target, data);
        PassBelow<T>(data);
        return false;
    }

    private bool Takes(KestUIGuideInputActionType action) => inputValid && !_finish && infoMask?.inputAction == action;

    private void Finish()
    {
        // Set before the callback, which may start the next step: Execute clears the flag, and
        // setting it afterwards would block that step.
        _finish = true;
        onLeave?.Invoke();
    }

    private void PassBelow<T>(PointerEvent e) where T : class, IPointerTarget
    {
        // Works on a copy, since a handler may trigger another hit test that refills the buffer
        // during the loop. Masks are skipped so that the event does not come back here; the first
        // taker ends the search.
        foreach (var hit in HitsAt(e.position).ToArray())
            if (hit.target.Get<KestUIGuideMask>() == null && PointerEvents.Pass<T>(hit.target, e)) return;
    }

    /// <summary>What takes the drop; null beside the place that is asked for.</summary>
    private SceneObject? GoalOf(PointerEvent e)
    {
        var goal = focus[1];
        // Without a choice only the goal's own target counts; with one, the first drop taker at or
        // below the choice in the tree.
        if (goal.choice == null) return IsHit(goal.target, e) ? goal.target : null;
        foreach (var hit in HitsAt(e.position))
            if (PointerEvents.TakerOf<IDrop>(hit.target) is { } taker && IsPartOf(taker, goal.choice)) return taker;
        return null;
    }

    private bool IsHit(SceneObject? target, PointerEvent e) => IsUnder(target, e.position);

    /// <summary>Whether the target, or anything below it in the tree, lies under a point of the screen.</summary>
    private bool IsUnder(SceneObject? target, Vector2 point)
    {
        foreach (var hit in HitsAt(point))
            if (IsPartOf(hit.target, target)) return true;
        return false;
    }

    private static bool IsPartOf(SceneObject part, SceneObject? whole)
    {
        // Climbs from the hit object to the root, so a hit on a button's label counts for the
        // button. A null whole matches nothing.
        for (var at = part; at != null; at = at.parent)
            if (at == whole) return true;
        return false;
    }

    private List<PointerHit> HitsAt(Vector2 point)
    {
        hits.Clear();
        PointerEvents.HitAll(point, hits);
        return hits;
    }
}
