namespace Game;

/// <summary>A dialog that opens beside what was tapped and closes with the next tap elsewhere.</summary>
public class KestModalDialogPopup : KestModalDialog
{
    private const float revealTime = 0.25f;

    /// <summary>The part that fades; without one the whole.</summary>
    [Authored] public SceneObject? mainPanel;

    /// <summary>The distance that it keeps from the edges of its parent.</summary>
    [Authored] public Vector2 edgePadding;

    /// <summary>How many frames its layouts need until it can be measured.</summary>
    [Authored] public int autoSizeHierarchicalLevelCount = 2;

    [Authored] public bool showFade = true;

    public bool inShown;
    public bool enableClose;

    private Routine? reveal;
    private Tween unlock;
    private bool wasTop;

    protected override void OnCreate()
    {
        if (mainPanel == null) mainPanel = sceneObject;
        sceneObject.GetOrAdd<CanvasGroup>();
    }

    protected override void OnDisable()
    {
        inShown = enableClose = false;
        Tweens.Kill(this);
    }

    public SceneObject GetMainPanel() => mainPanel.Living() ?? sceneObject;

    private CanvasGroup fader => GetMainPanel().GetOrAdd<CanvasGroup>();

    /// <summary>Opens it at a point of the screen, hanging from it in the upper half and standing on it in the lower one.</summary>
    public SceneObject Show(Vector2 screenPoint, bool upperOrDownInScreen)
    {
        inShown = true;
        sceneObject.SetActive(true);
        var rect = sceneObject.uiRect!;
        rect.pivot = new Vector2(0, upperOrDownInScreen ? 1 : 0);
        sceneObject.localPosition = rect.parent!.FromScreen(screenPoint);
        Reveal();
        LockClosing(DoubleClick.time);
        return GetMainPanel();
    }

    /// <summary>Lets it vanish for a change of its content.</summary>
    public void Refresh(Action onHide, float hideTime)
    {
        reveal?.Stop();
        Tweens.Kill(this);
        LockClosing(showFade ? hideTime + DoubleClick.time : DoubleClick.time);
        if (showFade) Tweens.Fade(fader, 0, hideTime).Unscaled().Id(this).OnDone(ChangeAndReveal);
        else ChangeAndReveal();

        void ChangeAndReveal()
        {
            fader.alpha = 0;
            onHide();
            Reveal();
        }
    }

    private void Reveal()
    {
        reveal?.Stop();
        Tweens.Kill(this);
        fader.alpha = 0;
        reveal = StartRoutine(RevealWhenMeasured());
    }

    private IEnumerator<Wait> RevealWhenMeasured()
    {
        for (var i = 0; i < autoSizeHierarchicalLevelCount; i++) yield return Wait.frame;
        ClampToWindow();
        if (showFade) Tweens.Fade(fader, 1, revealTime).Unscaled().Id(this).OnStep(ClampToWindow);
        else fader.alpha = 1;
    }

    private void LockClosing(float seconds)
    {
        enableClose = false;
        unlock.Kill();
        unlock = Tweens.Call(seconds, () => enableClose = inShown).Unscaled();
    }

    public void ClampToWindow() => PopupPlace.Clamp(sceneObject.uiRect!, edgePadding);

    protected override void OnStep()
    {
        base.OnStep();
        // The second press of the double click that has closed the one above isn't meant for this one.
        if (isTop && !wasTop) LockClosing(DoubleClick.time);
        wasTop = isTop;
        if (!inShown || !enableClose || KestUIGuide.holdsPopups || !isTop || !Taps.Outside(sceneObject)) return;
        KestLog.MDebug2(nameof(KestModalDialogPopup), $"{name}: ExitPopup");
        ExitPopup();
    }

    public virtual void ExitPopup() => manager.ExitPopup(this, defaultExitCode);
}
