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

    /// <summary>The shots of so many ships; their guns hurry to get there.</summary>
    private const float hurry = 18;

    public override string name => "battle";
    protected override string what => "the two computer players";

    /// <summary>How many are timed for each number of ships.</summary>
    protected virtual int frames => 1800;

    protected override void SetUp()
    {
        BuiltInResources.Open(content);
        var managers = KestFacade.Init();
        managers.AddManager<KestResourceManager_Updatable>("ResourceManager");
        Common.InitOption();
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
        var loader = managers.managerNode.Add<Loader>();
        loader.StartRoutine(Boot.LoadGame(loader));
        while (!QXFirstLoadingState.gameInitAndLoginOK) Engine.Frame(frame);
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 2, mode = QXGameMode.Mission });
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
        long garbage = 0, present = 0, shots = 0;
        for (var i = 0; i < frames; i++)
        {
            Supply(ships);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var began = Stopwatch.GetTimestamp();
            Frame();
            times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
            present += UnitManager.allUnits.Count;
            shots += BulletManager.manager!.sceneObject.Find("List")!.children.Count;
        }
        times.Sort();
        return string.Create(CultureInfo.InvariantCulture, $"{present / times.Count,8} ships, {shots / times.Count,4} shots: {times[times.Count / 2],6:0.000} ms a frame" +
            $" ({times[times.Count / 2] / loop:0.0} loops), at most {times[^1]:0.0}, {garbage / times.Count} bytes{details}");
    }

    /// <summary>Nobody wins, and who has fallen is replaced.</summary>
    private static void Supply(int ships)
    {
        var main = QX2BattleMain.instance!;
        QXBattle.gameTimer = 30;
        foreach (var hull in main.baseHulls) hull.curHp = hull.hp;
        for (var player = 0; player < 2; player++)
        {
            var building = player == 0 ? main.player0Building : main.enemy1Building;
            if (UnitManager.GetUnits(player).Count < ships)
                main.CreateUnit(player, building.unitInfos[EngineRandom.Range(0, building.unitInfos.Count)]!, EngineRandom.Range(0, 3), 0, false, 0, true);
            foreach (var unit in UnitManager.GetUnits(player))
                if (unit is SimpleUnit { weapon: { } weapon }) weapon.fireRateBuffAdd = hurry;
        }
    }
}
