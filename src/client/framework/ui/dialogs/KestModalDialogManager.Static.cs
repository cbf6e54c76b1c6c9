/*
 * Forwards static calls to the manager held in instance, so callers need no reference to one.
 * ShowWindow opens a dialog through Show and returns it, and callbacks are added to it after that.
 * The exits pass through the manager's own methods to Leave, which takes the dialog off the stack.
 * Without a manager, results are null or false.
 */
namespace Game;

/// <content>The short ways to the global manager; without one they do nothing.</content>
public partial class KestModalDialogManager
{
    public const string MESSAGEBOX_OK = "MessageBoxOK";
    public const string MESSAGEBOX_YES_NO = "MessageBoxYesNo";

    static KestModalDialogManager() => Engine.OnReset(() => instance = null);

    /// <summary>
    /// Set in OnCreate by a manager marked global, so the last one created wins.
    /// </summary>
    public static KestModalDialogManager? instance { get; private set; }

    /// <summary>Whether any dialog is open.</summary>
    public static bool inModel => instance != null && instance.callStack.Count > 0;

    /// <summary>The manager of the part of the scene in which an object stands, or else the global one.</summary>
    internal static KestModalDialogManager? NearestTo(SceneObject place) =>
        place.GetInParents<KestModalDialogManager>() ?? instance.Living();

    public static KestModalDialog? ShowWindow(string name) => instance.Living()?.Show(name);

    public static KestMessageBox? ShowWindow_MessageBoxOK() => ShowMessageBox(MESSAGEBOX_OK);
    public static KestMessageBox? ShowWindow_MessageBoxYesNo() => ShowMessageBox(MESSAGEBOX_YES_NO);
    /// <summary>
    /// Init blanks title and message and gives the buttons their usual labels, since a stored box
    /// still holds its last texts.
    /// </summary>
    private static KestMessageBox? ShowMessageBox(string name) => ShowWindow(name) is KestMessageBox box ? box.Init() : null;

    /// <summary>Shows a dialog with these callbacks and no others.</summary>
    public static SceneObject? ShowOld(string name, Dictionary<ModalDialogExitCode, ModalDialogExitCallback> callbacks)
    {
        if (ShowWindow(name) is not { } dialog) return null;
        // Must follow ShowWindow, because Show resets the dialog and would replace the dictionary.
        // The caller's own dictionary is used, so a later SetExitCallback with a code writes into
        // it.
        dialog.callDict = callbacks;
        return dialog.sceneObject;
    }

    public static void ExitWindow(ModalDialogExitCode code) => instance.Living()?.Exit(code);
    public static bool ExitWindow(object who, ModalDialogExitCode code) => instance != null && instance.Exit(who, code);
    public static bool ExitWindowIncludeAbove(object who, ModalDialogExitCode code) =>
        instance != null && instance.ExitIncludeAbove(who, code);
    public static bool ExitWindowForce(object who, ModalDialogExitCode code) => instance != null && instance.ExitForce(who, code);
    /// <summary>
    /// Each dialog leaves with its default code; only close callbacks run.
    /// </summary>
    public static void ExitAllWindow() => instance.Living()?.ExitAll(enableExitCallback: false, showAnim: true);
    /// <summary>
    /// Skips animation and hideAnimDelay, so close callbacks run before this returns.
    /// </summary>
    public static void ExitAllWindow(ModalDialogExitCode code) => instance.Living()?.ExitAll(code, enableExitCallback: false);

    public static bool IsWindowInShown(object who) => instance != null && instance.IsInShown(who);
    public static bool FindWindow(object who) => IsWindowInShown(who);
    public static bool IsTopWindow(object who) => instance != null && instance.IsTop(who);
}
