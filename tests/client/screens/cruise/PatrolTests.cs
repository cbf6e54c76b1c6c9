/*
 * Plays the cruise page through simulated taps and checks the outcome on the screen, in the
 * client's data and in the role that the server stores. The tests start from the role that Patrol
 * prepares, with one fleet of 20 battles that is in port or at sea, and many of them fix the kind
 * of the next enemy before the page opens. Where a test logs in again, its later checks run
 * against reloaded data and not against what the client remembered. SettleTheWeek and OpenRecords
 * hold the steps that several tests share.
 */
namespace ClientTests;

/// <summary>A patrol from sailing to return, as the player leads it.</summary>
public sealed class PatrolTests
{
    /// <summary>
    /// Looked up anew at each use, so an assertion sees the role as it is stored at that moment and
    /// not as it was when the test began.
    /// </summary>
    private static Json storedFleet => Patrol.FleetOf(Session.stored);

    /// <summary>
    /// Nothing here taps Sail: finding the versus view after the help box is closed is what shows
    /// that the fleet has left port.
    /// </summary>
    [Fact]
    public void ANewPlayerIsIntroducedAndHisFirstFleetSailsByItself()
    {
        TestGame.Start(prepare: role => role.Field("playerBase").Set("level", 12));
        Lobby.Enter("Base");
        Lobby.Show("Cruise");
        Finger.Click("MessageBoxHelp/OK");
        Finger.Find("View/Versus");
        Assert.True(QXWorldData.userState.HasTutorial(TutorialStateName.CruiseModeTip, false));
    }

    /// <summary>
    /// The option is switched while the page is already open, so the short run gives the card time
    /// to redraw before its level is read.
    /// </summary>
    [Fact]
    public void TheFleetsShipsShowTheirLevelsAlsoWhileListsShowBlueprints()
    {
        Lobby.Open("Cruise", prepare: Patrol.InPort);
        QXOption.fleetShowLevelOrBlueprint.value = false;
        Finger.Run(0.1f);
        Assert.Equal($"{QXWorldData.units.Get("Human_Cruiser")!.level}", Admiral.Card("Human_Cruiser").Find("Level")!.Get<Text>()!.text);
    }

    /// <summary>
    /// The score is read after the ship is raised but before the list is left. The page below has
    /// to show that same score and the new level, which fails if it keeps what it drew before the
    /// list was opened.
    /// </summary>
    [Fact]
    public void AShipThatIsRaisedInTheListOfFleetsIsShownSoBelowIt()
    {
        Lobby.Open("Cruise", prepare: Patrol.InPort);
        Finger.Click("AllFleets");
        Finger.Click("Row1/Slot1/GridButton");
        Finger.Click("Operations/LevelUp");
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
        var score = Finger.Read("Row1/Score");
        Finger.Click("Done");
        Assert.Equal(($"{QXWorldData.units.Get("Human_Cruiser")!.level}", score),
            (Finger.Read("Own/Slot1/GridButton/Level"), Finger.Read("Own/Score")));
    }

    /// <summary>
    /// Follows one fleet through its costs. If evading takes 4 of the 20 battles, left is 16, the
    /// message has to end with " 4", and the return then leaves 16 - 5 = 11 in the stored fleet.
    /// The space before the number keeps a message that ends with 14 from passing for 4.
    /// </summary>
    [Fact]
    public void SailingEvadingAndReturningCostWhatTheyShould()
    {
        Lobby.Open("Cruise", prepare: Patrol.InPort);
        Finger.Click("InPort/Sail");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.Find("View/Versus");
        Finger.Run(0.5f);

        Finger.Click("AtSea/Evade");
        var message = Finger.Read("MessageBoxOK/Message");
        var left = Patrol.fleet.battleCount;
        Assert.InRange(Patrol.battles - left, 2, 6);
        Assert.EndsWith($" {Patrol.battles - left}", message);
        Finger.Click("MessageBoxOK/OK");
        Finger.Find("View/Versus");

        Finger.Click("AtSea/Return");
        Finger.Click("MessageBoxYesNo/Yes");
        Finger.Find("View/Home");
        Assert.Equal(left - 5, storedFleet.Int("b"));
    }

