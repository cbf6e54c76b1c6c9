using KestUI;

namespace Game;

/// <summary>What a warehouse or a ship's slot offers for its parts; it opens the pop-up of the one that is tapped.</summary>
internal sealed class PartOperations
{
    private const float popupDistance = 1.1f;

    private readonly OperButtonInfo? locking;
    private readonly OperButtonInfo resolve, starUp, sell;
    private readonly OperButtonInfo recast = new PartInfoOperButtonInfoAffixRecast(), share = new PartInfoOperButtonInfoAddShare();
    private readonly OperButtonInfo[] levelUps;

    /// <param name="onChanged">Follows a level or a lock.</param>
    /// <param name="onStarUp">Follows a star, which may have cost other parts.</param>
    /// <param name="onGone">Follows a sale or a dismantling.</param>
    internal PartOperations(Action onChanged, Action onStarUp, Action onGone, bool offersLock)
    {
        locking = offersLock ? new PartInfoOperButtonInfoLock(Changed) : null;
        resolve = new PartInfoOperButtonInfoResolve(Gone);
        sell = new PartInfoOperButtonInfoSell(Gone);
        starUp = new PartInfoOperButtonInfoStarUp(_ => onStarUp(), null);
        levelUps = [new PartInfoOperButtonInfoLevel(10, Changed), new PartInfoOperButtonInfoLevel(1, Changed)];

        void Changed(KestButton button) => onChanged();

        void Gone(KestButton button)
        {
            PartInfoPopupWindow.Hide();
            onGone();
        }
    }

    /// <param name="slot">Where it is on a ship. Such a part isn't sold, and of such parts only the hull is dismantled.</param>
    internal void Open(PartCell cell, Slot? slot = null)
    {
        var part = cell.partData!;
        var allowed = part.allowed;
        var (isHull, isSpare) = (part.type == PartType.MainFrame, slot == null);
        List<OperButtonInfo> row = [];
        if (locking is not null && !isHull) row.Add(locking);
        if (allowed.resolve && (isSpare || isHull)) row.Add(resolve);
        if (allowed.starUp) row.Add(starUp);
        if (allowed.recast) row.Add(recast);
        var prices = isSpare ? PartInfoShowFlag.SellPrice | PartInfoShowFlag.LevelUpPrice : PartInfoShowFlag.LevelUpPrice;
        PartInfoPopupWindow.Show(part, cell.sceneObject.uiRect!, popupDistance)
            .Show(part, slot, [.. row, .. levelUps], allowed.sell && isSpare ? [sell, share] : [share], prices);
        if (part.isNew) part.DTRL_UnsetUserFlag_New();
        cell.userFlagIcon.Living()?.Refresh();
    }
}
