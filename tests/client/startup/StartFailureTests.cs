/*
 * Makes the start fail in many ways and checks that the player is told the reason and can go on.
 * The causes are scripted web answers, damaged or blocked files, unreachable servers and refused
 * accounts. Many tests wait for isGameStartError, read the message, press OK in the reset dialog
 * and wait for the flag to fall before going on. Tests that start twice pass the same data folder,
 * so that the guest's account is found again. Errors logged on purpose are taken from TestLog at
 * the end.
 */
using System.IO.Compression;

namespace ClientTests;

public class StartFailureTests
{
    private const string reset = "MessageBoxFirstLoadingReset";

    /// <summary>
    /// Code 8 is asked for ten times before the start gives up, the others once. A null dialog
    /// means that the text on the progress bar is the whole message. Code 0 is a success, but the
    /// answer lists no server.
    /// </summary>
    [Theory]
    [InlineData(8, 10, reset, "The server can't be reached")]
    [InlineData(9, 1, null, "<color=#FF0000FF>The server didn't accept the request</color>")]
    [InlineData(10, 1, "MessageBoxFirstLoadingDownloadNewVerison", "")]
    [InlineData(0, 1, null, "No server is open. Please try again later.")]
    public void WhatTheEntryServerAnswersEndsInATextOrADialog(int code, int tries, string? dialog, string text)
    {
        // With two dollar signs a hole needs double braces, so single ones stay part of the JSON.
        // The space between the closing braces at the end keeps them from being read as such a
        // pair.
        using var entry = new ScriptedWeb($$"""{"rspCode": {{code}}, "clientConfig": {"system": {"luaEnableBitCode": false} } }""");
        FirstScene.Start(entry.url);
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        Finger.Run(0.1f);
        Assert.Equal((tries, text), (entry.asked.Count, Finger.Read("Progress/State")));
        // SingleOrDefault gives null when no dialog is open and throws when there are several, so
        // a second dialog fails the test too.
        Assert.Equal(dialog, KestModalDialogManager.instance!.callStack.Select(open => open.name).SingleOrDefault());
    }

    [Fact]
    public void AnAnswerThatLacksSomethingIsNotTakenForANewVersion()
    {
        // The code reports success and one address is there, but urindex is absent; the message
        // has to name it.
        using var entry = new ScriptedWeb("""{"rspCode": 0, "publicService": {"url": {"urdata": "http://localhost"} } }""");
        FirstScene.Start(entry.url);
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        Assert.Contains("urindex", Finger.Read($"{reset}/Message"));
        TestLog.TakeErrors();
    }

