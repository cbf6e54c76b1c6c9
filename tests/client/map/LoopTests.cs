/*
 * Plays missions from the map: a test opens a map with a given record of stars, taps a mission,
 * fights, ends the battle by a direct call and leaves by one of the offered ways. Campaign.Arrive
 * has to follow each change of map before the next tap. Most results are then compared after a new
 * login or a restart, against amounts that were put in locals beforehand. The last tests cover
 * fast fights and the income of settlements.
 */
namespace ClientTests;

/// <summary>From the map into a battle and back, with the pointer and against the real server.</summary>
public class LoopTests
{
    /// <summary>
    /// Reads the present value at each use, so a test that needs the old one must copy it first.
    /// </summary>
    private static int fuel => QXWorldData.playerInfo.fuel;
    private static long money => QXWorldData.account.money;
    /// <summary>
    /// Gives -1 for a mission that is not open yet and 0 for one that is open but not won.
    /// </summary>
    private static int Stars(int mission, int difficulty = 0) => QXWorldData.missionPass.GetStarCount(mission, difficulty);

    /// <summary>
    /// Three missions are won, so the fourth is the next one. The battle is returned while it still
    /// runs, and the test decides how it ends.
    /// </summary>
    private static QX2BattleMain FightFourthMission()
    {
        Campaign.Open("Chapter1", "333");
        Campaign.Tap("Things/4");
        return Campaign.Fight();
    }

    /// <summary>Nothing outlives it but the player's document on the server.</summary>
    private static void RestartGame()
    {
        // Has to be read before the sign-in, which sets up another role; the stored fields are
        // then copied into that one.
        var stored = Session.stored;
        Session.SignIn(role =>
        {
            foreach (var field in stored.fields) role.Set(field, stored[field]!);
        });
    }

    [Fact]
    public void StarsAndLootOfAMissionAreThereAfterARestart()
    {
        Lobby.Open(prepare: Campaign.After(""));
        var oldFuel = fuel;
        var oldMoney = money;
        var oldExperience = QXWorldData.playerBase.exp;
        Finger.Click("MainBar/World");
        Campaign.Arrive("World");
        Campaign.Tap("World/Chapter1");
        Campaign.Arrive("Chapter1");
        // The second mission is still closed, so the tap must open no box.
        Campaign.Tap("Things/2");
        Assert.False(Finger.Sees("MessageBoxBattleInfo"));
        Campaign.Tap("Things/1");
        var battle = Campaign.Fight();

        QXBattle.CreateDrop(new Vector3(0, -600), "PlayerItem.MaterialMetal", 3, isHQ: false);
        QXBattle.LootMoney(50);
        // A fresh drop can't be picked up at once, so the tap waits until the item accepts it.
        Finger.WaitUntil(() => QXBattle.miscNode!.GetInChildren<QXItem>() is { clickEnable: true });
        Campaign.Tap("ItemDropBox");
        Assert.False(Finger.Sees("ItemDropBox"));
        // Worked out while the battle still runs, from the basic pay and the money looted so far.
        var pay = QXBattle.loot!.questMoneyBase + QXBattle.loot.lootDict[ConfigRewardRandom.money].count;
        battle.safeBox.GameWin();
        Finger.Click("Ways/Back");
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/2");
        Assert.Contains("1-2", Finger.Read("MessageBoxBattleInfo/Frame/Title"));

        // The number of stars is taken from the result, as the test doesn't fix it, and must be
        // copied before the restart.
        var stars = QX2BattleMain.resultStar;
        RestartGame();
        Assert.Equal((stars, 0, -1), (Stars(1), Stars(2), Stars(3)));
        Assert.Equal((oldFuel - ConfigMisc._.BattleFuelCost, oldMoney + pay), (fuel, money));
        Assert.Equal(oldExperience + ConfigBattleQXDrop._.QuestPlayerBaseExp, QXWorldData.playerBase.exp);
        Assert.Equal((Stocked.ofEach + 3, 1), (QXWorldData.items["MaterialMetal"], QXWorldData.missionCounters.Get(1)));
    }

