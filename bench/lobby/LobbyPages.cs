using System.Diagnostics;

namespace Bench;

/// <summary>What each page of the lobby costs to open and to rest on, and the way into a battle and back.</summary>
public sealed class LobbyPages : Measurement
{
    private const int restingFrames = 240;
    private const int restingStretches = 3;
    private const int pacedRounds = 3;
    private const int rounds = 50;

    /// <summary>The runtime optimises a page's code only after some real time, which these frames would outrun.</summary>
    private static readonly TimeSpan warmUp = TimeSpan.FromSeconds(1);

    public override string name => "lobby";
    protected override string what => $"a player with {RichPlayer.designs} ships of his own and {RichPlayer.spareParts} spare parts";

    private static LobbyPageManager pages => QXLobbyMain.pageManager;
    private static bool isLoading => ScreenLoading.instance!.sceneObject.activeSelf;

    protected override void Measure()
    {
        OnlineGame.Start(content, RichPlayer.Prepare);
        Scenes.Load(QXLobbyMain.sceneName);
        RunUntil(() => QXLobbyMain.instance != null && pages.curPage != null && !pages.pageSwitchMask.takesPointer);
        var home = pages.curPageName;
        string[] others =
        [
            "Chapter1", "Chapter2", "Fleet", "FleetInUse", "UnitEditor", "PartShop", "Armory", "Mail", "Book", "Settlement",
            "Cruise", "P5v5", "Endless", "ShopCruise", "ShopEndless", "ShopVisit",
        ];
        foreach (var page in LobbyMainLabelInfo.mainPages.Concat(others).Where(page => page != home)) MeasurePage(page, home);
        MeasureRest(home);
        MeasureWarehouse();
        MeasureSuggestions();
        Open(home);
        MeasureBattles();
    }

    private static void MeasurePage(string page, string home)
    {
        Report.Longest($"{page}: the longest frame of its first opening", Open(page), aim: 100);
        Open(home);
        Report.Longest($"{page}: of a later one", Open(page), aim: 20);
        MeasureRest(page);
        Open(home);
    }

    private static void MeasureRest(string page)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < warmUp;) Frame();
        // A heartbeat or a ping of the server can fall into one stretch, but not into all.
        var timings = Enumerable.Range(0, restingStretches).Select(_ => Rest()).MinBy(stretch => stretch.garbage)!;
        Report.Usual($"{page}: a resting frame", timings, aim: 1);
        if (page == "Cruise") Report.Figure($"{page}: its garbage, while its parade builds ship after ship", timings.garbage, "bytes");
        else Report.Figure($"{page}: its garbage", timings.garbage, "bytes", aim: 0);
    }

    private static Timings Rest() => new(Enumerable.Range(0, restingFrames).Select(_ => Frame()));

    /// <summary>Returns the longest frame; the page's making counts for the frame of the click.</summary>
    private static Cost Open(string page)
    {
        List<Cost> frames = [Frame(() => pages.Show(page))];
        while (LobbyPageManager.InSwitching) frames.Add(Frame());
        return new Timings(frames).worst;
    }

    /// <summary>Times each change of the type of parts, up to the end of the frame that shows it.</summary>
    private static void MeasureWarehouse()
    {
        pages.Show("Armory", QXArmoryPage.subWindowName_PartWarehouse, null);
        RunUntil(() => !LobbyPageManager.InSwitching);
        PartRType[] types = [PartRType._Error, PartRType.Armor, PartRType.WeaponLight, PartRType.ModuleSkill];
        var view = PartWarehouseMainPanel.instance!.partView;
        var changes = Enumerable.Range(0, rounds).Select(round => Frame(() => view.ChangeFilter(types[round % types.Length])));
        Report.Longest("the warehouse's slowest change of filter", new Timings(changes).worst, aim: 50);
    }

    /// <summary>Times the search for better parts, of which all spare ones are new, together with a plan for all levels.</summary>
    private static void MeasureSuggestions()
    {
        var timings = Timings.Of(rounds, () =>
        {
            new CoreCustomUnitPartAnalyticFleet().AnalyzeFleet();
            new CoreFleetSuggestUpgrade().Do(out _, out _, out _);
        });
        Report.Longest("the slowest search for suggestions", timings.worst, aim: 50);
    }

    private static void MeasureBattles()
    {
        var wait = Enumerable.Range(0, pacedRounds).Max(_ => Round(isPaced: true));
        Report.Figure("from the button to the battle, at worst", wait, "s", aim: 1.5);
        var before = GC.GetTotalMemory(forceFullCollection: true);
        for (var i = 0; i < rounds; i++) Round(isPaced: false);
        var growth = GC.GetTotalMemory(forceFullCollection: true) - before;
        Report.Figure($"growth of the heap's {before >> 20} MB in {rounds} rounds into a battle and back",
            100.0 * growth / before, "%", aim: 2);
    }

    /// <summary>Returns the seconds from the button to the battle.</summary>
    /// <param name="isPaced">Frames last as long as on a screen.</param>
    private static double Round(bool isPaced)
    {
        var clock = Stopwatch.StartNew();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        while (isLoading || !QXBattle.initBattleOK)
        {
            var rest = step * 1000 - Frame().time;
            if (isPaced && rest > 0 && !GameClient.isInWaiting) Thread.Sleep((int)rest);
        }
        clock.Stop();
        QX2BattleMain.instance!.Quit();
        RunUntil(() => Common.gameState == GameState.Lobby && !isLoading && !GameClient.isInWaiting && !pages.pageSwitchMask.takesPointer);
        return clock.Elapsed.TotalSeconds;
    }

    private static void RunUntil(Func<bool> isDone)
    {
        while (!isDone()) Frame();
    }

    /// <param name="click">What the player does in it.</param>
    private static Cost Frame(Action? click = null)
    {
        // The game's time runs faster here than the server's, which would seem not to answer.
        if (GameClient.isInWaiting) Thread.Sleep(TimeSpan.FromSeconds(step));
        if (GameClient.loginState == LoginState.Error) throw new InvalidOperationException(GameClient.stateDebugMsg);
        return Cost.Of(() =>
        {
            click?.Invoke();
            ShownFrame();
        });
    }
}
