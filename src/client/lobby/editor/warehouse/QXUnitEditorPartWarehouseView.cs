/*
 * Lists uninstalled parts of the chosen layer in a grid of pages. A change of layer or filter
 * arrives at OnSlotLayerChange, which collects the parts and shows them; the cells and the drop
 * target call Reload after a part has moved. Both fill _parts first, as the grid takes its count
 * from there and OnItemShow its entries.
 */
namespace Game;

/// <summary>The parts that are on no ship and fit the editor's layer, a page at a time.</summary>
public class QXUnitEditorPartWarehouseView : KestPageGridView, IKestSceneInit
{
    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public Text textCapacity = null!;

    /// <summary>Seen while no part passes.</summary>
    [Authored] public SceneObject panelEmpty = null!;

    private List<DataPart> _parts = [];
    private SlotLayer _slotLayer = SlotLayer.None;

    /// <summary>
    /// Turning the page in a drag would give the dragged button another part.
    /// </summary>
    protected override bool canTurn => !QXUnitEditorUIEvent.inDragging;

    public void SceneInit() => QXUnitEditorUIEvent.onSlotLayerChange += OnSlotLayerChange;

    public void OnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        // Compared before the field is overwritten. None is stored too, so Weapon, None, Weapon
        // resets the filters and fades in again, while Weapon twice in a row, as after a filter
        // change, keeps them.
        var isAnother = slotLayer != _slotLayer;
        _slotLayer = slotLayer;
        if (slotLayer == SlotLayer.None) return;
        if (isAnother) PartListViewSubFilterListPanel.Reset();
        _GetParts();
        ShowView(_parts.Count);
        _UpdateState();
        if (isAnother) Appear(canvasGroup);
    }

    /// <summary>Collects the parts again, and stays on its page.</summary>
    public void Reload()
    {
        if (_slotLayer == SlotLayer.None) return;
        _GetParts();
        ReloadView(_parts.Count);
        _UpdateState();
    }

    /// <summary>
    /// Redraws the cells from the list as it is; when parts were fitted or removed, Reload is
    /// needed.
    /// </summary>
    public void Refresh()
    {
        RefreshView();
        _UpdateState();
    }

    /// <summary>The button of the first part of a name on the present page.</summary>
    public SceneObject? Find(string partName) => Enumerable.Range(0, itemCountPerPage)
        .Select(place => CellOf(GetInCurPage(place)).partGridButton)
        .FirstOrDefault(button => button.partData?.name == partName).Living()?.sceneObject;

    protected override void OnGridFrameInit(SceneObject item) => CellOf(item).Init(this);

    protected override void OnGridFrameEnable(SceneObject item) => CellOf(item).frameEnable = true;

    protected override void OnGridFrameDisable(SceneObject item) => CellOf(item).frameEnable = false;

    protected override void OnItemShow(int index, SceneObject item) =>
        CellOf(item).partGridButton.Show(_parts[index], showUserFlagIcon: true);

    private static QXUnitEditorPartWarehouseSlot CellOf(SceneObject item) => item.Get<QXUnitEditorPartWarehouseSlot>()!;

    /// <summary>
    /// The layer and the lack of a ship are fixed here, and the filter panel narrows the result
    /// further.
    /// </summary>
    private void _GetParts() =>
        _parts = PartListViewSubFilterListPanel.Narrow(new PartFilter().SetSlotLayer(_slotLayer).SetOnlyNoInstall(true)).Get();

    private void _UpdateState()
    {
        textCapacity.text = PartCell.CapacityText();
        panelEmpty.SetActive(_parts.Count == 0);
    }
}
