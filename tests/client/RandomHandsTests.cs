using System.Diagnostics;
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>
/// A rich player clicks, drags and types at random through all screens, the same way in each run. On request he goes on for longer, and
/// his server dies now and then; real time decides where that falls, so that no such run is like another:
/// HANDS_STEPS=2000 HANDS_SEED=7 ./test --filter RandomHands
/// </summary>
public sealed partial class RandomHandsTests : IDisposable
{
    private const string stepsSetting = "HANDS_STEPS";
    private const int usualSteps = 400;
    private const int stepsPerPage = 20, stepsPerBattle = 12, stepsPerLogin = 12, stepsPerKill = 150;

    /// <summary>A new login sets the game's clock anew, by less than a second. The fuel notes that, and goes on.</summary>
    private const string clockSetBack = "DataPlayerInfo: Refresh: time is bad,x=-1";

    /// <summary>In quarters of a second.</summary>
    private const int longestWait = 120;

    private static readonly Key[] keys = [Key.Escape, Key.Return, Key.Tab, Key.Backspace, Key.Space];

    private static readonly string[] battles =
    [
        QXGameMode.Mission, QXGameMode.Mission, QXGameMode.Pirate, QXGameMode.Endless, QXGameMode.Movie, QXGameMode.Cruise, QXGameMode.P5v5,
    ];

    private readonly TestServer server = new();
    private readonly Random dice = new(Setting("HANDS_SEED", 1));
    private readonly Dictionary<string, int> touches = [];
    private readonly Dictionary<string, string> findings = [];
    private readonly Queue<string> trail = [];
    private int battleSteps, pageSteps;

    private static bool hasMishaps => Setting(stepsSetting, 0) > 0;

    private static bool isAtRest =>
        Common.gameState == GameState.Lobby && !KestModalDialogManager.inModel && !LobbyPageManager.InSwitching
        && Controls.Reachable().Count > 0;

    public void Dispose()
    {
        Engine.Restart();
        server.Dispose();
    }

    [Fact]
    public void NothingFailsAndNoScreenIsStuck()
    {
        TestGame.Start(dice.Next(), RichPlayer.Prepare, server);
        SceneLoad.isAtOnce = !hasMishaps;
        Lobby.Enter();
        for (var step = 1; step <= Setting(stepsSetting, usualSteps); step++)
        {
            if (++pageSteps > stepsPerPage && isAtRest) GoAnywhere();
            Touch();
            Finger.Run(dice.Next(4) == 0 ? 0.05f : 0.5f);
            if (QXBattle.initBattleOK && ++battleSteps % stepsPerBattle == 0) Decide();
            Note(TestLog.TakeTraces());
            if (!hasMishaps) continue;
            if (step % stepsPerKill == 0) KillServer();
            else if (step % stepsPerLogin == 0) CutTheLine();
        }
        Assert.True(findings.Count == 0, string.Join("\n\n", findings.Values));
    }

