/*
 * Sends hand-made requests to the server and compares the result codes that come back with the
 * expected ones. Envelope takes the body that the game client generates and overrides chosen
 * fields, CodeOf sends it under an event name and waits for the code, and the last test goes below
 * both of them to a raw WebSocket. xUnit makes a new instance for each test, so the constructor
 * runs TestGame.Start before each one. The tests then work on the state that Session and the
 * static game data share.
 */
using System.Net.WebSockets;
using System.Text;

namespace ClientTests;

/// <summary>What the server does with events that our game would never send.</summary>
public class GameEventTests
{
    public GameEventTests() => TestGame.Start();

    /// <summary>
    /// Waits for the request to finish before it returns, so the requests of one test reach the
    /// server strictly in the order in which they are written.
    /// </summary>
    private static int CodeOf(string name, Json body) => Session.Await(new KestRequest().Start(name, body)).rspCode;

    /// <summary>
    /// The changes are set after GenReqJson has run, so they replace fields of the same name.
    /// Without changes the body is what the client would send by itself at that moment.
    /// </summary>
    private static Json Envelope(params (string name, Json value)[] changes)
    {
        var body = GameClient.GenReqJson();
        foreach (var (name, value) in changes) body.Set(name, value);
        return body;
    }

    private static Json Login(string id, string loginToken) =>
        Envelope(("id", id), ("gid", DataUser.instance!.gid), ("loginToken", loginToken));

    /// <summary>
    /// Mixes the id of one role with the token of another in both directions. The last request is
    /// an untouched envelope, and its success shows that none of the five refusals ended the
    /// player's own session.
    /// </summary>
    [Fact]
    public void ARoleReachesOnlyItsOwnData()
    {
        // The stranger must really exist in the store, otherwise the refusals could simply mean an
        // unknown id, as they do for "nobody".
        var other = Session.server.roles.Create("stranger", Server.Roles.NewData()).id;
        var user = DataUser.instance!;
        Assert.Equal(RspCode.TokenError, CodeOf("dataPull.main", Envelope(("id", other))));
        Assert.Equal(RspCode.TokenError, CodeOf("dataPull.main", Envelope(("token", ""))));
        Assert.Equal(RspCode.TokenError, CodeOf("user.login", Login(user.id, "guessed")));
        Assert.Equal(RspCode.UserError_UserRoleDenied, CodeOf("user.login", Login(other, user.loginToken)));
        Assert.Equal(RspCode.UserError_NoUser, CodeOf("user.login", Login("nobody", user.loginToken)));
        Assert.Equal(RspCode.Succ, CodeOf("dataPull.main", Envelope()));
    }

    [Fact]
    public void ATokenEndsWithTheNextLoginAndWithTheLogout()
    {
        // Built before the second login, so it keeps the token of the first one. The envelope
        // after LogOut is built late instead, and is refused all the same.
        var stale = Envelope();
        Session.Relogin();
        Assert.Equal(RspCode.TokenError, CodeOf("user.online", stale));
        UserAPI.LogOut();
        Assert.Equal(RspCode.TokenError, CodeOf("user.online", Envelope()));
    }

    [Fact]
    public void AnEventThatIsRefusedHalfwayChangesNothing()
    {
        // The good record comes first and the bad one, whose name is a number, second. The refusal
        // can thus fall after a record that was fine, and the stored count of 0 proves that "Good"
        // was not kept.
        var body = Envelope(("dialogAdd", new Json { { "name", "Good" } }));
        body.Add("dialogAdd", new Json { { "name", 5 } });
        Assert.Equal(RspCode.ClientError, CodeOf("userState.dialogAdd", body));
        Assert.Equal(0, Session.stored["userState"]!["dialog"]!.count);
    }

    [Fact]
    public void AnOldVersionAndOldContentAreTurnedAwayUnlessInABattle()
    {
        Assert.Equal(RspCode.ClientVersionExpired, CodeOf("common.heart", Envelope(("v", "1.2.0"))));
        Assert.Equal(RspCode.Succ, CodeOf("common.heart", Envelope(("v", "1.2.0"), ("noCheckVersion", true))));

        // While this index exists the server has a content version to compare with. The three
        // times sent are one that is a day older, the same one and an empty one, and only the
        // older is turned away.
        var index = $"{Session.server.folder}/Android/URData/index.list";
        Directory.CreateDirectory(Path.GetDirectoryName(index)!);
        File.WriteAllText(index, "!!20260102000000\n");
        int[] codes = [.. new[] { "20260101000000", "20260102000000", "" }.Select(time => CodeOf("common.heart", Envelope(("urdataTime", time))))];
        Assert.Equal([RspCode.ClientURExpired, RspCode.Succ, RspCode.Succ], codes);
        // The same old content passes once noCheckVersion is set, just as the old client version
        // did above.
        Assert.Equal(RspCode.Succ, CodeOf("common.heart", Envelope(("urdataTime", "20260101000000"), ("noCheckVersion", true))));
        File.Delete(index);
    }

