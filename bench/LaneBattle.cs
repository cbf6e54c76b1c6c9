using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Bench;

/// <summary>A lane battle of the two computer players in which both sides get more and more ships of all kinds.</summary>
public class LaneBattle : Measurement
{
    private const int mostShips = 60;
    private const int step = 20;

    /// <summary>Frames that only bring the ships to the front.</summary>
    private const int approach = 1800;

    /// <summary>Frames from one ship to the next while the battle opens.</summary>
    private const int arrival = 13;

    protected const float frame = 1 / 60f;

    private const int mission = 2;

    /// <summary>Frames from one death to the next.</summary>
    private const int life = 30;

    private const int tough = 1_000_000;

    /// <summary>By player: the kinds of ships take turns.</summary>
    private readonly int[] sent = new int[2];
    private DataGenericUnit[][] roster = [];

    /// <summary>No ship is taken out any more, so that the frames are those of a steady fight.</summary>
    private bool isSteady;

    private static int flying => BulletManager.manager!.sceneObject.Find("List")!.children.Count;

    public override string name => "battle";
    protected override string what => "the two computer players";

    /// <summary>How many are timed for each number of ships.</summary>
    protected virtual int frames => 1800;

    protected override void SetUp()
    {
        OnlineGame.Start(content);

        roster = [RosterOf("Human_"), RosterOf("Alien_")];

        // Its events could decide the battle.
        QXMissionDefine.missionList.missions[mission].eventList = "";
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = mission, mode = QXGameMode.Mission });
        while (!QXBattle.initBattleOK) Frame();
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    internal override string Run(double loop)
    {
        Engine.Restart(1);
        SetUp();
        var text = new StringBuilder($"{name,-12} {what}\n{RunOpening()}");
        for (var ships = step; ships <= mostShips; ships += step) text.Append('\n').Append(RunStage(ships, loop));
        isSteady = true;
        text.Append('\n').Append(RunStage(mostShips, loop)).Append(", while nobody is shot down");
        return text.ToString();
    }

    /// <summary>
    /// The frames in which each kind of ship comes and fights for the first time; run it alone for a cold start.
    /// </summary>
    private string RunOpening()
    {
        var times = new double[approach];
        for (var i = 0; i < approach; i++)
        {
            var began = Stopwatch.GetTimestamp();
            if (i % arrival == 0) Supply(mostShips);
            Frame();
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        var longest = times.OrderDescending().Take(5).Select(time => time.ToString("0", CultureInfo.InvariantCulture));
        foreach (var unit in UnitManager.allUnits.Where(unit => !unit.isSpecial).ToArray()) unit.Die();
        return $"{"",8} the longest frames of the opening: {string.Join(", ", longest)} ms";
    }

    private string RunStage(int ships, double loop)
    {
        for (var i = 0; i < approach; i++)
        {
            Supply(ships);
            Engine.Frame(frame);
        }
        var times = new List<double>(frames);
        long garbage = 0, untidy = 0, present = 0, shots = 0;
        for (var i = 0; i < frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var began = Stopwatch.GetTimestamp();
            Supply(ships);
            Frame();
            times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            garbage += bytes;
            if (bytes > 0) untidy++;
            present += UnitManager.allUnits.Count;
            shots += flying;
        }
        times.Sort();
        return string.Create(CultureInfo.InvariantCulture,
            $"{present / times.Count,8} ships, {shots / times.Count,4} shots: {times[times.Count / 2],6:0.000} ms a frame" +
            $" ({times[times.Count / 2] / loop:0.0} loops), at most {times[^1]:0.0}" +
            $", {100 - 100.0 * untidy / times.Count:0} % of the frames without garbage" +
            $" ({garbage / times.Count} bytes on average){details}");
    }

    /// <summary>Nobody wins; ships fall at a steady pace, however hard they are hit, and are replaced.</summary>
    private void Supply(int ships)
    {
        var main = QX2BattleMain.instance!;
        QXBattle.gameTimer = 30;
        foreach (var hull in main.baseHulls) hull.curHp = hull.hp = tough;
        foreach (var unit in UnitManager.allUnits)
            if (unit.curHp > 0) unit.curHp = unit.hp = tough;
        if (!isSteady && Time.frame % life == 0) UnitManager.allUnits.First?.Value.Die();
        Replace(0, ships);
        Replace(1, ships);
    }

    private void Replace(int player, int ships)
    {
        if (UnitManager.GetUnits(player).Count >= ships) return;
        var kinds = roster[player];
        QX2BattleMain.instance!.CreateUnit(player, kinds[sent[player]++ % kinds.Length], EngineRandom.Range(0, 3), 0, false, 0, true);
    }

    /// <summary>All ships of a people that have a price.</summary>
    private static DataGenericUnit[] RosterOf(string people) =>
    [
        .. from config in QXUnitConfigDefine.qxUnitConfigs.Values
        where config.name.StartsWith(people, StringComparison.Ordinal) && config.buildPoint + config.buildSkillPoint > 0
        select new DataGenericUnit(config.name, 1, 0),
    ];
}
