/*
 * Runs the folding and unfolding of one panel as a set of tweens that share this component as
 * their Id. The button leads to Show, a touch seen in OnStep leads to Hide, and both go through
 * Begin and Wipe. The flag shown turns at the start of a movement, while isAni stays set until the
 * wipe ends. So Show waits for a fold to finish, but Hide may break into an unfolding.
 */
namespace Game;

/// <summary>A panel that a button unfolds out of growing dots, its rows one after another; any touch folds it again.</summary>
public sealed class WindowShowWithEffect : Component
{
    private const float fullFade = 2.5f;
    private const float arrowTime = 1;

    [Authored] public Button buttonShow = null!;
    [Authored] public SceneObject panel = null!;
    [Authored] public Material panelMaterial = null!;
    [Authored] public Image arrow = null!;
    [Authored] public List<CanvasGroup> canvasGroups = [];
    [Authored] public float showTime = 0.3f;
    [Authored] public float delayTime = 0.2f;

    /// <summary>The time from one row to the next.</summary>
    [Authored] public float listTime = 0.02f;

    private bool isAni;

    private float shownAt;

    public bool shown { get; private set; }

    protected override void OnCreate() => buttonShow.clicked.Add(Show);

    protected override void OnEnable()
    {
        // Starts folded whatever was under way before; an isAni left set would make Show refuse.
        isAni = shown = false;
        Tweens.Kill(this);
        panel.SetActive(false);
        arrow.sceneObject.localScale = Vector3.one;
    }

    protected override void OnStep()
    {
        // The second tap of a double click on the button must not fold the panel just opened.
        if (Taps.begun is not null && !DoubleClick.MayHaveBegun(shownAt)) Hide();
    }

    private void Show()
    {
        if (isAni || shown) return;
        shownAt = Time.unscaledNow;
        Begin(shows: true, arrowTime);
        panel.SetActive(true);
        Wipe(0, fullFade);
        // Row 3 starts after 0.2 + 0.02 * 3 = 0.26 seconds with the default times.
        for (var i = 0; i < canvasGroups.Count; i++) Own(Tweens.Fade(canvasGroups[i], 1, showTime).From(0).Delay(delayTime + listTime * i));
    }

    public void Hide()
    {
        if (!shown) return;
        Begin(shows: false, showTime);
        Wipe(fullFade, 0).Delay(delayTime).OnDone(() => panel.SetActive(false));
        // Counts from the end: of five rows, row 4 fades first and row 0 last.
        for (var i = 0; i < canvasGroups.Count; i++) Own(Tweens.Fade(canvasGroups[^(i + 1)], 0, showTime).From(1).Delay(listTime * i));
    }

    private void Begin(bool shows, float turnTime)
    {
        shown = shows;
        isAni = true;
        Tweens.Kill(this);
        Own(Tweens.ScaleY(arrow.sceneObject, shows ? -1 : 1, turnTime));
    }

    private Tween Wipe(float from, float to)
    {
        // Set at once, since a delayed wipe changes nothing until it starts.
        SetFade(from);
        return Own(Tweens.Value(from, to, showTime, SetFade)).OnDone(() => isAni = false);
    }

    private void SetFade(float fade) => panelMaterial.SetFloat("_HalftoneFade", fade);

    private Tween Own(Tween tween) => tween.Unscaled().Id(this);

    protected override void OnDestroy() => Tweens.Kill(this);
}
