namespace Game;

/// <summary>Chooses where content and scripts come from: updated as players get them, or loose as they are being written.</summary>
public static class GameMainCfg
{
    public const string cfgFile = "Data/Config/Main";

    static GameMainCfg() => Engine.OnReset(() => urUseTestIndex = false);

    /// <summary>The updater asks for the files that are still being tried out.</summary>
    public static bool urUseTestIndex { get; set; }

    /// <summary>As the game is shipped.</summary>
    public static void LoadRun() => Use(devMode: false, useTestIndex: false, runFromSource: false);

    public static void LoadDevMode() => Use(devMode: true, useTestIndex: false, runFromSource: true);

    /// <summary>As the settings among the built-in resources say.</summary>
    public static void Load()
    {
        var settings = new KestINIFile();
        settings.LoadResource(cfgFile);
        Use(settings.GetBool("URConfig.DevMode"), settings.GetBool("GameUR.UseTestIndex"), settings.GetBool("LuaConfig.RunFromSource"));
    }

    /// <summary>What holds in every mode.</summary>
    public static void SetConfig() => KestURConfig.luaEnableBitCode = true;

    private static void Use(bool devMode, bool useTestIndex, bool runFromSource)
    {
        SetConfig();
        KestURConfig.devMode = devMode;
        urUseTestIndex = useTestIndex;
        KestLuaLoader.runFromSource = runFromSource;
    }
}