    /// <summary>
    /// A normal win is worth 2 medals and one over a rival 4. After a normal win the stored fleet
    /// has 19 battles left and one win, and the player's 12 medals have become 14. The third case
    /// logs in again right after the win, before its answer is used, and expects the same numbers,
    /// so a win that is sent twice must not be counted twice.
    /// </summary>
    [Theory]
    [InlineData(QXCruiseMode.Normal, 2, false)]
    [InlineData(QXCruiseMode.PVP, 4, false)]
    [InlineData(QXCruiseMode.PVP, 4, true)]
    public void AWinCountsOnceAlsoWhenItsAnswerIsLost(QXCruiseMode mode, int medals, bool losesAnswer)
    {
        Patrol.Meet(mode);
        Patrol.Fight().safeBox.GameWin(0);
        if (losesAnswer) GameClient.Relogin();
        Finger.Click("BattleCruiseWinUI/Back");
        Patrol.AwaitPage();
        Session.Relogin();

        Assert.Equal((Patrol.battles - 1, 1, medals, 0),
            (storedFleet.Int("b"), storedFleet.Int("w"), storedFleet.Int("p"), storedFleet.Int("y")));
        Assert.Equal(Stocked.ofEach + medals, Patrol.medals);
        // A battle against a rival leaves a row among the records, while other kinds leave the
        // list empty.
        Finger.Click("View/Records");
        Finger.Find(mode == QXCruiseMode.PVP ? "RecordRow/Won" : "MessageBoxCruisePVPRecord/Empty");
    }

    /// <summary>
    /// Quitting uses up one battle, 20 to 19, and brings no win. The result of a battle against a
    /// rival comes in a box of its own with the lost record in it, so the button that leads back to
    /// the patrol differs by mode.
    /// </summary>
    [Theory]
    [InlineData(QXCruiseMode.Guerrilla, "MessageBoxOK/OK")]
    [InlineData(QXCruiseMode.PVP, "MessageBoxCruisePVPResult/Done")]
    public void ABattleThatIsLeftIsLostAndThePatrolGoesOn(QXCruiseMode mode, string exit)
    {
        Patrol.Meet(mode);
        Patrol.Fight().Quit();
        Patrol.AwaitPage();
        Assert.Equal(mode == QXCruiseMode.PVP, Finger.Sees("Record/Lost"));
        Finger.Click(exit);
        Finger.Find("View/Versus");
        Assert.Equal((Patrol.battles - 1, 0, 0), (storedFleet.Int("b"), storedFleet.Int("w"), storedFleet.Int("y")));
    }

    /// <summary>
    /// The first enemy is a normal one worth 2 medals. Guerrillas can all be fought fast, so the
    /// row runs to its full ten and earns 2 + 9 * 1 = 11. A rival or a boss as the second enemy
    /// ends it after one fight with 2 medals. A token is spent for each fight, which leaves 2 of 12
    /// in the first case and 11 in the others.
    /// </summary>
    [Theory]
    [InlineData(QXCruiseMode.Guerrilla, 10, 11)]
    [InlineData(QXCruiseMode.PVP, 1, 2)]
    [InlineData(QXCruiseMode.Boss, 1, 2)]
    public void FastFightsGoOnUntilAnEnemyHasToBeFought(QXCruiseMode following, int fights, int medals)
    {
        Patrol.Meet(QXCruiseMode.Normal);
        // Comes after Meet, so the first enemy stays normal and only those after it follow the new
        // chances. For guerrillas this sets all three chances to 0, and that kind is what remains.
        Patrol.MeetOnly(following);
        Finger.Click("AtSea/FastFight");
        Finger.Run(4);
        // The stop notice is expected only when the row ended before ten fights.
        Assert.Equal(fights < 10, Finger.Sees("Result/Stop"));
        Finger.Click("GuideBar/Close");
        Finger.Find("View/Versus");
        Assert.Equal(following, Patrol.fleet.cruiseEnemy.mode);

        Session.Relogin();
        Assert.Equal((Patrol.battles - fights, fights, medals), (Patrol.fleet.battleCount, Patrol.fleet.winCount, Patrol.fleet.winPoint));
        Assert.Equal((Stocked.ofEach - fights, Stocked.ofEach + medals), (Patrol.tokens, Patrol.medals));
        Finger.Find("View/Versus");
        // Another try against the waiting enemy opens the fast fight box again, except when that
        // enemy is a rival.
        Finger.Click("AtSea/FastFight");
        Assert.Equal(following != QXCruiseMode.PVP, Finger.Sees("MessageBoxFastFightCruise"));
    }

