namespace Game;

/// <summary>
/// Base of what closes a dialog from beside it; for a moment it doesn't, so that the tap that opened the dialog can't close it.
/// </summary>
public abstract class DialogCloser : Component
{
    private const float lockTime = 0.75f;

    [Authored] public ModalDialogExitCode defaultExitCode;

    /// <summary>Without one the nearest, from its own object upwards.</summary>
    [Authored] public KestModalDialog? modalDialog;

    public bool enableClose;

    protected override void OnStart()
    {
        if (modalDialog == null) modalDialog = sceneObject.GetInParents<KestModalDialog>();
    }

    protected override void OnEnable()
    {
        enableClose = false;
        Tweens.Kill(this);
        Tweens.Call(lockTime, () => enableClose = true).Unscaled().Id(this);
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    protected void Close()
    {
        if (!enableClose || (modalDialog != null && !modalDialog.shown)) return;
        DialogSound.Play(modalDialog, defaultExitCode);
        if (modalDialog != null) modalDialog.ExitEx(defaultExitCode);
        else KestModalDialogManager.NearestTo(sceneObject)?.Exit(defaultExitCode);
    }
}
