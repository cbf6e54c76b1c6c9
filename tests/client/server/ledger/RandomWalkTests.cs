/*
 * Makes the moves of Moves in shuffled order, round after round, and compares game and server at
 * each login. Take makes one move and notes its request together with the mirror of the game's
 * data after it. LogInAgain looks for the last noted step that had gone out, logs in, and expects
 * the server's data to equal the mirror of that step. That data comes through a Lua hook which
 * fills pulled before the game works on what it has loaded. BeginHistory then starts the notes
 * afresh, while storedMoves keeps growing until MissingFrom finds no operation left or the rounds
 * run out.
 */
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>A player does all that can be done, in any order and on a bad line; game and server have to agree throughout.</summary>
public sealed partial class RandomWalkTests
{
    /// <summary>
    /// Ten rounds run even if all operations are covered sooner; after thirty the test ends and
    /// fails if one is still missing. The fixed seed repeats the same throws of the dice in each
    /// run.
    /// </summary>
    private const int seed = 13, leastRounds = 10, mostRounds = 30;

    // The look comes before the game repairs anything, so it sees just what the server has stored.
    private const string lookAtEachLogin = """
        local root = QXWorldData
        QXWorldData = setmetatable({ OnDataLoaded = function()
            LookAtMirror:Invoke()
            return root.OnDataLoaded()
        end }, { __index = root })
        """;

    /// <summary>The requests since the last login, each with the mirror as it left it.</summary>
    private readonly List<(KestRequest? request, string move, HashSet<string> mirror)> history = [];

    /// <summary>
    /// Unlike history this is not cleared at a login, since an operation may need many rounds until
    /// it is stored.
    /// </summary>
    private readonly HashSet<string> storedMoves = [];
    /// <summary>
    /// Null from the start of a login until the Lua hook has looked; LogInAgain waits for that
    /// change.
    /// </summary>
    private HashSet<string>? pulled;

    private static KestANRequestManager queue => GameClient.ANRequestManager;
    /// <summary>
    /// The request in flight is no longer counted by the queue, so it is added here.
    /// </summary>
    private static int unanswered => queue.curQueueCount + (queue.curRequest is null ? 0 : 1);

    [Fact]
    public void GameAndServerNeverDriftApart()
    {
        Start();
        var dice = new Random(seed);
        var moves = new Moves(new Whims(dice)).All().ToArray();
        // Fails at once if an operation occurs in no move, as no number of rounds could cover it
        // then. The search is for the name with its opening bracket, so a move's text has to spell
        // out the call.
        Assert.Empty(MissingFrom([.. moves.Select(move => move.text)]));
        for (var round = 0; round < mostRounds; round++)
        {
            if (round >= leastRounds && MissingFrom(storedMoves).Count == 0) break;
            dice.Shuffle(moves);
            foreach (var move in moves) Take(move, dice);
            // Nothing is left in the queue when the login comes, so a full round can count as
            // stored.
            Session.Settle();
            PassBattleChecks();
            LogInAgain(GameClient.Relogin);
        }
        Assert.Empty(MissingFrom(storedMoves));
    }

    /// <summary>The operations that none of these moves makes.</summary>
    private static List<string> MissingFrom(HashSet<string> moves) =>
    [
        .. typeof(DataAPI).GetMethods().Where(method => method.ReturnType == typeof(KestRequest)).Select(method => method.Name)
            .Where(name => !BetweenPlayers().IsMatch(name) && !moves.Any(move => move.Contains($"{name}("))),
    ];

    private void Start()
    {
        TestGame.Start(seed, Enrich);
        var lua = KestLuaClient.instance!.lua!;
        lua.Set<Action>("LookAtMirror", () => pulled = Mirror.Lines());
        Veteran.Run<object>(lookAtEachLogin);
        BeginHistory();
    }

    /// <summary>
    /// Gives the role enough level, money, items and rights that the moves are mostly affordable;
    /// otherwise many of them could not be made.
    /// </summary>
    private static void Enrich(Json role)
    {
        role["playerBase"]!.Set("level", 12);
        role["account"]!.Set("billStr", "2000");
        role["playerPermissions"]![0].Set("a", 1);
        role["playerRenowns"]![0].Set("l", 3);
        role.Set("playerCollections", Json.Parse("""[{"id": 1, "n": "Relic.Core", "a": 30}]"""));
        foreach (var item in role["playerItems"]!) item.Set("a", 60);
        foreach (var unit in role["genericUnits"]!) unit.Set("b", 9);
    }

