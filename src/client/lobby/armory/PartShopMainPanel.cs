/*
 * Wires eight buttons to two ways of giving up parts: selling them for money and dismantling them
 * for rewards. A batch button lets the player pick through Choose, while an automatic one gathers
 * the spare parts of its quality and asks for a confirmation. Both ways end in _Sell or _Resolve,
 * which send the request through DataAPI and leave the result to ShowGain. Show sets the tips and
 * refreshes the state of the buttons.
 */
using KestUI;

namespace Game;

/// <summary>Sells or dismantles many parts at once: those that the player chooses, or all spare ones of a low quality.</summary>
public class PartShopMainPanel : Component
{
    [Authored] public Button? buttonForge;
    [Authored] public KestNetButton buttonBatchSell = null!, buttonBatchResolve = null!;
    [Authored] public KestNetButton buttonAutoSell0 = null!, buttonAutoSell1 = null!, buttonAutoSell2 = null!;
    [Authored] public KestNetButton buttonAutoResolve0 = null!, buttonAutoResolve1 = null!, buttonAutoResolve2 = null!;

    /// <summary>
    /// The privilege adds to the configured count. If the sum is zero, the batch button refuses
    /// with NoEnoughVipLevel.
    /// </summary>
    private static int batchSellCount => ConfigMisc._.PartShopBatchSellCount + ConfigPrivilege.partShopBatchCountAdd;

    private static int batchResolveCount => ConfigMisc._.PartShopBatchResolveCount + ConfigPrivilege.partShopBatchCountAdd;

    private static bool isAutoOpen => QXWorldData.playerBase.level >= ConfigMisc._.PartShopAutoLevel;

    /// <summary>By quality.</summary>
    private KestNetButton[] autoSellers => [buttonAutoSell0, buttonAutoSell1, buttonAutoSell2];

    private KestNetButton[] autoResolvers => [buttonAutoResolve0, buttonAutoResolve1, buttonAutoResolve2];

    protected override void OnCreate()
    {
        Wire(buttonBatchSell, OnClickBatchSell, () => batchSellCount > 0, "NoEnoughVipLevel");
        Wire(buttonBatchResolve, OnClickBatchResolve, () => batchResolveCount > 0, "NoEnoughVipLevel");
        WireAuto(autoSellers, "PartSellConfirm", SaleQuestion, _Sell);
        // _Resolve returns its rewards and so doesn't fit the Action by itself; the lambda drops
        // the result.
        WireAuto(autoResolvers, "PartResolveConfirm", ResolveQuestion, (button, parts) => _Resolve(button, parts));
    }

    /// <summary>
    /// isOpen is a function and not a value, so that a level or privilege gained after OnCreate
    /// counts without wiring the button again.
    /// </summary>
    private static void Wire(KestNetButton button, Action<ProgressButton> onClick, Func<bool> isOpen, string refusal)
    {
        button.errorMsg = KestLocalization.GetScene("Msg", refusal);
        button.AddListener(_ => onClick(button.sceneObject.Get<ProgressButton>()!), _ => isOpen(), QXUIUtils.ButtonClickError);
    }

    private static void WireAuto(
        KestNetButton[] buttons, string yes, Func<List<DataPart>, string> question, Action<ProgressButton, List<DataPart>> dispose)
    {
        // The place in the array is the quality, so the order of autoSellers and autoResolvers
        // must not change: the button at index 2 takes parts of quality 2.
        foreach (var (quality, button) in buttons.Index())
            Wire(button, bar => DisposeOfSpare(bar, quality), () => isAutoOpen, "NoEnoughLevel");

        void DisposeOfSpare(ProgressButton button, int quality)
        {
            // The list is gathered at the click, and the same list serves the question and the
            // disposal, so the player confirms just the parts that he was told of.
            var parts = PartWarehouseSelectMsgBox.Spare().SetQuality(quality).SetLevel(1, 1).Get();
            if (parts.Count == 0) QXUIUtils.ShowText(KestLocalization.GetScene("Msg", "NoSpecifiedPart"), button.sceneObject.uiRect);
            else PartDisposal.Confirmation(KestModalDialogManager.MESSAGEBOX_YES_NO, question(parts), yes)
                .SetExitCallback(ModalDialogExitCode.Yes, _ => dispose(button, parts));
        }
    }

