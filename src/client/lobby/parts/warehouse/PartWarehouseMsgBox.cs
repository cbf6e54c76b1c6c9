namespace Game;

/// <summary>The warehouse as a sub-window of any page.</summary>
public class PartWarehouseMsgBox : KestModalDialog
{
    public const string subWindowName = PartWarehouseMainPanel.subWindowName;

    private const string currencies = "$Default";

    [Authored] public PartWarehouseView partView = null!;

    private static LobbyPagePanel page => QXLobbyMain.pageManager.curPage!;

    private static SPageLabelButtonInfo[] labelButtons => [new("Close", _ => QXLobbyMain.pageMDManager.Exit(ModalDialogExitCode.Close))];

    private PartOperations operations => field ??= partView.MakeOperations(offersLock: false);

    public static PartWarehouseMsgBox ShowSubWindow()
    {
        page.ShowUIAuto(labelButtons, currencies, showSideButtonPanel: false);
        return Open();
    }

    /// <summary>Opens it while the mask covers the page.</summary>
    public static void ShowSubWindowSwitchMask(Action<PartWarehouseMsgBox>? onShow) =>
        page.ShowUISubWindowMode(labelButtons, currencies, showSideButtonPanel: false, () =>
        {
            var box = Open();
            onShow?.Invoke(box);
        });

    private static PartWarehouseMsgBox Open()
    {
        page.ChangeSubWindow(subWindowName, null);
        var box = (PartWarehouseMsgBox)QXLobbyMain.pageMDManager.Show("MessageBoxPartWarehouse")!;
        box.SetExitCallback(ModalDialogExitCode.Close, page.OnSubWindowClose);
        return box.Init();
    }

    public PartWarehouseMsgBox Init()
    {
        partView.ShowSpares(OnClickPart);
        return this;
    }

    private void OnClickPart(PartGridButton cell)
    {
        KestLog.Warning($"part {cell.partData!.quality} recast = {PartOperations.AllowedFor(cell.partData).recast}");
        operations.Open(cell);
    }

    protected override void OnEnable() => PartRecast.onReloadPartView += partView.Reload;

    protected override void OnDisable() => PartRecast.onReloadPartView -= partView.Reload;
}
