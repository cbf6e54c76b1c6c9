namespace ClientTests;

public class UnitAITests
{
    [Fact]
    public void AShipDrivesUpItsLaneAndFightsWhatItMeets()
    {
        EngineLog.received += (m, t, k) => Console.WriteLine($"[{k}] {m} {t?.Split('\n')[0]}");
        LaneBattle.Begin();
        EngineLog.received += (m, t, k) => Console.WriteLine($"[{k}] {m} {t}");
        var ship = LaneBattle.Send(0, "Human_Cruiser", 2, -1700, QXUnitAI.QXEnter);
        LaneBattle.Run(1);
        Console.WriteLine($"{ship.unit.position} {ship.unit.state} {ship.PeekCmd()}");
        LaneBattle.Run(6);
        Console.WriteLine($"{ship.unit.position} {ship.unit.state} {ship.PeekCmd()}");
        var enemy = LaneBattle.Send(1, "Alien_Cruiser", 2, 600);
        for (var i = 0; i < 15; i++)
        {
            LaneBattle.Run(1);
            Console.WriteLine($"{ship.unit.position} {ship.unit.curHp} {ship.m_AttackTargetUnit} {enemy.unit.position} {enemy.unit.curHp} {ship.attackDistance}");
        }
    }
}
