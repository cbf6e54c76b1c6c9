namespace Game;

/// <summary>The page of five against five; its data is the id of the fleet that it shows.</summary>
public sealed class QXP5v5Page : FleetModePage
{
    public const string SubLabel_P5v5FleetView = "P5v5FleetView";
    public const string SubLabel_P5v5FleetEdit = "P5v5FleetEdit";

    public static QXP5v5Page? instance { get => field.Living(); private set; }

    public QXP5v5UnitShow unitShow => goWorldObject!.GetInChildren<QXP5v5UnitShow>(inactive: true)!;

    protected override string viewLabel => SubLabel_P5v5FleetView;
    protected override string editLabel => SubLabel_P5v5FleetEdit;

    protected override void OnCreate() => instance = this;

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        base.Show(subLabel, data, newOpenOrGoBack);
        StartRoutine(AskForAttacks());
    }

    public void OnClickRecords() => P5v5RecordsBox.ShowWindow();

    public void OnClickShop() => QXLobbyMain.pageManager.Show("ShopCruise");

    protected override void OpenEditor(int fleetId, float time) => panelFleetEdit.InitAndShow(GenericType.CustomUnit, fleetId, time);

    // This can wait, and requests that pile up block the player's clicks.
    private IEnumerator<Wait> AskForAttacks()
    {
        yield return Wait.Until(() => !GameClient.isInWaiting);
        // After a lost connection the new login shows the page again.
        if (GameClient.isLoginOK) DataAPI.P5v5Record_GetDefenceNotice().AddRspSucc(TellOfAttacks);
    }

    /// <summary>Tells of new attacks; a player who has left the page meanwhile, or goes into battle, is told the next time.</summary>
    private void TellOfAttacks(IKestRequest answer)
    {
        if (!Alive(this) || !isActiveAndEnabled || ScreenLoading.instance!.curBattleSceneName != "") return;
        var attacks = new DataP5v5RecordList();
        attacks.FillDataFromRsp(answer);
        if (attacks.Count > 0) P5v5RecordsBox.ShowAttacks(attacks);
    }
}
