namespace Game;

/// <summary>Shows and hides the panel behind the page label bars as a whole; it begins hidden.</summary>
public sealed class LobbyPageLabelBarAnim : Component
{
    private const float usualTime = 0.25f;

    [Authored] public UIRect panelLabelBars = null!;

    /// <summary>On: it fades. Off: it sinks by its own height.</summary>
    [Authored] public bool fadeOrMove;

    private float orignY;

    static LobbyPageLabelBarAnim() => Engine.OnReset(() => instance = null);

    public static LobbyPageLabelBarAnim? instance { get; private set; }

    protected override void OnCreate()
    {
        instance = this;
        orignY = panelLabelBars.anchoredPosition.y;
        Animate(isShown: false, 0, 0).Complete();
    }

    public void Show(float time, float delay) => Animate(isShown: true, time, delay);
    public void Hide(float time, float delay) => Animate(isShown: false, time, delay);

    private Tween Animate(bool isShown, float time, float delay)
    {
        if (time < 0) time = usualTime;
        Tweens.Kill(this);
        var way = fadeOrMove
            ? Tweens.Fade(panelLabelBars.sceneObject.GetOrAdd<CanvasGroup>(), isShown ? 1 : 0, time)
            : Tweens.MoveAnchoredY(panelLabelBars, isShown ? orignY : orignY - panelLabelBars.height, time);
        return way.Delay(delay).Unscaled().Id(this);
    }
}
