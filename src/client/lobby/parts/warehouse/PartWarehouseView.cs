/*
 * Pages through the parts that a filter lets through and, in the two selecting modes, keeps track
 * of the chosen ones. Show has to come first: it stores the mode and the callbacks, starts a
 * selection if the mode needs one, makes viewFilter and ends in ChangeFilter, which sets up the
 * filter bar, fetches the parts and has the grid draw them through OnItemShow. After that, Reload
 * fetches again when the filter bar changes, while Refresh and RefreshSelect redraw cells over the
 * same parts. Once shown, these paths end in _UpdateState, which brings the texts and buttons up
 * to date.
 */
namespace Game;

/// <summary>The player's parts, a page at a time, below the buttons that narrow them.</summary>
public class PartWarehouseView : KestPageGridView
{
    [Authored] public Text textCapacity = null!;
    [Authored] public SceneObject panelTypeFilter = null!;
    [Authored] public PartListViewSubFilterListPanel subFilterList = null!;
    [Authored] public Text? textSelectCount;
    [Authored] public SceneObject? tipsSingleSelect, tipsLongPress;
    [Authored] public Button? buttonYes, buttonNo, buttonSelectAutoAll, buttonSelectNo;

    private List<DataPart> parts = [];
    private PartGridButtonClickMode clickMode;
    /// <summary>
    /// Kept because OnItemShow hands them to a cell whenever one is drawn, which goes on after Show
    /// has returned.
    /// </summary>
    private Action<PartGridButton>? onClick, onLongPress;
    private SelectAdditionMsg selectAddtionMsg;

    /// <summary>Null until it is first shown.</summary>
    public PartWarehouseViewFilter? viewFilter { get; private set; }

    /// <summary>
    /// One list for the whole life of the view: BeginSelection empties it rather than replacing it,
    /// and changing the type or reloading leaves the chosen parts in it.
    /// </summary>
    public PartSelectList selectList { get; } = new();

    /// <summary>
    /// Each child of the panel must carry this component, as the callers use the result unchecked.
    /// </summary>
    private IEnumerable<PartWarehousePartTypeFilterButton> typeFilterButtons =>
        panelTypeFilter.children.Select(child => child.Get<PartWarehousePartTypeFilterButton>()!);

    private bool selectsMany => clickMode == PartGridButtonClickMode.MultiSelect;

    private bool selectsOne => clickMode == PartGridButtonClickMode.Select;

    private bool selects => selectsMany || selectsOne;

    protected override void OnCreate()
    {
        base.OnCreate();
        buttonSelectNo.Living()?.clicked.Add(SelectNone);
        buttonSelectAutoAll.Living()?.clicked.Add(SelectWorst);
    }

    /// <param name="maxSelectCount">Below 1 for no limit.</param>
    public void Show(
        PartFilter partFilter, PartRType partRType, PartGridButtonClickMode clickMode, SelectAdditionMsg selectAddtionMsg,
        Action<PartGridButton>? onClick, Action<PartGridButton>? onLongPress, int maxSelectCount, Action<DataPart>? onSingleSelectFinish)
    {
        this.clickMode = clickMode;
        this.selectAddtionMsg = selectAddtionMsg;
        this.onClick = onClick;
        this.onLongPress = onLongPress;
        // Comes before ChangeFilter, because the cells are drawn with selectList and _UpdateState
        // counts it. In the other modes the list isn't touched.
        if (selects) BeginSelection(maxSelectCount, onSingleSelectFinish);
        viewFilter = new PartWarehouseViewFilter(partFilter, partRType);
        foreach (var button in typeFilterButtons) button.Init(this);
        ChangeFilter(partRType);
    }

    /// <summary>Shows the parts that are built into no ship.</summary>
    internal void ShowSpares(Action<PartGridButton> onClick) => Show(
        new PartFilter().SetOnlyNoInstall(true), PartRType.WeaponHeavy, PartGridButtonClickMode.CallbackFunc, SelectAdditionMsg.None,
        onClick, null, 0, null);

    internal PartOperations MakeOperations(bool offersLock) => new(Refresh, Reload, Reload, offersLock);

    public void ChangeFilter(PartRType type)
    {
        viewFilter!.ChangeType(type);
        // Takes the type from viewFilter, which ignores the change if the opener has fixed the
        // kind of part. A filter whose type includes Name, opened with WeaponHeavy, stays at
        // _Error, so the bar doesn't offer the weapon row. The bar is reset before GetParts, which
        // narrows by it.
        OnPartTypeChange(viewFilter.partRType);
        parts = viewFilter.GetParts();
        ShowView(parts.Count);
        _UpdateState();
    }

    /// <summary>Filters again, and stays on its page if that is still there.</summary>
    public void Reload()
    {
        // The filter event is static and heard from OnEnable on, so it can come before the first
        // Show, when there is nothing to filter.
        if (viewFilter is null) return;
        parts = viewFilter.GetParts();
        ReloadView(parts.Count);
        _UpdateState();
    }

