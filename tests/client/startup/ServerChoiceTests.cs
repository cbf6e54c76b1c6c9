/*
 * Covers the choice of a server and a role between sign-in and game. The tests sign in first, or
 * stop at the sign-in panel, then alter the client's server list or add roles on the test server,
 * and go on by clicks. The results are read from the hint, the state of the first scene, or the
 * role and mode the player ends up in.
 */
namespace ClientTests;

public class ServerChoiceTests
{
    private const string list = "MessageBoxFirstLoadingServerSelect";

    /// <summary>
    /// For a full server the key ends in the load state of the player's roles, such as Crowd-1 for
    /// -1; for a stopped or offline one it names just the server's state.
    /// </summary>
    [Theory]
    [InlineData(ServerEntryInfo.State_Full, 0, "Crowd0")]
    [InlineData(ServerEntryInfo.State_Full, 1, "Crowd1")]
    [InlineData(ServerEntryInfo.State_Full, -1, "Crowd-1")]
    [InlineData(ServerEntryInfo.State_Stop, 2, "Stop")]
    [InlineData(ServerEntryInfo.State_Offline, 2, "Offline")]
    public void AServerThatIsFullOrClosedSaysSo(int state, int roleState, string key)
    {
        FirstScene.StartAsGuest();
        MainServerList.entryList[0].state = state;
        MainServerList.serverList[0].userDataLoadState = roleState;
        Finger.Click("Play");
        Assert.Equal(KestLocalization.GetUI("ServerSelect", $"ServerStateMsg_{key}"), Finger.Read("Hints/TextWindow"));
        // Being turned away leaves the player at the choice, where he can pick another server.
        Assert.Equal(QXFirstLoadingState.State_ServerSelect, QXFirstLoadingState.state);
    }

    [Fact]
    public void AServerInAnUnknownStateIsTried()
    {
        FirstScene.Start();
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");
        // 77 belongs to no case above; it is set before the sign-in and must not keep the player
        // out.
        MainServerList.entryList[0].state = 77;
        Finger.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Play();
        Assert.True(GameClient.isLoginOK);
    }

    [Fact]
    public void APlayerPicksAServerUnderAnotherTabAndOneOfHisRoles()
    {
        FirstScene.StartAsGuest();
        // A second entry for the same server 1 under category 2, which gives it a tab of its own.
        // It is full, yet the player gets in, unlike above, where the load state was forced to 0,
        // 1 or -1.
        MainServerList.AddServerEntry(new()
        {
            entryId = "7",
            serverId = 1,
            name = "Rim",
            catogory = 2,
            state = ServerEntryInfo.State_Full
        });
        // Two roles are made so that Play has to ask which one to use.
        TestServer.shared.roles.Create(DataUser.instance!.gid, Server.Roles.NewData());
        TestServer.shared.roles.Create(DataUser.instance.gid, Server.Roles.NewData());
        Finger.Click("Servers");
        FirstScene.Await($"{list}/Played/Server1");
        Finger.Press(Key.Escape);
        Assert.False(Finger.Sees(list));
        Finger.Click("Servers");
        FirstScene.Await($"{list}/Played/Server1");
        Assert.False(Finger.Sees($"{list}/Tabs/1"));
        Finger.Click($"{list}/Tabs/2");
        Finger.Click($"{list}/All/Server7");
        Finger.Click("Play");
        // The rows are expected in the order of the users list, so index 1 stands for the same
        // role in both.
        var second = MainServerList.serverList[0].users[1].id;
        var rows = Finger.Find("MessageBoxFirstLoadingUserSelect/Content");
        Finger.Run(0.5f);
        Finger.Click(rows.children[1]);
        FirstScene.Until(() => QXFirstLoadingState.gameInitAndLoginOK);
        Assert.Equal(("7", second), (DataUser.loginEntryInfo!.entryId, DataUser.instance.id));
    }

    [Fact]
    public void RobotsAreFoundByEitherName()
    {
        StartUpSamples.Robots();
        var rows = Finger.Find("MessageBoxFirstLoadingUserSelectRobot/Content").children;
        foreach (var (wanted, first, second) in new[] { ("ROOK", false, true), ("ad", true, false), (" ", true, true) })
        {
            Finger.Type("Wanted", wanted);
            Finger.Click("Search");
            // The search hides rows and does not remove them, so the same two can be checked after
            // each word. A blank has to show both again.
            Assert.Equal([first, second], rows.Select(row => row.activeSelf));
        }
    }

    [Fact]
    public void APlayerWhoHasNotFoughtYetBeginsInTheTutorial()
    {
        FirstScene.StartAsGuest();
        var data = Server.Roles.NewData();
        // The role is made on the server and its id is put into the client's list by hand, as the
        // guest has signed in before it existed.
        MainServerList.serverList[0].users.Add(new() { id = TestServer.shared.roles.Create(DataUser.instance!.gid, data).id });
        FirstScene.Play();
        Assert.Equal(("QXBattle", QXGameMode.Tutorial), (Scenes.active.name, QXSetting.gameMode));
    }
}
