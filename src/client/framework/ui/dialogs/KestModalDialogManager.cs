namespace Game;

/// <summary>
/// Opens dialogs by name, each above the last, and closes them with a code that chooses the callbacks to run.
/// Wherever a dialog is meant, the dialog itself, its name or its id will do; an exit without a code uses the dialog's own.
/// </summary>
public class KestModalDialogManager : Component
{
    /// <summary>The time that a dialog may take to come and to go.</summary>
    public const float showHideAnimTime = 0.25f;

    public const string MESSAGEBOX_OK = "MessageBoxOK";
    public const string MESSAGEBOX_YES_NO = "MessageBoxYesNo";

    [Authored] public string msgBoxResPath = "GUI/MessageBox";
    [Authored] public string msgBoxABPath = "GUI/MessageBox";

    /// <summary>Holds the dialogs that are shown.</summary>
    [Authored] public SceneObject panelMDShown = null!;

    /// <summary>Keeps the others for the next time.</summary>
    [Authored] public SceneObject panelMDTemplate = null!;

    /// <summary>Off for one that belongs to a part of a scene only.</summary>
    [Authored] public bool global = true;

    /// <summary>The open dialogs; the last is on top.</summary>
    public readonly LinkedList<KestModalDialog> callStack = [];

    static KestModalDialogManager() => Engine.OnReset(() => instance = null);

    public static KestModalDialogManager? instance { get; private set; }

    /// <summary>Whether any dialog is open.</summary>
    public static bool inModel => instance != null && instance.callStack.Count > 0;

    protected override void OnCreate()
    {
        if (global) instance = this;
        sceneObject.localPosition = Vector3.zero;
        foreach (var child in panelMDTemplate.children) child.SetActive(false);
    }

    /// <summary>Null when there is no such dialog. Callbacks are to be added afterwards.</summary>
    public KestModalDialog? Show(string name)
    {
        var box = Stored(name).Living() ?? Load(name, panelMDShown);
        if (box == null) return null;
        box.SetParent(panelMDShown, keepWorld: false);
        box.localPosition = Vector3.zero;
        box.SetLastSibling();
        var dialog = box.GetOrAdd<KestModalDialog>();
        dialog.Reset(this);
        dialog._Enter();
        if (dialog.onShow is { } show) show(dialog, showHideAnimTime);
        else dialog.Show(showHideAnimTime);
        callStack.AddLast(dialog);
        DoubleClick.End();
        return dialog;
    }

    /// <summary>The object of a dialog that isn't shown.</summary>
    public SceneObject? Get(string name, bool inShown)
    {
        if (inShown) return null;
        if (Stored(name) is { } stored) return stored;
        if (Load(name, panelMDTemplate) is not { } loaded) return null;
        loaded.SetActive(false);
        return loaded;
    }

    private SceneObject? Stored(string name)
    {
        foreach (var child in panelMDTemplate.children)
            if (child.name == name) return child;
        return null;
    }

    private SceneObject? Load(string name, SceneObject parent)
    {
        var template = KestResourceManager.instance.Living()?.LoadAsset<SceneObject>(msgBoxABPath, name)
            ?? KestResourceLoad.LoadAsset<SceneObject>($"{msgBoxResPath}/{name}");
        if (template == null)
        {
            EngineLog.Error($"Load MessageBox fail: {name}", this);
            return null;
        }
        var box = SceneObject.Instantiate(template, parent);
        box.name = name;
        if (box.Get<KestModalDialogPopup>() is null) box.GetOrAdd<UIRect>().Fill();
        box.localScale = Vector3.one;
        return box;
    }

    /// <summary>Closes the one on top, whoever asks.</summary>
    public void Exit(ModalDialogExitCode code)
    {
        if (callStack.Last is { } top) Leave(top.Value, code);
    }

    /// <summary>Closes a dialog if it is on top.</summary>
    public bool Exit(object who, ModalDialogExitCode? code = null) => IsTop(who) && Leave(callStack.Last!.Value, code);

    /// <summary>Closes a dialog wherever it is; those above stay.</summary>
    public bool ExitForce(object who, ModalDialogExitCode? code = null) => Find(who) is { } dialog && Leave(dialog, code);

    /// <summary>Closes a dialog, and before it all that are above it.</summary>
    public bool ExitIncludeAbove(object who, ModalDialogExitCode? code = null)
    {
        if (Find(who) is not { } dialog) return false;
        // A callback may close the dialog itself; those below it aren't meant.
        while (callStack.Contains(dialog) && !IsTop(dialog)) Leave(callStack.Last!.Value);
        return Exit(dialog, code);
    }

    /// <summary>Closes a dialog if it is on top, and then all pop-ups that come to light below it.</summary>
    public bool ExitPopup(KestModalDialog dialog, ModalDialogExitCode? code = null)
    {
        if (!Exit(dialog, code)) return false;
        ExitAllPopup();
        return true;
    }

