/*
 * Plays through outages of a real server process, which the tests kill, freeze and wake with
 * signals. Each test has a server of its own, because it couldn't share one that it stops. Freeze
 * holds answers back for as long as a test likes, and ClearAck ends the client's wait for them
 * without a real timeout. Most scenes then follow the client from isLoginError to the next login
 * and compare what it shows with what the server has stored. Dispose wakes the process before it
 * takes down the engine and the server.
 */
using System.Diagnostics;

namespace ClientTests;

/// <summary>What the player sees when the server dies or hangs, and that he plays on afterwards.</summary>
public sealed class OutageTests : IDisposable
{
    private readonly TestServer server = new();

    public OutageTests() => TestGame.Start(server: server);

    private static FullScreenBlockController screens => FullScreenBlockController.instance!;
    /// <summary>
    /// The name contains the player's id; one of the tests below moves the file to a name without
    /// it.
    /// </summary>
    private static string reportFile => $"{KestPersistentFile.dataPath}/BattleReport-{DataUser.instance!.id}.jd";

    public void Dispose()
    {
        // A stopped process can't react to an ordinary request to end, so it has to run again
        // first.
        Signal("CONT");
        Engine.Restart();
        server.Dispose();
    }

    /// <summary>
    /// Returns when the signal is sent, not when it has taken effect. The exit code is ignored, so
    /// a process that is already gone does no harm here.
    /// </summary>
    private void Signal(string name) => Process.Start("sh", ["-c", $"kill -{name} {server.process.processId}"]).WaitForExit();

