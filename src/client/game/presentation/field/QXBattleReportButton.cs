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

    /// <summary>Of the last report, or of the battle's beginning: the button's dialog is made later and outlives the battle.</summary>
    private static DateTime time;

    static QXBattleReportButton() => Engine.OnReset(ResetReportCount);

    public static void ResetReportCount()
    {
        reportCount = 0;
        time = DeviceClock.now;
    }

    protected override void OnCreate() => button.clicked.Add(Report);

    protected override void OnEnable() => button.interactable = reportCount < mostReports;

    private void Report()
    {
        if (DeviceClock.now - time < pause || reportCount >= mostReports)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError, 1);
            return;
        }
        HelperAPI.BattleReport(QXBattle.Debug());
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        KestPopupTextWindow.ShowMsg(KestLocalization.GetUI("DebugReport", "Succ"), popupPoint.position, messageTime);
        time = DeviceClock.now;
        reportCount++;
        button.interactable = reportCount < mostReports;
    }
}
