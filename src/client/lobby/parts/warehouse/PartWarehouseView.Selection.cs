/*
 * Looks after the choosing of parts. BeginSelection empties selectList and ties it to
 * RefreshSelect, which redraws the marks on the cells and then, through _UpdateState, the count,
 * the price and the buttons. SelectWorst and SelectNone change the list first and end in that same
 * redraw. The click mode decides which controls appear.
 */
namespace Game;

/// <content>Choosing parts; a view that only shows them needs none of these controls.</content>
public partial class PartWarehouseView
{
    /// <summary>What stands behind the number of the chosen parts.</summary>
    public enum SelectAdditionMsg { None, SellPrice }

    [Authored] public Text? textSelectCount;
    [Authored] public SceneObject? tipsSingleSelect, tipsLongPress;
    [Authored] public Button? buttonYes, buttonNo, buttonSelectAutoAll, buttonSelectNo;

    private SelectAdditionMsg selectAddtionMsg;

    public PartSelectList selectList { get; } = new();

    private bool selectsMany => clickMode == PartGridButtonClickMode.MultiSelect;

    private bool selectsOne => clickMode == PartGridButtonClickMode.Select;

    private bool selects => selectsMany || selectsOne;

    protected override void OnCreate()
    {
        base.OnCreate();
        // These controls are optional; where one isn't there, no handler is added.
        buttonSelectNo.Living()?.clicked.Add(SelectNone);
        buttonSelectAutoAll.Living()?.clicked.Add(SelectWorst);
    }

    private void BeginSelection(int most, Action<DataPart>? onChosen)
    {
        selectList.Clear();
        selectList.maxCount = most;
        selectList.refreshViewList = RefreshSelect;
        selectList.selectReturn = onChosen;
    }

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
        // The walk goes backwards and stops when the list is full. With 50 parts, none chosen and
        // a limit of 20, it adds indexes 49 down to 30, so lastAdded ends at 30. A part that is
        // already chosen isn't added and doesn't move lastAdded.
        var lastAdded = 0;
        for (var i = parts.Count - 1; i >= 0 && !selectList.IsFull(); i--)
            if (selectList.list.Add(parts[i])) lastAdded = i;
        if (selectList.maxCount >= 1 && lastAdded > 0) SelectPage(lastAdded / itemCountPerPage);
        RefreshSelect();
    }

    private void ShowSelectionState()
    {
        if (textSelectCount != null) textSelectCount.text = selectsMany ? $"{CountText()}  {AdditionText()}" : AdditionText();
        var hasAny = selectList.CurCount() > 0;
        // Choosing many has to be confirmed with Yes. Choosing one needs no Yes, since the choice
        // itself goes to onChosen.
        buttonYes.Living()?.sceneObject.SetActive(selectsMany);
        buttonNo.Living()?.sceneObject.SetActive(selectsOne);
        buttonSelectAutoAll.Living()?.sceneObject.SetActive(selectsMany && !hasAny);
        buttonSelectNo.Living()?.sceneObject.SetActive(selectsMany && hasAny);
        tipsLongPress.Living()?.SetActive(selects);
        tipsSingleSelect.Living()?.SetActive(selectsOne);
    }

    private string CountText()
    {
        // Three chosen parts read "3/20" with a limit of 20, and "3" with a limit of 0.
        var count = selectList.maxCount < 1 ? $"{selectList.CurCount()}" : $"{selectList.CurCount()}/{selectList.maxCount}";
        return Numbers.Format(KestLocalization.GetUI("PartWarhouse", "SelectCountTextFormat"), count);
    }

    private string AdditionText()
    {
        if (selectAddtionMsg != SelectAdditionMsg.SellPrice) return "";
        var price = selectList.list.Sum(part => part.GetSellMoney());
        return $"{KestLocalization.GetUI("SellPrice")} {price}{KestLocalization.Get("Account", "Money")}";
    }
}
