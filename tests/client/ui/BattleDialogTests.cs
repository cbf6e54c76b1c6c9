/*
 * Checks the boxes and windows around a battle: the pause box behind ButtonQuit, the mission
 * brief, and the windows for victory and defeat. A test starts a battle through MissionBattle,
 * presses controls by name through Finger, and then reads what the player would see or static
 * state such as QXBattle.isGamePause and Time.scale. Because that state is static, a test begins
 * its own battle before it looks at anything.
 */
namespace ClientTests;

public class BattleDialogTests
{
    [Fact]
    public void ThePauseReportsABattleToTheServer()
    {
        MissionBattle.Begin(1, auto: false);
        DeviceClock.shift = TimeSpan.FromSeconds(6);
        Finger.Click("ButtonQuit");
        Finger.Click("MessageBoxQuitBattle/Report");
        // Another call to the server is awaited first, so the file is read only after the server
        // has answered something later than the report.
        Session.Await(HelperAPI.Verison());
        var reports = File.ReadAllLines(Path.Combine(Session.server.folder, Server.HelperEvents.reportFile));
        Assert.Contains(reports, line => line.Contains("helper.battleReport") && line.Contains(DataUser.instance!.id));
    }

    [Fact]
    public void APausedBattleWaitsForThePlayerAlsoAfterANewLogin()
    {
        MissionBattle.Begin(1, auto: false);
        Finger.Click("ButtonQuit");
        Session.Relogin();
        // The new login must neither end the pause nor remove the box, or the click on GoOn would
        // find nothing.
        Assert.True(QXBattle.isGamePause);
        Finger.Click("MessageBoxQuitBattle/GoOn");
        Assert.Equal((false, 1f, false), (QXBattle.isGamePause, Time.scale, KestModalDialogManager.inModel));
    }

    [Fact]
    public void TheBackKeyClosesWhatIsOpenOverTheResult()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.main.safeBox.GameWinAtOnce();
        Finger.Find("Window/Stars");
        KestModalDialogManager.ShowWindow("MessageBoxHelp");
        Finger.Press(Key.Escape);
        Assert.False(KestModalDialogManager.inModel);
    }

    [Fact]
    public void TheBriefTellsTheMissionAndThePauseLetsThePlayerGoOnOrLeave()
    {
        MissionBattle.Begin(1, auto: false);
        Finger.Click("ButtonQuit");
        Assert.Equal((true, 0f), (QXBattle.isGamePause, Time.scale));
        Finger.Click("MessageBoxQuitBattle/GoOn");
        Assert.Equal((false, 1f), (QXBattle.isGamePause, Time.scale));

        Finger.Click("ButtonQuit");
        Finger.Click("MessageBoxQuitBattle/Leave");
        Finger.Find("Pages/Chapter1");
        Lobby.Settle();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        var brief = Finger.Find("MessageBoxQXQuest");
        var texts = brief.GetAllInChildren<Text>().Select(text => text.text);
        // Assert.Subset takes the larger set first, so the brief may hold further texts, such as
        // those of its buttons.
        Assert.Subset(texts.ToHashSet(), new HashSet<string>
        {
            "1-1 First contact",
            "Destroy the enemy's base",
            "Keep 2 of 3 turrets standing",
            "Win within 210 seconds",
            "Lost if our base falls",
            "Lost after 480 seconds"
        });
        Finger.Click("MessageBoxQXQuest/Start");
        Assert.False(KestModalDialogManager.inModel);
    }

    [Fact]
    public void ADefeatTellsTheBrokenLimitHowFarThePlayerCameAndWhereTheEnemyCameThrough()
    {
        MissionBattle.BeginQuiet(mission =>
        {
            mission.eventList = "MERick";
            (mission.quest.quest1, mission.quest.questParam1) = (MissionQuestType.FiveMinutesLive, 100);
            (mission.quest.loseQuest1, mission.quest.loseQuestParam1) = (MissionLoseQuestType.PlayerShipDead, 7);
        });
        // Index 2 is the right lane, which the last line of the advice has to name.
        MissionBattle.main.baseHulls[0].unitBase[2].turret!.Die();
        // Setting the count to 7, the value of loseQuestParam1, reaches the limit without sinking
        // seven ships, and gives "7/7" in the advice.
        QXBattle.statistics!.player0Dead = 7;
        Assert.Equal("7 of our ships are lost.", Finger.Read("BattleQXLoseUI/Window/Message"));
        var lessons = Finger.Read("Advice").Split('\n');
        Assert.StartsWith("Hold out:", lessons[0]);
        Assert.Equal("Ships lost: 7/7", lessons[1]);
        Assert.Equal("The right lane broke.", lessons[2]);
    }
}
