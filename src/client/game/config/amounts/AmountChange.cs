/*
 * Holds one kind, name and amount, compares it with what the player has, and pays or grants it
 * through the matching store of QXWorldData. Methods that compute a new amount go through
 * WithAmount and Own: a shared record is copied first, an own one is changed in place, so callers
 * must go on with the returned record. Balances and names come from AmountClazzHelper and are read
 * anew at each call.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>
/// An amount of a currency or of things in stock. One that a table holds is shared and never changes: what changes an amount gives
/// back the record to go on with, which then is a copy.
/// </summary>
public class AmountChange : IAmountChange
{
    [XmlAttribute] public AmountClazz clazz;
    /// <summary>
    /// Its meaning follows clazz: a member of AccountType, the unit of a blueprint, or the key of
    /// an item or a collection. For TopUpPoint neither the balance nor the text depends on it.
    /// </summary>
    [XmlAttribute] public string name = "";
    [XmlAttribute] public int amount;

    /// <summary>The name by its other name.</summary>
    [XmlAttribute]
    public string type
    {
        get => name;
        set => name = value;
    }

    /// <summary>Whether this is somebody's own copy and may be changed.</summary>
    public bool isInstance { get; private init; }

    /// <summary>How much of it the player has.</summary>
    public int balance => AmountClazzHelper.GetBalance(clazz, name);

    /// <summary>
    /// A blueprint is named here by the general word, without its unit, whereas nameText names the
    /// unit too.
    /// </summary>
    public string balanceNoEnoughMsg => KestLocalization.FormatSceneType("Msg", "AmountNoEnough", clazz switch
    {
        AmountClazz.Blueprint => KestLocalization.Get("Blueprint"),
        AmountClazz.TopUpPoint => "",
        _ => thingText,
    });

    public string nameText => clazz switch
    {
        AmountClazz.Blueprint => KestLocalization.Format("Default", "BlueprintFullname", thingText),
        AmountClazz.TopUpPoint => "",
        _ => thingText,
    };

    private string thingText => AmountClazzHelper.GetThingText(clazz, name);

    public string textFormat => clazz switch
    {
        AmountClazz.Account or AmountClazz.PlayerItem or AmountClazz.PlayerCollection =>
            KestLocalization.Get("Default", "AmountTextFormat"),
        AmountClazz.Blueprint => KestLocalization.Get("Default", "BlueprintTextFormat"),
        _ => "",
    };

    /// <summary>
    /// The name of a blueprint is that of its unit, so its icon is looked up by a fixed key
    /// instead.
    /// </summary>
    public string iconPrefix => clazz switch
    {
        AmountClazz.Blueprint => ConfigInlineIcon.Get("Blueprint"),
        AmountClazz.TopUpPoint => "",
        _ => ConfigInlineIcon.Get(name),
    };

    /// <summary>
    /// Nothing else sets isInstance, so a record made in another way, as by reading XML, counts as
    /// shared and is copied before a change.
    /// </summary>
    public static AmountChange Create(AmountClazz clazz, string name, int amount) =>
        new() { clazz = clazz, name = name, amount = amount, isInstance = true };

    public AmountChange Instantiate() => Create(clazz, name, amount);

    /// <summary>
    /// Overwrites only an own record. A shared one is returned untouched, not copied, so to get a
    /// changeable copy call Instantiate.
    /// </summary>
    public AmountChange CopyFrom(AmountChange src)
    {
        if (isInstance)
        {
            clazz = src.clazz;
            name = src.name;
            amount = src.amount;
        }
        return this;
    }

    public AmountChange CopyAmountFrom(AmountChange src)
    {
        if (isInstance) amount = src.amount;
        return this;
    }

    public AmountChange Amount0() => WithAmount(0);
    /// <summary>
    /// The product is cut to a whole number. A shared record of 7 times 1.5 gives 10.5, so a new
    /// record of 10, while the shared one keeps 7; Add(5) on the result then turns that same new
    /// record into 15.
    /// </summary>
    public AmountChange Multiply(float m) => WithAmount(Numbers.Truncate(amount * m));
    public AmountChange Add(int a) => WithAmount(amount + a);

    /// <summary>Adds the amount of another record of the same thing; something else adds nothing.</summary>
    public AmountChange Add(AmountChange other) => Add(other.clazz == clazz && other.name == name ? other.amount : 0);

    /// <summary>Tells to which unit blueprints belong; other amounts stay as they are.</summary>
    public AmountChange BindType(string type)
    {
        // Returns the record itself, even a shared one, so the result isn't certain to be an own
        // copy.
        if (clazz != AmountClazz.Blueprint) return this;
        var own = Own();
        own.name = type;
        return own;
    }

    /// <summary>
    /// An exact match suffices: 50 held pays 50 but not 51.
    /// </summary>
    public bool CheckBalance() => balance >= amount;

    public bool CheckBalance(out string errMsg)
    {
        var suffices = CheckBalance();
        errMsg = suffices ? "" : balanceNoEnoughMsg;
        return suffices;
    }

    /// <summary>
    /// An amount below 1 succeeds at once, whatever the kind, and touches no store. Otherwise the
    /// store of the kind decides, and a currency that isn't known, a blueprint without a unit or a
    /// TopUpPoint gives false.
    /// </summary>
    public bool AS_Cost(Json req) => amount < 1 || clazz switch
    {
        AmountClazz.Account => Currency() is { } change && QXWorldData.account.AS_Cost(change, req),
        AmountClazz.Blueprint => IsBound() && QXWorldData.units.AS_BlueprintCost(name, amount, req),
        AmountClazz.PlayerItem => QXWorldData.items.AS_Cost(new PlayerItemChange(name, amount), req),
        AmountClazz.PlayerCollection => QXWorldData.collections.AS_Cost(new PlayerCollectionChange(name, amount), req),
        _ => false,
    };

    public void AS_Add(Json req)
    {
        if (amount < 1) return;
        if (clazz == AmountClazz.Account && Currency() is { } change) QXWorldData.account.AS_Add(change, req);
        if (clazz == AmountClazz.Blueprint) QXWorldData.units.AS_BlueprintAdd(name, amount, req);
        if (clazz == AmountClazz.PlayerItem) QXWorldData.items.AS_Add(new PlayerItemChange(name, amount), req);
        if (clazz == AmountClazz.PlayerCollection) QXWorldData.collections.AS_Add(new PlayerCollectionChange(name, amount), req);
    }

    public override string ToString() => ToString(KestAmount.Format.Abbreviated);

    public string ToString(
        KestAmount.Format amountFormat, string separator = " ", bool errorCheck = true, bool costAndBalanceFormat = false,
        AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon)
    {
        // Read once, so that the test for the error colour and the balance shown beside the cost
        // use the same number. With 30 held and an amount of 50 the text is marked; with 50 held
        // it isn't.
        var held = balance;
        var text = new KestAmount(amount) { format = amountFormat }.ErrorCheck(errorCheck && held < amount);
        // The results of Prefix, Postfix and TextFormat are dropped, so this relies on them
        // changing text itself. At most one of the three applies, and with No the number stands
        // alone.
        if (strFormat == AmountStringFormat.PrefixInlineIcon) text.Prefix(iconPrefix);
        if (strFormat == AmountStringFormat.PostfixName) text.Postfix(nameText);
        if (strFormat == AmountStringFormat.TextFormatName) text.TextFormat(textFormat, thingText);
        return costAndBalanceFormat ? text.ToString(held) : text.ToString();
    }

    private AccountChange? Currency()
    {
        // Tested before parsing because parsing an unknown name would throw. The test is by exact
        // member name, so other casing or a number written as text ends in the log and null, which
        // makes AS_Cost fail.
        if (Enum.IsDefined(typeof(AccountType), name)) return new AccountChange(Enums.Parse<AccountType>(name), amount);
        KestLog.Error($"AmountChange: change amount type fail:{name}");
        return null;
    }

    /// <summary>
    /// A table can list blueprints without saying whose they are; BindType must fill in the unit
    /// before they are paid for.
    /// </summary>
    private bool IsBound()
    {
        if (name == "") KestLog.Error("AmountChange: call BindType() when using Blueprint");
        return name != "";
    }

    private AmountChange Own() => isInstance ? this : Instantiate();

    private AmountChange WithAmount(int value)
    {
        var own = Own();
        own.amount = value;
        return own;
    }
}
