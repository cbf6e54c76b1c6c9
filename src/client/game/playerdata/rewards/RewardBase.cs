/*
 * Works out how a reward is shown, how it is written for servers and whether the player has room
 * for it, for the most part by switching on its clazz. Subclasses supply AS_ApplyAdd and
 * ASRollback, and can override toJSON and toSimpleString with the forms that carry the quality.
 * The room check goes from isOverMaxLimit through IsOverMaxLimit to Held and HasRoom, and takes
 * its text from overMaxLimitMsg. A new RewardClazz falls into the default of each switch, which in
 * HasRoom means that there is no room.
 */
namespace Game;

/// <summary>What all rewards do alike; a kind adds how it is made, given and taken back.</summary>
public abstract class RewardBase : Goods, IReward
{
    private const int permissionLimit = 1000;
    private const int renownLimit = 99999;
    private const int headSize = 34;

    public bool showDouble { get; set; }
    public bool isValid { get; protected set; } = true;

    public override Color qualityColor => ColorIn(clazz switch
    {
        RewardClazz.Part => Common.qualityColors,
        RewardClazz.Blueprint => Common.blueprintColors,
        _ => Common.normalColors,
    });

    /// <summary>
    /// Unlike in qualityColor, items, collections and permissions take the quality colours here,
    /// while their text keeps the normal ones.
    /// </summary>
    public override Color qualityIconColor => ColorIn(clazz switch
    {
        RewardClazz.Part or RewardClazz.PlayerItem or RewardClazz.PlayerCollection or RewardClazz.PlayerPermission => Common.qualityColors,
        RewardClazz.Blueprint => Common.blueprintColors,
        _ => Common.rewardColors,
    });

    public override string longDesc => $"{Head(desc)}{remark}\n{useText}";

    /// <summary>
    /// An amount of 50 puts the doubled 100 in front and amountStr in the brackets.
    /// </summary>
    public string amountStrForDouble => canDouble ? $"{Abbreviated(2 * amount)}(+{amountStr})" : "";
    public string shortDescForDouble => clazz == RewardClazz.Part ? desc : Labelled(amountStrForDouble);

    /// <summary>All points share the picture of experience.</summary>
    public string inlineIcon => isPoints ? ConfigInlineIcon.Get(nameof(RewardClazz.PlayerBaseExp)) : iconMarkup;

    public bool isOverMaxLimit => IsOverMaxLimit(out _);

    public string overMaxLimitMsg => clazz switch
    {
        RewardClazz.Part => KestLocalization.FormatSceneType("Msg", "PartCapacityLimit", name),
        RewardClazz.Inventory => KestLocalization.FormatSceneType("Msg", "InventoryCapacityLimit", name),
        _ => KestLocalization.FormatSceneType("Msg", "AmountLimit", isAmount && !isPoints ? stockText : ""),
    };

    /// <summary>
    /// Points leave out "n", and RewardFactory doesn't ask for it when it reads them back.
    /// </summary>
    public virtual Json toJSON => isPoints
        ? new Json { { "c", $"{clazz}" }, { "a", amount } }
        : new Json { { "c", $"{clazz}" }, { "n", name }, { "a", amount } };

    public virtual string toSimpleString => isPoints ? Numbers.Text(amount) : $"{name}|{Numbers.Text(amount)}";

    /// <summary>The forms for the kinds whose quality can't be told from the tables.</summary>
    protected Json jsonWithQuality => new() { { "c", $"{clazz}" }, { "n", name }, { "a", amount }, { "q", quality } };

    protected string simpleStringWithQuality => $"{name}|{Numbers.Text(amount)}|{Numbers.Text(quality)}";

    private string remark => string.IsNullOrEmpty(userOtherInfo) ? "" : $" ({userOtherInfo})";

    /// <summary>Of each kind of points there is only one sort, so they have no name.</summary>
    private bool isPoints => clazz is RewardClazz.TopUpPoint or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint;

    private bool canDouble => isAmount && clazz is not (RewardClazz.PlayerRenown or RewardClazz.PlayerPermission);

    public abstract void AS_ApplyAdd(Json req);
    public abstract void ASRollback();

    public virtual IReward Copy()
    {
        // The clone keeps the concrete kind but is shallow, so objects that its fields refer to
        // are shared with this reward.
        var copy = (RewardBase)MemberwiseClone();
        (copy.userNameText, copy.userOtherInfo) = (null, null);
        copy.showDouble = false;
        return copy;
    }

    public bool Merge(IReward other) => Absorb(other);

    public bool AmountAdd(int amount)
    {
        // The parameter hides the property, hence "this". A negative amount is taken as it is and
        // lowers the count.
        if (isAmount) this.amount += amount;
        return isAmount;
    }

    public bool IsOverMaxLimit(out string msg)
    {
        msg = "";
        // Before login, or when Held has no number, the answer is true with an empty msg, so
        // callers can't count on a text.
        if (!GameClient.isLoginOK || Held() is not { } held) return true;
        if (HasRoom(held)) return false;
        msg = overMaxLimitMsg;
        return true;
    }

    protected string Head(string text) => QXUtils.GetFontSizeStr(QXUtils.TextColor(text, qualityColor), headSize);

    /// <summary>
    /// Where amount is counted, reaching the limit still fits: with a limit of 100, 90 held and 10
    /// more pass, 11 more don't. Permissions and renown compare just what is held.
    /// </summary>
    private bool HasRoom(long held) => clazz switch
    {
        RewardClazz.Account => held + amount <= ConfigMisc._.AccountLimit,
        RewardClazz.Blueprint => held + amount <= ConfigMisc._.BlueprintLimit,
        RewardClazz.PlayerItem => held + amount <= InfoPlayerItem.Get(name)!.maxCount,
        RewardClazz.PlayerCollection => held + amount <= InfoPlayerCollection.Get(name).maxCount,
        RewardClazz.PlayerPermission => held < permissionLimit,
        RewardClazz.PlayerRenown => held <= renownLimit,
        RewardClazz.Part or RewardClazz.CustomUnit => !QXWorldData.parts.isFull,
        _ => false,
    };
}
