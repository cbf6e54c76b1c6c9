/*
 * Turns a kind and a name into the player's balance, a picture and texts, choosing the source by
 * kind: QXWorldData for balances, the resources for pictures, and localization or the info tables
 * for texts. AmountChange builds its balance and texts on it. The longer descriptions are put
 * together from the shorter ones: GetLongDesc starts with GetDesc, which in turn uses
 * GetThingText.
 */
namespace Game;

/// <summary>How much the player has of a thing, what it is called and how it is described.</summary>
public static class AmountClazzHelper
{
    /// <summary>0 for a thing that doesn't exist.</summary>
    public static int GetBalance(AmountClazz clazz, string name) => clazz switch
    {
        AmountClazz.Account when Enum.IsDefined(typeof(AccountType), name) => QXWorldData.account[Enum.Parse<AccountType>(name)],
        AmountClazz.Blueprint when QXWorldData.units.Get(name) is { } unit => unit.blueprint,
        AmountClazz.Account or AmountClazz.Blueprint => Unknown(name),
        AmountClazz.PlayerItem => QXWorldData.items[name],
        AmountClazz.PlayerCollection => QXWorldData.collections[name],
        AmountClazz.TopUpPoint => QXWorldData.topUp.topUpPoint,
        _ => 0,
    };

    /// <summary>
    /// Reached when an account name isn't in AccountType or no unit has the name. The 0 makes any
    /// positive amount of it count as too much to pay.
    /// </summary>
    private static int Unknown(string name)
    {
        KestLog.Error(name == ""
            ? "AmountClazzHelper.GetBalance: name is not specified"
            : $"AmountClazzHelper.GetBalance: change amount type fail:{name}");
        return 0;
    }

    /// <summary>The picture of a thing; a question mark when it has none.</summary>
    public static Sprite? GetIcon(AmountClazz clazz, string name)
    {
        // Blueprints and top-up points use the kind itself as the picture's name, so all
        // blueprints share one picture whatever their unit. An account picture lies under
        // "AccountType/" and the name.
        var found = clazz switch
        {
            AmountClazz.Account => Icon($"AccountType/{name}"),
            AmountClazz.Blueprint or AmountClazz.TopUpPoint => Icon(clazz.ToString()),
            AmountClazz.PlayerItem => Tables.resources.LoadAsset_Sprite("GUI/PlayerItemIcon", name),
            AmountClazz.PlayerCollection => InfoPlayerCollection.GetIcon(name),
            _ => null,
        };
        // Covers both a kind without a case above and a picture that wasn't found. The result can
        // still be null if "Unknown" can't be loaded either.
        return found != null ? found : Icon("Unknown");
    }

    /// <summary>What a thing is called; of a blueprint, its unit.</summary>
    internal static string GetThingText(AmountClazz clazz, string name) => clazz switch
    {
        AmountClazz.Account or AmountClazz.PlayerItem => KestLocalization.Get($"{clazz}", name),
        AmountClazz.PlayerCollection => InfoPlayerCollection.GetNameText(name) ?? name,
        AmountClazz.Blueprint => InfoGenericUnitResearch.GetNameText(name),
        AmountClazz.TopUpPoint => KestLocalization.Get("TopUpPoint"),
        _ => "",
    };

    /// <summary>
    /// A number outside the enum, such as one cast from data, gives an empty text before any lookup
    /// is made.
    /// </summary>
    public static string GetDesc(AmountClazz clazz, string name, int amount)
    {
        if (!Enum.IsDefined(clazz)) return "";
        var format = KestLocalization.Get("Default", clazz == AmountClazz.Blueprint ? "BlueprintTextFormatFullname" : "AmountTextFormat");
        return new KestAmount(amount).TextFormat(format, GetThingText(clazz, name)).ThousandSeparate().ToString();
    }

    /// <summary>
    /// The switch binds tighter than the plus signs, so it chooses only what follows the line
    /// break; the first line is the same as from GetDesc.
    /// </summary>
    public static string GetLongDesc(AmountClazz clazz, string name, int amount) => GetDesc(clazz, name, amount) + "\n" + clazz switch
    {
        AmountClazz.Account => KestLocalization.Get("AccountDesc", name),
        AmountClazz.Blueprint => GetBlueprintUse(name),
        AmountClazz.PlayerItem => KestLocalization.Get("PlayerItemDesc", name),
        AmountClazz.PlayerCollection => InfoPlayerCollection.FindDescText(name) ?? "",
        AmountClazz.TopUpPoint => KestLocalization.Get("DefaultDesc", "TopUpPoint"),
        _ => "",
    };

    /// <summary>What the unit of a blueprint is and does.</summary>
    internal static string GetBlueprintUse(string unit) => SubMark(unit) + KestLocalization.GetCore("UnitDesc", unit);

    private static Sprite? Icon(string name) => Tables.resources.LoadAsset_Sprite("GUI/CommonIcon", name);

    /// <summary>
    /// Units without a mark get an empty text and no line break, so their description starts right
    /// away; a mark stands on a line of its own above it.
    /// </summary>
    private static string SubMark(string unit) =>
        KestLocalization.GetEmptyIfNull(KestLocalization.Core, "UnitSubMark", unit) is { Length: > 0 } mark
            ? KestLocalization.Format("Default", "DefinitionHelpTextFormat", mark) + "\n"
            : "";
}
