namespace Game;

/// <summary>Base of the panels that slide open at the press of a button, and close at a touch beside them.</summary>
public abstract class SlidingMenu : Component
{
    private protected const float fullyOpen = 0.9999f;
    private const float fullyClosed = 0.0001f;

    /// <summary>Can't be pressed while the panel slides.</summary>
    [Authored] public SceneObject? menuButton;

    /// <summary>Seconds for the whole way.</summary>
    [Authored] public float duration = 0.3f;

    private readonly List<PointerHit> hits = [];
    private float openedAt;

    /// <summary>From 0, closed, to 1, open.</summary>
    public float value { get; private set; }

    /// <summary>The menu is open or opening.</summary>
    public bool isMax { get; private set; }

    private protected UIRect rect => sceneObject.uiRect!;
    private protected virtual bool heedsTouches => true;

    public bool IsInShown() => isMax || value > 0;

    public void Max()
    {
        if (value <= fullyOpen && !isMax) SlideTo(1);
    }

    public void Min()
    {
        if (value >= fullyClosed && isMax) SlideTo(0);
    }

    public void Switch()
    {
        if (isMax) Min();
        else Max();
    }

    private protected abstract void Place(float openness);

    /// <summary>Whether a touch on an object leaves the menu open.</summary>
    private protected virtual bool Spares(SceneObject touched) => touched.GetInParents<SlidingMenu>() == this;

    protected override void OnStart() => Set(0);

    private void Set(float openness)
    {
        value = openness;
        Place(Math.Clamp(openness, 0, 1));
    }

    private void SlideTo(float goal)
    {
        isMax = goal > 0;
        openedAt = Time.unscaledNow;
        AllowButton(false);
        QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch);
        Tweens.Kill(this);
        Tweens.Value(value, goal, Math.Abs(goal - value) * duration, Set).Unscaled().Id(this).OnDone(() => AllowButton(true));
    }

    private void AllowButton(bool isAllowed)
    {
        if (menuButton.Living()?.Get<Button>() is { } button) button.enabled = isAllowed;
    }

    protected override void OnStep()
    {
        if (!isMax || !heedsTouches || DoubleClick.MayHaveBegun(openedAt)) return;
        var touches = PointerEvents.touches;
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].phase != TouchPhase.Began) continue;
            hits.Clear();
            PointerEvents.HitAll(touches[i].position, hits);
            if (!hits.Exists(hit => Spares(hit.target))) Min();
            return;
        }
    }
}
