/*
 * Turns the kind, name and amount of a reward or cost into localized texts for screens. Switches
 * on clazz pick the wording, while isAmount decides whether a text is built from a number or falls
 * back to the full description or to nothing. Short numbers go through Abbreviated, full sentences
 * through InFull. The texts are computed at each read, so they follow later changes of name,
 * amount or balance.
 */
namespace Game;

/// <content>The texts of amounts. Parts and units have their own.</content>
public abstract partial class Goods
{
    /// <summary>
    /// A collectable without a localized name shows its raw name. The three point kinds are looked
    /// up by kind alone, since their name plays no part in the text.
    /// </summary>
    public virtual string nameText => clazz switch
    {
        RewardClazz.Blueprint => KestLocalization.FormatType("Default", "BlueprintFullname", researchText),
        RewardClazz.PlayerCollection => InfoPlayerCollection.GetNameText(name) ?? name,
        RewardClazz.TopUpPoint or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint => KestLocalization.Get($"{clazz}"),
        _ => KestLocalization.Get($"{clazz}", name),
    };

    /// <summary>
    /// userNameText counts in the last arm only; blueprints, collectables and renown keep their own
    /// names even if it is set.
    /// </summary>
    public virtual string desc => clazz switch
    {
        RewardClazz.Blueprint => InFull("BlueprintTextFormatFullname", researchText),
        RewardClazz.PlayerCollection or RewardClazz.PlayerRenown => InFull("AmountTextFormat", nameText),
        _ => InFull("AmountTextFormat", string.IsNullOrEmpty(userNameText) ? nameText : userNameText),
    };

    /// <summary>
    /// Kinds without a picture, such as PlayerRenown, get an empty prefix. Parts, drivers and
    /// custom units aren't amounts and show the full description.
    /// </summary>
    public virtual string descInlineIcon => isAmount ? new KestAmount(amount).Prefix(iconMarkup).Abbreviate().ToString() : desc;
    public virtual string shortDesc => isAmount ? Labelled(amountStr) : desc;
    public abstract string longDesc { get; }

    public string amountStr => isAmount ? Abbreviated(amount) : "";
    /// <summary>
    /// While nobody is signed in, balance is 0, so an amount shows a zero here and not an empty
    /// text.
    /// </summary>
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

    /// <summary>
    /// The type of the part serves as the first key and its name as the second.
    /// </summary>
    protected static string PartText(string part) => KestLocalization.GetCore($"{PartDefine.GetType(part)}", part);

    /// <summary>
    /// The format is itself a localization key, resolved before the amount and the thing are filled
    /// in.
    /// </summary>
    private string InFull(string format, string thing) =>
        new KestAmount(amount).TextFormat(KestLocalization.Get(format), thing).ThousandSeparate().ToString();
}