    [Fact]
    public void ADamagedScreenIsNamedBeforeItIsShown()
    {
        var folder = Directory.CreateTempSubdirectory("content-");
        Storage.packagedFolder = folder.FullName;
        // Stored without compression, so that the word can be found in the raw bytes below. The
        // entry closes before the archive, and both before the file is read back, because the
        // archive is completed on closing.
        using (var archive = ZipFile.Open(BuiltInResources.path, ZipArchiveMode.Create))
        using (var screen = archive.CreateEntry("First.template", CompressionLevel.NoCompression).Open())
            screen.Write("Title"u8);
        var bytes = File.ReadAllBytes(BuiltInResources.path);
        // Flips the lowest bit, T becoming U, so the content no longer fits the checksum that the
        // archive stores for the entry.
        bytes[bytes.AsSpan().IndexOf("Title"u8)] ^= 1;
        File.WriteAllBytes(BuiltInResources.path, bytes);
        Assert.Contains("First.template", Assert.Throws<InvalidDataException>(BuiltInResources.Open).Message);
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("User.xd")]
    [InlineData("device-id")]
    public void AGuestWhoseAccountIsDamagedForGoodIsToldAndItsFilesAreKept(string name)
    {
        var folder = Directory.CreateTempSubdirectory("guest-");
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Await("Play");
        // The file and its spare are both spoiled, which leaves nothing to restore the account
        // from.
        string[] files = [$"{folder.FullName}/{name}", $"{folder.FullName}/{name}.spare"];
        foreach (var file in files) File.WriteAllText(file, "what is left");

        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Await("MessageBoxOK");
        Assert.Contains($"{name}.damaged", Finger.Read("MessageBoxOK/Message"));
        // Both must survive under a longer name, for example User.xd.spare.damaged.
        Assert.All(files, file => Assert.Equal("what is left", File.ReadAllText($"{file}.damaged")));
        // Holds for the device-id case as well: User.xd is set aside although it was itself
        // intact.
        Assert.True(File.Exists($"{folder.FullName}/User.xd.damaged"));
        Finger.Click("MessageBoxOK/OK");
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Await("Play");
        TestLog.TakeErrors();
        // The game is restarted before the folder it worked in is removed.
        Engine.Restart();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void AClickOnTheEntrySwitchWhileTheStartIsUnderWayBeginsItAnew()
    {
        FirstScene.Start();
        var switchOfEntries = new Vector2(Screen.width / 2, Screen.height - 30);
        // Press and release go straight into the queue without waiting for the start to finish.
        // The guest's button must still appear afterwards.
        InputQueue.Add(new InputEvent(InputKind.PointerDown, switchOfEntries));
        InputQueue.Add(new InputEvent(InputKind.PointerUp, switchOfEntries));
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
    }

    [Fact]
    public void ADataFolderThatTakesNothingIsNamed()
    {
        // An existing file serves as the parent of the data folder, so the folder can't be
        // created.
        var file = Path.GetTempFileName();
        FirstScene.Start(dataFolder: $"{file}/fleet", isNew: true);
        Assert.Contains(file, Finger.Read($"{reset}/Message"));
        TestLog.Expect(file);
        File.Delete(file);
    }

    [Fact]
    public void AFolderOfSavesThatTakesNothingIsNamed()
    {
        FirstScene.StartAsGuest();
        var role = TestServer.shared.roles.Create(DataUser.instance!.gid, Trained.NewData());
        // The role's saves go into a folder named 1 and its id; a file of that name stands in the
        // way.
        var folder = $"{Storage.dataFolder}/1-{role.id}";
        File.WriteAllText(folder, "in the way");
        FirstScene.Click("Play");
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        Assert.Contains(folder, Finger.Read($"{reset}/Message"));
        TestLog.TakeErrors();
    }

    [Fact]
    public void AGameServerThatDoesNotAnswerLeadsToANewStart()
    {
        FirstScene.StartAsGuest();
        // Swaps the server's address for one with the ws scheme at which no game server answers.
        // The new start has to replace it, or the last Play would fail.
        MainServerList.serverList[0].mainURL = Loopback.FreeUrl().Replace("http", "ws");
        FirstScene.Click("Play");
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        Finger.Click($"{reset}/OK");
        Finger.WaitUntil(() => !QXFirstLoadingState.isGameStartError);
        FirstScene.Play();
    }

    [Fact]
    public void ARefusedLoginReturnsToTheChoiceOfTheServer()
    {
        FirstScene.StartAsGuest();
        // The server knows no role of this id, so the login is refused.
        MainServerList.serverList[0].users.Add(new() { id = "nobody" });
        FirstScene.Click("Play");
        FirstScene.Until(() => QXFirstLoadingState.stateDesc.StartsWith("<color=#FF0000FF>"));
        // The red text appears while the state is still the login; the test goes on once that has
        // been left.
        Finger.WaitUntil(() => QXFirstLoadingState.state != QXFirstLoadingState.State_UserLogin);
        FirstScene.Await("Play");
        FirstScene.Play();
        TestLog.TakeErrors();
    }

    [Fact]
    public void ErrorsInLobbyAndBattleLeadBackToAFirstScreenFromWhichThePlayerGoesOn()
    {
        FirstScene.StartAsGuest();
        FirstScene.PlayTrained();
        Session.Settle();
        // Feigns a server's complaint about the client's version, to bring up the error dialog in
        // the lobby.
        GameClient.SetClientVersionNoSupport("something new");
        LeaveBy("Error/Return");

        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => !Finger.Sees("ScreenLoading"));
        // Lets the battle's own request be answered before an overdue one is feigned.
        FirstScene.Until(() => QXBattleDataChecker.isRsp);
        GameClient.SetClientRspPending("late", null);
        TestLog.Expect("late");
        LeaveBy("NetStop/Quit");
        // The battle's end must not leave time stopped or sped up.
        Assert.Equal(1, Time.scale);

        static void LeaveBy(string button)
        {
            Finger.Click(button);
            // Waits for the flag to fall as well as for the panel, since it is still set from the
            // login being left.
            Finger.WaitUntil(() => QXFirstLoadingUIPanel.isShown && !QXFirstLoadingState.gameInitAndLoginOK);
            FirstScene.Play();
            Lobby.Settle();
        }
    }

    [Theory]
    [InlineData(UserLoginMode.Normal, "There is no such account")]
    [InlineData(UserLoginMode.UserAgent, "sign-in")]
    public void ASavedAccountThatCannotSignInIsForgotten(UserLoginMode mode, string reason)
    {
        FirstScene.Start(isNew: true, prepare: () => new DataUser
        {
            gid = "gone",
            loginMode = mode,
            userAgentPlatformName = "Gone"
        }.Save());
        Finger.Find("Agree");
        // Set while the agreement is still open, so that the mode is known when the sign-in
        // begins.
        KestAppTool.cfg.appConfig["UserAgentMode"] = "Aggregate";
        Finger.Click("Agree");
        // A normal account is given up after a question; one of a missing platform is dropped
        // without asking.
        if (mode == UserLoginMode.Normal) FirstScene.Click("MessageBoxFirstLoadingYesNo/Yes");
        FirstScene.Until(() => QXFirstLoadingState.stateDesc.Contains(reason));
        Finger.Find("FirstLoadingUserAggregateSignPanel/ToSignIn");
        Assert.Equal("", DataUser.Load().gid);
        TestLog.TakeErrors();
    }