    private static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out var set) ? set : usual;

    private void Touch()
    {
        List<SceneObject> controls;
        for (var waited = 0; (controls = Controls.Reachable()).Count == 0; waited++)
        {
            if (waited == longestWait) Assert.Fail(DescribeStuck());
            Finger.Run(0.25f);
        }
        // What was touched least comes first, so that the walk gets everywhere.
        var control = controls.MinBy(each => (touches.GetValueOrDefault(Controls.KindOf(each)) + 1) * dice.NextDouble())!;
        var (kind, other) = (Controls.KindOf(control), controls[dice.Next(controls.Count)]);
        var anywhere = new Vector2(dice.Next(Screen.width), dice.Next(Screen.height));
        switch (dice.Next(20))
        {
            case 0: Do("key", PressKey); break;
            case 1: Do($"drag {kind}", () => Finger.Drag(control, anywhere, hold: dice.Next(2) * 0.5f)); break;
            case 2: Do($"drag {kind} to {Controls.KindOf(other)}", () => Finger.Drag(control, Finger.On(other), hold: 0.5f)); break;
            case 3 or 4: Do($"tap {anywhere}", () => Finger.Tap(anywhere)); break;
            default:
                touches[kind] = touches.GetValueOrDefault(kind) + 1;
                Do(kind, () => Finger.Click(control));
                break;
        }
    }

    // Left to themselves, the hands would spend most of their time in the long lists.
    private void GoAnywhere()
    {
        pageSteps = 0;
        if (dice.Next(2) == 0)
        {
            var page = RichPlayer.pages[dice.Next(RichPlayer.pages.Length)];
            Do($"page {page}", () => Lobby.Show(page));
            return;
        }
        var mode = battles[dice.Next(battles.Length)];
        Do($"battle {mode}", () => Enter(mode));
        if (dice.Next(3) == 0 && hasMishaps) CutTheLine();
    }

    private void Enter(string mode)
    {
        var battle = new BattleEnterInfo { mode = mode, id = dice.Next(1, QXMissionDefine.misssionCount + 1) };
        switch (mode)
        {
            case QXGameMode.Movie: QXLobbyMain.EnterBattleMovie(new BattleEnterInfo { mode = mode }); break;
            case QXGameMode.Cruise: Press("Cruise", "AtSea/Fight"); break;
            case QXGameMode.P5v5: Press("P5v5", "P5v5/Attack"); break;
            default: QXLobbyMain.EnterBattle(battle); break;
        }
    }

    /// <summary>The button isn't there while the fleet is in port, or has fought enough for a day.</summary>
    private static void Press(string page, string button)
    {
        Lobby.Show(page);
        if (Finger.Sees(button)) Finger.Click(new ScreenPath(button).target);
    }

    private string DescribeStuck() => $"""
        Stuck behind {Cover()} after {string.Join(", ", trail)}: {GameClient.stateDebugMsg}
        {string.Join('\n', TestLog.TakeTraces())}
        """;

    private static string Cover()
    {
        var hits = new List<PointerHit>();
        PointerEvents.HitAll(new Vector2(Screen.width, Screen.height) / 2, hits);
        return string.Join(" and ", hits.Take(3).Select(hit => hit.target.path));
    }

    private void PressKey()
    {
        Finger.Press(keys[dice.Next(keys.Length)]);
        // Escape may have asked whether to quit the game.
        if (Finger.Sees("MessageBoxYesNo")) KestModalDialogManager.ExitWindow(ModalDialogExitCode.No);
    }

    private void Do(string what, Action act)
    {
        trail.Enqueue(what);
        if (trail.Count > 5) trail.Dequeue();
        act();
    }

    private void Decide()
    {
        var wins = dice.Next(3) > 0;
        if (QX2BattleMain.instance.Living() is { } lanes)
        {
            if (wins) lanes.safeBox.GameWinAtOnce();
            else lanes.GameLose();
        }
        else QXBattle.gameTimer = QXBattle.gameTime;
    }

    private void KillServer() => Survive("kill", Process.GetProcessById(server.process.processId).Kill);

    private void CutTheLine() => Survive("cut", () =>
    {
        var address = QXWorldData.user.serverInfo!.mainURL;
        GameClient.Close();
        Session.Until(() => GameClient.isLoginError);
        GameClient.IOClient.Connect(new KestSocketIOCfg(), address);
    });

    private void Survive(string what, Action mishap)
    {
        Session.lockstep = false;
        Do(what, mishap);
        Session.Until(() => !GameClient.isLoginOK, step: 0.05f);
        Session.Until(() => GameClient.isLoginOK && !GameClient.isInWaiting, step: 0.05f);
        Session.lockstep = true;
        Note(TestLog.TakeTraces().Where(error => !LostConnection().IsMatch(error)));
    }

    private void Note(IEnumerable<string> errors)
    {
        foreach (var error in errors.Where(error => !error.Contains(clockSetBack))) findings.TryAdd(error, $"{error}\n  after {string.Join(", ", trail)}");
    }

    // A page that closes without a login can't send its edits any more, and says so.
    [GeneratedRegex("^[^\n]*(SetServerRspError|rspCode=-3|[Ss]ocket|task fail|maybe on login(.|\n)*LazyPush)")]
    private static partial Regex LostConnection();
}
