namespace Game;

/// <summary>Shows the ships of any player as the editor does, but changes nothing. Its data is the player and the id of a ship.</summary>
public class QXUnitViewPage : UnitPage<QXUnitViewUIEvent>
{
    static QXUnitViewPage() => Engine.OnReset(() => instance = null);

    public static QXUnitViewPage? instance { get; private set; }

    /// <summary>The player whose catalogue is made for this page; that of the signed-in player is the lobby's and must stay.</summary>
    private static PlayerData? stranger => QXUnitViewUIEvent.player == QXWorldData.player ? null : QXUnitViewUIEvent.player;

    public override void Hide()
    {
        if (QXUnitViewUIEvent.player is { } player) HideModels(player);
        stranger?.ClearSourceList();
        base.Hide();
    }

    protected override void OnCreate() => instance = this;

    protected override void InitHub() => QXUnitViewUIEvent.Init();

    protected override void Open(object? data)
    {
        _ShowDefaultPageUI();
        var (player, unitId) = data is object[] and [PlayerData owner, int id] ? (owner, id) : (null, 0);
        QXUnitViewUIEvent.player = player;
        stranger?.LoadSourceList();
        ShowUnit(unitId);
    }

    protected override void ShowPanels(SlotLayer slotLayer)
    {
        var showsWhole = slotLayer == SlotLayer.None;
        panelUnitInfo.SetActive(true);
        panelUnitCharPower.SetActive(!showsWhole);
        panelUnitCharAll.SetActive(showsWhole);
        panelUnitName.SetActive(showsWhole);
    }
}
