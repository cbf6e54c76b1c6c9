namespace ClientTests;

/// <summary>A mission as the game plays it, without a window: the automatic builder against the computer opponent.</summary>
internal static class MissionBattle
{
    private const float frame = 1 / 30f;

    internal static QX2BattleMain main => QX2BattleMain.instance!;

    /// <summary>Runs until the battle has begun.</summary>
    /// <param name="slots">Those of the fleet from which the automatic builder may take ships.</param>
    /// <param name="auto">Whether it builds from the start.</param>
    internal static void Begin(int mission, int seed = 1, string slots = "01234", bool auto = true)
    {
        Load(seed);
        for (var i = 0; i < QXOption.autoFleetSlots.Length; i++) QXOption.autoFleetSlots[i].value = slots.Contains($"{i}");
        QXOption.missionAutoBattle.value = auto;
        Enter(mission);
    }

    /// <summary>Makes the game ready for its first battle.</summary>
    internal static void Load(int seed)
    {
        Engine.Restart(seed);
        BuiltInResources.Open(new FolderSource(Content.folder));
        KestFacade.Init().AddManager<KestResourceManager_Updatable>("ResourceManager");
        Common.InitOption();
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
        var loader = KestFacade.Init().managerNode.Add<Loader>();
        loader.StartRoutine(Boot.LoadGame(loader));
        while (!QXFirstLoadingState.gameInitAndLoginOK) Engine.Frame(frame);
    }

    /// <summary>The next battle of the same game.</summary>
    internal static void Enter(int mission)
    {
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = mission, mode = QXGameMode.Mission });
        Engine.Frame(frame);
        for (var i = 0; i < 300 && !QXBattle.initBattleOK; i++) Engine.Frame(frame);
        Assert.True(QXBattle.initBattleOK);
        // The player has read the brief.
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    private sealed class Loader : Component;

    internal static void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds / frame) && !QXBattle.isGameStop; i++) Engine.Frame(frame);
    }
}