    private static void AddScreens() => SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);

    private static void ReportWin() =>
        MissionBattle.RunScript("""BattleReport.Send("mission.win", { RewardAccount(AccountType.Money, 50) }, function() end)""");

    /// <summary>
    /// A directory takes the name under which the new file would be written, so writing it fails.
    /// </summary>
    private static void RefuseToKeepReports() => Directory.CreateDirectory($"{reportFile}.new");

    private void EnterArena()
    {
        // Starts the game a second time on the same server, now with a role that is prepared for
        // the arena.
        TestGame.Start(server: server, prepare: role =>
        {
            Admiral.Prepare(role);
            Arena.Arm(role, [1, 2]);
        });
        Lobby.Enter("P5v5");
    }

    /// <summary>The next login brings news of attacks on his fleet.</summary>
    private void BeRaided()
    {
        // The role is changed behind the client's back, so nothing of the client's may be under
        // way while it is read and saved.
        Session.Settle();
        var role = server.roles.Find(DataUser.instance!.id)!;
        Arena.Raided(role.data);
        server.roles.Save(role);
    }

    /// <summary>Returns when the process stands still, which it does some time after the signal.</summary>
    private void Freeze()
    {
        // Stays off after the return; a test that needs lockstep again has to switch it on itself.
        Session.lockstep = false;
        Signal("STOP");
        var threads = $"/proc/{server.process.processId}/task";
        // In Linux the state of a thread follows its name in brackets, and T means stopped. All
        // threads must have it, as one that still ran could answer another request.
        SpinWait.SpinUntil(() => Directory.GetDirectories(threads).All(thread => File.ReadAllText($"{thread}/stat").Contains(") T ")));
    }

    [Fact]
    public void AKilledServerComesBackWithAllThatItHadAcknowledged()
    {
        AddScreens();
        // Awaited, so the server has acknowledged the entry before it is killed and must still
        // know it afterwards.
        Session.Await(DataAPI.UserState_DialogAdd("Seen"));
        Signal("KILL");
        Session.Until(() => GameClient.isLoginError);
        Assert.Equal((RspCode.NoConnection, ErrorHandlingType.AutoRelogin), (GameClient.errorRspCode, GameClient.errorHandlingType));
        GameClient.Login();
        // The waits follow one another, so the screen for connecting has to appear before the one
        // for the login.
        Session.Until(() => screens.connecting.shown);
        Session.Until(() => screens.logining.shown);
        Session.Until(() => GameClient.isLoginOK && !screens.logining.shown);
        Assert.Contains("Seen", QXWorldData.userState.dialog);
    }

    [Theory]
    [InlineData("in its file")]
    [InlineData("in an older version's file")]
    [InlineData("in memory only")]
    public void AResultThatTheServerCouldNotStoreArrivesWithALaterLogin(string kept)
    {
        if (kept == "in memory only") RefuseToKeepReports();
        using var database = new Server.Database(server.folder);
        // Refuses only updates that change the money. Logins and other changes of the role still
        // get through, so the failure hits the reward alone.
        database.Execute("""
            CREATE TRIGGER full BEFORE UPDATE ON roles WHEN OLD.data ->> '$.account.moneyStr' <> NEW.data ->> '$.account.moneyStr'
            BEGIN SELECT RAISE(ABORT, 'the disk is full'); END
            """);
        var money = QXWorldData.account.money;
        ReportWin();
        Session.Until(() => GameClient.isLoginError);
        Assert.Equal(RspCode.SystemError, GameClient.errorRspCode);
        // The next login must find the report under the name without an id, too.
        if (kept == "in an older version's file") File.Move(reportFile, $"{KestPersistentFile.dataPath}/BattleReport.jd");

        GameClient.Login();
        Session.Until(() => GameClient.isLoginOK);
        // The trigger is still there, so this login can't store the reward either and must not
        // lose the report.
        Assert.Equal(money, QXWorldData.account.money);
        database.Execute("DROP TRIGGER full");
        // The first login delivers the reward. The second would show it if the report were kept
        // and paid again: money + 100 instead of money + 50.
        Session.Relogin();
        Session.Relogin();
        Assert.Equal(money + 50, QXWorldData.account.money);
        // Counts files only, so the directory made by RefuseToKeepReports doesn't disturb it.
        Assert.Empty(Directory.GetFiles(KestPersistentFile.dataPath, "BattleReport*"));
        TestLog.TakeErrors();
    }

    [Fact]
    public void AResultThatCannotBeKeptIsSentAllTheSame()
    {
        RefuseToKeepReports();
        var money = QXWorldData.account.money;
        ReportWin();
        // Read from what the server stored, where the amount is a string.
        Assert.Equal($"{money + 50}", Session.stored["account"]!["moneyStr"]!.text);
        TestLog.Expect("can't be kept");
    }

    [Fact]
    public void APageWhoseQuestionHasToWaitDoesntAskItWithoutAConnection()
    {
        Lobby.Enter();
        Freeze();
        // This action gets no answer from the frozen server, so the question of the page opened
        // next has to wait behind it.
        DataAPI.UserState_DialogAdd("Seen");
        Lobby.pages.Show("P5v5");
        Finger.Run(2);
        Signal("KILL");
        Session.Until(() => GameClient.isLoginError, step: 0.05f);
        Engine.Frame(0.1f);
        Assert.DoesNotContain(TestLog.TakeErrors(), error => error.Contains("maybe on login"));
        Assert.Equal("P5v5", Lobby.pages.curPageName);
    }

    [Theory]
    [InlineData("stored", 4, 3)]
    [InlineData("lost", 5, 0)]
    [InlineData("not sent yet", 5, 0)]
    public void AnAttackWithoutAnAnswerIsFoughtAfterTheNewLoginIfTheServerHasStoredIt(string fate, int attacksLeft, int prize)
    {
        EnterArena();
        BeRaided();
        Freeze();
        // Occupies the queue, so the attack that follows isn't sent at all.
        if (fate == "not sent yet") DataAPI.UserState_DialogAdd("Seen");
        Finger.Click("P5v5/Attack");
        // The client gives up before the server runs again, so it can't get the answer in time.
        // After CONT the server finds the attack waiting in its socket; after KILL it has never
        // read it.
        GameClient.IOClient.ClearAck(callback: true);
        Signal(fate == "lost" ? "KILL" : "CONT");
        Session.Until(() => GameClient.isLoginError);
        Session.lockstep = true;
        Session.Until(() => GameClient.isLoginOK, step: 0.01f);
        TestLog.TakeErrors();
        if (fate == "stored")
        {
            Finger.WaitUntil(() => QXBattleP5v5Main.instance != null && QXBattle.initBattleOK);
            Arena.End(isWon: true);
            Arena.AwaitResultBox();
        }
        // What happened to his own fleet meanwhile isn't told in the moment before the battle.
        Finger.WaitUntil(() => Finger.Sees("MessageBoxP5v5Attacks"));

        // A further login replaces what the client remembers, so the values below are the
        // server's.
        Session.Relogin();
        Lobby.Settle();
        Assert.Equal(fate == "stored", Finger.Sees("MessageBoxP5v5Result/Victory"));
        Assert.Equal((attacksLeft, 0), (Arena.fleet.battleCount, Arena.fleet.battlePlayState));
        Assert.Equal(prize, QXWorldData.items[PlayerItemName.P5v5WinPoint]);
        Assert.False(GameClient.RTRequestManager.clientStateError);
    }

    [Fact]
    public void ABattleStandsStillUntilThePlayerIsLoggedInAgain()
    {
        QXOption.missionAutoBattle.value = true;
        MissionBattle.Enter(1);
        MissionBattle.Run(5);
        var panel = NetProblemGameStop.instance!;
        Signal("KILL");
        Session.Until(() => GameClient.isLoginError);
        // The battle learns of the error only in its next frame.
        Assert.False(NetProblemGameStop.isInError);
        Engine.Frame(0.2f);
        Assert.True(NetProblemGameStop.isInError && panel.panelReloginWaiting.activeInHierarchy && !panel.panelQuit.activeSelf);
        Assert.Equal(0, Time.scale);
        // Escape must not open a dialog over the panel while the login is awaited.
        Finger.Press(Key.Escape);
        Assert.False(KestModalDialogManager.inModel);

        Session.Until(() => !NetProblemGameStop.isInError, step: 0.01f);
        Assert.True(GameClient.isLoginOK && Time.scale > 0);
        MissionBattle.Run(20);

        // An error in the game's own logic can't be cured by a new login, so the player is offered
        // the way out instead of the wait.
        GameClient.SetClientGameLogicError("impossible");
        TestLog.Expect("impossible");
        Finger.Run(0.5f);
        Assert.True(panel.panelQuit.activeInHierarchy && !panel.panelReloginWaiting.activeSelf);
    }

    [Fact]
    public void AnActionThatAFrozenServerDoesNotAnswerShowsTheWaitAndLeadsToANewLogin()
    {
        AddScreens();
        var icon = SceneObject.FindActive("NetProblem")!.Get<TipsIconNetProblem>()!.icon;
        Freeze();
        var action = DataAPI.UserState_DialogAdd("Late")!;
        // The first 4.5 seconds leave the icon hidden. It appears once the device clock has moved
        // 8 seconds further, which saves the test the real wait.
        Finger.Run(4.5f);
        Assert.False(icon.activeSelf);
        DeviceClock.shift = TimeSpan.FromSeconds(8);
        Finger.Run(1);
        Assert.True(icon.activeSelf && screens.rspWaiting.shown);

        var expired = false;
        // A request with a timeout of its own expires with null and, unlike the action, leads to
        // no new login.
        GameClient.IOClient.Require("helper.version", [], answer => expired = answer is null, timeout: 0.05f);
        Session.Until(() => expired);
        GameClient.IOClient.ClearAck(callback: true);
        Session.Until(() => GameClient.isLoginError);
        TestLog.Expect("rsp error");
        Assert.Equal((RspCode.RspTimeout, ErrorHandlingType.AutoRelogin), (action.rspCode, GameClient.errorHandlingType));
        Signal("CONT");
        // Nobody calls Login here: the client does it by itself, as AutoRelogin says.
        Session.Until(() => GameClient.isLoginOK, step: 0.01f);
    }

    [Fact]
    public void ASocketNoticesASilentServerAndDialsAgain()
    {
        var socket = KestSocketIOClient.Create("Second");
        var heard = new List<string>();
        socket.onConnected = () => heard.Add("connect");
        socket.onPingTimeout = () => heard.Add("pingTimeout");
        socket.onDisconnected = () => heard.Add("disconnect");
        socket.Init();
        // A ping every 0.2 seconds and a limit of 1 second let the silence be noticed soon.
        socket.Connect(new() { pingInterval = 0.2f, pingTimeout = 1, reconnectDelay = 0 }, QXWorldData.user.serverInfo!.mainURL);
        Session.Until(() => socket.isConnetOK);
        Freeze();
        Session.Until(() => !socket.isConnetOK);
        // Only the last two are compared, since connect comes before them.
        Assert.Equal(["pingTimeout", "disconnect"], heard[^2..]);
        Signal("CONT");
        // Connect isn't called again, so the socket must have dialled by itself.
        Session.Until(() => socket.isConnetOK);
    }
}
