/*
 * Answers whether a cost can be paid and how it is shown. A kind that needs a pick is judged by
 * isPicked or hasPickable, any other by its balance against its amount, and the texts and checks
 * build on that. Each kind supplies AS_ApplyCost, which takes the cost and records it in a
 * request, and ASRollback, which returns it. The rollback is given no amount, so the cost must
 * still hold what was applied.
 */
namespace Game;

/// <summary>What all costs do alike; a kind adds how it is made, taken and given back.</summary>
public abstract class ConsumeBase : Goods, IConsume
{
    private static readonly Color unaffordable = KestColor.HexStrToColor("808080FF");

    public bool isNeedPick => RewardClazzHelper.IsConsumeNeedPick(clazz);
    public virtual bool isPicked => true;
    public virtual bool hasPickable => true;
    public bool isBalanceEnoughOrPicked => isNeedPick ? isPicked : balance >= amount;
    public bool isBalanceEnoughOrHasPickable => isNeedPick ? hasPickable : balance >= amount;

    public virtual string checkFailMsg => Lacking(stockText);
    /// <summary>
    /// A kind that needs a pick has to override this: StateText returns stateText for such a kind,
    /// and the two would otherwise call each other without end.
    /// </summary>
    public virtual string stateText => StateText(false, KestAmount.Format.None, errorCheck: true, costAndBalanceFormat: true);

    public override string descInlineIcon =>
        isNeedPick || isBalanceEnoughOrPicked ? base.descInlineIcon : QXUtils.TextColor(base.descInlineIcon, unaffordable);

    public override string longDesc =>
        KestLocalization.FormatType("Default", "ConsumeCostTextFormat", $"{QXUtils.TextColor(desc, qualityColor)}\n") + useText;

    public override Color qualityColor => ColorIn(clazz == RewardClazz.Part ? Common.qualityColors : Common.normalColors);

    public override Color qualityIconColor => ColorIn(
        clazz is RewardClazz.Part or RewardClazz.PlayerItem or RewardClazz.PlayerCollection ? Common.qualityColors : Common.rewardColors);

    public abstract bool AS_ApplyCost(Json req, string costType);
    public abstract void ASRollback();

    /// <summary>
    /// Does nothing by default, so callers can pick on any cost without asking for its kind first.
    /// </summary>
    public virtual void Pick(object candidate)
    {
    }

    public virtual void Unpick()
    {
    }

    public virtual IConsume Copy()
    {
        // The clone is shallow: objects that the fields refer to are shared with the source, apart
        // from the two members cleared next.
        var copy = (ConsumeBase)MemberwiseClone();
        (copy.userNameText, copy.userOtherInfo) = (null, null);
        return copy;
    }

    public bool Merge(IConsume other) => Absorb(other);

    // The kinds that both enumerations have bear the same numbers in them.
    public AmountChange? ToAmountChange() => isAmount ? AmountChange.Create((AmountClazz)clazz, name, amount) : null;

    public bool CheckBalanceOrPick(out string msg) => Tell(isBalanceEnoughOrPicked, out msg);
    public bool CheckBalanceOrHasPickable(out string msg) => Tell(isBalanceEnoughOrHasPickable, out msg);

    public string StateText(bool inlineIcon, KestAmount.Format amountFormat, bool errorCheck, bool costAndBalanceFormat)
    {
        if (isNeedPick) return stateText;
        // Read once, so that the error colour and the balance in the text rest on the same number.
        var held = balance;
        var text = new KestAmount(amount) { format = amountFormat };
        text.Prefix(inlineIcon ? iconMarkup : "").ErrorCheck(errorCheck && held < amount);
        return costAndBalanceFormat ? text.ToString(held) : text.ToString();
    }

    protected static string Lacking(string thing) => KestLocalization.FormatSceneType("Msg", "AmountNoEnough", thing);

    private bool Tell(bool canPay, out string msg)
    {
        msg = canPay ? "" : checkFailMsg;
        return canPay;
    }
}
