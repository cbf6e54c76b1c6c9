namespace Game;

/// <summary>Shows how the last attack of a cruise fleet on another player has ended.</summary>
public sealed class QXMsgBoxCruisePVPResult : LastBattleBox
{
    private const string template = "MessageBoxCruisePVPResult";

    [Authored] public QXCruisePVPRecordItemPanel pvpRecordPanel = null!;

    public static QXMsgBoxCruisePVPResult? ShowWindow(int fleetId) => Reopen<QXMsgBoxCruisePVPResult>(template)?.Init(fleetId);

    public static void HideWindow() => KestModalDialogManager.ExitWindow(template, ModalDialogExitCode.Close);

    public QXMsgBoxCruisePVPResult Init(int fleetId)
    {
        Await(DataAPI.CruisePVPRecord_GetLastOne(fleetId), "cruisePVPRecord", record => pvpRecordPanel.Init(new(record)));
        return this;
    }
}