    /// <summary>
    /// The shop is opened over the running results without closing them first. Coming back has to
    /// show an enemy again, or the patrol would be stuck.
    /// </summary>
    [Fact]
    public void APatrolMeetsTheNextEnemyAlsoWhenItsFastFightsAreLeftByTheShop()
    {
        Patrol.Meet(QXCruiseMode.Normal);
        Patrol.MeetOnly(QXCruiseMode.Normal);
        Finger.Click("AtSea/FastFight");
        Finger.Run(4);
        Lobby.Show("Shop");
        Lobby.Show("Cruise");
        Finger.Find("View/Versus");
    }

    /// <summary>
    /// With the box ticked, the row does not stop at the first boss: one normal enemy and nine
    /// bosses make ten wins.
    /// </summary>
    [Fact]
    public void WhoTicksTheBoxFastFightsGiantsToo()
    {
        Patrol.Meet(QXCruiseMode.Normal);
        Patrol.MeetOnly(QXCruiseMode.Boss);
        Finger.Click("AtSea/Bosses");
        Finger.Click("AtSea/FastFight");
        Session.Settle();
        Assert.Equal(10, Patrol.fleet.winCount);
    }

    /// <summary>
    /// The records are a page and not a modal dialog, so after the answer No there must be no
    /// dialog left while the records are still shown.
    /// </summary>
    [Fact]
    public void TheBackKeyAsksWhetherToQuitOverTheRecordsAndLeavesThemOpen()
    {
        Patrol.Meet(QXCruiseMode.Normal);
        OpenRecords();
        Finger.Press(Key.Escape);
        Assert.Equal("Leave the game?", Finger.Read("MessageBoxYesNo/Message"));
        Finger.Click("MessageBoxYesNo/No");
        Lobby.Settle();
        Assert.False(KestModalDialogManager.inModel);
        Assert.True(QXLobbyMain.pageMDManager.IsInShown("MessageBoxCruisePVPRecord"));
    }

    /// <summary>
    /// The rivals' attacks are reckoned when the page is entered, so the money is read before that.
    /// Each defence won pays 1500, so two wins add 3000. The second login must neither show the
    /// notice nor pay again.
    /// </summary>
    [Fact]
    public void DefencesArePaidOnceAndTheirRecordsCanBeDeleted()
    {
        TestGame.Start(prepare: Patrol.Raided);
        var before = QXWorldData.account.money;
        Lobby.Enter("Cruise");
        Finger.Click("MessageBoxCruisePVPDefenceNotice/Done");
        var notices = QXCruisePVPDefenceNoticeMainPanel.pvpDefenceNoticeList;
        Session.Relogin();
        Finger.Run(2);
        Assert.False(Finger.Sees("MessageBoxCruisePVPDefenceNotice"));
        Assert.Equal(before + 1500 * notices.totalWin, QXWorldData.account.money);

        // This reference is taken once and counted again after each deletion, so the deletions
        // have to change this same list.
        var records = QXCruisePVPRecordMainPanel.pvpRecordList;
        OpenRecords();
        Finger.Click(Finger.Find("List/Content").children[^1].Find("Delete")!);
        Finger.Click("GuideBar/Close");
        OpenRecords();
        Assert.Equal(notices.Count - 1, records.Count);
        Finger.Click("DeleteAll");
        OpenRecords();
        Assert.Empty(records);
        Assert.False(Finger.Find("DeleteAll").Get<Button>()!.interactable);
    }

