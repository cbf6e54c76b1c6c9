namespace Game;

/// <summary>The entries of the chosen kind that are not in the fleet, a page at a time.</summary>
public class QX2FleetItemListView : KestPageGridView
{
    /// <summary>With one, the list fades in when the kind changes.</summary>
    [Authored] public CanvasGroup? canvasGroup;
    [Authored] public Text? textCustomUnitCapacity;

    protected GenericType _itemType;

    private List<QX2GenericSource> _sources = [];

    /// <summary>The editors of other fleets have subclasses that name another one.</summary>
    protected virtual FleetArrangement arrangement => QX2FleetUIEvent.arrangement;

    // Another page would give the dragged card another entry.
    protected override bool canTurn => !arrangement.inDragging;

    protected override void OnEnable() => arrangement.onItemTypeChange += OnItemTypeChange;

    protected override void OnDisable() => arrangement.onItemTypeChange -= OnItemTypeChange;

    public virtual void OnItemTypeChange(GenericType type)
    {
        var isOther = type != _itemType;
        _itemType = type;
        ShowView(_FillSource());
        if (isOther && canvasGroup != null) Appear(canvasGroup);
    }

    /// <summary>Lists the entries anew, and stays on its page.</summary>
    public virtual void Reload() => ReloadView(_FillSource());

    public virtual void Refresh()
    {
        ForEach((_, cell) => SlotOf(cell).Refresh());
        _SetState();
    }

    /// <summary>The card of an entry on the present page.</summary>
    public SceneObject? Find(string name)
    {
        var index = _sources.FindIndex(source => source.name == name);
        return index >= 0 && index / itemCountPerPage == curPage
            ? SlotOf(GetInCurPage(index % itemCountPerPage)).itemButton.sceneObject
            : null;
    }

    protected virtual IEnumerable<QX2GenericSource> Candidates() => arrangement.Candidates(_itemType);

    protected override void OnItemShow(int index, SceneObject item) => SlotOf(item).ShowItem(_sources[index]);

    protected override void OnGridFrameInit(SceneObject item) => SlotOf(item).Init(this);

    /// <summary>Cells are never hidden.</summary>
    protected override void OnGridFrameEnable(SceneObject item) { }

    protected override void OnGridFrameDisable(SceneObject item) => SlotOf(item).HideItem();

    /// <summary>Returns how many entries there are.</summary>
    protected int _FillSource()
    {
        var spare = Candidates().Where(source => !arrangement.IsInUse(source));
        _sources = QX2GenericSourceScoreSort.Sorted(spare, _itemType);
        _SetState();
        return _sources.Count;
    }

    private static QX2FleetItemListSlot SlotOf(SceneObject cell) => cell.Get<QX2FleetItemListSlot>()!;

    private void _SetState()
    {
        if (textCustomUnitCapacity == null) return;
        var held = $"{QXWorldData.customUnits.count}/{WorldData.totalCustomUnitCapacity}";
        textCustomUnitCapacity.text = _itemType == GenericType.CustomUnit ? KestLocalization.FormatUI("CustomUnitCapacity", held) : "";
    }
}