    /// <summary>
    /// The login is lost before the report exists, while it still waits in the queue, or after it
    /// has left and before its answer was handled. In each case the victory must be paid and
    /// counted once.
    /// </summary>
    [Theory]
    [InlineData("before the report")]
    [InlineData("with the report")]
    [InlineData("with the answer")]
    public void AResultCountsOnceWhenTheLoginIsLost(string when)
    {
        var battle = FightFourthMission();
        var pay = money + QXBattle.loot!.questMoneyBase;
        battle.safeBox.GameWinAtOnce();
        Finger.WaitUntil(() => QXBattle.isGameQuit);

        // The report is made in the next frame; behind two other requests it can't leave in that one.
        for (var i = 0; i < 2 && when == "with the report"; i++) DataAPI.UserState_DialogAdd($"Ahead{i}");
        // This one frame makes the report. Without requests ahead of it, it also leaves in that
        // frame, which gives the third case.
        if (when != "before the report") Engine.Frame(0);
        // Throws away the requests under way and logs in again, so the result has to get through
        // some other way than this queue.
        GameClient.ANRequestManager.Clear();
        GameClient.Relogin();
        Session.Until(() => GameClient.isLoginOK);
        Finger.Click("Ways/Next");
        Campaign.Arrive("Chapter1");
        Assert.Contains("1-5", Finger.Read("MessageBoxBattleInfo/Frame/Title"));
        Session.Relogin();
        Assert.Equal((pay, 1), (money, QXWorldData.missionCounters.Get(4)));
    }

