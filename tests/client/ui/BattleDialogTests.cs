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
        Assert.True(QXBattle.isGamePause);
        Finger.Click("MessageBoxQuitBattle/GoOn");
        Assert.Equal((false, 1f, false), (QXBattle.isGamePause, Time.scale, KestModalDialogManager.inModel));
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
        Assert.Subset(texts.ToHashSet(), new HashSet<string>
        {
            "1-1 First contact",
            "Destroy the enemy's base",
            "Keep 2 of 3 turrets standing",
            "Win within 210 seconds"
        });
        Finger.Click("MessageBoxQXQuest/Start");
        Assert.False(KestModalDialogManager.inModel);
    }
}
