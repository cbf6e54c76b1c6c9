/*
 * Gives code one constant for each player item that it names, so that a misspelt item fails to
 * compile instead of failing as a lookup at run time. The constants are plain strings and hold no
 * item data.
 */
namespace Game;

/// <summary>The items that code and scripts name.</summary>
public static class PlayerItemName
{
    /// <summary>
    /// Through nameof the text equals the identifier, so FuelBox is the string "FuelBox". Renaming
    /// a constant therefore changes the string as well, and tables or scripts that still use the
    /// old name no longer match it.
    /// </summary>
    public const string EpicBlueprintChestKey = nameof(EpicBlueprintChestKey);
    public const string EpicPartChestKey = nameof(EpicPartChestKey);
    public const string DriverSlotKey = nameof(DriverSlotKey);
    public const string FastFightToken = nameof(FastFightToken);
    public const string FuelBox = nameof(FuelBox);
    public const string MoneyToken = nameof(MoneyToken);
    public const string BlueprintChest = nameof(BlueprintChest);
    public const string PartChest = nameof(PartChest);
    public const string CruiseWinPoint = nameof(CruiseWinPoint);
    public const string EndlessWinPoint = nameof(EndlessWinPoint);
    public const string P5v5WinPoint = nameof(P5v5WinPoint);
    public const string GuildShopToken = nameof(GuildShopToken);
    public const string BlueprintGoldenChest = nameof(BlueprintGoldenChest);
    public const string PartGoldenChest = nameof(PartGoldenChest);
    public const string STSFleetSupply = nameof(STSFleetSupply);
    public const string MaterialMetal = nameof(MaterialMetal);
    public const string MaterialGlass = nameof(MaterialGlass);
    public const string MaterialBattery = nameof(MaterialBattery);
    public const string ChatWorldHorn = nameof(ChatWorldHorn);
    public const string ImmortalityMaterial = nameof(ImmortalityMaterial);
    public const string Q10PartCreater = nameof(Q10PartCreater);
}
