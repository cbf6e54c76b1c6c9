using ClientTests;

namespace Bench;

/// <summary>A lane battle of the two computer players in which both sides get more and more ships of all kinds.</summary>
public sealed class LaneBattle : Measurement
{
    internal const int mostShips = 60;

    private const int frames = 1800;
    private const double aim = 1.5;

    /// <summary>Frames from one death to the next.</summary>
    private const int life = 30;

    private CrowdedBattle battle = null!;

    public override string name => "battle";
    protected override string what => "the two computer players with ships of all kinds, without a window";

    /// <summary>How many are flying.</summary>
    internal static int shots => BulletManager.manager!.sceneObject.Find("List")!.children.Count;

    protected override void Measure()
    {
        OnlineGame.Start(content);
        battle = new CrowdedBattle(() => Engine.Frame(step));
        foreach (var ships in (int[])[20, 40, mostShips]) MeasureLosses(ships);
        MeasureSteadyFight();
    }

    private void MeasureLosses(int ships)
    {
        var frame = 0;
        var (timings, crowd) = Fight(() =>
        {
            if (++frame % life == 0) UnitManager.allUnits.First?.Value.Die();
            Frame(ships);
        });
        Report.Usual($"a frame of {crowd}, of which two a second are replaced", timings, ships == mostShips ? aim : null);
        Report.Figure("its garbage", timings.garbage, "bytes");
    }

    private void MeasureSteadyFight()
    {
        var (timings, crowd) = Fight(() => Frame(mostShips));
        Report.Usual($"a frame of {crowd}, while nobody is shot down", timings, aim);
        var (ofBuffs, other) = CrowdedBattle.WeighGarbage(frames, () => Frame(mostShips));
        Report.Figure("its garbage in buffs, of which one that has run out isn't used again", (double)ofBuffs / frames, "bytes");
        Report.Figure("all its other garbage", (double)other / frames, "bytes", aim: 0);
    }

    private static (Timings timings, string crowd) Fight(Action frame)
    {
        for (var i = 0; i < CrowdedBattle.approach; i++) frame();
        var seen = Enumerable.Range(0, frames).Select(_ => (cost: Cost.Of(frame), ships: UnitManager.allUnits.Count, shots)).ToList();
        var crowd = $"{seen.Average(each => each.ships):0} ships and {seen.Average(each => each.shots):0} shots";
        return (new Timings(seen.Select(each => each.cost)), crowd);
    }

    private void Frame(int ships)
    {
        battle.Supply(ships);
        Engine.Frame(step);
    }
}
