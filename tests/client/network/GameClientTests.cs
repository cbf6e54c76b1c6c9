/*
 * The login and what surrounds it are tested against a server that runs within the test, whose
 * stored roles can be read and changed directly. Session.SignIn lets a test alter the role before
 * the player's data is pulled, and Session.Relogin pulls it again into new objects in QXWorldData.
 * Failures are read from GameClient's error code and handling type, and from the screen that shows
 * them. Several tests compare the stored data before and after, because a failed login must leave
 * it as it was.
 */
namespace ClientTests;

public class GameClientTests
{
    private static FullScreenBlockController screens => FullScreenBlockController.instance!;

    [Fact]
    public void AllPagesOfAPlayersDataArriveAndHisActionsOutlastTheLogin()
    {
        Session.SignIn(role =>
        {
            var parts = role["parts"]!;
            // Fills the list up to 450 parts with copies of the second one, more than one page
            // holds. Each copy gets the new length as its id, so the last is 450; two parts
            // sharing an id would not count as two.
            while (parts.count < 450)
            {
                parts.Add(parts[1].Clone());
                parts[parts.count - 1].Set("id", parts.count);
            }
        });
        GlobalSystem.dataPullSentinelCheck = true;
        // Queued right before the new login. The user state is a different object afterwards, so
        // "Shop" can be in it only if the action survived the change.
        DataAPI.UserState_TutorialAdd("Shop");
        var before = QXWorldData.userState;
        Session.Relogin();
        Assert.NotSame(before, QXWorldData.userState);
        Assert.True(QXWorldData.userState.HasTutorial("Shop") && QXWorldData.inventories.init);
        Assert.Equal((450, 1f), (QXWorldData.parts.all.Count, GameClient.loginProgress));
        Assert.Equal(["v", "id", "token"], GameClient.GenReqJson().fields);
    }

    [Fact]
    public void AnAccountWithoutARoleGetsOneAndOnlyOne()
    {
        TestGame.Start();
        var user = DataUser.instance!;
        Session.server.roles.Remove(user.id);
        for (var i = 0; i < 2; i++)
        {
            // This id asks for a role. The first round creates one, and the second must find the
            // same one: Assert.Single fails as soon as the account has two.
            user.id = "__new__";
            Session.Relogin();
            Assert.Equal(Assert.Single(Session.server.roles.Of(user.gid)).id, user.id);
        }
        Assert.True(GameClient.isLoginOK && QXWorldData.user.isNew);
        Assert.Equal(DataUser.loginEntryInfo, QXWorldData.user.serverCreateEntryInfo);
    }

    [Theory]
    [InlineData("reply:Remove('parts')")]
    [InlineData("parts:RemoveItem(parts:get_Item(0))")]
    public void PartsThatDoNotAllArriveFailTheLoginAndCostNoDesign(string damage)
    {
        Session.SignIn();
        // Noted after a sound login. The custom designs are built from parts, so a client that
        // took the short list for the truth might strip them and store the result.
        var designs = Session.stored["customUnits"]!.ToString();
        // Wraps the global Lua function that pulls the pages and keeps the old one as Pull. Each
        // page that carries parts is damaged before fill sees it: one case removes the whole list,
        // the other a single entry.
        var script = $"""
            local Pull = LoadTaskCursorRequest
            LoadTaskCursorRequest = function(socket, event, envelope, fill)
                return Pull(socket, event, envelope, function(page)
                    local reply = page.dataRsp
                    local parts = reply:get_Item("parts")
                    if parts then {damage} end
                    fill(page)
                end)
            end
            """;
        // Loaded after SignIn, so the first login is undamaged and the next one goes through the
        // wrapper.
        KestLua.KestLuaClient.instance!.lua!.Load(System.Text.Encoding.UTF8.GetBytes(script), "=damage").Run();
        Session.Relogin();
        Assert.Equal((RspCode.UserDataLoadError, designs), (GameClient.errorRspCode, Session.stored["customUnits"]!.ToString()));
        TestLog.Expect("all parts");
    }

