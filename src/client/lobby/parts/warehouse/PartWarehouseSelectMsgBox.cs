using static Game.PartWarehouseView;

namespace Game;

/// <summary>Lets the player choose parts. Its opener says which ones, and reads <see cref="selectList"/> when it ends with Yes.</summary>
public class PartWarehouseSelectMsgBox : ModalDialogMoveShow
{
    public const string dialogName = "MessageBoxPartWarehouseSelect";

    private const float hideTime = 0.25f, veilAlpha = 0.7f, popupHeight = 1.1f;

    [Authored] public PartWarehouseView partView = null!;

    public PartSelectList selectList => partView.selectList;

    private Image veil => sceneObject.Get<Image>()!;

    /// <summary>Parts that may go without a second thought: built into no ship, not locked, without stars.</summary>
    public static PartFilter Spare() => new PartFilter().SetOnlyNoInstall(true).SetUserFlagLock(false, false).SetStar(0, 0);

    /// <summary>Opens the dialog; the action gets the chosen parts, unless there are none.</summary>
    public static PartWarehouseSelectMsgBox Open(Action<List<DataPart>> onChosen)
    {
        var box = (PartWarehouseSelectMsgBox)KestModalDialogManager.ShowWindow(dialogName)!;
        box.SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            if (box.selectList.CurCount() > 0) onChosen([.. box.selectList.GetList()]);
        });
        return box;
    }

    public void ShowMultiSelect_Sell(int maxCount) => ShowMany(Spare(), maxCount, SelectAdditionMsg.SellPrice);

    public void ShowMultiSelect_Resolve(int maxCount) => ShowMany(Spare().SetOperEnable("Resolve"), maxCount, SelectAdditionMsg.None);

    /// <param name="showFliter">Whether the filter bar takes touches.</param>
    public void ShowMultiSelect(PartFilter pf, int maxCount, bool showFliter)
    {
        ResetFilterBar(showFliter);
        ShowMany(pf, maxCount, SelectAdditionMsg.None);
    }

    /// <summary>The first tap on a part ends the dialog.</summary>
    public void ShowSelect(PartFilter pf, PartRType firstShowType, bool showFliter)
    {
        ResetFilterBar(showFliter);
        partView.Show(
            pf, firstShowType, PartGridButtonClickMode.Select, SelectAdditionMsg.None, null, Inspect, 1,
            _ => Exit(ModalDialogExitCode.Yes));
    }

    private void ShowMany(PartFilter filter, int most, SelectAdditionMsg addition) =>
        partView.Show(filter, PartRType._Error, PartGridButtonClickMode.MultiSelect, addition, null, Inspect, most, null);

    private void ResetFilterBar(bool takesTouches)
    {
        QXOption.partViewQualityFilter = PartListViewQualityFilterType.All;
        if (partView.subFilterList.canvas != null) partView.subFilterList.canvas.blocksPointer = takesTouches;
    }

    private static void Inspect(PartGridButton cell)
    {
        var point = KestPopupWindowHelper.GetPopupScreenPoint(cell.sceneObject.uiRect!, new Vector2(0, popupHeight), 0);
        PartInfoPopupWindow.Show(cell.partData, point.x, point.y, upOrDown: false)
            .Show(cell.partData, null, null, PartInfoShowFlag.SellPrice, "");
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        mainPanel.GetOrAdd<CanvasGroup>().blocksPointer = true;
        Tweens.Fade(veil, veilAlpha, animTime).From(Color.clear).Unscaled().Id(this);
    }

    public override void Hide(float animTime)
    {
        hideAnimDelay = hideTime;
        base.Hide(animTime);
        // The choice is read only when the dialog has slid away, and must stay as it is until then.
        mainPanel.GetOrAdd<CanvasGroup>().blocksPointer = false;
        Tweens.Fade(veil, 0, hideTime).Unscaled().Id(this);
    }
}