    [Fact]
    public void ARequestWithMoreRecordsThanAnyGameSendsIsRefused()
    {
        // Gives each record a different name, so that a refusal can't come from duplicates. 5001
        // records are refused and 4000 accepted, so the limit lies somewhere between.
        Json Dialogs(int count) => Json.Array(Enumerable.Range(0, count).Select(number => new Json { { "name", $"{number}" } }));
        Assert.Equal(RspCode.ClientError, CodeOf("userState.dialogAdd", Envelope(("dialogAdd", Dialogs(5001)))));
        Assert.Equal(RspCode.Succ, CodeOf("userState.dialogAdd", Envelope(("dialogAdd", Dialogs(4000)))));
    }

    [Fact]
    public void AFullStoreIsSoldAtOnce()
    {
        Session.SignIn(role =>
        {
            // Puts 400 parts with the ids 1000 to 1399 straight into the role before it signs in.
            for (var id = 1000; id < 1400; id++) Quartermaster.Add(role, $"{id}|VanguardMissile|10|80|24|20|0|AT05KB04CR04|");
        });
        // The filter leaves out parts with lower ids, and ToList fixes the selection before the
        // sale changes the collection.
        var store = QXWorldData.parts.all.Values.Where(part => part.id >= 1000).ToList();
        Assert.True(Session.Await(DataAPI.Parts_Sell(store, new AccountChange(AccountType.Money, 5))).isRspOK);
    }

    [Theory]
    [InlineData(10_000, RspCode.Succ)]
    [InlineData(200_000, RspCode.ClientError)]
    public void AWebRequestThatIsLongerThanAnyOfTheGameIsRefused(int letters, int code)
    {
        var line = new Json { { "msg", new string('x', letters) } };
        Assert.Equal(code, Session.Await(UserGlobalServer.instance!.Post($"{EntryServer.instance!.url}log", line, 60)).rspCode);
    }

    [Theory]
    [InlineData(600_000)]
    [InlineData(2_000_000)]
    public void ARoleThatIsTooLargeCanPlayAndShrinkButNotGrow(int length)
    {
        // Writes the oversized slot straight into the stored role, past the check that would
        // refuse it as a request. The login that follows must still work.
        Session.SignIn(role => role.Set("dataSlots", Json.Array(Slot(1, length))));
        Session.Relogin();
        // The requests run from left to right: adding slot 2 is refused, emptying slot 1 is
        // allowed, and then the very same filling of slot 2 succeeds because the role has shrunk.
        int[] codes = [Fill(slot: 2, letters: 5000), Fill(slot: 1, letters: 0), Fill(slot: 2, letters: 5000)];
        Assert.Equal([RspCode.GameError_DataModifyFail, RspCode.Succ, RspCode.Succ], codes);

        int Fill(int slot, int letters) => CodeOf("dataSlots.set", Envelope(("dataSlotSet", Slot(slot, letters))));
        Json Slot(int id, int letters) =>
            new() { { "slotId", id }, { "oldCheck", "" }, { "check", "" }, { "data", new Json { { "text", new string('x', letters) } } } };
    }

    [Fact]
    public async Task NonsenseGetsAnErrorCodeAndHarmsNobody()
    {
        string[] events =
        [
            """["no.such",{}]""", """["helper.version"]""", """["helper.version",7]""", """["helper.version",{""", "{}", "[5,{}]",
            """["user.login",{"gid":1}]""", new string('[', 100_000), $$"""["helper.bug",{"msg":"{{new string('x', 200_000)}}"}]""",
        ];
        // In Socket.IO "42" opens an event and the digits after it are the id for its
        // acknowledgement, so the event at index 4 goes out as 424{}. "garbage" and the empty
        // message carry no id and no answer to them is counted. The valid event at the end shows
        // that the connection outlived them all.
        var answers = await Exchange([.. events.Select((text, id) => $"42{id}{text}"), "garbage", "", """4299["helper.version",{}]"""],
            events.Length + 1);
        // Compares the ids too, so the answers must come in the order of the events, each as "43"
        // with the id of its event.
        Assert.Equal(events.Select((_, id) => $$"""43{{id}}[{"rspCode":9}]"""), answers[..^1]);
        Assert.Matches("""^4399\[.*"rspCode":0""", answers[^1]);
    }

    /// <returns>The first so many acknowledgements.</returns>
    private static async Task<List<string>> Exchange(string[] messages, int expected)
    {
        using var socket = new ClientWebSocket { Options = { Proxy = null } };
        await socket.ConnectAsync(new Uri(QXWorldData.user.serverInfo!.mainURL), default);
        // "40" is the Socket.IO packet that opens the session, so it has to go before the events.
        foreach (var message in messages.Prepend("40"))
            await socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);
        var answers = new List<string>();
        // Each receive is read as one whole message, so an answer has to fit into these 1000
        // bytes.
        var buffer = new byte[1000];
        while (answers.Count < expected)
        {
            var text = Encoding.UTF8.GetString(buffer, 0, (await socket.ReceiveAsync(buffer, default)).Count);
            // Lets other packets, such as the handshake, pass without counting them.
            if (text.StartsWith("43")) answers.Add(text);
        }
        return answers;
    }
}