    [Theory]
    [InlineData("account", "\"broken\"", "DataAccount")]
    [InlineData("cruiseFleets", "7", "DataCruiseFleetList")]
    [InlineData("customUnits", """[{"id": 1, "rootId": "1", "nickName": "", "spAdds": [], "slots": []}]""", "DataCustomUnitList")]
    [InlineData("userState", null, "dataPull.main")]
    public void UnreadableDataFailsTheLoginAndIsNotRepaired(string field, string? value, string reader)
    {
        var before = "";
        Session.SignIn(role =>
        {
            // The field is removed first and then added with the bad value. A null value leaves it
            // out altogether, which is the case for userState.
            role.Remove(field);
            if (value is not null) role.Add(field, Json.Parse(value));
            // Taken after the damage was done, since the stored data must stay exactly as broken
            // as it was found.
            before = $"{role["customUnits"]}{role["cruiseFleets"]}";
        });
        TestLog.Expect(reader);
        Assert.Equal((LoginState.Error, RspCode.RspDataParseError), (GameClient.loginState, GameClient.errorRspCode));
        Assert.Equal(before, $"{Session.stored["customUnits"]}{Session.stored["cruiseFleets"]}");
    }

    [Fact]
    public void InEachFrameOfANewLoginThePlayersDataIsWhole()
    {
        Session.SignIn();
        var (whole, oldParts) = (Mirror.Lines(), QXWorldData.parts);
        GameClient.Relogin();
        Session.Until(() =>
        {
            // Runs in each frame of the login: the data must read the same throughout, so no
            // half-filled state may be seen. The parts list has to be swapped in the very frame in
            // which the login becomes OK, neither earlier nor later.
            Assert.Equal(whole, Mirror.Lines());
            Assert.Equal(GameClient.isLoginOK, QXWorldData.parts != oldParts);
            return GameClient.isLoginOK;
        });
    }

    /// <summary>
    /// A timeout normally leads to a new login, but during a guide it leads back to the first menu.
    /// An unsupported version goes to the menu because its code is in the list set below, and
    /// outdated data ends the game even in a guide.
    /// </summary>
    [Theory]
    [InlineData(RspCode.RspTimeout, false, ErrorHandlingType.AutoRelogin)]
    [InlineData(RspCode.RspTimeout, true, ErrorHandlingType.ReturnToFirstMenu)]
    [InlineData(RspCode.ClienVersionNoSupport, false, ErrorHandlingType.ReturnToFirstMenu)]
    [InlineData(RspCode.GameError_DataNeedUpdate, true, ErrorHandlingType.FaultForceQuit)]
    public void TheFirstErrorChoosesTheWayOut(int code, bool inGuide, ErrorHandlingType expected)
    {
        Stage.Begin();
        GameClient.returnToFirstMenuRspCode = [RspCode.ClienVersionNoSupport];
        if (inGuide) Stage.Show("GUI/Guide/Guide").SetActive(true);
        GlobalTutorial.disableAllWindows = inGuide;
        GameClient.SetServerRspError(code, "first");
        // A later error must not replace the first one, neither its code nor the way out that was
        // chosen for it.
        GameClient.SetClientGameLogicError("second");
        Finger.Run(0.1f);
        TestLog.Expect("first");
        Assert.Equal((code, expected), (GameClient.errorRspCode, GameClient.errorHandlingType));
        // The guide's lock on windows has to be lifted, or it would stay in force behind the error
        // screen, and no more data calls are allowed.
        Assert.False(GlobalTutorial.disableAllWindows || GameClient.allowDataAPI);
        Assert.Equal($"{RspCode.GetMsg(code)}-CS", screens.errorMsg!.text);
        Assert.Equal(expected == ErrorHandlingType.ReturnToFirstMenu, screens.buttonQuit!.isActiveAndEnabled);

        Finger.Run(2);
        // Two seconds are enough for the automatic login to succeed and take the error screen
        // away. In the other cases this must not happen.
        Assert.Equal(expected == ErrorHandlingType.AutoRelogin, GameClient.isLoginOK && !screens.error.shown);
    }

    [Fact]
    public void AFatalErrorDropsTheConnectionAndThenEndsTheGame()
    {
        Stage.Begin();
        GameClient.SetClientDataLogicError("differs");
        TestLog.Expect("differs");
        // The countdown is about 15 s and is shown rounded up: after 7.5 s it reads "8". The
        // connection is gone by 14.5 s while the game still runs, and by 15.5 s the game has ended
        // with -1.
        Finger.Run(7.5f);
        Assert.Equal((true, "8"), (GameClient.isConnectionOK, screens.textQuitTimer!.text));
        Finger.Run(7);
        Assert.Equal((false, null), (GameClient.isConnectionOK, Engine.exitCode));
        Finger.Run(1);
        Assert.Equal(-1, Engine.exitCode);

        FullScreenBlockController.SaveAppFaultQuitTime();
        // The saved time is compared with the device's clock. A clock put back by an hour makes
        // the check false, and one six seconds ahead makes it true.
        DeviceClock.shift = TimeSpan.FromHours(-1);
        Assert.False(FullScreenBlockController.CheckAppFaultQuitTime());
        DeviceClock.shift = TimeSpan.FromSeconds(6);
        Assert.True(FullScreenBlockController.CheckAppFaultQuitTime());
    }