    private static string SaleQuestion(List<DataPart> parts) =>
        KestLocalization.FormatUIType("PartShop", "SellQuestion", parts.Count, PartTexts.Money(PriceOf(parts)).ToString(KestAmount.Format.ThousandSeparated, errorCheck: false));

    private static string ResolveQuestion(List<DataPart> parts) =>
        KestLocalization.FormatUIType("PartShop", "ResolveQuestion", parts.Count, QXUtils.GetRewardText(GainOf(parts), ", "));

    private static int PriceOf(List<DataPart> parts) => parts.Sum(part => part.GetSellMoney());

    private static RewardList GainOf(List<DataPart> parts)
    {
        RewardList rewards = [.. parts.SelectMany(part => part.GetResolveReward())];
        rewards.Summary();
        return rewards;
    }

    public void Show()
    {
        var level = new KestAmount(ConfigMisc._.PartShopAutoLevel).Prefix(KestLocalization.Get("LevelRequire") + " ");
        // Only the automatic buttons depend on the player's level, so only they name the level
        // that is required.
        foreach (var button in autoSellers.Concat(autoResolvers)) ShowButton(button, isAutoOpen ? "" : level.ToString());
        ShowButton(buttonBatchSell, "");
        ShowButton(buttonBatchResolve, "");
    }

    private static void ShowButton(KestNetButton button, string tips)
    {
        button.textTips!.text = tips;
        button.UpdateState();
    }

    private void OnClickBatchSell(ProgressButton button) =>
        Choose("BatchPartSellMsg", "PartSellConfirm", parts => _Sell(button, parts)).ShowMultiSelect_Sell(batchSellCount);

    private void OnClickBatchResolve(ProgressButton button) =>
        Choose("BatchPartResolveMsg", "PartResolveConfirm", parts => _Resolve(button, parts)).ShowMultiSelect_Resolve(batchResolveCount);

    /// <summary>Lets the player choose, and asks again if there are good parts among his choice.</summary>
    private static PartWarehouseSelectMsgBox Choose(string question, string yes, Action<List<DataPart>> dispose) =>
        PartWarehouseSelectMsgBox.Open(parts =>
        {
            // One part above level 1, or one that IsFine accepts, is enough to ask again for the
            // whole choice. The parts are then given up only on Yes.
            if (!parts.Exists(part => part.level > 1 || PartDisposal.IsFine(part))) dispose(parts);
            else PartDisposal.Confirmation(KestModalDialogManager.MESSAGEBOX_YES_NO, KestLocalization.GetUI(question), yes)
                .SetExitCallback(ModalDialogExitCode.Yes, _ => dispose(parts));
        });

    public void _Sell(ProgressButton button, List<DataPart> parts)
    {
        if (parts.Count == 0) return;
        var price = PriceOf(parts);
        // The expected price goes out with the request, and the same figure is shown as the gain,
        // so both must come from one PriceOf call.
        var request = DataAPI.Parts_Sell(parts, new AccountChange(AccountType.Money, price));
        ShowGain(button, request, [new RewardAccount(AccountType.Money, price, -1)]);
    }

    /// <returns>What the parts have brought.</returns>
    public RewardList _Resolve(ProgressButton button, List<DataPart> parts)
    {
        if (parts.Count == 0) return [];
        var rewards = GainOf(parts);
        // The request is sent while the arguments are worked out, before ShowGain looks at it. A
        // refused request gives an empty list, just as an empty choice does.
        return ShowGain(button, DataAPI.Parts_Resolve(parts, rewards), rewards) ? rewards : [];
    }

    /// <returns>False, and shows nothing, when the request was refused.</returns>
    private static bool ShowGain(ProgressButton button, KestRequest? request, RewardList gain)
    {
        // A missing request counts as refused, like one with an error.
        if (request is null or { isError: true }) return false;
        // The gain is handed to the button as a callback along with the waiting time, while true
        // is returned without waiting for it.
        button.Show(ConfigMisc._.PartShopBatchWaitTime, () => PartDisposal.ShowGain(gain, button.sceneObject.uiRect));
        return true;
    }
}