    private void Take(Moves.Move move, Random dice)
    {
        // Taken before the move, because only the difference tells how many requests the move
        // itself has added.
        var before = unanswered;
        var request = move.make();
        if (GameClient.allowDataAPI) QXWorldData.customUnits.LazyPush();
        TestLog.TakeErrors();
        // The game has stopped itself over its own check of the data. The move is not noted, so
        // the login compares with the steps before it.
        if (!GameClient.allowDataAPI)
        {
            Assert.Equal(RspCode.ClientReqDataCheckError, GameClient.errorRspCode);
            LogInAgain(Recover);
            return;
        }
        // Between two requests of one move there is no state to compare with.
        if (unanswered > before + 1) Session.Settle();
        history.Add((request, move.text, Mirror.Lines()));
        // One move in 25 is followed by a broken line. After the others 0, 1 or 2 frames pass, so
        // requests often pile up and a later cut finds some of them unsent.
        if (dice.Next(25) == 0) LogInAgain(CutTheLine);
        else for (var frames = dice.Next(3); frames > 0; frames--) Engine.Frame(0);
        AssertNothingRefused();
    }

    /// <summary>
    /// Codes above zero count as refusals unless the request allows errors. Requests without an
    /// answer yet pass, and so do moves without a request.
    /// </summary>
    private void AssertNothingRefused()
    {
        foreach (var (request, move, _) in history)
            Assert.False(request is { rspCode: > 0, allowError: false }, $"The server has refused {move}: {request}");
    }

    private static void Recover()
    {
        Session.Until(() => GameClient.isLoginError);
        GameClient.Login();
    }

    /// <summary>
    /// The address is read while the user's data is still at hand, and the connection is opened
    /// only after the new login has been asked for.
    /// </summary>
    private static void CutTheLine()
    {
        var address = QXWorldData.user.serverInfo!.mainURL;
        GameClient.Close();
        Recover();
        GameClient.IOClient.Connect(new KestSocketIOCfg(), address);
    }

    /// <summary>What was sent is stored, whether its answer is heard or not; what was still queued is lost.</summary>
    private void LogInAgain(Action begin)
    {
        // A request already sent may still be changing the server's data, so the comparison waits
        // until no answer is due.
        SpinWait.SpinUntil(() => !GameClient.IOClient.isAnswerDue);
        // Cuts the notes at the first request that never started. From login, A sent, B unsent, C
        // unsent, there remain login and A, and A's mirror is what the server should have. The
        // login entry has no request and therefore stays, so the list is not empty.
        var stored = history.TakeWhile(step => step.request?.rspState != RspState.NoStart).ToList();
        storedMoves.UnionWith(stored.Where(step => step.request is not null).Select(step => step.move));
        // Without this the wait below could end on the look taken at an earlier login.
        pulled = null;
        begin();
        Session.Until(() => pulled is not null && GameClient.isLoginOK);
        AssertNothingRefused();
        var expected = stored[^1].mirror;
        Assert.True(expected.SetEquals(pulled!), $"""
            The game had: {string.Join("; ", expected.Except(pulled!))}
            The server has: {string.Join("; ", pulled!.Except(expected))}
            After: {string.Join('\n', stored.TakeLast(8).Select(step => step.request))}
            """);
        BeginHistory();
    }

    /// <summary>
    /// Pushes and settles whatever the login itself has changed before the first mirror is taken; a
    /// change still under way would later look like a difference.
    /// </summary>
    private void BeginHistory()
    {
        QXWorldData.LazyPush();
        Session.Await(QXWorldData.mails.DTRL_MailGet());
        Session.Settle();
        Assert.True(GameClient.allowDataAPI, GameClient.stateDebugMsg);
        TestLog.TakeErrors();
        history.Clear();
        history.Add((null, "login", Mirror.Lines()));
    }

    /// <summary>
    /// Queues up to eleven checks, 4 + 4 + 3, and runs them to the end. The cruise checks are left
    /// out when the player has no cruise fleet, which shows as id 0.
    /// </summary>
    private static void PassBattleChecks()
    {
        QXGlobalBattleP5v5.player0FleetId = 1;
        QXGlobalBattleCruise.player0FleetId = QXWorldData.cruiseFleets.Get()?.id ?? 0;
        var checks = new LoadTaskQueue(checkIOState: true);
        for (var slice = 0; slice < 4; slice++) DataAPI.CreateBattleCheckTask(checks);
        for (var slice = 0; slice < 4 && QXGlobalBattleCruise.player0FleetId > 0; slice++) DataAPI.CreateBattleCruiseCheckTask(checks);
        for (var slice = 0; slice < 3; slice++) DataAPI.CreateBattleP5v5CheckTask(checks);
        Session.Until(() =>
        {
            checks.OnUpdate();
            Assert.True(GameClient.allowDataAPI, GameClient.stateDebugMsg);
            return checks.isAllDone;
        });
    }

    /// <summary>These need a second player, or fleets that a battle has chosen.</summary>
    [GeneratedRegex("PVP|P5v5Record|P5v5Fleet_BattlePlayStart|CruiseFleet_Pull|BattleCruiseCheck_Pull")]
    private static partial Regex BetweenPlayers();
}
