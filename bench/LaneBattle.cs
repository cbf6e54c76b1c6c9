using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Bench;

/// <summary>A lane battle of the two computer players in which both sides get more and more ships.</summary>
public class LaneBattle : Measurement
{
    private const int mostShips = 60;
    private const int step = 20;

    /// <summary>Frames that only bring the ships to the front.</summary>
    private const int approach = 1800;

    protected const float frame = 1 / 60f;

    private const int mission = 2;

    /// <summary>Shots in flight for each ship.</summary>
    private const int shotsEach = 5;

    /// <summary>Frames from one death to the next.</summary>
    private const int life = 30;

    private const int tough = 1_000_000;

    /// <summary>Shots a second that all guns fire on top of their own, to keep that many in flight.</summary>
    private float hurry;

    /// <summary>By player: the kinds of ships take turns.</summary>
    private readonly int[] sent = new int[2];

    private static int flying => BulletManager.manager!.sceneObject.Find("List")!.children.Count;

    public override string name => "battle";
    protected override string what => "the two computer players";

    /// <summary>How many are timed for each number of ships.</summary>
    protected virtual int frames => 1800;

    protected override void SetUp()
    {
        OnlineGame.Start(content);

        // Its events could decide the battle.
        QXMissionDefine.missionList.missions[mission].eventList = "";
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = mission, mode = QXGameMode.Mission });
        while (!QXBattle.initBattleOK) Engine.Frame(frame);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    internal override string Run(double loop)
    {
        Engine.Restart(1);
        SetUp();
        var text = new StringBuilder($"{name,-12} {what}");
        for (var ships = step; ships <= mostShips; ships += step) text.Append('\n').Append(RunStage(ships, loop));
        return text.ToString();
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
            $", {100 - 100.0 * untidy / times.Count:0} % of the frames without garbage ({garbage / times.Count} bytes on average){details}");
    }

    /// <summary>Nobody wins; ships fall at a steady pace, however hard they are hit, and are replaced.</summary>
    private void Supply(int ships)
    {
        var main = QX2BattleMain.instance!;
        QXBattle.gameTimer = 30;
        hurry = Math.Max(0, hurry + (2 * ships * shotsEach - flying) * 0.0002f);
        foreach (var hull in main.baseHulls) hull.curHp = hull.hp = tough;
        foreach (var unit in UnitManager.allUnits)
        {
            unit.curHp = unit.hp = tough;
            if (unit is SimpleUnit { weapon: { } weapon }) weapon.fireRateBuffAdd = hurry;
        }
        if (Time.frame % life == 0) UnitManager.allUnits.First?.Value.Die();
        Replace(0, main.player0Building, ships);
        Replace(1, main.enemy1Building, ships);
    }

    private void Replace(int player, QX2PlayerBuilding building, int ships)
    {
        if (UnitManager.GetUnits(player).Count >= ships) return;
        var kind = building.unitInfos[sent[player]++ % building.unitInfos.Count]!;
        QX2BattleMain.instance!.CreateUnit(player, kind, EngineRandom.Range(0, 3), 0, false, 0, true);
    }
}
