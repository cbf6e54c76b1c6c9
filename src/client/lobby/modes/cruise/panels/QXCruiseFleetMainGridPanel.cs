using KestNetwork;
using KestUI;

namespace Game;

/// <summary>The row of one of the player's fleets in their list; it unfolds to show its orders.</summary>
public sealed class QXCruiseFleetMainGridPanel : QXCruiseFleetInfoPanel, IPointerClick
{
    private const float unfoldedBy = 150;
    private const float unfoldTime = 0.2f;
    private const float foldTime = 0.1f;

    /// <summary>Tells what unlocks a locked fleet.</summary>
    [Authored] public InlineText textState = null!;

    /// <summary>Folds and unfolds the row.</summary>
    [Authored] public Button buttonOperation = null!;

    /// <summary>Stands in that one's place while the fleet has battles left.</summary>
    [Authored] public SceneObject buttonBattle = null!;
    [Authored] public KestNetButton buttonSail = null!;
    [Authored] public KestNetButton buttonReturn = null!;
    [Authored] public KestNetButton buttonEdit = null!;

    /// <summary>Fleets need no supplies, so these only have the row look at its fleet again.</summary>
    [Authored] public KestNetButton? buttonAddSupply, buttonAddSupply10;

    private float foldedHeight;
    private bool _isMax;
    private Color _orignColor;
    private QXCruiseFleetMainListPanel _panelList = null!;

    private UIRect rect => sceneObject.uiRect!;
    private Text operationText => buttonOperation.sceneObject.GetInChildren<Text>(inactive: true)!;

    public void Init(int fleetId, PlayerData player, QXCruiseFleetMainListPanel panelList)
    {
        _panelList = panelList;
        _isMax = false;
        Tweens.Kill(rect);
        rect.height = foldedHeight;
        Init(fleetId, player);
        _SetState();
    }

    /// <summary>Folds the row; false when it was folded.</summary>
    public bool Min()
    {
        if (!_isMax) return false;
        _isMax = false;
        Resize(foldedHeight, foldTime, delay: 0);
        return true;
    }

    public void OnClickEdit(KestButton button) => QXCruisePage.instance!.ShowCruiseFleetEditPanel(_fleetId, FleetModePage.switchTime);
    public void OnClickSail(KestButton button) => Order(fleet => fleet.DTRL_Sail());
    public void OnClickReturn(KestButton button) => Order(fleet => fleet.DTRL_Return());
    public void OnClickAddSupply(KestButton button) => _SetState();
    public void OnClickAddSupply10(KestButton button) => _SetState();

    /// <summary>Does nothing: battles begin in the view of the fleet.</summary>
    public void OnClickBattle() { }

    public void OnPointerClick(PointerEvent e) => _panelList.MinAll(but: null);

    protected override void OnCreate()
    {
        base.OnCreate();
        foldedHeight = rect.height;
        _orignColor = operationText.color;
        buttonOperation.clicked.Add(OnClickOperation);
        buttonEdit.AddListener(OnClickEdit);
        buttonSail.AddListener(OnClickSail);
        buttonReturn.AddListener(OnClickReturn);
        buttonAddSupply.Living()?.AddListener(OnClickAddSupply);
        buttonAddSupply10.Living()?.AddListener(OnClickAddSupply10);
    }

    private void _SetState()
    {
        var isOpen = fleet is { isLocked: false };
        slotsNode!.SetActive(isOpen); // the condition stands in their place
        textState.text = isOpen ? "" : $"<size=28>{KestLocalization.GetUI("Cruise", $"FleetLockCondition{_fleetId}")}</size>";
        buttonOperation.interactable = isOpen;
        operationText.color = isOpen ? _orignColor : Color.grey;
        buttonBattle.SetActive(isOpen && fleet!.battleCount > 0);
        buttonOperation.sceneObject.SetActive(!buttonBattle.activeSelf);
        buttonSail.sceneObject.SetActive(fleet is { isReady: true, isInCruising: false });
        buttonReturn.sceneObject.SetActive(fleet is { isReady: true, isInCruising: true });
        buttonEdit.sceneObject.SetActive(fleet is { isInCruising: false });
    }

    private void OnClickOperation()
    {
        if (Min()) return;
        _isMax = true;
        Resize(foldedHeight + unfoldedBy, unfoldTime, delay: _panelList.MinAll(but: this) ? foldTime : 0);
    }

    /// <summary>The rows below move with its foot.</summary>
    private void Resize(float height, float time, float delay)
    {
        Tweens.Kill(rect);
        Tweens.To(rect, static row => row.height, static (row, value) => row.height = value, height, time).Delay(delay).Unscaled();
    }

    private void Order(Action<DataCruiseFleet> order)
    {
        if (fleet is not null && !DataCruiseFleetList.isInSettle) order(fleet);
        Min();
        _SetState();
    }
}
