/*
 * Tries the frame around the lobby's pages: the way into a battle and back, events and requests
 * that come by themselves, notices, the back key, new logins, the currency bar, the menu and the
 * options. A test opens the lobby through Lobby.Open or OpenMore, acts through Finger or directly
 * on the game's objects, and lets frames run before it looks, since pages and panels take time to
 * move. Two tests replace the Lua clock to bring on a new minute without waiting, and RunUnblocked
 * steps frame by frame to watch the traffic with the server.
 */
namespace ClientTests;

public class LobbyTests
{
    [Fact]
    public void AfterAMissionTheLobbyShowsItsChapter()
    {
        Lobby.Open();
        var dialogs = KestModalDialogManager.instance;

        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => Scenes.active.name == "QXBattle" && !Finger.Sees("ScreenLoading"));
        Assert.False(Finger.Sees("LobbyUI"));
        Assert.Same(dialogs, KestModalDialogManager.instance);

        Finger.Run(3);
        QX2BattleMain.instance!.Quit();
        // Mission 1 lies in the first chapter, so its page is the one to come back to.
        Finger.Find("Pages/Chapter1");
        Lobby.Settle();
        Finger.Click("GoBack");
        Assert.Equal(GameState.Lobby, Common.gameState);
    }

    [Fact]
    public void AListenerThatFailsCostsTheOthersNothing()
    {
        Lobby.Open();
        // The clock is put forward by 60 seconds, so that a new minute is due at once. For each
        // event the failing listener is registered before the one that notes the event, and so
        // stands in its way. Each event is noted once, however often it comes.
        KestLua.LuaState.live.Load("""
            heard = ""
            local clock = os.time
            os.time = function() return clock() + 60 end
            for _, event in ipairs({ "Second", "Minute" }) do
                Lobby.On(event, function() error("clumsy " .. event) end)
                Lobby.On(event, function() if not heard:find(event) then heard = heard .. event end end)
            end
            """u8.ToArray(), "test").Run();
        Finger.Run(2);
        Assert.Equal("SecondMinute", KestLua.LuaState.live.Get<string>("heard"));
        // The failures must still reach the log, one for each event.
        TestLog.Expect("clumsy Second", "clumsy Minute");
    }

    [Fact]
    public void WhatTheLobbyAsksByItselfNeverBlocksThePlayer()
    {
        // He has six gifts due, for which the lobby asks one by one while each second brings a new minute.
        Lobby.Open(prepare: role => role["playerBase"]!.Set("level", 18));
        // Each look at the clock moves it on by a minute, so whatever hangs on a new minute is due
        // again and again.
        KestLua.LuaState.live.Load("""
            local minutes = os.time()
            os.time = function()
                minutes = minutes + 60
                return minutes
            end
            """u8.ToArray(), "test").Run();
        // Five fuel are taken and the last refill is set an hour back, so the lobby finds fuel to
        // refill while it runs. The level must be at its maximum afterwards.
        Session.Await(DataAPI.PlayerInfo_FuelRefresh(-5, KestNetworkTime.time.AddHours(-1)));
        // Scores marked as dirty make the lobby send them; the flag of the fleet must be cleared
        // by the end of the run.
        QXWorldData.customUnits.Get(1)!.dirtyScore = QXWorldData.p5v5Fleets.Get(1)!.dirtyScore = true;
        RunUnblocked();
        Assert.Equal(QXWorldData.playerInfo.maxFuel, QXWorldData.playerInfo.fuel);
        Assert.False(QXWorldData.p5v5Fleets.Get(1)!.dirtyScore);

        // The arena sends its new score, and asks who has attacked.
        QXWorldData.p5v5Fleets.Get(1)!.dirtyScore = true;
        Lobby.pages.Show("P5v5");
        RunUnblocked();
        Assert.Equal("P5v5", Lobby.pages.curPageName);
    }

    /// <summary>Fails as soon as two requests are under way at once.</summary>
    private static void RunUnblocked()
    {
        // A queue of two counts as busy without any delay, so the check after each frame catches
        // even a short overlap.
        GameClient.ANRequestManager.Init(GameClient.IOClient, queueCountToWait: 2, timeToWait: 0);
        for (var i = 0; i < 160; i++)
        {
            Engine.Frame(TestGame.frame);
            Assert.False(GameClient.ANRequestManager.inBusy);
        }
    }

    [Fact]
    public void NoticesKeepOffTheFieldAndOffTheResult()
    {
        Lobby.Open();
        var notices = KestMsgScrollManager.inst!.sceneObject;
        // Kept to compare with twice: the notices must stand more than 500 higher in battle, and
        // at exactly this height again in the lobby.
        var usualHeight = Finger.On(notices).y;
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => QXBattle.initBattleOK);
        Assert.True(Finger.On(notices).y > usualHeight + 500);

        // Sent just before the defeat, so that a notice is due when the result appears; it must
        // not be in sight there.
        KestMsgScrollManager.ShowMsg("late");
        QX2BattleMain.instance!.GameLose();
        Finger.Find("BattleQXLoseUI/Window");
        Finger.Run(1);
        Assert.False(Finger.Sees("Notices/Notice"));

        QXLobbyMain.LeaveBattle(QXGameMode.Mission, 1, 0, openBattleInfoWindow: false);
        Finger.Find("Pages/Chapter1");
        Assert.Equal(usualHeight, Finger.On(notices).y);
    }

    [Fact]
    public void APageThatIsDueDuringANewLoginOpensAtItsEnd()
    {
        Lobby.Open();
        Lobby.pages.Show("FleetInUse");
        // Short enough that the page is still on its way when the new login begins.
        Finger.Run(0.4f);
        GameClient.Relogin();
        Session.Until(() => GameClient.isLoginOK, step: 0.05f);
        Assert.Equal("FleetInUse", Lobby.Settle());
    }

    [Fact]
    public void TheBackKeyClosesADialogOrAsksToQuit()
    {
        // Each Escape takes away one thing, the topmost first: the popup text, then the dialog,
        // then the open menu. The question about leaving comes when none of these is left.
        Lobby.OpenMore();
        KestPopupTextWindow.ShowMsg("what an item is", KestPopupWindowHelper.GetCenterPoint());
        Finger.Press(Key.Escape);
        Assert.Equal((false, true), (KestPopupTextWindow.IsShown(), KestModalDialogManager.inModel));
        Finger.Press(Key.Escape);
        Assert.False(KestModalDialogManager.inModel);

        QXLobbyMenu.instance!.SwitchMax();
        Finger.Press(Key.Escape);
        Finger.Run(0.5f);
        Assert.False(KestModalDialogManager.inModel || QXLobbyMenu.instance.sceneObject.Get<MenuResizer>()!.IsInShown());

        // While this flag is off, the key must not even bring the question.
        QXLobbyMain.enableTapBack = false;
        Finger.Press(Key.Escape);
        Assert.False(KestModalDialogManager.inModel);

        QXLobbyMain.enableTapBack = true;
        Finger.Press(Key.Escape);
        Assert.Equal("Leave the game?", Finger.Read("MessageBoxYesNo/Message"));
        // A second Escape closes the question and counts as a no, so there is no exit code yet.
        // Leaving takes the press on Yes.
        Finger.Press(Key.Escape);
        Assert.Null(Engine.exitCode);

        Finger.Press(Key.Escape);
        Finger.Click("MessageBoxYesNo/Yes");
        Assert.Equal(0, Engine.exitCode);
    }

    [Fact]
    public void TheBackKeyReachesNothingBelowAWaitForTheServer()
    {
        Lobby.OpenMore();
        var wait = FullScreenBlockController.instance!.greyBlockMask;
        // The mask stands for a request under way. The dialog below must survive the key until the
        // mask is hidden, and then close at the next press.
        wait.Show();
        Finger.Press(Key.Escape);
        Assert.True(KestModalDialogManager.inModel);

        wait.Hide();
        Finger.Press(Key.Escape);
        Assert.False(KestModalDialogManager.inModel);
    }

    [Fact]
    public void ANewLoginClosesAllDialogsAndReopensThePage()
    {
        Lobby.OpenMore("Book");
        // A second dialog on top of the first, so that the login has more than one to close.
        KestModalDialogManager.ShowWindow("MessageBoxMore");

        Session.Relogin();

        Assert.Equal(("Book", false, 1f), (Lobby.Settle(), KestModalDialogManager.inModel, Time.scale));
        Finger.Click("GoBack");
        Assert.Equal("Base", Lobby.Settle());
    }

    [Fact]
    public void FuelGrowsWhileTheLobbyIsOpen()
    {
        Lobby.Open(prepare: Stocked.Prepare);
        Assert.StartsWith("60/", Finger.Read("Fuel/Level"));

        // Moving the last refill back by two intervals makes two fuel due, so 60 becomes 62
        // without waiting for real minutes.
        QXWorldData.playerInfo.fuelRefreshTime -= TimeSpan.FromMinutes(2 * ConfigMisc._.FuelIncreaseMinutes);

        Finger.WaitUntil(() => Finger.Read("Fuel/Level").StartsWith("62/"));
    }

    /// <summary>
    /// A flag lists amounts by commas, and the icons follow its order; a name with $ stands for a
    /// set of them. An unknown item is left out, and an empty flag gives the usual three beside the
    /// player's panel. Three amounts without that panel take the wide row.
    /// </summary>
    [Theory]
    [InlineData("", "Bill Money Fuel", true, false)]
    [InlineData("$Item", "Money Bill", false, false)]
    [InlineData("PlayerItem.FuelBox,Fuel,Account.Money", "FuelBox Fuel Money", false, true)]
    [InlineData("Fuel,PlayerItem.Unknown", "Fuel", false, false)]
    [InlineData("$Driver", "Money DriverSlotKey Blueprint", false, true)]
    public void TheCurrencyBarShowsWhatAFlagNames(string flag, string icons, bool hasUser, bool isWide)
    {
        Lobby.Open();

        var bar = QXAccountStatePanel.instance!.Show(flag, 0.25f, 0);
        // Longer than the 0.25 given to Show, so the row must have reached its full opacity.
        Finger.Run(1);

        var row = (isWide ? bar.rtAccountPanelMask2 : bar.rtAccountPanelMask).sceneObject;
        var shown = row.children.Where(amount => amount.activeSelf).Select(amount => amount.Find("Icon")!.Get<Image>()!.sprite!.name);
        Assert.Equal((icons, hasUser, 1f), (string.Join(' ', shown), bar.panelUserState.activeSelf, CanvasGroup.AlphaOf(row)));
    }

    [Fact]
    public void AMainButtonThatIsLockedSaysWhy()
    {
        Lobby.Open();
        // Gives the guild button a page to lead to, so that what holds the player back is the
        // level condition named in the message.
        LobbyMainLabelInfo.mainPages[(int)LobbyMainLabel.Guild] = "Guild";

        Finger.Click("MainBar/Item");

        Assert.Contains($"{ConfigMisc._.GuildModeOpenLevelCondition.value}", Finger.Read("TextWindow/Text"));
        Assert.Equal("Base", Lobby.Settle());
    }

    [Fact]
    public void TheMenuClosesAtATouchBesideIt()
    {
        Lobby.Open();
        var menu = QXLobbyMenu.instance!.sceneObject.Get<MenuResizer>()!;
        Finger.Click("MenuButton");
        Finger.Run(0.5f);
        // The menu must be fully open before the touch beside it, or its closing would prove
        // nothing.
        Assert.Equal(1, menu.value);

        Finger.Click("Campaign/Stars");
        Finger.Run(0.5f);

        Assert.False(menu.IsInShown());
    }

    [Fact]
    public void OptionsAreStoredWhenTheyArePressed()
    {
        Lobby.OpenMore("Option");
        Finger.Click("Panel/Music");
        // Chosen by its index in the list; index 2 must be stored as ChineseSimplified.
        Finger.Find("Languages").Get<Dropdown>()!.value = 2;
        Finger.Click("Panel/Display");
        Finger.Click("EffectsFast/Low");
        Finger.Click("Frames/Middle");
        Finger.Click("Pictures/Low");
        // Reads the options back from where they are stored, so the checks below fail for a press
        // that changed just the value in memory.
        QXOption.Load();

        Assert.Equal((false, true), (QXOption.musicEnable.value, QXOption.soundEnable.value));
        Assert.Equal("ChineseSimplified", QXOption.languageChoice.value);
        // Nobody touched the normal level, so the choice for fast speed must not have spilled over
        // to it.
        Assert.Equal(DisplayEffectLevel.High, QXOption.displayEffectLevelNormal.value);
        Assert.Equal(DisplayEffectLevel.Low, QXOption.displayEffectLevelFastSpeed.value);
        Assert.Equal((30, Quality.Level.Low), (GameWindow.frameRate, Quality.level));

        // Opened again, the window must show the stored choice and not its default.
        QXMsgBoxDisplayEffectOption.Show();
        Assert.True(Finger.Find("EffectsFast/Low").Get<KestUI.KestToggle>()!.isOn);
    }
}
