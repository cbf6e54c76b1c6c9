/*
 * Begins one mission three times with the same arguments and records, after each of 3000 steps, a
 * text of the units' names, positions and hit points. Each run is compared with the first, and the
 * earliest differing step is printed. Nothing is asserted, so a difference shows only in the
 * output.
 */
namespace ClientTests;

public class OpponentTests
{
    private static string State() => string.Join(' ', QXBattle.chlUnits!.SelectMany(l => l).SelectMany(l => l).Select(a => $"{a.unit.unitName}{a.unit.position}{a.unit.curHp}"));
    [Fact]
    public void Try()
    {
        List<string> t0 = []; List<string>? first = null;
        for (var run = 0; run < 3; run++)
        {
            MissionBattle.Begin(1, 1);
            Console.WriteLine($"{Time.frame} {Time.now} {Time.unscaledNow} {EngineRandom.value}");
            var states = new List<string>();
            for (var i = 0; i < 3000; i++) { MissionBattle.Run(1/30f); states.Add(State()); }
            first ??= states;
            // The first run is compared with itself, so it gives -1, which stands for no
            // difference.
            var diff = Enumerable.Range(0, 3000).FirstOrDefault(i => states[i] != first[i], -1);
            Console.WriteLine($"run {run} differs at {diff}");
            if (diff >= 0) { Console.WriteLine(first[diff]); Console.WriteLine(states[diff]); }
        }
    }
}
