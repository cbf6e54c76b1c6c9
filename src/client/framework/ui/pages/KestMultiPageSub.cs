/*
 * Shows and hides a page, at once or by fading its CanvasGroup. The page itself is the id of its
 * tweens, so a new Show or Hide stops the fade before it, and MultiPageFrame can end one early.
 * ChangeTo runs the two in turn: the new page's Show starts only when this page's Hide is done.
 */
namespace Game;

/// <summary>One page of a frame with tabs; it fades in and out.</summary>
public class KestMultiPageSub : Component
{
    private const float shortestFadeIn = 0.00001f;
    private const float shortestFadeOut = 0.0001f;

    [Authored] public CanvasGroup? canvasGroup;

    /// <summary>The seconds of a fade.</summary>
    [Authored] public float time = 0.1f;

    public Action? onShow;
    public Action? onHide;

    protected override void OnCreate() => canvasGroup = sceneObject.Get<CanvasGroup>();

    public virtual void OnShow() => onShow?.Invoke();

    public virtual void OnHide()
    {
        Tweens.Kill(this);
        onHide?.Invoke();
    }

    public virtual void Hide(bool fade, Action? action = null)
    {
        var group = StopFading();
        // With a time of 0.0001 or less the page goes at once, and the action runs before Hide
        // returns.
        if (fade && time > shortestFadeOut)
        {
            Tweens.Fade(group, 0, time).From(1).Unscaled().Id(this).OnDone(() => EndFadeOut(action));
            return;
        }
        sceneObject.SetActive(false);
        OnHide();
        action?.Invoke();
    }

    private void EndFadeOut(Action? then)
    {
        OnHide();
        sceneObject.SetActive(false);
        then?.Invoke();
    }

    public virtual void Show(bool fade)
    {
        var group = StopFading();
        var fades = fade && time > shortestFadeIn;
        // Without a fade alpha must be set to 1, since an earlier fade-out may have left it at 0.
        group.alpha = fades ? 0 : 1;
        sceneObject.SetActive(true);
        OnShow();
        if (fades) Tweens.Fade(group, 1, time).Unscaled().Id(this);
    }

    public void ChangeTo(KestMultiPageSub newSub, bool fade) => Hide(fade, () => newSub.Show(fade));

    private CanvasGroup StopFading()
    {
        Tweens.Kill(this);
        if (canvasGroup == null) canvasGroup = sceneObject.GetOrAdd<CanvasGroup>();
        return canvasGroup;
    }
}
