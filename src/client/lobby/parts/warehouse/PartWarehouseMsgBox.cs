/*
 * Shows the same view of spare parts as the armory's tab, but in a dialog that can open over a
 * page and whose operations don't include locking. Both ways of opening run Init, which fills the
 * view and sets the tap handler.
 */
namespace Game;

/// <summary>The warehouse as a sub-window of any page.</summary>
public class PartWarehouseMsgBox : KestModalDialog
{
    public const string subWindowName = PartWarehouseMainPanel.subWindowName;

    private static readonly SubWindow<PartWarehouseMsgBox> subWindow = new(subWindowName, "MessageBoxPartWarehouse", "$Default");

    [Authored] public PartWarehouseView partView = null!;

    /// <summary>
    /// Built at the first tap, then reused while this box exists.
    /// </summary>
    private PartOperations operations => field ??= partView.MakeOperations(offersLock: false);

    public static PartWarehouseMsgBox ShowSubWindow() => subWindow.Open(null).Init();

    /// <summary>Opens it while the mask covers the page.</summary>
    public static void ShowSubWindowSwitchMask(Action<PartWarehouseMsgBox>? onShow) => subWindow.OpenMasked(null, box =>
    {
        // The view is filled before the caller gets the box, so onShow can already work on the
        // shown parts.
        box.Init();
        onShow?.Invoke(box);
    }, onClose: null);

    public PartWarehouseMsgBox Init()
    {
        partView.ShowSpares(OnClickPart);
        return this;
    }

    private void OnClickPart(PartGridButton cell)
    {
        KestLog.Warning($"part {cell.partData!.quality} recast = {cell.partData.allowed.recast}");
        operations.Open(cell);
    }

    /// <summary>
    /// Bound to being enabled and undone in OnDisable, so a closed box doesn't reload.
    /// </summary>
    protected override void OnEnable() => PartRecast.onReloadPartView += partView.Reload;

    protected override void OnDisable() => PartRecast.onReloadPartView -= partView.Reload;
}