    [Fact]
    public void TheLastVictoryOfAChapterLeadsIntoTheNextOne()
    {
        // The two delegates are joined and run in order, so the level and the dialog are set on a
        // role that already has its 59 victories.
        Lobby.Open("Chapter1", prepare: Campaign.After(new string('3', 59)) + (role =>
        {
            role["playerBase"]!.Set("level", 30);
            // Counts the dialog of mission 60 as seen, so that it doesn't hold up the way to the
            // next chapter.
            role["userState"]!.Set("dialog", Json.Array("Mission60"));
        }));
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/60");
        Campaign.Fight().safeBox.GameWin();
        Finger.Click("Ways/Next");
        Campaign.Arrive("Chapter2");
        Assert.Contains("2-1", Finger.Read("MessageBoxBattleInfo/Frame/Title"));
        Assert.True(Finger.Sees("Things/61"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnUnansweredResultCountsOnceAfterTheGameWasClosed(bool hasArrived)
    {
        // What the game keeps on the device lies in this folder. Each later start uses it again,
        // which makes it the same player on the same device.
        var folder = Directory.CreateTempSubdirectory("closed-");
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Await("Play");
        // The role is created for the identity that the guest has just received, before the game
        // is entered for the first time.
        TestServer.shared.roles.Create(DataUser.instance!.gid, Trained.NewData());
        var pay = PlayAgain() + 50;

        // A request in front keeps the report from reaching the server before the game is closed.
        if (!hasArrived) DataAPI.UserState_DialogAdd("Ahead");
        Veteran.Run<object>("""BattleReport.Send("mission.win", { RewardAccount(AccountType.Money, 50) }, function() end)""");
        // Blocks without running a frame, so an answer may come in but the game doesn't get to
        // handle it.
        SpinWait.SpinUntil(() => !GameClient.IOClient.isAnswerDue);
        GameClient.ANRequestManager.Clear();
        // The first start must bring the 50 exactly once, and the second shows that the report
        // isn't paid again.
        Assert.Equal([pay, pay], [PlayAgain(), PlayAgain()]);
        Engine.Restart();
        folder.Delete(recursive: true);

        // Starts the game anew on the same folder and needs no click on the guest button, as the
        // player is known by then. The money is read after the session has settled, so that a
        // report sent again is already included.
        long PlayAgain()
        {
            FirstScene.Start(dataFolder: folder.FullName);
            FirstScene.Await("Play");
            Trained.OfferLessons(false);
            FirstScene.Play();
            Session.Settle();
            return money;
        }
    }

    [Fact]
    public void ALoserKeepsHalfTheLootAndWhoLeavesNothing()
    {
        var battle = FightFourthMission();
        var before = money;
        // Of these 100 the loser keeps 50. The 100 of the second battle are lost altogether, so
        // the end result is 50 more than before.
        QXBattle.LootMoney(100);
        battle.GameLose();
        Finger.Click("Ways/Again");
        Campaign.Arrive("Chapter1");

        Campaign.Fight();
        QXBattle.LootMoney(100);
        Finger.Click("ButtonQuit");
        Finger.Click("MessageBoxQuitBattle/Leave");
        Campaign.Arrive("Chapter1");
        Assert.False(Finger.Sees("MessageBoxBattleInfo"));
        Session.Relogin();
        // Neither a defeat nor a retreat opens the next mission: the fourth stays at 0 and the
        // fifth at -1.
        Assert.Equal((before + 50, 0, -1), (money, Stars(4), Stars(5)));
    }

    [Fact]
    public void PiratesPayWhatTheirBoxNamesAndTheirLootAndLeadBackToIt()
    {
        Lobby.Open(prepare: Campaign.After("333"));
        Finger.Click("Ways/Pirate");
        Campaign.Arrive("World");
        Finger.Click("Choice/4");
        Finger.Click("Buttons/Battle");
        // The battle button starts nothing for choice 4, so no fuel has been spent.
        Assert.Equal(60, fuel);
        Finger.Click("Choice/1");
        // The amount is read from the box before the fight, because it is this promise that must
        // be paid.
        var promise = Finger.Find("MessageBoxBattlePirateInfo/Rewards").Get<RewardGridListPanel>()!.grids[0].reward!.amount;
        var battle = Campaign.Fight();
        Assert.Equal((QXGameMode.Pirate, 1, 36), (QXBattle.gameMode, QXBattle.diffcult, battle.missionLevel));
        // The looted money counts only by the pirate factor and is cut to a whole number, while
        // the promise is paid in full.
        var pay = money + promise + (int)(1000 * ConfigBattleQXDrop._.LootMoneyPirateFactor);
        QXBattle.LootMoney(1000);
        battle.safeBox.GameWinAtOnce();
        Finger.Click("Ways/Back");
        Campaign.Arrive("World");
        Assert.True(Finger.Sees("MessageBoxBattlePirateInfo"));
        Session.Relogin();
        Assert.Equal((pay, 60 - ConfigMisc._.BattlePirateFuelCost), (money, fuel));
    }

    [Fact]
    public void FastFightsAgainstPiratesReturnToTheirBox()
    {
        Lobby.Open(prepare: Campaign.After("333"));
        Finger.Click("Ways/Pirate");
        Campaign.Arrive("World");
        Finger.Click("Buttons/FastFight");
        Finger.Find("Fight10");
        Finger.Click("GuideBar/Close");
        // The first Close leaves the fast fights and uncovers the box beneath them; the second
        // closes the box itself.
        Finger.Run(1);
        Assert.True(Finger.Sees("MessageBoxBattlePirateInfo"));
        Finger.Click("GuideBar/Close");
        Finger.Run(1);
        Assert.False(Finger.Sees("MessageBoxBattlePirateInfo"));
    }

    [Fact]
    public void TheLastMissionOfAChapterOpensTheNextChapterAndHardMode()
    {
        Lobby.Open("Chapter1", prepare: Campaign.After(new string('1', 59)) + (role => role["playerBase"]!.Set("level", 60)));
        Campaign.Arrive("Chapter1");
        Finger.Click("Difficulty");
        // With the last mission still open, the click must not switch to hard mode.
        Assert.False(QXSetting.isHard);
        Campaign.Tap("Things/60");
        Campaign.Fight().safeBox.GameWinAtOnce();
        Finger.Click("Ways/Back");
        Campaign.Arrive("Chapter1");

        Finger.Click("MenuButton");
        Finger.Click("Menu/HardMode");
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/1");
        var battle = Campaign.Fight();
        Assert.Equal((true, QXMissionDefine.missionList.missions[1].hardLevel),
            (QXSetting.isHard, QXMissionDefine.missionList.missions[1].level));
        battle.safeBox.GameWinAtOnce();
        Finger.Click("Ways/Back");
        Campaign.Arrive("Chapter1");
        // The hard victory opens the second hard mission and leaves the single star of the normal
        // one as it was.
        Assert.Equal((1, 0), (Stars(1), Stars(2, difficulty: 1)));

        Finger.Click("GoBack");
        Campaign.Arrive("World");
        // Going back to the world map ends hard mode, so the next chapter is entered at normal
        // difficulty.
        Assert.False(QXSetting.isHard);
        Campaign.Tap("World/Chapter2");
        Campaign.Arrive("Chapter2");
    }

    [Fact]
    public void PiratesBesideTheRouteLeadBackToTheirChapter()
    {
        // Chapter 1 has 60 missions, so 73 victories reach 13 missions into the second chapter.
        Campaign.Open("Chapter2", new string('3', 73));
        var pirates = Finger.Find("Things/Pirate");
        pirates.GetInChildren<QXMissionIcon>()!.ShowBattleInfo();
        var before = money;
        Campaign.Fight().safeBox.GameWinAtOnce();
        Finger.Click("Ways/Back");
        Campaign.Arrive("Chapter2");
        Session.Relogin();
        // Just a gain is asked for, as the test reads no promised amount beforehand.
        Assert.True(money > before);
    }

    [Fact]
    public void HardModeDoesNotOutlastTheGame()
    {
        TestGame.Start();
        // Switched on before the lobby is entered, which has to reset it.
        QXSetting.SetHardMode(true);
        Lobby.Enter();
        Assert.False(QXSetting.isHard);
    }

    [Fact]
    public void FastFightsUseUpWhatThePlayerHasAndReturnToTheBox()
    {
        Lobby.Open("Chapter1",
            prepare: Campaign.After("32") + (role => role["playerInfo"]!.Set("fuel", 4 * ConfigMisc._.BattleFuelCost + 1)));
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/2");
        Finger.Click("Buttons/FastFight");
        // The second mission was won with two stars, and a fast fight needs three.
        Assert.Equal(KestLocalization.GetScene("Msg", "FastBattle3StarNeed"),
            Finger.Find("Buttons/FastFight").Get<KestNetButton>()!.errorMsg);
        Finger.Click("GuideBar/Close");
        Finger.Run(4);

        var before = money;
        Campaign.Tap("Things/1");
        Finger.Click("Buttons/FastFight");
        Finger.Find("Fight4");
        Assert.False(Finger.Sees("Fight5"));
        var shown = Finger.Find("Result").GetAllInChildren<RewardGridPanel>().Select(cell => cell.reward).OfType<RewardAccount>();
        // The query runs here, while the result is still on the screen; after Close there would be
        // no cells to add up. Rewards of other kinds are left out.
        var pay = shown.Sum(reward => reward.amount);
        Finger.Click("GuideBar/Close");
        Finger.Run(1);
        Assert.EndsWith("4/10", Finger.Read("MessageBoxBattleInfo/Limit"));
        Finger.Click("GuideBar/Close");
        Finger.Run(1);
        Assert.False(Finger.Sees("MessageBoxBattleInfo"));
        Session.Relogin();
        Assert.Equal((1, Stocked.ofEach - 4, before + pay), (fuel, QXWorldData.items[PlayerItemName.FastFightToken], money));
    }

    [Fact]
    public void SettlementsPayWhatTheyHaveEarned()
    {
        Campaign.Open("Chapter1", "111");
        var income = QXWorldData.settlement!;
        // Two hours and one minute ago, so that two full hours are due and the extra minute keeps
        // the test clear of the edge.
        income.lastMoneyAdd = KestNetworkTime.time.AddHours(-2).AddMinutes(-1);
        income.Check();
        var pay = money + 2 * income.settlements[0].moneyAdd;
        Finger.Click("MapUI/Settlements");
        Finger.Click("Buttons/Collect");
        // The second click finds nothing left to collect and must not pay again.
        Finger.Click("Buttons/Collect");
        Finger.Click("GoBack");
        Campaign.Arrive("Chapter1");
        Session.Relogin();
        Campaign.Arrive("Chapter1");
        Assert.Equal((pay, false), (money, QXWorldData.settlement!.HasMoneyAmount()));
    }
}
