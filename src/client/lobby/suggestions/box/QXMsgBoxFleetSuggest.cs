namespace Game;

/// <summary>Offers a beginner, before a battle, to raise his fleet and to install new parts; it closes when nothing is left.</summary>
public class QXMsgBoxFleetSuggest : KestModalDialog
{
    public const int maxShowLevel = 15;

    [Authored] public QXFleetSuggestFleetUpgradePanel panelFleetUpgrade = null!;
    [Authored] public QXFleetSuggestPartChangePanel panelPartChange = null!;

    /// <summary>Tells that this is the last level with suggestions.</summary>
    [Authored] public Text levelTips = null!;

    /// <summary>The box has been filled, and hasn't closed itself yet.</summary>
    private new bool shown;

    public static void CheckAndShow()
    {
        if (QXWorldData.playerBase.level > maxShowLevel) return;
        var canUpgrade = QXFleetSuggestFleetUpgradePanel.CheckIsNeedShow();
        var hasParts = QXFleetSuggestPartChangePanel.CheckIsNeedShow();
        if (!canUpgrade && !hasParts) return;
        if (KestModalDialogManager.ShowWindow("MessageBoxFleetSuggest") is not QXMsgBoxFleetSuggest box) return;
        box.Init(false, hasParts);
        box.SetCloseCallback(_ => LobbyPageGuideLabelBar.instance.Living()?.RefreshDirect());
    }

    /// <param name="fleetUpgradeShow">Without effect: the upgrade panel is always there.</param>
    public void Init(bool fleetUpgradeShow, bool partChangeShow)
    {
        panelFleetUpgrade.Init();
        panelPartChange.sceneObject.SetActive(partChangeShow);
        if (partChangeShow) panelPartChange.Init(panelFleetUpgrade);
        else panelPartChange.Clear();
        levelTips.sceneObject.SetActive(QXWorldData.playerBase.level == maxShowLevel);
        levelTips.text = KestLocalization.FormatUIType("FleetSuggest", "MaxShowLevelTips", maxShowLevel);
        shown = true;
    }

    protected override void OnStep()
    {
        base.OnStep();
        if (shown && panelPartChange.IsEmpty() && panelFleetUpgrade.IsEmpty()) shown = !Exit(ModalDialogExitCode.Close);
    }
}