    /// <summary>
    /// The rivals have to be gone after the game starts and before the page picks an enemy, which
    /// is why the steps of Patrol.Meet are written out here. A rival is asked for, yet the enemy
    /// has to carry computer data.
    /// </summary>
    [Fact]
    public void WithNobodyToMeetTheComputerSendsAFleet()
    {
        TestGame.Start(prepare: Patrol.AtSea);
        Arena.LeaveWithoutEquals();
        Patrol.fleet.nextModeSuggest = QXCruiseMode.PVP;
        Lobby.Enter("Cruise");
        Finger.Find("View/Versus");
        Assert.NotNull(Patrol.fleet.cruiseEnemy.pve);
    }

    /// <summary>
    /// Each damage is well-formed JSON of the wrong shape or content, so it can be stored like any
    /// opponent and fails only when the client makes an enemy of it.
    /// </summary>
    [Theory]
    [InlineData("parts", """[{"id": 1}]""")]
    [InlineData("talentTech", "\"x\"")]
    [InlineData("cruiseFleets", "[]")]
    [InlineData("genericUnits", """
        [{"id": 1, "n": "Human_Fighter", "l": 1, "s": 0, "b": 0, "i": [1], "sl": [1],
          "d": [{"id": 1, "n": "Skill", "q": 99, "l": 1, "s": 0}]}]
        """)]
    public void ADamagedOpponentIsAClientError(string field, string damage)
    {
        var opponent = Server.FleetSnapshot.Of(Server.Rivals.ladder[0], Server.MatchMode.cruise, 1)!;
        opponent.Set(field, Json.Parse(damage));
        TestGame.Start(prepare: role =>
        {
            Patrol.AtSea(role);
            // The broken opponent is stored as the enemy that fleet 1 has already met, so the
            // client reads it on entering the page instead of asking for a new one.
            role.Set("cruiseEnemies", Json.Array([new Json { { "id", 1 }, { "mode", "PVP" }, { "pvp", opponent } }]));
        });
        Lobby.Enter("Cruise");
        Finger.Run(1);
        // This flag is what proves that the client failed. The check below only limits which
        // errors may be logged, and would also pass for an empty log.
        Assert.False(GameClient.isClientSideNoError);
        Assert.All(TestLog.TakeErrors(), error => Assert.Matches("GameClient|CreateEnemyInfo", error));
    }

    /// <summary>
    /// The flag is set by hand here, so only the view's reaction is tested, with no settlement on
    /// the server.
    /// </summary>
    [Fact]
    public void TheSettlementClosesTheViewAndGivesItBack()
    {
        Patrol.Meet(QXCruiseMode.Guerrilla);
        DataCruiseFleetList.serverStateWeekGenericSettle = true;
        Finger.Find("View/Settling");
        Assert.False(Finger.Sees("AtSea"));
        DataCruiseFleetList.serverStateWeekGenericSettle = false;
        Finger.Find("View/Versus");
    }

    [Fact]
    public void TheNewWeekBeginsWithoutMedals()
    {
        Patrol.Meet(QXCruiseMode.Guerrilla, role =>
        {
            Patrol.AtSea(role);
            Patrol.FleetOf(role).Set("p", 7);
        });
        Assert.EndsWith("7", Finger.Read("View/Tally"));
        SettleTheWeek();
        Finger.Find("View/Home");
        Assert.EndsWith("0", Finger.Read("View/Tally"));
    }

