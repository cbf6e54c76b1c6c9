/*
 * Measures what the lobby costs on an enlarged account: opening and resting on pages, filtering
 * the part warehouse, computing upgrade suggestions, and trips into a battle and back. Run
 * restarts the engine, SetUp fills the account and loads the lobby scene, and the sections then
 * run in a fixed order on that one lobby, each returning a line of text that Run joins. Waiting
 * goes through RunUntil and TimeFrame, which drive the game frame by frame themselves and report
 * the time of the frames without the sleeps.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Bench;

/// <summary>What each page of the lobby costs to open and to rest on, and the way into a battle and back.</summary>
public sealed class LobbyPages : Measurement
{
    private const float step = 1 / 60f;
    private const int restingFrames = 240;
    private const int warmSeconds = 1;
    private const int warmRounds = 3;
    private const int rounds = 50;
    private const int designs = 20;
    /// <summary>
    /// Copied designs give their parts ids of at most 20 * 100 plus the source id, so the spare ids
    /// from 10,000 to 10,999 stay clear of them while source ids are below 8,000.
    /// </summary>
    private const int spareParts = 1000, firstSpareId = 10_000;

    public override string name => "lobby";
    protected override string what => "the longest frame of a page's first and second opening, a resting frame and its garbage";

    private static LobbyPageManager pages => QXLobbyMain.pageManager;

    protected override void SetUp()
    {
        OnlineGame.Start(content, role =>
        {
            role["playerBase"]!.Set("level", 30);
            role["userState"]!["tutorial"]!.Add("_All");
            foreach (var item in role["playerItems"]!.items) item.Set("a", 10);
            // The copies get ids 2 to 20; the fleet set below refers to 2 and 3, so at least these
            // must exist.
            for (var id = 2; id <= designs; id++) CopyFirstDesign(role, id);
            AddSpareParts(role);
            role["account"]!.Set("moneyStr", "1000000000");
            role["fleetInUse"]!.Set("customUnits", Json.Parse("[1, 2, 3]"));
        });
        Scenes.Load(QXLobbyMain.sceneName);
        // The instance is tested first, so the page manager is only read once the lobby exists.
        RunUntil(() => QXLobbyMain.instance != null && pages.curPage != null);
    }

    /// <summary>
    /// Clones the design at index 0 together with the parts it uses, so that each copy has parts of
    /// its own. The root and every slot must name an existing part, or First throws.
    /// </summary>
    private static void CopyFirstDesign(Json role, int id)
    {
        var (design, parts) = (role["customUnits"]![0].Clone(), role["parts"]!);
        design.Set("id", id);
        design.Set("rootId", CopyPart(design.Int("rootId")));
        foreach (var slot in design["slots"]!.items) slot.Set("id", CopyPart(slot.Int("id")));
        role["customUnits"]!.Add(design);

        int CopyPart(int partId)
        {
            var part = parts.items.First(each => each.Int("id") == partId).Clone();
            // Part 7 copied for design 3 becomes 307; this stays unique while the source ids are
            // below 100.
            part.Set("id", id * 100 + partId);
            parts.Add(part);
            return part.Int("id");
        }
    }

    /// <summary>
    /// Building the drawing is part of the frame, so its time and garbage count in the figures.
    /// </summary>
    protected override void Frame()
    {
        Engine.Frame(step);
        Drawing.BuildFrame();
    }

    internal override string Run(double loop)
    {
        Engine.Restart(1);
        SetUp();
        var text = new StringBuilder($"{name,-12} {what}");
        string[] shown = [.. LobbyMainLabelInfo.mainPages, "Chapter1", "FleetInUse", "UnitEditor", "PartShop", "Armory", "Mail", "Book"];
        // A listed name for which HasPage says no is left out of the report instead of being
        // opened.
        foreach (var page in shown.Where(LobbyPageManager.HasPage)) text.Append('\n').Append(RunPage(page));
        text.Append('\n').Append(RunWarehouse()).Append('\n').Append(RunSuggestions());
        return text.Append('\n').Append(RunBattles()).ToString();
    }

    private string RunPage(string page)
    {
        // The page has to be left between its two openings, so Base, the usual place to go, needs
        // another one for itself.
        var away = page == "Base" ? "Item" : "Base";
        Open(away);
        var first = Open(page);
        Open(away);
        var later = Open(page);
        // The runtime optimises a page's code only after some real time, which these frames would outrun.
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < warmSeconds;) Frame();
        var times = new double[restingFrames];
        // The array is made before this reading and sorted after the second one, so neither counts
        // as garbage. The division is whole: 239 bytes over 240 frames show as 0.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < restingFrames; i++) times[i] = TimeFrame();
        var garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / restingFrames;
        // Once sorted, index 120 of 240 holds the middle time, which a few slow frames hardly
        // shift.
        Array.Sort(times);
        return string.Create(CultureInfo.InvariantCulture,
            $"{"",-12} {page,-12} {first,6:0.0} ms, {later,5:0.0} ms, {times[restingFrames / 2]:0.000} ms, {garbage} bytes");
    }

    /// <summary>Returns the longest frame; the page's making counts for the frame of the click.</summary>
    private double Open(string page)
    {
        var began = Stopwatch.GetTimestamp();
        pages.Show(page);
        // The larger of the two counts, not their sum; if no switching is under way, RunUntil
        // gives 0 and the call of Show alone decides.
        return Math.Max(Stopwatch.GetElapsedTime(began).TotalMilliseconds, RunUntil(() => !LobbyPageManager.InSwitching));
    }

    /// <summary>
    /// Adds 1000 parts by cycling through the defined kinds, main frames left out, with varied
    /// quality and level. At i = 31 the id is 10,031, the level 2 and the quality at least 3.
    /// </summary>
    private static void AddSpareParts(Json role)
    {
        List<PartDefine.Item> kinds = [];
        PartDefine.TraversalEvent(kinds.Add);
        kinds.RemoveAll(kind => kind.partType == PartType.MainFrame);
        for (var i = 0; i < spareParts; i++)
        {
            var kind = kinds[i % kinds.Count];
            var part = new DataPart
            {
                id = firstSpareId + i,
                name = kind.name,
                quality = Math.Max(kind.quality, i % 4),
                level = 1 + i % 30,
                userFlag = "1",
            };
            role["parts"]!.Add(part.ToJsonObject());
        }
    }

    /// <summary>Times each change of the type of parts, up to the end of the frame that shows it.</summary>
    private string RunWarehouse()
    {
        // TimeFilter reaches the panel through its static instance, so the page is opened and its
        // switching finished first.
        pages.Show("Armory", QXArmoryPage.subWindowName_PartWarehouse, null);
        RunUntil(() => !LobbyPageManager.InSwitching);
        PartRType[] types = [PartRType._Error, PartRType.Armor, PartRType.WeaponLight, PartRType.ModuleSkill];
        // Neighbouring rounds ask for different types, so from the second one on each call changes
        // the filter. Order runs all rounds in turn before it sorts their times.
        var times = Enumerable.Range(0, rounds).Select(round => TimeFilter(types[round % types.Length])).Order().ToArray();
        return string.Create(CultureInfo.InvariantCulture,
            $"{"",-12} the warehouse filters {spareParts} parts in {times[rounds / 2]:0.0} ms, at worst {times[^1]:0.0} ms");
    }

    private double TimeFilter(PartRType type)
    {
        var began = Stopwatch.GetTimestamp();
        PartWarehouseMainPanel.instance!.partView.ChangeFilter(type);
        // The frame's own time is added, instead of reading this clock after it, to keep
        // TimeFrame's sleep for the server out of the result.
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds + TimeFrame();
    }

    /// <summary>Times the search for better parts, of which all spare ones are new, together with a plan for all levels.</summary>
    private static string RunSuggestions()
    {
        var times = Enumerable.Range(0, rounds).Select(_ =>
        {
            var began = Stopwatch.GetTimestamp();
            // Both objects are new in each round, so nothing held in them shortens the next; the
            // results are dropped, as only the time matters.
            new CoreCustomUnitPartAnalyticFleet().AnalyzeFleet();
            new CoreFleetSuggestUpgrade().Do(out var _, out var _, out var _);
            return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }).Order().ToArray();
        return string.Create(CultureInfo.InvariantCulture,
            $"{"",-12} the suggestions weigh {spareParts} parts in {times[rounds / 2]:0.0} ms, at worst {times[^1]:0.0} ms");
    }

    private string RunBattles()
    {
        Open("Base");
        var waits = Enumerable.Range(0, warmRounds).Select(_ => Round(isPaced: true)).ToArray();
        // Read after the paced rounds, so what the first battles load and keep isn't taken for
        // growth. Both readings force a full collection first, and the difference is the sum over
        // all 50 rounds, not a figure per round.
        var before = GC.GetTotalMemory(forceFullCollection: true);
        for (var i = 0; i < rounds; i++) Round(isPaced: false);
        var growth = (GC.GetTotalMemory(forceFullCollection: true) - before) / 1024;
        return string.Create(CultureInfo.InvariantCulture,
            $"{"",-12} into a battle {waits[0]:0.00} s, later {waits[^1]:0.00} s; {rounds} rounds add {growth} KB to {before / 1024} KB");
    }

    /// <summary>Returns the seconds from the button to the battle.</summary>
    /// <param name="isPaced">Frames last as long as on a screen.</param>
    private double Round(bool isPaced)
    {
        // The call of EnterBattle is timed too, but leaving isn't, because the seconds are taken
        // before Quit.
        var began = Stopwatch.GetTimestamp();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        while (isLoading || !QXBattle.initBattleOK)
        {
            // A frame of 4.2 ms leaves 12.47 ms, cut to a sleep of 12. While the client waits for
            // the server, TimeFrame does its own sleeping, so none is added here.
            var rest = step * 1000 - TimeFrame();
            if (isPaced && rest > 0 && !GameClient.isInWaiting) Thread.Sleep((int)rest);
        }
        var seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        QX2BattleMain.instance!.Quit();
        // The next round needs a lobby that has finished loading, has no request open and is no
        // longer covered by the mask of a page switch.
        RunUntil(() => Common.gameState == GameState.Lobby && !isLoading && !GameClient.isInWaiting && !pages.pageSwitchMask.takesPointer);
        return seconds;
    }

    private static bool isLoading => ScreenLoading.instance!.sceneObject.activeSelf;

    /// <summary>
    /// Tests the condition before each frame and returns the longest frame in milliseconds, or 0
    /// without running one if the condition holds already.
    /// </summary>
    private double RunUntil(Func<bool> isDone)
    {
        var longest = 0.0;
        while (!isDone()) longest = Math.Max(longest, TimeFrame());
        return longest;
    }

    private double TimeFrame()
    {
        // The game's time runs faster here than the server's, which would seem not to answer.
        if (GameClient.isInWaiting) Thread.Sleep(TimeSpan.FromSeconds(step));
        // Ends a wait that a failed login would otherwise keep going, since the loops that call
        // this have no time limit.
        if (GameClient.loginState == LoginState.Error) throw new InvalidOperationException(GameClient.stateDebugMsg);
        // The clock starts after the sleep, so waiting for the server isn't part of the frame.
        var began = Stopwatch.GetTimestamp();
        Frame();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
