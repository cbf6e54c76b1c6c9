using System.Text;

namespace Bench;

/// <summary>
/// Fights of equal cost on a lane, each kind of ship against each of the other people. Prints by how many percent of its points the row
/// wins (or, below 0, loses), so that a designer sees what every ship is good for.
/// </summary>
public sealed class Duels : Measurement
{
    private const float frame = 1 / 30f;

    /// <summary>Seconds after which a fight ends undecided.</summary>
    private const int longest = 60;

    /// <summary>A lead of no more percent than this is no win.</summary>
    private const int draw = 10;

    /// <summary>Luck decides single fights, so the aim looks at this many of each.</summary>
    private const int repeats = 5;

    private const int columns = 4;

    /// <summary>Points for each side: a few ships, and a crowd.</summary>
    private static readonly int[] budgets = [15, 24];

    /// <summary>Ships that only help come with others; compare them with those alone.</summary>
    private static readonly (string name, string[] ships)[] fleets =
    [
        .. "Fighter Cruiser Rogue Flash Assassin SmallTank Shootgun Flamer Ranger Sapper Bomber Frigate".Split(' ')
            .Concat(["Carry", "Tank", "Factory", "Fortress", "BattleShip", "Carrier", "Flash_Elite", "Shootgun_Elite", "Bomber_Elite"])
            .Select(ship => (ship, (string[])[ship])),
        ("+Medic", ["SmallTank", "Medic", "SmallTank", "SmallTank"]), ("+Guard", ["Cruiser", "Guard", "Cruiser", "Cruiser", "Cruiser"]),
        ("+Ion", ["Cruiser", "Ion", "Cruiser", "Cruiser", "Cruiser"]), ("+Beacon", ["Cruiser", "Beacon", "Cruiser", "Cruiser", "Cruiser"]),
    ];

    public override string name => "duels";
    internal override bool isTimed => false;
    protected override string what => "ships against ships";

    protected override void Measure()
    {
        OnlineGame.Start(content);
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.Low);
        var rounds = budgets.Select(Round).ToArray();
        foreach (var table in budgets.Zip(rounds, Table)) Console.WriteLine($"{table}\n");
        Report.None("ships that beat all others of their cost", [.. Unbeaten()]);
    }

    private static float[,] Round(int budget)
    {
        var results = new float[fleets.Length, fleets.Length];
        for (var row = 0; row < fleets.Length; row++)
            for (var column = 0; column < row; column++)
                results[column, row] = -(results[row, column] = Compare(row, column, budget, seed: 0));
        return results;
    }

    private static string Table(int budget, float[,] results)
    {
        var text = new StringBuilder($"{$"{budget} points",-15}");
        foreach (var (name, _) in fleets) text.Append($" {name,-5}"[..6]);
        text.Append($"{"all",6}");
        for (var row = 0; row < fleets.Length; row++)
        {
            var line = Enumerable.Range(0, fleets.Length).Select(column => results[row, column]).ToArray();
            text.Append($"\n{fleets[row].name,-15}");
            foreach (var result in line) text.Append($"{result,6:0}");
            text.Append($"{line.Sum() / (line.Length - 1),6:0}");
        }
        return text.ToString();
    }

    private static IEnumerable<string> Unbeaten() =>
        from rivals in Enumerable.Range(0, fleets.Length).GroupBy(CostOf)
        where rivals.Count() > 1
        from fleet in rivals
        where rivals.All(other => other == fleet || Lead(fleet, other) > draw)
        select fleets[fleet].name;

    private static float Lead(int fleet, int other) =>
        budgets.Average(budget => Enumerable.Range(1, repeats).Average(seed => Compare(fleet, other, budget, seed)));

    private static int CostOf(int fleet) => QXUnitConfigDefine.Get("Human_" + fleets[fleet].name.TrimStart('+'))!.buildPoint;

    /// <summary>Fights both ways, as the two peoples differ a little.</summary>
    private static float Compare(int first, int second, int budget, int seed) =>
        (Fight(first, second, budget, seed) - Fight(second, first, budget, seed)) / 2;

    /// <summary>What is left of the first side less what is left of the second, in percent. No other fight changes it.</summary>
    private static float Fight(int first, int second, int budget, int seed)
    {
        KestRandom.Reset();
        EngineRandom.Seed(seed);
        var battle = OpenLane.Begin(new PlayerData { playerId = 0, faction = 1 }, new PlayerData { playerId = 1, faction = 2 });
        List<Unit>[] sides = [Send(0, "Human_", fleets[first].ships, budget), Send(1, "Alien_", fleets[second].ships, budget)];
        for (var i = 0; i < longest / frame && sides.All(side => side.Exists(unit => unit.isAlive)); i++)
        {
            QXBattle.UpdateList(null);
            Engine.Frame(frame);
        }
        var result = Left(sides[0]) - Left(sides[1]);
        OpenLane.End(battle);
        return result;
    }

    private static List<Unit> Send(int player, string people, string[] ships, int budget)
    {
        var sent = new List<Unit>();
        for (var left = budget; ;)
        {
            var ship = people + ships[sent.Count % ships.Length];
            var config = QXUnitConfigDefine.Get(ship)!;
            // The nearest number that the points can pay.
            if (left * 2 < config.buildPoint) return sent;
            left -= config.buildPoint;
            var unit = UnitManager.CreateSimpleUnit(QXBattle.players![player], ship, 1, 0, false);
            var place = new Vector2((sent.Count % columns - (columns - 1) / 2f) * 140, -700 - sent.Count / columns * 170);
            OpenLane.Enter(unit, config.ai, player, place);
            sent.Add(unit);
        }
    }

    private static float Left(List<Unit> side) => side.Average(unit => unit.isAlive ? (float)unit.curHp / unit.hp : 0) * 100;
}
