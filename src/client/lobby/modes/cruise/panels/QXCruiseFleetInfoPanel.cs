/*
 * Fills a panel with the cruise fleet of a given player, who may also be a computer opponent. Init
 * stores whose fleet it is, builds the slot cells if their template has changed, and has _SetUnits
 * fill them. The fleet itself isn't stored but looked up through the stored player and id, so Init
 * has to come before anything that reads it. The score is worked out by _SetScore, which the cells
 * also receive as a callback.
 */
namespace Game;

/// <summary>Shows any participant's cruise fleet: its five slots, its name, its score and the sign of its kind.</summary>
public class QXCruiseFleetInfoPanel : Component
{
    private const int slotCount = DataCruiseFleet.battleCruiseUnitArraySlotCount;

    /// <summary>Has a child for each slot.</summary>
    [Authored] public SceneObject? slotsNode;
    [Authored] public SceneObject prefabUnitGridButton = null!;
    [Authored] public Text? textFleetName;
    [Authored] public Text? textScoreValue;
    [Authored] public Button? buttonFleetTypeIcon;

    protected PlayerData _player = null!;
    protected int _fleetId;

    private readonly List<GenericUnitGridButton> _gridButtons = [];
    /// <summary>
    /// The template that the present cells were made from; cells are kept until wantedCell differs
    /// from it.
    /// </summary>
    private SceneObject? cellTemplate;

    public int curScore { get; private set; }

    /// <summary>
    /// Null when the player has no cruise fleets or none with this id, which the callers have to
    /// allow for.
    /// </summary>
    protected DataCruiseFleet? fleet => _player.cruiseFleets?.Get(_fleetId);
    protected bool isComputer => _player.playerType == PlayerType.Computer;

    protected virtual SceneObject wantedCell => prefabUnitGridButton;

    /// <summary>
    /// A panel without a slots node passes too: it shows name and score but gets no cells.
    /// </summary>
    private bool hasAllSlots => slotsNode == null || slotsNode.children.Count == slotCount;

    public virtual void Init(int fleetId, PlayerData player)
    {
        _fleetId = fleetId;
        _player = player;
        // Comes after the two fields are set, since an override of wantedCell may depend on them.
        if (cellTemplate != wantedCell && hasAllSlots) MakeCells(wantedCell);
        // A computer's fleet takes its icon from its mode, any other from the fleet's id.
        var kind = isComputer && fleet is not null ? $"{fleet.fleetMode}" : $"{fleetId}";
        buttonFleetTypeIcon.Living()?.sceneObject.Get<Image>()!.sprite = IconCacheManager.CommonIcon($"CruiseFleetIcon/{kind}");
        _SetUnits();
    }

    public void OnClickFleetType()
    {
        if (fleet is null) return;
        var text = isComputer
            ? KestLocalization.Get("CruiseFleetPVETypeDesc", fleet.name)
            : KestLocalization.Get("CruiseFleetTypeDesc", $"i{_fleetId}");
        // For these players the fleet's name goes on a line above the description; for others the
        // description stands alone.
        if (_player.playerType is PlayerType.RealPlayer or PlayerType.SimPlayer)
            text = $"{QXUtils.GetCruiseFleetName2l(fleet, _player)}\n{text}";
        QXUIUtils.ShowText(text, buttonFleetTypeIcon.Living()?.sceneObject.uiRect);
    }

    protected override void OnCreate()
    {
        if (!hasAllSlots)
        {
            EngineLog.Error("QXCruiseFleetGridPanel: slotsNode.childCount != QXConst.battleCruiseUnitArraySlotCount", this);
            return;
        }
        buttonFleetTypeIcon.Living()?.clicked.Add(OnClickFleetType);
        textFleetName.Living()?.sceneObject.Get<Button>()?.clicked.Add(OnClickFleetType);
    }

    private void MakeCells(SceneObject template)
    {
        cellTemplate = template;
        foreach (var cell in _gridButtons) Destroy(cell.sceneObject);
        _gridButtons.Clear();
        foreach (var slot in slotsNode.Living()?.children ?? [])
        {
            var cell = SceneObject.Instantiate(template, slot);
            cell.uiRect!.Fill();
            _gridButtons.Add(cell.Get<GenericUnitGridButton>()!);
        }
    }

    private void _SetUnits()
    {
        // A missing fleet is shown just like a locked one.
        if (fleet is not { isLocked: false })
        {
            textFleetName.Living()?.text = KestLocalization.GetUI("Cruise", "FleetLocked");
            textScoreValue.Living()?.text = "";
            foreach (var cell in _gridButtons) cell.ShowEmpty();
            return;
        }
        // Broken fleet data is reported and doesn't stop the panel: cells from the failing slot on
        // keep what they showed, and the score and name are still set.
        try
        {
            foreach (var (slot, cell) in _gridButtons.Index())
                cell.Show(SourceIn(fleet, slot), isCruiseMode: true, _SetScore, OnDriverWindowOpenOrClose);
        }
        catch (Exception error)
        {
            GameClient.SetClientDataLogicError($"QXCruiseFleetInfoPanel.SetUnis: fleetData is invalid :{error.Message}", error.StackTrace);
        }
        _SetScore();
        textFleetName.Living()?.text = QXUtils.GetCruiseFleetName2l(fleet, _player);
    }

    /// <summary>
    /// The first match wins: a custom unit, then a unit by name, then a prefab, else the empty
    /// source. With customUnits of 7 and 0, slot 0 shows custom unit 7, while slot 1 goes on to
    /// units[1].
    /// </summary>
    private QX2GenericSource? SourceIn(DataCruiseFleet fleet, int slot)
    {
        var catalogue = _player.sourceList!;
        // A list shorter than the slots yields 0 here, which counts as no custom unit.
        if (fleet.customUnits.ElementAtOrDefault(slot) is not 0 and var id) return catalogue.GetCustomUnitSource(id);
        if (fleet.units[slot] != "") return catalogue.GetUnitSource(fleet.units[slot]);
        return fleet.prefabUnits?[slot] is { Length: > 0 } prefab ? catalogue.GetPrefabUnitSource(prefab) : QX2GenericSource.EMPTY;
    }

    private void _SetScore()
    {
        // The cache is passed over so that a change made in a cell shows in the score at once.
        curScore = fleet?.GetScore(_player, useCache: false) ?? 0;
        textScoreValue.Living()?.text = Numbers.Text(curScore);
    }

    /// <summary>
    /// Passes the news on to the cruise page if there is one; elsewhere it has no effect.
    /// </summary>
    private static void OnDriverWindowOpenOrClose(bool open) => QXCruisePage.instance.Living()?.OnDriverWindowOpenOrClose(open);
}
