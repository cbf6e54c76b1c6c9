using KestUI;

namespace Game;

/// <summary>What a warehouse offers for its parts; it opens the pop-up of the one that is tapped.</summary>
internal sealed class PartOperations
{
    private const float popupDistance = 1.1f;

    private readonly PartWarehouseView view;
    private readonly OperButtonInfo? locking;
    private readonly OperButtonInfo resolve, starUp, sell;
    private readonly OperButtonInfo recast = new PartInfoOperButtonInfoAffixRecast(), share = new PartInfoOperButtonInfoAddShare();
    private readonly OperButtonInfo[] levelUps;

    internal PartOperations(PartWarehouseView view, bool offersLock)
    {
        this.view = view;
        locking = offersLock ? new PartInfoOperButtonInfoLock(Refresh) : null;
        resolve = new PartInfoOperButtonInfoResolve(OnPartGone);
        sell = new PartInfoOperButtonInfoSell(OnPartGone);
        starUp = new PartInfoOperButtonInfoStarUp(_ => view.Reload(), null);
        levelUps = [new PartInfoOperButtonInfoLevel(10, Refresh), new PartInfoOperButtonInfoLevel(1, Refresh)];
    }

    /// <summary>Fills the view with the parts that are built into no ship.</summary>
    internal void ShowWarehouse(Action<PartGridButton> onClick) => view.Show(
        new PartFilter().SetOnlyNoInstall(true), PartRType.WeaponHeavy, PartGridButtonClickMode.CallbackFunc,
        PartWarehouseView.SelectAdditionMsg.None, onClick, null, 0, null);

    internal static ConfigPartQuality.Operation AllowedFor(DataPart part) =>
        ConfigPartQuality.Get_TypeOperEnable((int)part.type, part.quality);

    internal void Open(PartGridButton cell)
    {
        var part = cell.partData!;
        var allowed = AllowedFor(part);
        List<OperButtonInfo> row = [];
        if (locking is not null && part.type != PartType.MainFrame) row.Add(locking);
        if (allowed.resolve) row.Add(resolve);
        if (allowed.starUp) row.Add(starUp);
        if (allowed.recast) row.Add(recast);
        PartInfoPopupWindow.Show(part, cell.sceneObject.uiRect!, popupDistance).Show(
            part, null, [.. row, .. levelUps], allowed.sell ? [sell, share] : [share],
            PartInfoShowFlag.SellPrice | PartInfoShowFlag.LevelUpPrice);
        if (part.isNew) part.DTRL_UnsetUserFlag_New();
        cell.userFlagIcon.Living()?.Refresh();
    }

    private void Refresh(KestButton button) => view.Refresh();

    private void OnPartGone(KestButton button)
    {
        PartInfoPopupWindow.Hide();
        view.Reload();
    }
}
