namespace Game;

/// <summary>The page on which the player fits parts into his ships.</summary>
public class QXUnitEditorPage : UnitPage<QXUnitEditorUIEvent>
{
    public const string pageName = "UnitEditor";

    [Authored] public SceneObject panelPartWarehouse = null!, panelUnitView = null!, panelUnitModelClickable = null!;
    [Authored] public QXUnitEditorPartWarehouseView partWarehouseView = null!;

    /// <summary>The ship that the opener has asked for; -1 for none.</summary>
    public int unitSelect = -1;

    static QXUnitEditorPage() => Engine.OnReset(() => instance = null);

    public static QXUnitEditorPage? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    protected override void OnEnable() => PartRecast.onReloadPartView += OnPartRecast;

    protected override void OnDisable() => PartRecast.onReloadPartView -= OnPartRecast;

    protected override void OnStep() => PlaceModel();

    protected override void InitHub()
    {
        QXUnitEditorUIEvent.Init();
        QXUnitEditorUIEvent.onUnitChange += NoteShip;
    }

    protected override void Open(object? data)
    {
        // A new login opens the page again, perhaps in the middle of a drag.
        QXUnitEditorUIEvent.CancelDrag();
        if (subWindow == PartWarehouseMsgBox.subWindowName)
        {
            // The dialog notes its own name, and closing it has to lead back to the page's main view.
            subWindow = "";
            PartWarehouseMsgBox.ShowSubWindow();
        }
        else _ShowDefaultPageUI();
        if (data is IConvertible id) unitSelect = Convert.ToInt32(id, null);
        if (!QXWorldData.customUnits.Has(unitSelect)) unitSelect = -1;
        QXUnitEditorUIEvent.player = QXWorldData.player;
        PartViewTipsSwitchButton.partViewTipsKind = PartViewTipsKind.Level;
        ShowUnit(unitSelect);
        QXWorldData.player.sourceList!.CustomUnitCreate();
    }

    public override void Hide()
    {
        KestLuaClient.Call("QuestSystem.OnThreeSameSkill", unitSelect);
        unitSelect = -1;
        QXUnitEditorUIEvent.CancelDrag();
        if (QXWorldData.player.sourceList?.CheckSlotSamePart() != true) QXWorldData.customUnits.LazyPush();
        base.Hide();
        HideModels(QXWorldData.player);
    }

    // Parts may have been sold in the sub-window that has just closed.
    public override void SetupSubWindow()
    {
        base.SetupSubWindow();
        partWarehouseView.Reload();
    }

    public void ShowUnitInfo() => ShowPanels(SlotLayer.None);

    public void ShowPartWarehouse(SlotLayer slotLayer) => ShowPanels(slotLayer);

    public void OnClickPartWarehouse()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        PartFitting.SendDesigns();
        PartWarehouseMsgBox.ShowSubWindow();
        NoteShip(QXUnitEditorUIEvent.curUnitId);
    }

    private void OnPartRecast()
    {
        partWarehouseView.Reload();
        foreach (var frame in panelUnitView.GetAllInChildren<QXUnitEditorUnitSlot>()) frame.Refresh();
        QXUnitEditorUIEvent.UnitRecalc();
    }

    /// <summary>Has the way back to this page, and a new login, lead to the ship that was in the dock last.</summary>
    private void NoteShip(int unitId)
    {
        data = unitId;
        LobbyPageManager.instance!.SavePageSubWindowToCallHistory();
    }

    protected override void ShowPanels(SlotLayer slotLayer)
    {
        var showsWhole = slotLayer == SlotLayer.None;
        panelPartWarehouse.SetActive(!showsWhole);
        foreach (var panel in new[] { panelUnitInfo, panelUnitCharAll, panelUnitName, panelUnitModelClickable })
            panel.SetActive(showsWhole);
    }
}
