namespace ClientTests;

public class OpponentTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Try(int mission)
    {
        EngineLog.received += (m, t, k) => Console.WriteLine($"[{k}] {m} {t?.Split('\n')[0]}");
        MissionBattle.Begin(mission);
        var seen = new HashSet<string>();
        EngineLog.received += (m, t, k) => { if (seen.Add(m)) Console.WriteLine($"[{k}] {m} {t}"); };
        for (var i = 0; i < 60 && !QXBattle.isGameStop; i++)
        {
            MissionBattle.Run(10);
            var a = MissionBattle.main.enemyAi;
            Console.WriteLine($"{QXBattle.gameTimer} hull {MissionBattle.main.baseHulls[0].curHp} {MissionBattle.main.baseHulls[1].curHp} units {QXBattle.chlUnits![0].Sum(l => l.Count)} {QXBattle.chlUnits![1].Sum(l => l.Count)} pts {MissionBattle.main.player0Building.point}/{MissionBattle.main.player0Building.skillPoint} {a.building.point} {a.ToText().Replace("\n", " ")}");
        }
        Console.WriteLine($"winner {QXBattle.winner}");
    }
}
