using KestUI;
using static Game.QXWorldData;

namespace Game;

/// <summary>What a battle may be refused for. Each check gives the text that tells why, or null when all is well.</summary>
public static class BattleChecks
{
    public static bool IsModeFree(string mode) => KestLuaClient.Invoke<string, bool>("GameModeEnableController.CheckGameMode", mode);

    public static string? Mode(string mode) => IsModeFree(mode) ? null : Message("IsWorldBossPlay");

    public static string? Level(int needed) =>
        playerBase.level >= needed ? null : KestLocalization.FormatSceneType("Msg", "LevelRequire", needed);

    public static string? Fuel(int needed) => playerInfo.fuel >= needed ? null : Message("NoEnoughFuel");

    public static string? Bill(int needed) => account.bill >= needed ? null : Message("NoEnoughBill");

    public static string? Item(string name, int needed) =>
        items[name] >= needed ? null : KestLocalization.FormatSceneType("Msg", "AmountNoEnough", KestLocalization.Get("PlayerItem", name));

    public static string? RoomForParts() => parts.isFull ? Message("PartCapacityLimit") : null;

    private static string? RoomForFuel() => playerInfo.fuel < playerInfo.maxFuel ? null : Message("MaxLimitFuel");

    public static string? FuelBox() => Item(PlayerItemName.FuelBox, 1) ?? RoomForFuel();

    public static string Message(string key) => KestLocalization.GetScene("Msg", key);

    /// <summary>Gives a button the reason why it refuses; returns true when there is none.</summary>
    public static bool Passes(KestButton button, string? refusal)
    {
        if (refusal is not null) button.errorMsg = refusal;
        return refusal is null;
    }

    /// <summary>A price behind its icon, in the colour of an error where the player can't pay.</summary>
    public static string Price(string icon, int amount, bool isShort) =>
        new KestAmount(amount).Prefix(ConfigInlineIcon.Get(icon)).ErrorCheck(isShort).ToString();
}
