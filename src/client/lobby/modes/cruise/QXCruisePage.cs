namespace Game;

/// <summary>The page of patrols: one cruise fleet at a time, and the ways to the others, the records and the shop.</summary>
public sealed class QXCruisePage : FleetModePage
{
    public const string SubLabel_CruiseFleetView = "CruiseFleetView";
    public const string SubLabel_CruiseFleetEdit = "CruiseFleetEdit";

    [Authored] public QXCruiseFleetMainListPanel panelFleetList = null!;

    public static QXCruisePage? instance { get => field.Living(); private set; }

    public QXCruiseUnitShow unitShow => goWorldObject!.GetInChildren<QXCruiseUnitShow>(inactive: true)!;

    protected override string viewLabel => SubLabel_CruiseFleetView;
    protected override string editLabel => SubLabel_CruiseFleetEdit;
    protected override int strayData => 0;
    protected override SPageLabelButtonInfo[] labelButtons => [new("UseFuelBox", QXUIUtils.OnClickUseFuelBox, null, QXAudio.UIMenuSwitch)];

    private QXCruiseFleetMainViewPanel view => (QXCruiseFleetMainViewPanel)panelMainView;

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        panelFleetList.Hide(0);
        base.Show(subLabel, data, newOpenOrGoBack);
    }

    public override void Hide()
    {
        base.Hide();
        view.Hide(0);
        view.Free();
    }

    public void ShowCruiseFleetEditPanel(int fleetId, float time)
    {
        panelFleetList.Hide(0);
        ShowFleetEditPanel(fleetId, time);
    }

    /// <summary>Does nothing: the view comes back when the editor is closed.</summary>
    public void ShowCruiseFleetMainViewPanel(int fleetId) { }

    public void OnClickShopCruise() => QXLobbyMain.pageManager.Show("ShopCruise");

    public void OnClickCruisePVPRecord() => QXCruisePVPRecordMainPanel.ShowSubWindow();

    public void OnClickFleetList()
    {
        panelFleetList.Show(0);
        panelFleetList.Init();
    }

    public void OnClickCloseFleetList()
    {
        panelFleetList.Hide(0);
        // The list also raises the ships of the fleet below it.
        view.Init(view.curFleetId);
    }

    protected override void OnCreate() => instance = this;

    protected override void OnStep()
    {
        if (GameClient.isLoginOK && QXWorldData.userState.HasTutorial(TutorialStateName.CruiseModeTip, false))
            QXCruisePVPDefenceNoticeMainPanel.CheckShow();
    }
}
