/*
 * Offers the next star and hands the payment over to a message box. Check tells whether the part
 * is ready and hints when the player can pay as well; Run opens the box, whose callbacks report a
 * gained star and the closing separately.
 */
using KestUI;

namespace Game;

/// <summary>Opens the box in which a part gets its next star.</summary>
public class PartInfoOperButtonInfoStarUp(Action<KestButton>? onStarUp, Action<KestButton>? onStarUpWindowClose) : PartOperation("StarUp")
{
    private const int tipsSize = 28;

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        var isReady = PartStars.IsReady(part.dataPart!, out button.errorMsg);
        // Costs are worked out just for a ready part. They don't affect the result: a part that is
        // ready but too dear loses the hint, yet its button stays usable.
        var isPayable = isReady && PartStars.Costs(part.dataPart!, new ConsumeLock()).CheckBalanceOrHasPickable(out _);
        var tips = QXUtils.TextColor($"({KestLocalization.GetUI("PartCanStarUp")})", gainColor);
        button.ShowTips(isPayable ? QXUtils.GetFontSizeStr(tips, tipsSize) : "");
        return isReady;
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        if (!IsWorkshopOpen(button)) return;
        MessageBoxPartStarUp.ShowWindow(part, () => OnStarUp(button)).SetExitCallback(_ => onStarUpWindowClose?.Invoke(button));
    }

    private void OnStarUp(PartInfoOperButton button)
    {
        // The listener goes first, so the window is refreshed after it has reacted to the star.
        onStarUp?.Invoke(button);
        button.RefreshWindowAndSource();
    }
}
