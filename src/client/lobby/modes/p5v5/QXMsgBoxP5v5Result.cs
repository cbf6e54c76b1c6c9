namespace Game;

/// <summary>Shows how the last attack of a fleet of five against five has ended.</summary>
public sealed class QXMsgBoxP5v5Result : LastBattleBox
{
    private const string dialog = "MessageBoxP5v5Result";

    /// <summary>By fleet, the result that the player hasn't closed yet.</summary>
    private static readonly Dictionary<int, DataP5v5Record> cacheRecords = [];

    [Authored] public QXP5v5RecordItemPanel pvpRecordPanel = null!;
    [Authored] public SceneObject winPanel = null!;
    [Authored] public SceneObject losePanel = null!;

    private int fleetId = -1;

    static QXMsgBoxP5v5Result() => Engine.OnReset(cacheRecords.Clear);

    public static QXMsgBoxP5v5Result? ShowWindow(int fleetId, bool fromCache) =>
        Reopen<QXMsgBoxP5v5Result>(dialog)?.Init(fleetId, fromCache);

    public static void HideWindow() => KestModalDialogManager.ExitWindow(dialog, ModalDialogExitCode.Close);

    /// <summary>The attack of a player who was signed in before doesn't count.</summary>
    public static bool HasCache(int fleetId) => cacheRecords.GetValueOrDefault(fleetId) is { isOffenceOrDefence: true };

    public QXMsgBoxP5v5Result Init(int fleetId, bool fromCache)
    {
        this.fleetId = fleetId;
        // A new login closes it without this, and the result comes back.
        SetExitCallback(_ => Forget());
        if (fromCache && cacheRecords.TryGetValue(fleetId, out var cached))
        {
            rwController!.SkipAndShow();
            Fill(cached);
        }
        Await(DataAPI.P5v5Record_GetLastOne(fleetId), "p5v5Record", record =>
        {
            cacheRecords[fleetId] = new DataP5v5Record(record);
            Fill(cacheRecords[fleetId]);
        });
        return this;
    }

    public void OnClickClose()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
    }

    private void Forget()
    {
        cacheRecords.Remove(fleetId);
        fleetId = -1;
        pvpRecordPanel.Free();
    }

    private void Fill(DataP5v5Record record)
    {
        pvpRecordPanel.Init(record);
        winPanel.SetActive(record.isWin);
        losePanel.SetActive(!record.isWin);
    }
}
