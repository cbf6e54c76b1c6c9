namespace Game;

/// <summary>Lets the player report a battle in which something is wrong: three times at most, and not too often.</summary>
public sealed class QXBattleReportButton : Component
{
    private const int mostReports = 3;
    private const float messageTime = 3;
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(5);

    [Authored] public Button button = null!;

    /// <summary>Where the thanks appear.</summary>
    [Authored] public SceneObject popupPoint = null!;

    private static int reportCount;
    private DateTime time = DateTime.UtcNow;

    static QXBattleReportButton() => Engine.OnReset(ResetReportCount);

    public static void ResetReportCount() => reportCount = 0;

    protected override void OnCreate() => button.clicked.Add(Report);

    private void Report()
    {
        if (DateTime.UtcNow - time < pause || reportCount >= mostReports)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError, 1);
            return;
        }
        HelperAPI.BattleReport(QXBattle.Debug());
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        KestPopupTextWindow.ShowMsg(KestLocalization.GetUI("DebugReport", "Succ"), popupPoint.position, messageTime);
        time = DateTime.UtcNow;
        button.interactable = ++reportCount < mostReports;
    }
}
