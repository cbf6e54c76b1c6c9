/*
 * Checks what the whole client shares through static classes: settings from the server, window
 * locks of the tutorial, settings of the run, the tables, and time. The constructor restarts the
 * engine, as these statics would otherwise carry over from one test to the next. Both tests of
 * table loading go through LoadTables, which starts Common.InitConfig on a fresh host and steps
 * frames until the wait is over.
 */
namespace ClientTests;

public class SharedStateTests
{
    public SharedStateTests() => Engine.Restart();

    [Fact]
    public void TheServerChangesOnlyTheSettingsThatItNames()
    {
        var first = Json.Parse("""{"system":{"dataPushMaxCount":30,"own":1},"variable":{"a":2}}""");
        // The empty answer comes second and must leave what the first one set.
        foreach (var config in new[] { first, [] })
        {
            GlobalSystem.Load(config);
            GlobalVariable.Load(config);
        }
        // Changing the parsed answer afterwards must not change the settings taken from it.
        first["system"]!.Remove("own");
        first["variable"]!.Remove("a");
        Assert.Equal((30, true, false), (GlobalSystem.dataPushMaxCount, GlobalSystem.luaEnableBitCode, GlobalSystem.dataPullSentinelCheck));
        Assert.True(GlobalSystem.raw!.Has("own"));
        Assert.Equal("""{"a":2}""", GlobalVariable.JsonStr());
    }

    [Fact]
    public void TheTutorialLocksWindowsUntilItIsFinished()
    {
        TestGame.Start();
        var overlay = SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>("GUI/Overlay")!);
        var button = new SceneObject("button", overlay).Add<Image>().uiRect;
        (QXWorldData.userState.tutorialMainFinish, GlobalTutorial.disableAllWindows) = (false, true);
        // With all windows locked, this list names the exceptions.
        GlobalTutorial.enableWindowNames.Add("TalentTech");
        Assert.False(GlobalTutorial.TestWindowDisable("TalentTech", button) || KestPopupTextWindow.IsShown());
        Assert.True(GlobalTutorial.TestWindowDisable("Menu", button) && KestPopupTextWindow.IsShown());
        // A percent sign would be a placeholder that nobody filled in.
        Assert.DoesNotContain("%", KestPopupTextWindow.inst!.textMsg!.text);

        // After the reset only windows named as disabled are locked, so "Menu" opens again.
        // Finishing the tutorial lifts that lock too, although the name stays listed.
        GlobalTutorial.Reset();
        GlobalTutorial.disableWindowNames.Add("TalentTech");
        Assert.Equal((true, false), (GlobalTutorial.IsWindowDisable("TalentTech"), GlobalTutorial.IsWindowDisable("Menu")));
        QXWorldData.userState.tutorialMainFinish = true;
        Assert.False(GlobalTutorial.IsWindowDisable("TalentTech"));
    }

    [Fact]
    public void TheSettingsOfTheRunChooseWhereScriptsComeFrom()
    {
        Content.Open(("Data/Config/Main.txt", "LuaConfig.RunFromSource = true\nGameUR.UseTestIndex = 1"));
        GameMainCfg.Load();
        Assert.Equal((false, true, false), (KestURConfig.devMode, GameMainCfg.urUseTestIndex, KestLuaLoader.Instance.beZip));
        // LoadRun puts both settings from Main.txt out of force.
        GameMainCfg.LoadRun();
        Assert.False(GameMainCfg.urUseTestIndex || KestLuaLoader.runFromSource);
    }

    [Fact]
    public void TablesLoadInSixteenFramesAndOnlyOnce()
    {
        Content.OpenGame();
        KestResourceManager.Create_Resources(null);
        // The tuple is built from left to right, so configLoaded is read after the loading.
        Assert.Equal((16, true), (LoadTables(), Common.configLoaded));
        Assert.Equal([Common.normalQualityColor, Common.qualityColors[6], Common.qualityColors[7]],
            [Common.normalColors[0], Common.driverQualityColors[4], Common.affixQualityColors[5]]);

        var (progress, prices) = (Common.process, ConfigPartPrice._);
        // A second loading waits for no frame and keeps both the progress and the table objects.
        Assert.Equal((0, progress), (LoadTables(), Common.process));
        Assert.Same(prices, ConfigPartPrice._);

        // Stays null until the callback runs, so a reload that never ends fails the test too.
        bool? isReloaded = null;
        NewHost().StartRoutine(Common.ReloadNumericalValueBasicConfig(result => isReloaded = result));
        Finger.Run(1);
        Assert.True(isReloaded);
        Assert.NotSame(prices, ConfigPartPrice._);
    }

    [Fact]
    public void MissingTablesEndTheLoadingWithoutSuccess()
    {
        Content.Open();
        KestResourceManager.Create_Resources(null);
        // A table that fails doesn't stop the others: the loading takes its sixteen frames all the
        // same, and several tables report their errors.
        Assert.Equal((16, false), (LoadTables(), Common.configLoaded));
        var errors = TestLog.TakeErrors();
        Assert.Contains(errors, error => error.Contains("ConfigPartQuality Init fail"));
        Assert.Contains(errors, error => error.Contains("ConfigP5v5 Init fail"));
    }

    [Fact]
    public void ANewSceneBeginsWithTimeRunning()
    {
        // Both are left over from the scene before, and InitScene has to undo them.
        KestPauseManager.Pause();
        KestTimeScaleManager.Set(3);
        Common.InitScene(GameState.Loading, "");
        Assert.Equal((false, 1f, Scenes.active.name), (Common.pause, Time.scale, KestLocalization.sceneName));
    }

    /// <summary>Tells how many frames it took.</summary>
    private static int LoadTables()
    {
        Common.InitConfig(NewHost());
        var frames = 0;
        // The limit ends a loading that hangs; the count of 100 then fails the test.
        for (; Common.configLoadWait && frames < 100; frames++) Engine.Frame(0.02f);
        return frames;
    }

    private static Host NewHost() => new SceneObject("host").Add<Host>();

    private sealed class Host : Component;
}