    [Fact]
    public void ASceneThatCannotShowTheNewDataFailsTheLogin()
    {
        TestGame.Start();
        // The first callback is called with the new data during the login, so an exception in it
        // is reported as a failure to load.
        GameClient.SetCallback(_ => throw new InvalidOperationException("no lobby"), null, null);
        Session.Relogin();
        TestLog.Expect("no lobby");
        Assert.Equal(RspCode.UserDataLoadError, GameClient.errorRspCode);
    }

    [Fact]
    public void AQuittingGameStillDeliversAllThatIsQueued()
    {
        TestGame.Start();
        string[] names = ["a", "b", "c"];
        // The three actions are queued by the callback that runs on quitting, the latest moment at
        // which a game can still add something.
        GameClient.SetCallback(null, null, () => Array.ForEach(names, name => DataAPI.UserState_DialogAdd(name)));
        Engine.Quit();
        var id = DataUser.instance!.id;
        Session.Until(() => Session.server.roles.Find(id)!.data["userState"]!["dialog"]!.count == names.Length);
    }

    [Fact]
    public void ANameIsChangedOnBothSidesUnlessSomebodyHasIt()
    {
        TestGame.Start();
        // The player's id serves as a name that nobody else has, and also lets the role be looked
        // up at the end.
        var name = DataUser.instance!.id;
        var renames = QXWorldData.user.nickNameModifyCount;
        Assert.True(Session.Await(UserAPI.NickNameModify(name)).isRspOK);
        // The name is taken even when the one who has it is the player himself, and the refusal
        // costs no rename: the count falls by one over all three tries.
        Assert.Equal(RspCode.UserError_NickNameUsed, Session.Await(UserAPI.NickNameModify(name)).rspCode);
        Assert.Equal(RspCode.ClientError, Session.Await(UserAPI.NickNameModify("<size=999>I")).rspCode);
        Session.Await(UserAPI.AvatarModify("Officer"));
        // The first pass checks what the client changed in its own data, and the second, after a
        // new login, what the server has stored.
        for (var logins = 0; logins < 2; logins++, Session.Relogin())
        {
            var user = QXWorldData.user;
            Assert.Equal((name, "Officer", renames - 1, true),
                (user.nickName, user.avatar, user.nickNameModifyCount, user.nickNameFirstModified));
        }
        Assert.True(Session.Await(UserAPI.Delete()).isRspOK);
        Assert.Null(Session.server.roles.Find(name));
    }

    [Theory]
    [InlineData("Endless.Running")]
    [InlineData("Map.MissionBox")]
    [InlineData("Map.Settlements")]
    public void ScreensThatReadThePlayersDataAllTheTimeOutlastANewLogin(string screen)
    {
        Sample.all.Single(sample => sample.name == screen).Open(Language.English);
        Session.Settle();
        GameClient.Relogin();
        // The long step of 0.4 s means few frames during the login, with the screen still open. A
        // login error ends the wait too, so that the next line fails at once.
        Session.Until(() => GameClient.isLoginOK || GameClient.isLoginError, step: 0.4f);
        Assert.True(GameClient.isLoginOK);
    }

    [Fact]
    public void NoSecretReachesTheLogAndReportsReachTheServer()
    {
        TestGame.Start();
        var log = new List<string>();
        EngineLog.received += (message, _, _) => log.Add(message);
        // Set before the login, so that its requests are written to the log that is searched
        // below.
        KestLog.level = KestLogLevel.Debug2;
        Session.Relogin();
        var mark = DataUser.instance!.id;
        HelperAPI.Bug("Error", $"{mark} said \"no\"", null);
        HelperAPI.BattleReport($"{mark} won");
        // Nobody waits for the two reports, so a later request is awaited to give them time to
        // reach the server's file.
        Session.Await(HelperAPI.Verison());

        var reports = File.ReadAllText(Path.Combine(Session.server.folder, Server.HelperEvents.reportFile));
        // Double quotes in the message arrive as asterisks.
        Assert.Contains($"{mark} said *no*", reports);
        Assert.Contains($"{mark} won", reports);
        // Shows that the login was logged at all; without it, finding no secret in the log would
        // prove nothing.
        Assert.Contains(log, line => line.Contains("req: user.login"));
        foreach (var secret in new[] { QXWorldData.user.token, DataUser.instance.loginToken, Device.id })
            Assert.DoesNotContain(log.Append(reports), line => line.Contains(secret));
    }
}
