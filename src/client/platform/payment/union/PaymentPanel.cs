namespace Game;

/// <summary>
/// A panel of the payment canvas: it covers its parent, fades in and out, and warns while the game server is out of reach.
/// </summary>
public abstract class PaymentPanel : Component
{
    private CanvasGroup? canvasGroup;
    private SceneObject? panelWarning;

    protected abstract float fadeSeconds { get; }

    protected override void OnCreate()
    {
        canvasGroup = sceneObject.Get<CanvasGroup>();
        panelWarning = sceneObject.Find("MainPanel/Warning");
    }

    protected override void OnStart()
    {
        sceneObject.localScale = Vector3.one;
        sceneObject.GetOrAdd<UIRect>().Fill();
    }

    protected override void OnStep() => panelWarning.Living()?.SetActive(!GameClient.isLoginOK);

    /// <summary>A template may leave any button out.</summary>
    protected Button? Bind(string path, Action click)
    {
        var button = sceneObject.Find(path)?.Get<Button>();
        button.Living()?.clicked.Add(click);
        return button;
    }

    protected void FadeIn()
    {
        sceneObject.SetActive(true);
        sceneObject.localPosition = Vector3.zero;
        if (canvasGroup == null) return;
        canvasGroup.alpha = 0;
        Fade(canvasGroup, isComing: true);
    }

    protected void FadeOut()
    {
        if (canvasGroup == null) sceneObject.SetActive(false);
        else Fade(canvasGroup, isComing: false).OnDone(() => sceneObject.SetActive(false));
    }

    // A panel on its way out takes no clicks, or a double click would order twice.
    private Tween Fade(CanvasGroup group, bool isComing)
    {
        Tweens.Kill(group);
        group.interactable = isComing;
        return Tweens.Fade(group, isComing ? 1 : 0, fadeSeconds).Unscaled();
    }
}
