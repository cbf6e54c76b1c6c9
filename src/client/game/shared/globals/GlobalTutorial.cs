namespace Game;

/// <summary>Keeps windows shut that would lead a new player away from the tutorial.</summary>
public static class GlobalTutorial
{
    private const float hintTime = 3;

    static GlobalTutorial() => Engine.OnReset(Reset);

    public static bool disableAllWindows { get; set; }
    public static HashSet<string> disableWindowNames { get; } = [];

    /// <summary>The windows that stay open in spite of all locks.</summary>
    public static HashSet<string> enableWindowNames { get; } = [];

    public static bool IsWindowDisable(string windowsName) =>
        (disableAllWindows || disableWindowNames.Contains(windowsName))
        && !enableWindowNames.Contains(windowsName)
        && !QXWorldData.userState.tutorialMainFinish;

    /// <summary>Asked by the button that opens a window; when that is locked, a hint at the button says so.</summary>
    public static bool TestWindowDisable(string windowsName, UIRect rt)
    {
        if (!IsWindowDisable(windowsName)) return false;
        var toMiddle = new Vector2(0, KestPopupWindowHelper.IsUpperOrLower(rt) ? -1 : 1);
        KestPopupTextWindow.ShowMsgWithKey("TutorialDisable", KestPopupWindowHelper.GetPopupScreenPoint(rt, toMiddle, 0), hintTime);
        QXAudioPlayer.PlayOneShot(QXAudio.UIError, 1);
        return true;
    }

    /// <summary>Lifts all locks.</summary>
    public static void Reset()
    {
        disableAllWindows = false;
        disableWindowNames.Clear();
        enableWindowNames.Clear();
    }
}
