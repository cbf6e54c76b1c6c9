namespace Game;

/// <summary>What rewards and costs have in common: a named amount of some kind, its balance and its looks.</summary>
public abstract class Goods : IGoods
{
    public abstract RewardClazz clazz { get; }
    public string name { get; protected set; } = "";
    public int amount { get; protected set; }
    public int quality { get; protected set; }
    public Sprite? image { get; set; }

    /// <summary>Stands in the description in place of its own name, if it is set.</summary>
    public string? userNameText { get; set; }

    /// <summary>A remark of whoever shows it.</summary>
    public string? userOtherInfo { get; set; }

    public int balance => GameClient.isLoginOK ? Held() ?? 0 : 0;

    public Sprite? glow => CellPicture("Glow");
    public Sprite? frame => CellPicture("Frame");
    public Sprite? gridBottom => CellPicture("Grid");
    public abstract Color qualityColor { get; }
    public abstract Color qualityIconColor { get; }

    protected bool isAmount => RewardClazzHelper.IsAmountType(clazz);

    public virtual void Reset()
    {
    }

    /// <summary>Whether both are amounts of one thing.</summary>
    public bool IsSameThing(IGoods other) => isAmount && other.clazz == clazz && other.name == name;

    /// <summary>Takes in the amount of another one of the same thing.</summary>
    protected bool Absorb(IGoods other)
    {
        if (!IsSameThing(other)) return false;
        amount += other.amount;
        return true;
    }

    protected void Set(string name, int amount, int quality, Sprite? image)
    {
        this.name = name;
        this.amount = amount;
        this.quality = quality;
        this.image = image;
    }

    /// <summary>A quality for which there is no colour takes the nearest one.</summary>
    protected Color ColorIn(Color[] colors) => colors[Math.Clamp(quality, 0, colors.Length - 1)];

    /// <summary>What the player has; null, with a line in the log, when the name is of nothing that he can have.</summary>
    protected int? Held() => clazz switch
    {
        RewardClazz.Account when Enum.IsDefined(typeof(AccountType), name) => QXWorldData.account[Enums.Parse<AccountType>(name)],
        RewardClazz.Blueprint when name == "" => Refuse("ConsumeBase: call BindType() when using Blueprint"),
        RewardClazz.Blueprint when QXWorldData.units.Get(name) is { } unit => unit.blueprint,
        RewardClazz.PlayerItem when InfoPlayerItem.Get(name) is not null => QXWorldData.items[name],
        RewardClazz.Account or RewardClazz.Blueprint or RewardClazz.PlayerItem =>
            Refuse($"ConsumeBase: change amount type fail:there is no {clazz} {name}"),
        RewardClazz.PlayerCollection => QXWorldData.collections[name],
        RewardClazz.PlayerPermission => QXWorldData.permissions[name],
        RewardClazz.PlayerRenown => QXWorldData.renowns[name],
        RewardClazz.TopUpPoint => QXWorldData.topUp.topUpPoint,
        RewardClazz.PassPoint => QXWorldData.passState.passPoint,
        _ => 0,
    };

    private static int? Refuse(string reason)
    {
        EngineLog.Error(reason);
        return null;
    }

    private Sprite? CellPicture(string layer)
    {
        var style = clazz == RewardClazz.PlayerCollection ? InfoPlayerCollection.Get(name).categoryImage : $"{clazz}";
        return GoodsIcons.Common($"FrameType/{style}{layer}") ?? GoodsIcons.Common($"FrameType/{layer}");
    }

    public virtual string nameText => clazz switch
    {
        RewardClazz.Blueprint => KestLocalization.FormatType("Default", "BlueprintFullname", researchText),
        RewardClazz.PlayerCollection => InfoPlayerCollection.GetNameText(name) ?? name,
        RewardClazz.TopUpPoint or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint => KestLocalization.Get($"{clazz}"),
        _ => KestLocalization.Get($"{clazz}", name),
    };

    public virtual string desc => clazz switch
    {
        RewardClazz.Blueprint => InFull("BlueprintTextFormatFullname", researchText),
        RewardClazz.PlayerCollection or RewardClazz.PlayerRenown => InFull("AmountTextFormat", nameText),
        _ => InFull("AmountTextFormat", string.IsNullOrEmpty(userNameText) ? nameText : userNameText),
    };

    public virtual string descInlineIcon => isAmount ? new KestAmount(amount).Prefix(iconMarkup).Abbreviate().ToString() : desc;
    public virtual string shortDesc => isAmount ? Labelled(amountStr) : desc;
    public abstract string longDesc { get; }

    public string amountStr => isAmount ? Abbreviated(amount) : "";
    public string balanceStr => isAmount ? Abbreviated(balance) : "";
    public string balanceTextStr => isAmount ? KestLocalization.FormatType("Default", "BalanceTextFormat", balanceStr) : "";

    /// <summary>The small picture for inside texts.</summary>
    protected string iconMarkup => clazz switch
    {
        RewardClazz.Account or RewardClazz.PlayerItem => ConfigInlineIcon.Get(name),
        RewardClazz.PlayerCollection => InfoPlayerCollection.GetInlineIcon(name),
        RewardClazz.Blueprint or RewardClazz.TopUpPoint or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint =>
            ConfigInlineIcon.Get($"{clazz}"),
        _ => "",
    };

    /// <summary>What it is good for.</summary>
    protected virtual string useText => clazz switch
    {
        RewardClazz.Account or RewardClazz.PlayerItem => KestLocalization.Get($"{clazz}Desc", name),
        RewardClazz.PlayerCollection => InfoPlayerCollection.GetDescText(name),
        RewardClazz.Blueprint => InfoGenericUnitResearch.GetInfoDesc(name),
        RewardClazz.TopUpPoint or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint => KestLocalization.Get("DefaultDesc", $"{clazz}"),
        _ => "",
    };

    /// <summary>What messages call it of which there is too little or too much.</summary>
    protected string stockText => clazz == RewardClazz.Blueprint ? KestLocalization.Get("Blueprint") : nameText;

    private string researchText => InfoGenericUnitResearch.GetNameText(name);

    protected static string Abbreviated(int number) => new KestAmount(number).Abbreviate().ToString();

    /// <summary>A bare number doesn't tell whose blueprints they are.</summary>
    protected string Labelled(string number) =>
        clazz == RewardClazz.Blueprint ? KestLocalization.FormatType("Default", "BlueprintTextFormat", number, researchText) : number;

    protected static string PartText(string part) => KestLocalization.GetCore($"{PartDefine.GetType(part)}", part);

    private string InFull(string format, string thing) =>
        new KestAmount(amount).TextFormat(KestLocalization.Get(format), thing).ThousandSeparate().ToString();
}
