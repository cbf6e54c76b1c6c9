/*
 * Sends a ship up a lane, lets it drive, then puts an enemy in its way and prints the state of
 * both after each further run. It asserts nothing: it fails only on an exception, and the
 * behaviour must be read from the printed lines.
 */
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
        // Printed early and again after a longer run, so that the drive can be seen before there
        // is anything to fight.
        Console.WriteLine($"{ship.unit.position} {ship.unit.state} {ship.PeekCmd()}");
        LaneBattle.Run(6);
        Console.WriteLine($"{ship.unit.position} {ship.unit.state} {ship.PeekCmd()}");
        // The enemy is sent only now, ahead of the ship on the same lane, and gets no command
        // argument.
        var enemy = LaneBattle.Send(1, "Alien_Cruiser", 2, 600);
        for (var i = 0; i < 15; i++)
        {
            LaneBattle.Run(1);
            // This line needs a ship whose weapon is a WeaponNormal and a bullet manager with a
            // child named List; otherwise it throws.
            Console.WriteLine($"{ship.unit.position} {ship.unit.curHp} {ship.m_AttackTargetUnit} {enemy.unit.position} {enemy.unit.curHp} {ship.attackDistance} sh {ship.unit.shield?.curHp} {enemy.unit.shield?.curHp} w {ship._weapon!._fireMode} {ship._weapon.fireRateBuffed} fp {ship._weapon._firePoints.Count} {ship._weapon._unitTargetFinder?.GetTarget()} {ship._weapon.bulletType} {ship._weapon.isActiveAndEnabled} {(ship._weapon as WeaponNormal)!._fireCDTimer} {ship.unit.hideFlagBattleEnable} b {BulletManager.manager!.sceneObject.children.First(c=>c.name=="List")!.children.Count} {string.Join(",", BulletManager.manager!.sceneObject.children.First(c=>c.name=="List")!.children.Take(2).Select(c=>c.name + c.position+c.layer))} unit {enemy.unit.sceneObject.layer} {enemy.unit.sceneObject.tag} {enemy.unit.shield?.sceneObject.tag}");
        }
    }
}