    /// <summary>Draws the same parts again.</summary>
    public void Refresh()
    {
        ForEach((_, item) => FrameOf(item).Refresh());
        _UpdateState();
    }

    protected override void OnEnable() => PartListViewSubFilterListPanel.onFilterChanged += Reload;

    /// <summary>
    /// A static event would otherwise go on calling a disabled view and hold it in memory.
    /// </summary>
    protected override void OnDisable() => PartListViewSubFilterListPanel.onFilterChanged -= Reload;

    protected override void OnItemShow(int index, SceneObject item)
    {
        // An index past the end belongs to a frame without a part: with 25 parts, index 24 shows
        // the last one and index 25 hides its grid.
        if (index >= parts.Count) FrameOf(item).HidePartGrid();
        else FrameOf(item).ShowPartGrid().Show(parts[index], clickMode, selectList, onClick, onLongPress, showUserFlagIcon: true);
    }

    protected override void OnGridFrameEnable(SceneObject item) => FrameOf(item).frameEnable = true;

    protected override void OnGridFrameDisable(SceneObject item) => FrameOf(item).frameEnable = false;

    private static PartWarehouseGridFrame FrameOf(SceneObject item) => item.Get<PartWarehouseGridFrame>()!;

    /// <summary>
    /// Fits the bar to the type: three subs for armour, none for other types, and a second row for
    /// weapons and skills only. The layout is rebuilt last, once the rows are settled.
    /// </summary>
    private void OnPartTypeChange(PartRType type)
    {
        PartListViewSubFilterListPanel.Reset();
        subFilterList.ShowDefaultMainCategory();
        subFilterList.ShowSubs(type == PartRType.Armor ? [PartSub.ArmorLeft, PartSub.ArmorRight, PartSub.ArmorBack] : []);
        if (type is PartRType.WeaponHeavy or PartRType.WeaponLight) subFilterList.ShowSub2Weapon();
        else if (type == PartRType.ModuleSkill) subFilterList.ShowSub2Skill();
        else subFilterList.HideSub2();
        subFilterList.LayoutRebuild();
    }

    private void _UpdateState()
    {
        foreach (var button in typeFilterButtons) button.UpdateState();
        textCapacity.text = PartCell.CapacityText();
        ShowSelectionState();
    }

    private void BeginSelection(int most, Action<DataPart>? onChosen)
    {
        selectList.Clear();
        selectList.maxCount = most;
        selectList.refreshViewList = RefreshSelect;
        selectList.selectReturn = onChosen;
    }

    /// <summary>
    /// Serves as the list's refreshViewList callback too, so it only redraws and doesn't change the
    /// selection.
    /// </summary>
    public void RefreshSelect()
    {
        ForEach((_, item) => FrameOf(item).RefreshSelect());
        _UpdateState();
    }

    private void SelectNone()
    {
        selectList.Clear();
        RefreshSelect();
    }

    /// <summary>Fills the selection from the end of the list, and turns to where that stopped.</summary>
    private void SelectWorst()
    {
        var lastAdded = 0;
        for (var i = parts.Count - 1; i >= 0 && !selectList.IsFull(); i--)
            if (selectList.list.Add(parts[i])) lastAdded = i;
        // Without a limit the whole list is taken, so there is no stopping place to turn to. With
        // a limit, 12 cells a page and lastAdded at 30, it selects page 2.
        if (selectList.maxCount >= 1 && lastAdded > 0) SelectPage(lastAdded / itemCountPerPage);
        RefreshSelect();
    }

    private void ShowSelectionState()
    {
        if (textSelectCount != null) textSelectCount.text = selectsMany ? $"{CountText()}  {AdditionText()}" : AdditionText();
        var hasAny = selectList.CurCount() > 0;
        buttonYes.Living()?.sceneObject.SetActive(selectsMany);
        buttonNo.Living()?.sceneObject.SetActive(selectsOne);
        // These two take turns: filling is offered while nothing is chosen, clearing as soon as
        // something is.
        buttonSelectAutoAll.Living()?.sceneObject.SetActive(selectsMany && !hasAny);
        buttonSelectNo.Living()?.sceneObject.SetActive(selectsMany && hasAny);
        tipsLongPress.Living()?.SetActive(selects);
        tipsSingleSelect.Living()?.SetActive(selectsOne);
    }

    private string CountText()
    {
        var count = selectList.maxCount < 1 ? $"{selectList.CurCount()}" : $"{selectList.CurCount()}/{selectList.maxCount}";
        return Numbers.Format(KestLocalization.GetUI("PartWarhouse", "SelectCountTextFormat"), count);
    }

    private string AdditionText()
    {
        if (selectAddtionMsg != SelectAdditionMsg.SellPrice) return "";
        // Summed anew at each update, so the price follows the selection and is 0 when nothing is
        // chosen.
        var price = selectList.list.Sum(part => part.GetSellMoney());
        return $"{KestLocalization.GetUI("SellPrice")} {price}{KestLocalization.Get("Account", "Money")}";
    }

    /// <summary>What stands behind the number of the chosen parts.</summary>
    public enum SelectAdditionMsg { None, SellPrice }
}
