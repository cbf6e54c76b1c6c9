namespace Game;

/// <summary>The state of the whole game: where the player is, and what every part of it needs to know.</summary>
public static partial class Common
{
    public const int playerFaction = QXConst.playerFaction;
    public const long playerMotherPlanetId = 1;
    public const float battleFieldSize = 4000;
    public const float mapSectorSize = 500;
    public const int mapSizeXBySector = 50;
    public const int mapSizeYBySector = 40;

    // The language files that the game adds to those of the framework.
    public const int Story = KestLocalization.UseDefineStart;
    public const int Shop = Story + 1;
    public const int Book = Story + 2;

    static Common() => Engine.OnReset(() =>
    {
        gameState = "";
        enableUnitUpdate = false;
        factions = [];
        configLoaded = false;
        configLoadWait = false;
        process = 0;
    });

    public static string gameState { get; set; } = "";
    public static bool isInBattle => gameState == GameState.Battle;
    public static bool pause { get => KestGlobal.pause; set => KestGlobal.pause = value; }

    /// <summary>Set by pages that show units outside of a battle.</summary>
    public static bool enableUnitUpdate { get; set; }

    /// <summary>The factions by number.</summary>
    public static Dictionary<int, InfoFaction> factions { get; set; } = [];

    /// <summary>Loads what the player has chosen, and brings it into force.</summary>
    public static void InitOption()
    {
        QXOption.Load();
        QXSetting.Load();
        SystemOptionHelper.Init();
    }

    // Moments that start-up, lobby and scripts announce; nothing here depends on them.
    public static void OnCreateLoginTask(object? queue) { }
    public static void OnUserSignOut(string id) { }
    public static void QuitClear() { }
}
