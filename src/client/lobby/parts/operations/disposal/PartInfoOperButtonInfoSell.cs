/*
 * Sells the panel's part for money and shows the price on the button beforehand. Run turns away
 * built-in and locked parts, sells cheap ones at once and puts a question before the precious
 * ones. Both ways meet in Sell, which calls back and shows the gain after a successful request.
 */
using KestUI;

namespace Game;

/// <summary>Sells a part, and asks first if it is worth something.</summary>
public class PartInfoOperButtonInfoSell : PartDisposal
{
    private readonly Action<KestButton>? _onClickPost;

    public PartInfoOperButtonInfoSell(Action<KestButton>? onClickPost) : base("Sell")
    {
        // Makes a menu choose the entry template with room for tips, where Check writes the price.
        needTips = true;
        _onClickPost = onClickPost;
    }

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        // The button checks again after its click, when the part may already be sold; then the
        // price is left as it stands.
        if (part.dataPart is not { isValid: true, isInList: true } data) return true;
        var price = PartTexts.Money(data.GetSellMoney()).ToString(KestAmount.Format.Abbreviated, errorCheck: false);
        button.ShowTips(QXUtils.TextColor(price, gainColor));
        return true;
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        var data = part.dataPart!;
        if (IsBuiltIn(part) || !IsUnlocked(button, data)) return;
        if (!IsPrecious(data))
        {
            Sell(button, data);
            return;
        }
        var question = KestLocalization.GetUI(IsFine(data) ? "PartHQSellMsg" : "PartLevelOrStarUpSellMsg");
        Ask(question, "PartSellConfirm", () =>
        {
            // The pause begins after a sale that went through; a failed one leaves the button
            // ready for another try.
            if (Sell(button, data)) button.ClickRspMode_Time(requestPause);
        });
    }

    private bool Sell(KestButton button, DataPart part)
    {
        // Read once before the sale, so the request and the shown gain carry the same sum.
        var price = part.GetSellMoney();
        if (DataAPI.Parts_Sell(part, new AccountChange(AccountType.Money, price)) is null or { isError: true }) return false;
        _onClickPost?.Invoke(button);
        ShowGain([new RewardAccount(AccountType.Money, price, -1)]);
        return true;
    }
}
