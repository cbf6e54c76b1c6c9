/*
 * Plays missions in order, first the normal ones and then the hard ones, until one isn't won or
 * the asked number is reached. Attempt repeats a mission until it is won or the tries run out.
 * Each battle for a mission, replays included, goes through Fight, where the quartermaster
 * prepares first and the clock then charges fuel and time. All missions share one account, clock
 * and quartermaster, so each result rests on those before it.
 */
using System.Globalization;
using static Game.QXWorldData;

namespace Bench;

/// <summary>Plays a new account through the campaign at a real server, and prints what each mission took.</summary>
internal sealed class Career(CareerOptions options)
{
    private const int mostTries = 8;
    private const int hardMissions = 60;
    private const int outingEvery = 10;

    /// <summary>After so many defeats in a row he replays an earlier mission before each further try, and takes a hand himself.</summary>
    private const int patience = 2;

    internal readonly CareerClock clock = new();
    private readonly Quartermaster quartermaster = new(options.style);
    internal readonly List<CareerRow> rows = [];

    internal void Run(IContentSource content)
    {
        Engine.Restart(options.seed);
        OnlineGame.StartAsNewPlayer(content);
        Quartermaster.TakeFirstShip();
        Console.WriteLine(CareerRow.heading);
        foreach (var mission in Missions().Take(options.missions))
        {
            rows.Add(Attempt(mission));
            Console.WriteLine(rows[^1]);
            if (!rows[^1].isWon) break;
            if (options.style == CareerStyle.Roaming && mission.id % outingEvery == 0) new Outing(quartermaster).Go();
        }
        Console.WriteLine(Summary());
    }

    private static IEnumerable<BattleEnterInfo> Missions() =>
        Enumerable.Range(1, QXMissionDefine.misssionCount).Select(id => Mission(id, diffcult: 0))
            .Concat(Enumerable.Range(1, hardMissions).Select(id => Mission(id, diffcult: 1)));

    private static BattleEnterInfo Mission(int id, int diffcult) => new() { mode = QXGameMode.Mission, id = id, diffcult = diffcult };

    private CareerRow Attempt(BattleEnterInfo mission)
    {
        var row = new CareerRow(mission);
        // This fight comes on top of the tries, as it isn't passed to row.Add. Its fuel, time and
        // news count all the same.
        if (options.style == CareerStyle.Idle) row.isWonIdly = Fight(mission, row, Tactic.Idle).stars > 0;
        while (!row.isWon && row.tries < mostTries)
        {
            if (row.tries >= patience && mission.id > 1)
            {
                // Each further defeat goes one mission further back, but not past the first:
                // mission 10 is preceded by 8 after two defeats and by 7 after three. The result
                // isn't added to the row, only the replay is counted.
                Fight(Mission(Math.Max(mission.id - row.tries, 1), mission.diffcult), row, Tactic.Builder);
                row.replays++;
            }
            row.Add(Fight(mission, row, TacticAfter(row.tries)));
        }
        row.minute = clock.minutes;
        return row;
    }

    /// <summary>
    /// 0 or 1 defeats give Builder, 2 give BuilderAndSkill, 3 give OneLane, and from there the last
    /// two take turns.
    /// </summary>
    private static Tactic TacticAfter(int defeats) =>
        defeats < patience ? Tactic.Builder : defeats % 2 == 0 ? Tactic.BuilderAndSkill : Tactic.OneLane;

    private CareerBattle Fight(BattleEnterInfo mission, CareerRow row, Tactic tactic)
    {
        row.news.AddRange(quartermaster.Prepare(hasLost: row.tries > 0));
        clock.PayForBattle();
        var battle = CareerBattle.Fight(mission, tactic);
        clock.Pass(battle.seconds);
        return battle;
    }

    private string Summary()
    {
        var won = rows.FindAll(row => row.isWon);
        var end = rows[^1].isWon ? "won all" : $"stopped at {rows[^1].label}";
        // Without a win there is no shortest or longest one, and seconds[0] below would fail.
        if (won.Count == 0) return $"{options}: {end}";
        // Sorted so that the ends and the middle can be read by index: of four wins, seconds[2] is
        // the third shortest.
        var seconds = won.Select(row => row.seconds).Order().ToList();
        return string.Create(CultureInfo.InvariantCulture, $"""
            {options}: {end}, after {clock.minutes:0} minutes at level {playerBase.level}
            {won.Count} wins in {rows.Sum(row => row.tries)} tries and {rows.Sum(row => row.replays)} replays
            wins last {seconds[0]:0} to {seconds[^1]:0} s, half of them up to {seconds[seconds.Count / 2]:0} s
            under a minute: {Labels(row => row.isWon && row.seconds < 60)}
            over four minutes: {Labels(row => row.isWon && row.seconds > 240)}
            lost at first: {Labels(row => row.tries > 1)}
            more than five tries: {Labels(row => row.tries > 5)}
            won without building: {(options.style == CareerStyle.Idle ? Labels(row => row.isWonIdly) : "not tried")}
            first wait for fuel: {(clock.firstWait is { } minute ? $"minute {minute:0}" : "never")}
            """);
    }

    private string Labels(Func<CareerRow, bool> test) =>
        string.Join(' ', rows.Where(test).Select(row => row.label).DefaultIfEmpty("none"));
}
