namespace Game;

/// <summary>Hears that a dialog has closed.</summary>
public delegate void ModalDialogExitCallback(KestModalDialog dialog);

/// <summary>
/// A screen that wants the player's attention or answer; while it is shown the game stands still, unless its template says otherwise.
/// </summary>
public class KestModalDialog : Component
{
    [Authored] public bool changeTimeScale = true;
    [Authored] public float timeScale;
    [Authored] public bool changeGamePause = true;
    [Authored] public bool gamePause = true;

    /// <summary>For exits that name no code.</summary>
    [Authored] public ModalDialogExitCode defaultExitCode = ModalDialogExitCode.Close;

    /// <summary>Time for the dialog to fade away before it is put aside and its callbacks run.</summary>
    [Authored] public float hideAnimDelay;

    /// <summary>A window without any of the player's data stays open when he is signed in again during a battle.</summary>
    [Authored] public bool outlastsLogin;

    /// <summary>The code of the last exit.</summary>
    public ModalDialogExitCode exitCode;

    public Dictionary<ModalDialogExitCode, ModalDialogExitCallback> callDict = [];
    public ModalDialogExitCallback? exitCall;
    public ModalDialogExitCallback? closeCall;

    /// <summary>Sounds for exits in place of the usual ones.</summary>
    public readonly Dictionary<ModalDialogExitCode, string> audioDict = [];

    /// <summary>Take the place of the dialog's own ways to appear and vanish; the number is the time that they may take.</summary>
    public Action<KestModalDialog, float>? onHide;

    public Action<KestModalDialog, float>? onShow;

    /// <summary>Whatever the caller knows the dialog by.</summary>
    public new object? id;

    public bool shown;
    public KestModalDialogManager manager = null!;

    private KestTimeScaleSetting? timeScaleSetting;
    private KestPauseSetting? pauseSetting;
    private bool _closeWait;
    private ModalDialogExitCode _codeForCloseWait;

    public virtual bool isTop => manager.IsTop(this);

    public virtual void Hide(float animTime)
    {
        shown = false;
        sceneObject.SetActive(false);
    }

    public virtual void Show(float animTime)
    {
        shown = true;
        _closeWait = false;
        sceneObject.SetActive(true);
    }

    public virtual bool ExitEx(ModalDialogExitCode code) => Exit(code);
    public virtual bool ExitEx() => Exit();

    /// <summary>Forgets the last caller.</summary>
    public void Reset(KestModalDialogManager manager)
    {
        this.manager = manager;
        _closeWait = false;
        id = null;
        exitCall = null;
        closeCall = null;
        callDict = [];
        audioDict.Clear();
    }

    /// <summary>Exits when the dialog is on top.</summary>
    public bool Exit(ModalDialogExitCode code) => manager.Exit(this, code);

    public bool Exit() => Exit(defaultExitCode);

    /// <summary>Exits and leaves those above open.</summary>
    public bool ExitForce(ModalDialogExitCode code) => manager.ExitForce(this, code);

    public bool ExitForce() => ExitForce(defaultExitCode);
    public bool ExitIncludeAbove(ModalDialogExitCode code) => manager.ExitIncludeAbove(this, code);
    public bool ExitIncludeAbove() => ExitIncludeAbove(defaultExitCode);

    /// <summary>Exits now, or as soon as those above have gone.</summary>
    public bool ExitCloseWait(ModalDialogExitCode code)
    {
        if (isTop) return Exit(code);
        _closeWait = true;
        _codeForCloseWait = code;
        return false;
    }

    public bool ExitCloseWait() => ExitCloseWait(defaultExitCode);

    protected override void OnStep()
    {
        if (_closeWait && shown && isTop) manager.Exit(this, _codeForCloseWait);
    }

    /// <summary>Takes hold of the game's pause and speed.</summary>
    internal void _Enter()
    {
        if (changeGamePause) pauseSetting = KestPauseManager.Set(gamePause);
        if (changeTimeScale) timeScaleSetting = KestTimeScaleManager.Set(timeScale);
    }

    internal void _Leave()
    {
        if (pauseSetting is not null) KestPauseManager.Unset(pauseSetting);
        if (timeScaleSetting is not null) KestTimeScaleManager.Unset(timeScaleSetting);
        (pauseSetting, timeScaleSetting) = (null, null);
    }

    // The game goes on when a scene ends with open dialogs.
    protected override void OnDestroy() => _Leave();

    public KestModalDialog SetId(object id)
    {
        this.id = id;
        return this;
    }

    public KestModalDialog SetExitCallback(ModalDialogExitCode code, ModalDialogExitCallback callback)
    {
        callDict[code] = callDict.GetValueOrDefault(code) + callback;
        return this;
    }

    public KestModalDialog SetExitCallback(ModalDialogExitCode[] codes, ModalDialogExitCallback callback)
    {
        foreach (var code in codes) SetExitCallback(code, callback);
        return this;
    }

    /// <summary>For every exit, whatever its code.</summary>
    public KestModalDialog SetExitCallback(ModalDialogExitCallback callback)
    {
        exitCall += callback;
        return this;
    }

    /// <summary>For every end of the dialog, silent ones too.</summary>
    public KestModalDialog SetCloseCallback(ModalDialogExitCallback callback)
    {
        closeCall += callback;
        return this;
    }

    public KestModalDialog OnHide(Action<KestModalDialog, float>? action)
    {
        onHide = action;
        return this;
    }

    public KestModalDialog OnShow(Action<KestModalDialog, float>? action)
    {
        onShow = action;
        return this;
    }

    public KestModalDialog SetExitAudio(ModalDialogExitCode code, string audio)
    {
        audioDict[code] = audio;
        return this;
    }

    public KestModalDialog GetMD(out KestModalDialog dialog) => dialog = this;
}
