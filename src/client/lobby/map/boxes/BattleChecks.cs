using KestUI;
using static Game.QXWorldData;

namespace Game;

/// <summary>What a battle may be refused for. Each check gives the text that tells why, or null when all is well.</summary>
public static class BattleChecks
{
    public static bool IsModeFree(string mode) => KestLuaClient.Invoke<string, bool>("GameModeEnableController.CheckGameMode", mode);

    public static string? Mode(string mode) => IsModeFree(mode) ? null : KestLocalization.GetScene("Msg", "IsWorldBossPlay");

    public static string? Level(int needed) =>
        playerBase.level >= needed ? null : KestLocalization.FormatSceneType("Msg", "LevelRequire", needed);

    public static string? Fuel(int needed) => playerInfo.fuel >= needed ? null : KestLocalization.GetScene("Msg", "NoEnoughFuel");

    public static string? Item(string name, int needed) =>
        items[name] >= needed ? null : KestLocalization.FormatSceneType("Msg", "AmountNoEnough", KestLocalization.Get("PlayerItem", name));

    public static string? RoomForParts() => parts.isFull ? KestLocalization.GetScene("Msg", "PartCapacityLimit") : null;

    public static string? RoomForFuel() => playerInfo.fuel < playerInfo.maxFuel ? null : KestLocalization.GetScene("Msg", "MaxLimitFuel");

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
