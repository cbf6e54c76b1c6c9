namespace Game;

/// <summary>A cell of the list; an entry comes to it and leaves it by being in the fleet or not.</summary>
public class QX2FleetItemListSlot : Component, IQX2FleetItemSlot
{
    [Authored] public SceneObject prefabItemDragButton = null!;

    private QX2FleetItemListView _view = null!;

    public QX2FleetItemDragButton itemButton { get; private set; } = null!;

    protected override void OnCreate() => itemButton = QX2FleetItemDragButton.Create(prefabItemDragButton, sceneObject, this);

    public void Init(QX2FleetItemListView v) => _view = v;

    public void ShowItem(QX2GenericSource source) => itemButton.Show(source);

    public void HideItem() => itemButton.sceneObject.SetActive(false);

    public void Refresh() => itemButton.Refresh();

    public QX2GenericSource Get() => itemButton.source ?? QX2GenericSource.EMPTY;

    public void Take() => _view.Reload();

    public void Put(QX2GenericSource source) => _view.Reload();
}
