/*
 * Checks how debug mode is switched on and what its tools do. It comes from a marker file, from an
 * access code that the server answers, or from settings handed straight to
 * ClientDebugManager.Load. The tests then use the panel, the developer's buttons, commands and
 * script routes as a tester would, and look for the effect in the clipboard, log files, battle
 * state or notices.
 */
namespace ClientTests;

public class DebugModeTests
{
    private const string opener = "ClientDebug/Opener";

    [Fact]
    public void TheMarkerFileOutlastsASignInAndGivesTestersTheLog()
    {
        // Written in the prepare step, so that the marker is there when the game looks for it.
        FirstScene.StartAsGuest(prepare: () => Storage.Write("com.tarnwick.debug", ""));
        Finger.Click(opener);
        Finger.Click("FileLog");
        EngineLog.Info("one");
        Finger.Click("LogTab");
        var log = ClientDebugManager.instance!.debugPanel.logListPanel;
        Finger.Run(0.1f);
        // The last child is the newest line, the one logged just above; clicking it selects what
        // Copy takes.
        log.tfViewContent!.children[^1].Get<Button>()!.clicked.Call();
        Finger.Click("LogList/Copy");
        // The (?s) lets the dot run across line breaks, so the user block must come first and the
        // message somewhere after it.
        Assert.Matches("(?s)^- User:\nUserId = .*- Message:\none\n", Device.clipboard);
        Assert.DoesNotContain(Device.id, Device.clipboard);
        Assert.Contains(Directory.GetFiles(Storage.dataFolder, "debug.log"), file => File.ReadAllText(file).Contains("[Log]:one"));
    }

    [Fact]
    public void TheAccessCodeGetsDebugModeFromTheServerUntilTheTesterEndsIt()
    {
        FirstScene.StartAsGuest();
        Assert.False(Finger.Sees(opener) || Finger.Sees("ClientDebug/Developer"));
        var heard = new List<string>();
        // A named local function, because the same handler has to be removed again below.
        void Hear(string message, string trace, LogType type) => heard.Add(message);
        EngineLog.received += Hear;
        // Reads the digits from the configuration, so the test holds for whatever code is set
        // there.
        foreach (var digit in KestAppTool.GetAppConfig("DebugAccessCode")) Finger.Click($"Lock/Key{digit}");
        FirstScene.Until(() => heard.Exists(line => line.EndsWith("DebugModeApply Succ")));
        EngineLog.received -= Hear;
        // The opener is expected after a new start, which this click brings about once the server
        // has agreed.
        Finger.Click("EntrySwitch");
        FirstScene.Await(opener);

        FirstScene.PlayTrained();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        FirstScene.Until(() => QXBattle.initBattleOK);
        Finger.Click("Developer/Speed");
        Assert.Equal(2, KestTimeScaleManager.gameTimeScale);
        Finger.Click("Developer/Win");
        Assert.True(QXBattle.isGameStop);

        Finger.Click(opener);
        Finger.Click("DebugPanel/ApiLog");
        EngineLog.Info("a line of the battle");
        var sent = Path.Combine(TestServer.shared.folder, Server.Collectors.logFile);
        // The lines reach the server's file some time after they are logged, and reading it before
        // it exists would throw; hence the existence check inside the wait.
        FirstScene.Until(() => File.Exists(sent) && File.ReadAllText(sent).Contains("a line of the battle"));
        Finger.Click("DebugPanel/End");
        Assert.False(Finger.Sees(opener));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWinningButtonEndsABattleOfFleets(bool isCruise)
    {
        if (isCruise) FleetBattle.Cruise(0, 5);
        else FleetBattle.P5v5(0, 5);
        // These battles begin without the first scene, so the debug object is made by hand, and
        // before Load gives it the developer mode.
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Debug/ClientDebug")!);
        ClientDebugManager.Load(new Json { { "devMode", true } });
        Finger.Click("Developer/Win");
        Assert.Equal((0, true), (QXBattle.winner, QXBattle.isGameStop));
    }

    [Fact]
    public void AQuickCommandRunsWithOneClickWhileThePanelIsClosed()
    {
        FirstScene.StartAsGuest(prepare: () => Storage.Write("com.tarnwick.debug", ""));
        MissionBattle.RunScript("""
            KestLogCommand.SetDevMode(true)
            KestLogCommand.Register("greet", function() return "hello" end, 0, true, KestLogCommand.CommandLevel_Any)
            """);
        // The registered command has a button outside the panel; its result is read afterwards
        // from the history inside it.
        Finger.Click("QuickPath/CmdButton.greet");
        Finger.Click(opener);
        Assert.EndsWith("greet : hello\n", Finger.Read("History/Results"));
    }

    [Fact]
    public void EachOfTheDevelopersRoutesReachesTheScripts()
    {
        FirstScene.StartAsGuest();
        ClientDebugManager.Load(new Json { { "devMode", true } });
        Finger.Click("Scripts/Lua");
        (string button, string notice)[] routes =
        [
            ("First", "MessageToLua"), ("Other", "MessageToCode2Lua"), ("Command", "LuaTest.Command"),
            ("Broadcast", "BroadcastMessage"), ("Function", "LuaTest_Function"),
        ];
        foreach (var (button, notice) in routes)
        {
            Finger.Click($"Routes/{button}");
            // Searches the texts below Notices for a part of the wording, and waits because the
            // answer need not be there at once.
            Finger.WaitUntil(() => Finger.Find("Notices").GetAllInChildren<Text>().Exists(shown => shown.text.Contains(notice)));
        }
    }

    /// <summary>
    /// In the first case debugEnable is on, so the apiLog and the Error level sent along are
    /// ignored. In the second it is absent and both are taken over. NoLog in the third leaves the
    /// level at Info.
    /// </summary>
    [Theory]
    [InlineData("""{"debugEnable": true, "apiLog": true, "logLevel": "Error"}""", true, false, KestLogLevel.Info)]
    [InlineData("""{"apiLog": true, "logLevel": "Debug"}""", false, true, KestLogLevel.Debug)]
    [InlineData("""{"logLevel": "NoLog"}""", false, false, KestLogLevel.Info)]
    public void TheServerSetsFlagsOnlyOutsideOfDebugModeAndItsSilenceClearsThem(string said, bool isOn, bool apiLog, KestLogLevel level)
    {
        Engine.Restart();
        ClientDebugManager.AppConfigureInit();
        ClientDebugManager.Load(Json.Parse(said));
        Assert.Equal((isOn, apiLog, level), (ClientDebugManager.debugEnable, ClientDebugManager.apiLog, KestLog.level));
        // A null answer has to bring back the defaults, whichever values the case has set before.
        ClientDebugManager.Load(null);
        Assert.Equal((false, false, KestLogLevel.Info), (ClientDebugManager.debugEnable, ClientDebugManager.apiLog, KestLog.level));
    }
}
