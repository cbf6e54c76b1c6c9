namespace ClientTests;

/// <summary>A mission as the game plays it, without a window: the automatic builder against the computer opponent.</summary>
internal static class MissionBattle
{
    internal const float frame = TestGame.frame;

    internal static QX2BattleMain main => QX2BattleMain.instance!;

    /// <summary>Runs until the battle has begun.</summary>
    /// <param name="slots">Those of the fleet from which the automatic builder may take ships.</param>
    /// <param name="auto">Whether it builds from the start.</param>
    internal static void Begin(int mission, int seed = 1, string slots = "01234", bool auto = true)
    {
        Start(seed);
        for (var i = 0; i < QXOption.autoFleetSlots.Length; i++) QXOption.autoFleetSlots[i].value = slots.Contains($"{i}");
        QXOption.missionAutoBattle.value = auto;
        Enter(mission);
    }

    /// <summary>Begins the first mission without its events; nobody builds, so the only ships are those of the test.</summary>
    /// <param name="change">Edits the mission's record before it is played.</param>
    internal static void BeginQuiet(Action<QXMissionList.Mission>? change = null)
    {
        Start(seed: 1);
        QXOption.missionAutoBattle.value = false;
        var mission = QXMissionDefine.missionList.missions[1];
        mission.eventList = "";
        mission.build.initPoint = 0;
        mission.aiPerference.cheatLevel = -1;
        change?.Invoke(mission);
        Enter(1);
        main.enemy1Building.disableRecover = true;
    }

    /// <summary>Starts the game with the practice missions in place of the campaign's first three.</summary>
    internal static void Start(int seed)
    {
        TestGame.Start(seed);
        var file = Path.Combine(Content.folder, "../tests/client/battle/PracticeMissions.xml");
        foreach (var mission in KestXmlSerialize.Deserialize<QXMissionList>(file, KestFile.EncryptionMode.None)!.missions)
        {
            mission.Check();
            QXMissionDefine.missionList.missions[mission.id] = mission;
        }
    }

    /// <summary>The next battle of the same game.</summary>
    internal static void Enter(int mission, string mode = QXGameMode.Mission)
    {
        // A battle that was left has led to the lobby; without its loading screen the next one takes the place of all scenes.
        EngineObject.DestroyNow(ScreenLoading.instance.Living()?.sceneObject);
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = mission, mode = mode });
        Engine.Frame(frame);
        for (var i = 0; i < 300 && !QXBattle.initBattleOK; i++) Engine.Frame(frame);
        Assert.True(QXBattle.initBattleOK);
        // The player has read the brief.
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    internal static void RunScript(string code) =>
        KestLua.KestLuaClient.instance!.lua!.Load(System.Text.Encoding.UTF8.GetBytes(code), "test").Run();

    /// <summary>Ends early when the battle is decided.</summary>
    internal static void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds / frame) && !QXBattle.isGameStop; i++) Engine.Frame(frame);
    }
}
