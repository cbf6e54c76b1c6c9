using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Tells the player why the start has ended, and lets him try again.</content>
public sealed partial class QXFirstLoading
{
    private const int longestErrorMsg = 320;

    /// <summary>Opens the dialog that begins the start anew; the reason chooses its texts.</summary>
    public static void ResetFirstLoading(string reason, string? errorMsg = null)
    {
        LoadingAnalyticsEvent($"errorReset_{reason}");
        if (errorMsg?.Length > longestErrorMsg) errorMsg = $"{errorMsg[..longestErrorMsg]}\n...";
        var message = string.IsNullOrEmpty(errorMsg)
            ? KestLocalization.GetUI("InitUI", $"ResetText_{reason}")
            : KestLocalization.FormatUIType("InitUI", $"ResetText_{reason}", errorMsg);
        ShowBox(reason == "Init" ? "MessageBoxFirstLoadingReset2" : "MessageBoxFirstLoadingReset")
            .ShowMsgWithText(message)
            .ShowLabelWithText(KestLocalization.GetUI("InitUI", $"ResetTitle_{reason}"))
            .SetExitCallback(ModalDialogExitCode.Ok, _ => ScreenLoading.GotoFirstLoading(async: false));
    }

    private static KestMessageBox ShowBox(string name) => (KestMessageBox)KestModalDialogManager.ShowWindow(name)!;
    private static string ErrorText(string key) => KestLocalization.Get("InitError", key);
    private static string Red(string text) => $"<color=#FF0000FF>{text}</color>";
    private static string RedReason(int rspCode) => Red(RspCodeBasic.GetMsg(rspCode));

    /// <summary>Ends the start; the text stays on the screen.</summary>
    private static void Stop(string text)
    {
        stateDesc = text;
        isGameStartError = true;
    }

    private static void StopAndOfferReset(string errorKey, string reason, string? errorMsg = null)
    {
        Stop(ErrorText(errorKey));
        ResetFirstLoading(reason, errorMsg);
    }

    /// <summary>Steps the stages; whatever they throw ends in a dialog, so that no start leaves the player before a dead screen.</summary>
    private static IEnumerator<Wait> Guard(IEnumerable<Wait> stages)
    {
        using var waits = stages.GetEnumerator();
        // Without a screen the start has just been asked to begin anew, and this one ends with its scene.
        while (QXFirstLoadingUIPanel.isShown && Advance(waits)) yield return waits.Current;
    }

    private static bool Advance(IEnumerator<Wait> waits)
    {
        try
        {
            return waits.MoveNext();
        }
        catch (Exception error)
        {
            KestLog.Error($"FirstLoad error: {error.Message}", error.StackTrace);
            var reason = error is IOException or UnauthorizedAccessException or InvalidDataException ? "Storage" : "Fault";
            StopAndOfferReset(reason, reason, error.Message);
            return false;
        }
    }
}
