/*
 * Draws one slot of a ship on the read-only page, with a button for its part. Set fills the
 * button, Free hides it before the base frees the frame, and a click opens a popup about the part.
 */
namespace Game;

/// <summary>A slot of the ship that is looked at; a click on its part tells of it.</summary>
public class QXUnitViewUnitSlot : UnitSlotFrame
{
    private const float popupHeight = 1.1f;

    public PartGridButton partButton { get; private set; } = null!;

    /// <summary>
    /// The page must exist before this is read, since its button holds the choice.
    /// </summary>
    protected override bool wantsRange => QXUnitViewPage.instance!.buttonSlotRangeShow.showRange;

    public override void Set(CustomUnit unit, Slot slot, SlotShowPosition showPosition)
    {
        base.Set(unit, slot, showPosition);
        // A slot without a living part leaves here with its button untouched; hiding it is up to
        // Free.
        if (slot.partPlugin.Living() is not { } part) return;
        partButton.sceneObject.SetActive(true);
        partButton.Show(part.dataPart, PartGridButtonClickMode.CallbackFunc, null, PartButton_OnClick, null, showUserFlagIcon: false);
    }

    public override void Free()
    {
        partButton.Hide();
        base.Free();
    }

    public void Refresh() => partButton.Refresh();

    public void PartButton_OnClick(PartGridButton button)
    {
        var point = KestPopupWindowHelper.GetPopupScreenPoint(rect, new Vector2(0, popupHeight), 0);
        PartInfoPopupWindow.Show(button.partData, point.x, point.y, upOrDown: true)
            .ShowPVPView(QXUnitViewUIEvent.player!, button.partData, slot, null);
    }

    protected override void OnCreate() => partButton = MakeCell<PartGridButton>();
}
