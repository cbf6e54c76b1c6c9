/*
 * Checks how the game finds its servers: reading the entry answer, saving accounts per entry
 * address, retrying the role query and fetching updates. Most answers come from a ScriptedWeb,
 * while some tests use a real server, either an Installation or the shared one. Ask adds an
 * EntryServer, points it at an address and waits for its information; the tests then read what
 * this left in EntryServer.instance and MainServerList. Entry and Pack build the server list
 * entries and update packages they need.
 */
using Packer;
using Server;

namespace ClientTests;

public sealed class EntryTests
{
    private const string services = """
        "publicService": {
            "url": {"urdata": "d", "urindex": "i", "announcement": "a", "user": "u", "webtext": "w", "entry": "http://real/"},
            "defaultLang": "latin", "cfg": {"urDownloadConcurrency": 3},
            "serverUrlTemplate": {"main": "ws://{main}/{main}", "lite": "{main}/"}}
        """;

    public EntryTests() => Engine.Restart();

    [Fact]
    public void TheAnswerFillsTheServerList()
    {
        using var web = new ScriptedWeb($$"""
            {"rspCode": 0, {{services}}, "servers": [{"serverId": 4, "entryId": " 007", "host": "h"}], "entries": [
                {{Entry("9", 0, 5, order: 1)}}, {{Entry("b", 101, 9)}}, {{Entry(" 007", 1, 5)}}, {{Entry("a", 2, 0)}}]}
            """);
        var info = Ask(web.url + "entry");
        Assert.Equal(("/entry/info", "http://real/"), (web.asked.Single().path, EntryServer.instance!.realUrl));
        Assert.Equal(("u", 3, 4), (info.userURL, info.urDownloadConcurrency, info.catogoryNames!.Length));
        // Entry 9 comes last because its order is 1 and the others have 0.
        Assert.Equal([" 007", "a", "b", "9"], MainServerList.entryList.Select(entry => entry.entryId));

        var server = MainServerList.GetServer(4)!;
        // The short name is built from the id " 007": the blank and the zeros are dropped, which
        // leaves s7.
        Assert.Equal(("ws://h/h", "s7", "Nova"), (server.mainURL, server.mainEntry!.shortName, server.mainEntry.name));
        Assert.Equal(["9", "a", " 007"], server.allEntries.Select(entry => entry.entryId));
        // An unknown id leads to a random pick. Entry a has weight 0 and b has state 101, so
        // neither may turn up, while the two with weight 5 both should; at even odds, 40 equal
        // picks would be a chance of 2 in 2^40.
        var picks = Enumerable.Range(0, 40).Select(_ => MainServerList.FindServerEntry("gone")!.entryId);
        Assert.Equal([" 007", "9"], picks.Distinct().Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// In the second row the code says success but the entry is incomplete, so it ends as a parse
    /// error. Either way the addresses and clientConfig are taken over, while realUrl stays empty.
    /// </summary>
    [Theory]
    [InlineData(10, "", 10)]
    [InlineData(0, """, "entries": [{"entryId": 1}]""", RspCode.RspDataParseError)]
    public void AFailureStillBringsItsSettings(int sent, string more, int code)
    {
        using var web = new ScriptedWeb($$"""{"rspCode": {{sent}}, "clientConfig": {"appConfig": {} }, {{services}} {{more}} }""");
        var info = Ask(web.url);
        Assert.Equal((code, RspState.RspFail, "u", ""), (info.rspCode, info.rspState, info.userURL, EntryServer.instance!.realUrl));
        Assert.NotNull(info.clientConfig);
        if (sent == 0) TestLog.Expect("Load fail: ");
    }

    [Fact]
    public void TheQueryForRolesIsTriedFourTimes()
    {
        using var web = new ScriptedWeb("""{"rspCode": 8}""");
        var server = new ServerInfo { liteURL = web.url };
        DataUser.instance = new DataUser();
        LiteServer.Create();
        MainServerList.Create();
        MainServerList.AddServer(server);
        server.LoadUserData();
        // The pauses grow by a second each time. At 0.1 before the end of a pause the count must
        // be unchanged; the next 0.15 passes the end, so the next query goes out. One query and
        // three repeats make four.
        foreach (var pause in new[] { 1, 2, 3 })
        {
            Session.Until(() => server.isUserDataLoadFail);
            Engine.Frame(0);
            Finger.Run(pause - 0.1f);
            Assert.Equal((pause, true, false), (web.asked.Count, server.isUserDataLoadFail, server.isUserDataLoadFinalFail));
            Finger.Run(0.15f, step: 0.15f);
        }
        Session.Until(() => server.isUserDataLoadFinalFail);
        Assert.Equal(4, web.asked.Count);
    }

    /// <summary>
    /// Code 0 alone is not a sign-in: the first answer has no token and the second has one that
    /// cannot be read. Neither may be saved as signed in.
    /// </summary>
    [Theory]
    [InlineData("""{"rspCode": 0}""")]
    [InlineData("""{"rspCode": 0, "id": "g", "loginToken": "00"}""")]
    public void ASignInWithoutAReadableTokenIsNone(string answer)
    {
        using var web = new ScriptedWeb(answer);
        SecurityCfg.Init();
        UserGlobalServer.Create(web.url);
        Assert.Equal((RspCode.RspDataParseError, false), (Outcome.Of(UserGlobalServer.NewGuest()), DataUser.Load().signInSucc));
    }

    [Fact]
    public void EachEntryAddressHasItsOwnSavedAccount()
    {
        var entry = new SceneObject().Add<EntryServer>();
        var own = TestServer.shared.process.entryUrl!;
        entry.Init(own, false, false);
        new DataUser { gid = "at home" }.Save();
        entry.Init("https://far.invalid/entry", false, false);
        Assert.Equal("", DataUser.Load().gid);
        // Deleting the account of the far address must not touch the one saved for the first
        // address.
        DataUser.Load().DeleteLocalData();
        entry.Init(own, false, false);
        Assert.Equal("at home", DataUser.Load().gid);
    }

    [Fact]
    public void OurServerGivesOutWhatWasPackedAndNothingElse()
    {
        using var home = new Installation();
        home.StartGame();
        Pack("new", home.options.packagedFolder, DateTime.UtcNow);
        var info = Ask($"{home.address}/entry");

        KestURConfig.SetTargetPlatfrom("Android");
        Storage.packagedFolder = $"{Storage.dataFolder}/game";
        // The game's own package is dated a day earlier, so the server's counts as newer and must
        // replace it.
        Pack("old", Storage.packagedFolder, DateTime.UtcNow.AddDays(-1));
        var update = KestURFileUpdater.instance.InitAsync(info.urindexURL, info.urdataURL, info.urDownloadConcurrency, null);
        Session.Until(() => update.isDone || update.isError, step: 0.01f);
        Assert.False(update.isError, update.messsage);
        using var bundle = new ZipSource($"{KestURConfig.updatableResourcePath}/cfg/dbx.abb");
        Assert.Equal("new"u8, bundle.Read("Main.lua"));

        // Paths that lead out of the packed files, or name only a folder, are answered with 404,
        // seen here as -(10000 + 404). The slashes in the first are escaped so that the client
        // does not resolve the dots before sending.
        foreach (var path in new[] { "android/..%2F..%2Fdeployment.ini", "android/../../deployment.ini", "android//etc/passwd", "android" })
            Assert.Equal(-10404, Outcome.Of(EntryServer.instance!.Get(info.urdataURL + path, 60)));
    }

    [Fact]
    public void BothSendersReachOurServer()
    {
        Session.SignIn();
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Debug/ClientDebug")!);
        ClientDebugManager.Load(new Json { { "apiLog", true } });
        // The server is shared between tests, so a fresh Guid makes sure that the line found is
        // the one logged here.
        var line = $"hull breach {Guid.NewGuid()}";
        KestLog.Error(line);
        Session.Until(() => Holds(Collectors.logFile) && Holds(HelperEvents.reportFile));
        TestLog.Expect(line);

        bool Holds(string file) =>
            $"{Session.server.folder}/{file}" is var path && File.Exists(path) && File.ReadAllText(path).Contains(line);
    }

    [Fact]
    public void ADataFolderHoldsOneGame()
    {
        var folder = Storage.dataFolder;
        // The second claim fails because the folder is already taken, even by the same process. A
        // different folder can still be claimed.
        Assert.Equal((true, false), (GameFolders.Claim(), GameFolders.Claim()));
        Storage.dataFolder = $"{folder}/other";
        Assert.True(GameFolders.Claim());
    }

    private static Json Entry(string id, int state, int weight, int order = 0) => new()
    {
        { "entryId", id }, { "serverId", 4 }, { "name", new Json { { "latin", "Nova" } } },
        { "state", state }, { "recommond", weight }, { "order", order },
    };

    /// <summary>
    /// The script's text is what tells two packages apart after an update, and the time decides
    /// which counts as newer.
    /// </summary>
    private static void Pack(string script, string folder, DateTime time)
    {
        var content = Content.Written(("bundles.txt", "cfg/dbx.abb\n"), ("cfg/dbx/Main.lua", script));
        new UpdatePacker(content, $"{folder}/Android/URData", time).Run();
    }

    private static EntryInfo Ask(string url)
    {
        var entry = new SceneObject().Add<EntryServer>();
        entry.Init(url, previewMode: false, regression: false);
        return Session.Await(entry.GetEntryInfo(60));
    }
}
