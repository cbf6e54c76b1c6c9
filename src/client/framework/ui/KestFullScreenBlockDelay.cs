using Game;

namespace KestUI;

/// <summary>Blocks the whole screen at once, but shows that only after a while, so that short waits don't flash.</summary>
public class KestFullScreenBlockDelay : Component
{
    [Authored] public SceneObject? viewDelayShow { get; set; }
    [Authored] public float delayTime { get; set; } = 1;
    [Authored] public float fadeTime { get; set; } = 0.2f;

    public bool shown { get; private set; }
    private CanvasGroup? view => viewDelayShow.Living()?.Get<CanvasGroup>().Living();

    protected override void OnCreate()
    {
        var rect = sceneObject.uiRect!;
        sceneObject.localPosition = default;
        rect.offsetMin = default;
        rect.offsetMax = default;
        if (!shown) sceneObject.SetActive(false);
    }

    /// <summary>Negative times stand for the block's own.</summary>
    public void Show(float alpha, bool hard, float fadeTime = -1, float delayTime = -1)
    {
        if (shown) return;
        Tweens.Kill(this);
        shown = true;
        sceneObject.SetActive(true);
        if (viewDelayShow != null) viewDelayShow.SetActive(hard);
        if (view == null) return;
        view.alpha = hard ? alpha : 0;
        if (!hard) FadeTo(alpha, fadeTime, delayTime).OnStart(() => viewDelayShow!.SetActive(true));
    }

    public void Hide(bool hard, float fadeTime = -1, float delayTime = -1)
    {
        if (!shown) return;
        shown = false;
        Tweens.Kill(this);
        // A wait that nobody has seen has nothing to fade, and would only swallow the next click.
        if (hard || view == null || view.alpha == 0) sceneObject.SetActive(false);
        else FadeTo(0, fadeTime, delayTime).OnDone(() => sceneObject.SetActive(false));
    }

    private Tween FadeTo(float alpha, float fadeTime, float delayTime)
    {
        var seconds = fadeTime < 0 ? this.fadeTime : fadeTime;
        var delay = delayTime < 0 ? this.delayTime : delayTime;
        var fade = Tweens.To(view!, group => group.alpha, (group, value) => group.alpha = value, alpha, seconds);
        return fade.Delay(delay).Unscaled().Id(this);
    }
}
