/*
 * One cell of the warehouse grid, which makes its drag button on creation and hands itself over as
 * the slot of that button. The view must call Init before a click, Take or Put, since these reload
 * through it.
 */
namespace Game;

/// <summary>A place in the editor's warehouse. It keeps no part of its own: whatever is taken or put, its grid just looks again.</summary>
public class QXUnitEditorPartWarehouseSlot : Component, IPartSlot
{
    private const float usedAlpha = 0.6f, emptyAlpha = 0.15f;

    [Authored] public SceneObject prefabPartGridDragButton = null!;
    [Authored] public Image? imageBottom, imageFrame;

    private QXUnitEditorPartWarehouseView _view = null!;

    public PartGridDragButton partGridButton { get; private set; } = null!;

    public bool frameEnable
    {
        set
        {
            if (imageBottom != null) imageBottom.color = imageBottom.color.WithAlpha(value ? usedAlpha : emptyAlpha);
            if (imageFrame != null) imageFrame.color = imageFrame.color.WithAlpha(value ? usedAlpha : emptyAlpha);
            // Enabling does not bring the button back; the view does that when it shows a part in
            // the cell.
            if (!value) partGridButton.Hide();
        }
    }

    /// <summary>
    /// Made at first use and not on creation, because the delegates bind to the view that Init has
    /// set by then.
    /// </summary>
    private PartOperations operations => field ??= new PartOperations(Refresh, _view.Reload, _view.Reload, offersLock: true);

    public void Init(QXUnitEditorPartWarehouseView view) => _view = view;

    public void Refresh() => partGridButton.Refresh();

    /// <summary>
    /// Null while the button has no part, so callers must check.
    /// </summary>
    public DataPart? Get() => partGridButton.partData;

    public void Take() => _view.Reload();

    public void Put(DataPart partData) => _view.Reload();

    public void PartButton_OnClick(PartGridDragButton button)
    {
        PartFitting.SendDesigns();
        operations.Open(button);
    }

    public static void OperButton_OnClickClose() => PartInfoPopupWindow.Hide();

    protected override void OnCreate()
    {
        partGridButton = SceneObject.Instantiate(prefabPartGridDragButton, sceneObject).Get<PartGridDragButton>()!;
        partGridButton.Init(PartButton_OnClick, this);
    }
}
