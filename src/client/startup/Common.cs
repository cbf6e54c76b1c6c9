namespace Game;

/// <summary>The state of the whole game: where the player is, and what every part of it needs to know.</summary>
public static partial class Common
{
    public static string gameState { get; set; } = "";
    public static bool isInBattle => gameState == GameState.Battle;

    /// <summary>The factions by number.</summary>
    public static Dictionary<int, InfoFaction> factions { get; set; } = [];

    /// <summary>Loads what the player has chosen, and brings it into force.</summary>
    public static void InitOption()
    {
        QXOption.Load();
        QXSetting.Load();
        SystemOptionHelper.Init();
    }
}