    [Fact]
    public void AGuestWhoseAccountIsSuspendedIsSignedOutWithoutAQuestion()
    {
        FirstScene.Start(prepare: () => new DataUser { gid = "suspended" }.Save());
        using var accounts = new ScriptedWeb($$"""{"rspCode": {{RspCode.UserError_Freeze}}}""");
        // The instance appears in the course of the start. It is turned to the scripted server as
        // soon as it exists, so that the saved guest's sign-in gets the prepared answer.
        FirstScene.Until(() => UserGlobalServer.instance != null);
        UserGlobalServer.instance!.Init(accounts.url);
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");
        Assert.Equal("", DataUser.Load().gid);
    }

    [Theory]
    [InlineData(200, RspCode.SystemError, "The server has run into an error")]
    [InlineData(503, RspCode.SystemError, "The server reported an error(503)")]
    [InlineData(200, RspCode.UserError_NoUser, "There is no such account")]
    [InlineData(200, RspCode.UserError_DeviceIdUnmatch, "This account belongs to another device")]
    public void AGuestWhomTheServerDoesNotTakeComesBackOnceItDoes(int status, int code, string reason)
    {
        var folder = Directory.CreateTempSubdirectory("guest-");
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Await("Play");
        var guest = DataUser.instance!.gid;

        using var accounts = new ScriptedWeb((status, $$"""{"rspCode": {{code}}}"""));
        // Starts with the same folder, so the guest is signed in automatically, this time against
        // the scripted answer.
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Until(() => UserGlobalServer.instance != null);
        UserGlobalServer.instance!.Init(accounts.url);
        FirstScene.Until(() => QXFirstLoadingState.state == QXFirstLoadingState.State_UserSignAuto);
        Assert.Equal("Connecting to the server", QXFirstLoadingState.stateDesc);
        // Errors about the account ask whether to give it up, and No keeps it; failures of the
        // server itself bring no question.
        if (RspCode.IsUserError(code)) FirstScene.Click("MessageBoxFirstLoadingYesNo/No");
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        Assert.StartsWith(reason, Finger.Read($"{reset}/Message"));
        Finger.Click($"{reset}/OK");
        Finger.WaitUntil(() => !QXFirstLoadingState.isGameStartError);
        // The new start no longer uses the scripted address, so the unchanged account is accepted
        // again.
        FirstScene.Await("Play");
        Assert.Equal(guest, DataUser.instance!.gid);
        TestLog.TakeErrors();
        Engine.Restart();
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Cases with a name alone cut that file short; those with a second value change the character
    /// right behind that text.
    /// </summary>
    [Theory]
    [InlineData("User.xd")]
    [InlineData("device-id")]
    [InlineData("device-id", "")]
    [InlineData("device-id.spare", "")]
    [InlineData("keys.ini")]
    [InlineData("keys.ini", "fileKey = ")]
    public void AGuestKeepsHisAccountAlthoughOneOfItsFilesIsCutOffOrHasAWrongDigit(string name, string? beforeDigit = null)
    {
        var folder = Directory.CreateTempSubdirectory("guest-");
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.Await("Play");
        var guest = DataUser.instance!.gid;

        var file = $"{folder.FullName}/{name}";
        var bytes = File.ReadAllBytes(file);
        if (beforeDigit is not null)
        {
            // A reference into the array, so the assignment below changes the bytes. For the key
            // file the index moves the ten characters of the searched text onward. Counting
            // characters fits the bytes as long as the text before is ASCII.
            ref var digit = ref bytes[File.ReadAllText(file).IndexOf(beforeDigit, StringComparison.Ordinal) + beforeDigit.Length];
            // Puts a 2, or a 4 where a 2 already stands, so the file is different in any case.
            digit = (byte)(digit == '2' ? '4' : '2');
        }
        // Keeps the first 20 bytes, and would throw if the file were shorter than that.
        File.WriteAllBytes(file, beforeDigit is null ? bytes[..20] : bytes);
        FirstScene.Start(dataFolder: folder.FullName);
        FirstScene.Await("Play");
        Assert.Equal(guest, DataUser.instance!.gid);
        // Accepts an empty log, but an error that was logged has to name the damaged file.
        Assert.All(TestLog.TakeErrors(), error => Assert.Contains(name, error));
        Engine.Restart();
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Exactly 1024 KB is still given in KB; 5242880 / 1048576 is 5.0 MB, and 2147483648 is twice
    /// 1024 MB.
    /// </summary>
    [Theory]
    [InlineData(1048576, "1024.0KB")]
    [InlineData(5242880, "5.0MB")]
    [InlineData(2147483648, "2.0GB")]
    public void ADownloadIsAnnouncedInAFittingUnit(long bytes, string text) => Assert.Equal(text, QXFirstLoading.SizeText(bytes));
}