    /// <summary>
    /// The question about returning is opened before the week ends and answered after it. By then
    /// the fleet is home with its full daily battles, so a late Yes must not take the usual 5 from
    /// them.
    /// </summary>
    [Fact]
    public void AFleetThatTheEndOfTheWeekHasBroughtHomeIsNotCalledBackForSomeOfItsBattles()
    {
        Patrol.Meet(QXCruiseMode.Guerrilla);
        Finger.Click("AtSea/Return");
        SettleTheWeek();
        Finger.WaitUntil(() => Patrol.fleet.battleCount > 0);

        Finger.Click("MessageBoxYesNo/Yes");
        Assert.Equal(Patrol.fleet.dailyBattleCount, storedFleet.Int("b"));
        Finger.Find("View/Home");
    }

    /// <summary>
    /// The player owns fleets 1 and 3 but not 2, so a single step forward from 1 has to land on 3.
    /// </summary>
    [Fact]
    public void TheArrowsSkipLockedFleets()
    {
        Lobby.Open("Cruise", prepare: role =>
        {
            Patrol.InPort(role);
            role.Field("cruiseFleets").Add(Json.Parse("""{"id": 3, "l": 1, "b": 0, "p": 0, "w": 0, "y": 0, "u": [], "c": [2]}"""));
        });
        Finger.Click("View/Next");
        Lobby.Settle();
        Assert.Equal(3, QXCruisePage.instance!.data);
        Assert.Contains("Colossus", Finger.Find("View/Own").Find("Name")!.Get<Text>()!.text);
    }

    /// <summary>
    /// The player's own fleet gets a ship in each of its five slots, and the enemy has to answer
    /// with five filled slots too. Twenty enemies are made for each kind, so that a gap that shows
    /// only in some of them is likely to be met.
    /// </summary>
    [Theory]
    [InlineData(QXCruiseMode.Guerrilla)]
    [InlineData(QXCruiseMode.Normal)]
    [InlineData(QXCruiseMode.Boss)]
    [Trait("Category", "GameContent")]
    public void EveryEnemyFillsItsSlotsAndHasAName(QXCruiseMode mode)
    {
        TestGame.Start(prepare: role =>
        {
            Patrol.AtSea(role);
            Patrol.FleetOf(role).Set("u", Json.Array("", "Human_Cruiser", "Human_Fighter", "Human_Medic", "Human_SmallTank"));
        });
        for (var i = 0; i < 20; i++)
        {
            Patrol.fleet.cruiseEnemy.DTRL_PreparePVE(Patrol.fleet, mode);
            Session.Settle();
            var enemy = Patrol.fleet.cruiseEnemy.CreateEnemyInfo()!;
            Assert.Equal(5, enemy.player!.cruiseFleets!.Get()!.counts!.Count(count => count > 0));
            // CruiseFleet is part of the text's key, so finding it in the result would mean that a
            // key is shown in place of a name.
            Assert.DoesNotContain("CruiseFleet", KestLocalization.Get("CruiseFleetPVETypeDesc", enemy.nameKey));
        }
    }

    /// <summary>
    /// Makes the last settlement eight days old, more than a week, and saves that before the
    /// lobby's minute event has the client notice it. The fleet has to be at sea when this is
    /// called, otherwise the wait for its return ends at once. The settling flag is cleared at the
    /// end because the page hides its view for as long as it is set.
    /// </summary>
    private static void SettleTheWeek()
    {
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        role.data.Set(Server.WeeklySettlement.settledAt, DateTime.Now.AddDays(-8).ToTimestamp());
        Session.server.roles.Save(role);
        MissionBattle.RunScript("Lobby.Raise('Minute')");
        Finger.WaitUntil(() => !Patrol.fleet.isInCruising);
        DataCruiseFleetList.serverStateWeekGenericSettle = false;
    }

    /// <summary>
    /// Settles the lobby before the tap, so that a page still moving does not swallow it, and again
    /// after it, so that the rows can be used at once.
    /// </summary>
    private static void OpenRecords()
    {
        Lobby.Settle();
        Finger.Click("View/Records");
        Lobby.Settle();
    }
}
