using ClientTests;

namespace Bench;

/// <summary>A lane battle of the two computer players in which both sides get more and more ships of all kinds.</summary>
public sealed class LaneBattle : Measurement
{
    internal const int mostShips = 60;

    /// <summary>Frames in which new ships reach the front.</summary>
    private const int approach = 1800;

    /// <summary>Half a minute, in which every skill comes round.</summary>
    private const int frames = 1800;

    /// <summary>Half minutes are weighed until one is clean: what is made once is soon missing in one, what recurs never is.</summary>
    private const int mostStretches = 40;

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
            battle.Supply(ships);
            Engine.Frame(step);
        });
        Report.Usual($"a frame of {crowd}, of which two a second are replaced", timings, ships == mostShips ? aim : null);
        Report.Figure("its garbage", timings.garbage, "bytes");
    }

    private void MeasureSteadyFight()
    {
        var (timings, crowd) = Fight(SteadyFrame);
        Report.Usual($"a frame of {crowd}, while no ship is bought or shot down and no loot falls", timings, aim);
        List<(long ofBuffs, long other)> weights = [];
        while (weights is not [.., (_, 0)] && weights.Count < mostStretches) weights.Add(CrowdedBattle.WeighGarbage(frames, SteadyFrame));
        var (ofBuffs, other) = (weights.Average(each => each.ofBuffs) / frames, weights.Average(each => each.other) / frames);
        Report.Figure("a frame's new buffs, as one that has run out isn't used again", ofBuffs, "bytes");
        Report.Figure($"all else of a frame in the {weights.Count / 2f} minutes in which pools and lists still grow", other, "bytes");
        Report.Figure("all else in the last half minute of them", weights[^1].other, "bytes", aim: 0);
    }

    private static (Timings timings, string crowd) Fight(Action frame)
    {
        for (var i = 0; i < approach; i++) frame();
        var seen = Enumerable.Range(0, frames).Select(_ => (cost: Cost.Of(frame), ships: UnitManager.allUnits.Count, shots)).ToList();
        var crowd = $"{seen.Average(each => each.ships):0} ships and {seen.Average(each => each.shots):0} shots";
        return (new Timings(seen.Select(each => each.cost)), crowd);
    }

    private void SteadyFrame()
    {
        battle.KeepSteady(mostShips);
        Engine.Frame(step);
    }
}
