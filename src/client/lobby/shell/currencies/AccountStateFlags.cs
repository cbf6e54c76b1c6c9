/*
 * Turns a page's flag into an ordered array of state names. StatesOf compares the whole flag, case
 * included; text that matches no preset is split at its commas with spaces kept, so "Fuel,User"
 * gives two states and a misspelt preset comes back as a state itself. StatesOf doesn't call
 * Exists, so a caller that wants only known items has to filter the result with it.
 */
namespace Game;

/// <summary>The lists of amounts that pages can ask of the currency bar by one name.</summary>
internal static class AccountStateFlags
{
    /// <summary>
    /// Without a dot the split in Exists yields one part, so these names pass with no table lookup.
    /// </summary>
    internal const string user = "User";
    internal const string fuel = "Fuel";
    internal const string blueprint = "Blueprint";

    private const string money = "Account.Money";
    private const string bill = "Account.Bill";
    /// <summary>
    /// Exists looks up what follows the first dot, here FuelBox, in InfoPlayerItem.
    /// </summary>
    private const string fuelBox = "PlayerItem.FuelBox";
    private const string fastFight = "PlayerItem.FastFightToken";
    private const string slotKey = "PlayerItem.DriverSlotKey";
    private const string cruise = "PlayerItem.CruiseWinPoint";
    private const string endless = "PlayerItem.EndlessWinPoint";
    private const string p5v5 = "PlayerItem.P5v5WinPoint";

    /// <summary>Any other flag is a list itself, with commas.</summary>
    internal static string[] StatesOf(string flag) => flag switch
    {
        "" => [bill, money, fuel, user],
        "$Default" => [user, money, bill, fuel],
        "$DefaultNoUser" or "$BattleInfo" => [money, bill, fuel, fuelBox, fastFight],
        "$Item" => [money, bill],
        "$Driver" => [money, slotKey, blueprint],
        "$PirateInfo" => [user, fuel, fuelBox, fastFight],
        "$CruiseInfo" => [user, fuel, cruise, fastFight],
        "$EndlessInfo" => [user, endless, fuel, fuelBox],
        "$P5v5Info" => [user, p5v5, money, bill],
        "$Shop" => [money, bill, .. Items("BlueprintChest", "PartChest", "EpicBlueprintChestKey", "EpicPartChestKey")],
        "$ShopWinPoint" => [money, bill, fuel, endless, cruise, p5v5, Item("GuildShopToken")],
        "$Armory" =>
            [money, bill, fuel, fuelBox, slotKey, fastFight, .. Items("ImmortalityMaterial", "ImmortalityHeart", "Q10PartCreater")],
        "$BaseInfo" => [user, endless, Item("MaterialMetal"), cruise, Item("MaterialGlass"), p5v5, Item("MaterialBattery")],
        "$Activity" => [user, bill],
        "$Renown" => [.. Items("EarthRenown", "JupiterRenown", "SaturnRenown")],
        "$Vip" => [user, money, bill, "TopUpPoint"],
        "$Nothing" => [],
        _ => flag.Split(','),
    };

    /// <summary>False for an item that the game's table lacks.</summary>
    internal static bool Exists(string state) =>
        state.Split('.', 2) is not ["PlayerItem", var name] || InfoPlayerItem.Get(name) is not null;

    /// <summary>
    /// The prefix must stay the one Exists matches, or a missing item would count as existing.
    /// </summary>
    private static string Item(string name) => $"PlayerItem.{name}";
    /// <summary>
    /// Keeps the order of the names, which StatesOf spreads into its arrays.
    /// </summary>
    private static IEnumerable<string> Items(params string[] names) => names.Select(Item);
}
