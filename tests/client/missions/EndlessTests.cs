/*
 * Tests the endless levels: how they are generated, fought, stored, jumped over and lost with
 * time. They share the signed-in player's run in QXWorldData.endless, so a test has to sign in or
 * open the lobby before Reach can put that run on a level. From there a test either calls the run
 * directly or goes through the Endless page. Session.Relogin or QXEndlessData.Load then shows what
 * outlives the running game. The battle counter stands at 3 for a fresh level and drops by one
 * when a battle starts.
 */
namespace ClientTests;

public class EndlessTests
{
    private static QXEndlessData endless => QXWorldData.endless;

    /// <summary>Puts the signed-in player on a level of his run.</summary>
    internal static void Reach(int level, int best, string lastDecay = "")
    {
        // Both states are awaited before GenNextLevel, which makes the mission for the level just
        // set. The best level carries the day of its last decay as text beside the number.
        Session.Await(DataAPI.PlayerStates_SetValueOne(QXEndlessData.stateEndlessBestLevel, lastDecay, best));
        Session.Await(DataAPI.PlayerStates_SetIntOne(QXEndlessData.stateEndlessCurrentLevel, level));
        endless.GenNextLevel();
    }

    [Fact]
    public void TheFirstLevelsNameOnlyWhatThereIs()
    {
        Session.SignIn();
        for (var level = 1; level <= 200; level++)
        {
            var mission = new EndlessLevel(level).Create();
            // The first line is the weather. Later lines name their ships in the second field,
            // separated by slashes, and each of those names must exist.
            var lines = mission.eventList.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(',')).ToArray();
            Assert.StartsWith("MEEn", lines[0][0]);
            Assert.Equal(3, mission.units.DistinctBy(unit => unit.name).Count());
            // Every fifth level goes without aliens, and every fiftieth also brings a "_Best"
            // ship: level 5 meets only the first rule, level 50 both.
            Assert.Equal(level % 5 == 0, !mission.eventList.Contains("Alien"));
            Assert.Equal(level % 50 == 0, mission.eventList.Contains("_Best"));
            Assert.NotNull(InfoSkill.Get(mission.skill));
            Assert.All(lines[1..].SelectMany(line => line[1].Split('/')), AssertIsShip);
            Assert.All(mission.units.Select(unit => unit.name), AssertIsShip);
            AssertIsShip(mission.turret);
        }
    }

    [Fact]
    public void TheBattleHasWhatTheScoutsHaveNamed()
    {
        Session.SignIn();
        for (var level = 1; level <= 30; level++)
        {
            Reach(level, best: 40);
            var named = endless.mission!.eventList;
            endless.FixData();
            // FixData may repair a mission, but it must not redraw a sound one, or the player
            // would meet other enemies than those named to him.
            Assert.Equal(named, endless.mission.eventList);
        }
    }

    private static void AssertIsShip(string name) =>
        Assert.True(SimpleUnitDefine.GetItem(name) is not null || PrefabUnitDefine.GetAllPrefabUnitsName().Contains(name), name);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(50)]
    public void ALevelIsFoughtAtItsStrengthAndAWinLeadsToTheNext(int level)
    {
        Lobby.Open();
        // Days without the endless levels cost him nothing that he wins now.
        Reach(level, best: 7, lastDecay: "2020-01-01");
        QXProgressSetting.instance.endlessDialogShown = true;
        Lobby.Show("Endless");
        var fuel = QXWorldData.playerInfo.fuel;
        Finger.Click("Endless/Start");
        Session.Until(() => QXBattle.initBattleOK, TestGame.frame);
        KestModalDialogManager.ExitAllWindow();
        MissionBattle.Run(20);
        // The start alone takes one of the three tries and the fuel, before anything is won.
        Assert.Equal((2, fuel - ConfigMisc._.BattleEndlessFuelCost), (endless.battleCounter, QXWorldData.playerInfo.fuel));
        Assert.True(QXBattle.statistics!.enemy1BossCreated > 0);
        Assert.Equal(EndlessLevel.StrengthOf(level), QXBattle.GetBasePart(1)!.level);

        QX2BattleMain.instance!.safeBox.GameWin();
        Finger.Click("BattleQXWinUI/Back");
        Finger.WaitUntil(() => Finger.Sees("Endless/Start"));
        Assert.Equal($"Level {level + 1}", Finger.Read("Endless/Level"));
        Session.Relogin();
        Assert.True(QXWorldData.items[PlayerItemName.EndlessWinPoint] > 0);
        // The best level only rises: a win on level 1 or 5 leaves it at 7, a win on level 50 makes
        // it 50. The tries are back at three for the next level.
        Assert.Equal((level + 1, Math.Max(level, 7), 3), (endless.curLevel, endless.bestLevel, endless.battleCounter));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWinCountsAlsoWhenTheRunCannotBeStored(bool isOfAnOlderVersion)
    {
        Session.SignIn();
        Reach(3, best: 2);
        // A mission level of 0 makes the saved run look like one from an older version when it is
        // loaded again.
        if (isOfAnOlderVersion) endless.missionLevel = 0;
        endless.Save();
        Session.Relogin();
        endless.StartBattle(3);
        // A directory takes the name of the temporary file, so writing the run fails from here on,
        // and only the win report can carry the progress.
        Directory.CreateDirectory($"{KestSavingFile.savePath}/{QXEndlessData.filename}{KestXmlSavingFile.postfix}.new");
        MissionBattle.RunScript("""BattleReport.Send("mission.win", {}, function(body) EndlessSettlement.AddWin(3, body) end)""");
        Session.Relogin();
        Assert.Equal((4, 3, 3), (endless.curLevel, endless.bestLevel, endless.battleCounter));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void ASuperStartKeepsItsStrengthThroughTheCheckBeforeTheBattle(int level)
    {
        Stage.Begin();
        Reach(level, best: 2);
        // An even level without a ship of parts is drawn anew by the check.
        endless.mission!.eventList = "MEEnDust;";
        // The battle starts at 99 while the run stands at 3 or 4. The check that follows must keep
        // the strength of 99, even where it draws the mission anew.
        endless.StartBattle(99);
        QXBattleDataChecker.CheckBattleQX(endless.mission!, QXGameMode.Endless, 99, 0, () => { });
        Assert.Equal(EndlessLevel.StrengthOf(99), endless.mission!.level);
    }

    [Fact]
    public void ThePageJumpsGivesUpAndSuperStarts()
    {
        Lobby.Open(prepare: Stocked.Prepare);
        Reach(3, best: 250);
        QXProgressSetting.instance.endlessDialogShown = true;
        Lobby.Show("Endless");
        Finger.Click("Endless/Jump");
        // The near jump adds ten levels to 3, since a best level of 250 leaves ample room.
        Finger.WaitUntil(() => Finger.Read("Endless/Level") == "Level 13");
        Finger.Click("Endless/GiveUp");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.WaitUntil(() => Finger.Read("Endless/Level") == "Level 1");

        // The bills are read after the jump, so the difference below holds the price of the super
        // start alone.
        var bills = QXWorldData.account.bill;
        Finger.Click("Endless/SuperStart");
        Session.Until(() => QXBattle.initBattleOK, TestGame.frame);
        Assert.Equal((99, bills - ConfigMisc._.BattleEndlessSuperStartBillCost), (QXBattle.missionId, QXWorldData.account.bill));
    }

    /// <summary>
    /// A super start leads to level 99, so it is offered at 98 and no longer from 99 on, while the
    /// normal start stays.
    /// </summary>
    [Theory]
    [InlineData(98, true)]
    [InlineData(99, false)]
    [InlineData(100, false)]
    public void ASuperStartIsOfferedOnlyWhereItLeadsOn(int level, bool isOffered)
    {
        Lobby.Open();
        Reach(level, best: 250);
        QXProgressSetting.instance.endlessDialogShown = true;
        Lobby.Show("Endless");
        Assert.Equal((true, isOffered), (Finger.Sees("Endless/Start"), Finger.Sees("Endless/SuperStart")));
    }

    [Fact]
    public void TheRunSurvivesOnItsOwnDeviceOnly()
    {
        Session.SignIn();
        Reach(7, best: 9);
        endless.StartBattle(7);
        var events = endless.mission!.eventList;
        var loaded = QXEndlessData.Load();
        // The run is read back from its file with one try used and the same mission, which must
        // still pass the check for level 7.
        Assert.Equal((2, events, 3), (loaded.battleCounter, loaded.mission!.eventList, loaded.mission.units.Count));
        Assert.True(loaded.BattelCheck(loaded.mission, 7, 0, out _));

        endless.deviceId = "another";
        endless.Save();
        var fresh = QXEndlessData.Load();
        Session.Settle();
        // A run of another device is dropped for a new one, but the best level of 9 lives among
        // the player's states and comes back once the session has settled.
        Assert.Equal((true, 9), (fresh.IsNew(), fresh.bestLevel));
    }

    /// <summary>
    /// A jump goes ten levels on, a far one a hundred, but never beyond ten below the best: 15 with
    /// a best of 30 ends at 20 instead of 115. From 11 with a best of 21 nothing is gained, and a
    /// best of 20 does not allow a jump even from level 1.
    /// </summary>
    [Theory]
    [InlineData(10, 21, false, 11)]
    [InlineData(11, 21, false, null)]
    [InlineData(1, 20, false, null)]
    [InlineData(15, 300, false, 25)]
    [InlineData(15, 300, true, 115)]
    [InlineData(15, 30, true, 20)]
    public void AJumpEndsBelowTheBestLevel(int level, int best, bool far, int? goal)
    {
        Session.SignIn();
        Reach(level, best);
        Assert.Equal(goal is not null, endless.CanJump());
        if (goal is null) return;
        Session.Await(endless.JumpOver(far));
        Assert.Equal(EndlessLevel.NameOf(goal.Value), endless.mission!.missionSpecialName);
    }

    /// <summary>
    /// The loss stops at 20: a best of 22 sinks no lower in nine days, and 15 is left alone.
    /// </summary>
    [Theory]
    [InlineData(102, 0, 102)]
    [InlineData(102, 3, 94)]
    [InlineData(22, 9, 20)]
    [InlineData(15, 9, 15)]
    public void TheBestLevelSinksByTheDayAndTakesTheRunAlong(int best, int days, int left)
    {
        Session.SignIn();
        Reach(best, best, KestNetworkTime.time.AddDays(-days).ToString("yyyy-MM-dd", Numbers.culture));
        endless.CheckReduce();
        // The second call on the same day must take nothing more.
        endless.CheckReduce();
        Assert.Equal((left, left, EndlessLevel.NameOf(left)), (endless.bestLevel, endless.curLevel, endless.mission!.missionSpecialName));
    }
}