    /// <summary>Closes the pop-ups on top, down to the first other dialog.</summary>
    public void ExitAllPopup()
    {
        while (callStack.Last is { Value: KestModalDialogPopup popup }) Leave(popup);
    }

    /// <summary>Closes all, those too that callbacks open meanwhile.</summary>
    public void ExitAll(bool enableExitCallback, bool showAnim)
    {
        while (callStack.Last is { } top) Leave(top.Value, null, enableExitCallback, showAnim);
    }

    public void ExitAll(ModalDialogExitCode code, bool enableExitCallback)
    {
        while (callStack.Last is { } top) Leave(top.Value, code, enableExitCallback, showAnim: false);
    }

    /// <summary>Closes what may show the data of a login that has been replaced.</summary>
    internal void ExitOutdated()
    {
        while (callStack.LastOrDefault(dialog => !dialog.outlastsLogin).Living() is { } top) Leave(top, null, enableExitCallback: false);
    }

    public bool IsInShown(object who) => Find(who) is not null;

    public KestModalDialog? Find(object who)
    {
        foreach (var dialog in callStack)
            if (Is(dialog, who)) return dialog;
        return null;
    }

    public bool IsTop(object who) => callStack.Last is { } top && Is(top.Value, who);

    private static bool Is(KestModalDialog dialog, object who) => who switch
    {
        KestModalDialog other => ReferenceEquals(dialog, other),
        string name => dialog.name == name,
        _ => who.Equals(dialog.id),
    };

    private bool Leave(KestModalDialog dialog, ModalDialogExitCode? code = null, bool enableExitCallback = true, bool showAnim = true)
    {
        callStack.Remove(dialog);
        dialog.exitCode = code ?? dialog.defaultExitCode;
        var time = showAnim ? showHideAnimTime : 0;
        if (dialog.onHide is { } hide) hide(dialog, time);
        else dialog.Hide(time);
        if (showAnim && dialog.hideAnimDelay > 0) Tweens.Call(dialog.hideAnimDelay, () => Finish(dialog, enableExitCallback)).Unscaled();
        else Finish(dialog, enableExitCallback);
        return true;
    }

    private void Finish(KestModalDialog dialog, bool enableExitCallback)
    {
        if (dialog == null) return;
        dialog.sceneObject.SetParent(panelMDTemplate, keepWorld: false);
        dialog._Leave();
        // A callback may open the same dialog again, for another caller.
        var byCode = dialog.callDict.GetValueOrDefault(dialog.exitCode);
        var exit = dialog.exitCall;
        var close = dialog.closeCall;
        if (enableExitCallback)
        {
            byCode?.Invoke(dialog);
            exit?.Invoke(dialog);
        }
        close?.Invoke(dialog);
    }

    /// <summary>The manager of the part of the scene in which an object stands, or else the global one.</summary>
    internal static KestModalDialogManager? NearestTo(SceneObject place) =>
        place.GetInParents<KestModalDialogManager>() ?? instance.Living();

    public static KestModalDialog? ShowWindow(string name) => instance.Living()?.Show(name);

    public static KestMessageBox? ShowWindow_MessageBoxOK() => ShowMessageBox(MESSAGEBOX_OK);
    public static KestMessageBox? ShowWindow_MessageBoxYesNo() => ShowMessageBox(MESSAGEBOX_YES_NO);
    private static KestMessageBox? ShowMessageBox(string name) => ShowWindow(name) is KestMessageBox box ? box.Init() : null;

    /// <summary>Shows a dialog with these callbacks and no others.</summary>
    public static SceneObject? ShowOld(string name, Dictionary<ModalDialogExitCode, ModalDialogExitCallback> callbacks)
    {
        if (ShowWindow(name) is not { } dialog) return null;
        dialog.callDict = callbacks;
        return dialog.sceneObject;
    }

    public static void ExitWindow(ModalDialogExitCode code) => instance.Living()?.Exit(code);
    public static bool ExitWindow(object who, ModalDialogExitCode code) => instance != null && instance.Exit(who, code);
    public static bool ExitWindowIncludeAbove(object who, ModalDialogExitCode code) =>
        instance != null && instance.ExitIncludeAbove(who, code);
    public static bool ExitWindowForce(object who, ModalDialogExitCode code) => instance != null && instance.ExitForce(who, code);
    public static void ExitAllWindow() => instance.Living()?.ExitAll(enableExitCallback: false, showAnim: true);
    public static void ExitAllWindow(ModalDialogExitCode code) => instance.Living()?.ExitAll(code, enableExitCallback: false);

    public static bool IsWindowInShown(object who) => instance != null && instance.IsInShown(who);
    public static bool FindWindow(object who) => IsWindowInShown(who);
    public static bool IsTopWindow(object who) => instance != null && instance.IsTop(who);
}
