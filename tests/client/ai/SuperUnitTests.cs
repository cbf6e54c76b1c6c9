/*
 * Tests three AI classes for large ships: where they stop, when they turn, what they do with their
 * weapon and how they are counted as bosses. The constructor starts a lane battle, Enemy places a
 * motionless target with light defence, and LaneBattle.Run lets the ship act on its commands. Some
 * distances are measured between centres and others between hulls, so mind which one a number
 * belongs to.
 */
namespace ClientTests;

/// <summary>Large ships leave the fighting to their weapons; their AI only drives, stops and turns them.</summary>
public class SuperUnitTests
{
    public SuperUnitTests() => LaneBattle.Begin();

    private static Unit Enemy(int lane, float y)
    {
        var unit = LaneBattle.Send(1, "Alien_Cruiser", lane, y, QXUnitAI.Stop).unit;
        unit.defenceType = DefenceType.Light;
        return unit;
    }

    [Fact]
    public void ItTurnsAwayFromItsLaneOnlyLateInTheBattle()
    {
        for (var i = 0; i < 10; i++) Enemy(1, 1600);
        var target = Enemy(0, -1500);
        // This one stands nearer in y than the target, 400 against 500 away, and yet is passed
        // over as a Mini.
        Enemy(2, -1400).defenceType = DefenceType.Mini;
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, -1000, QXUnitAI.FreeAttack, "QXUnitAI_Super");
        LaneBattle.Run(2);
        Assert.Same(target, ship.attackTargetUnit);
        Assert.Equal((0, true), (ship.unit.position.x, ship.unit.position.y > -800));
        // Until now the ship drove up its lane although its target lies behind it; with the timer
        // at 46 it turns to face it.
        QXBattle.gameTimer = 46;
        LaneBattle.Run(6);
        var way = target.position - ship.unit.position;
        Assert.InRange(way.length, 850, 900);
        Assert.InRange(KestDir2D.Angle(way, ship.unit.rotateZ), 0, 1);
        Assert.Equal(FireControl.Release, ship._weapon!._fireMode);
    }

    [Theory]
    [InlineData(2, QXUnitAI.FreeAttack, 800)]
    [InlineData(3, QXUnitAI.QXMove, 1200)]
    public void InAFleetFightTheFrontRowGoesNearer(int slot, int command, float distance)
    {
        var target = Enemy(1, 200);
        var ship = (QXUnitAI_SuperP5v5)LaneBattle.Send(0, "Human_Cruiser", 1, -1000, QXUnitAI.QXMove, "QXUnitAI_SuperP5v5");
        ship.arraySlotIndex = slot;
        // Waits behind the QXMove from Send: slot 2 gets on to it and stops at 800, while slot 3
        // stays in QXMove at 1200.
        ship.PushCmd(QXUnitAI.FreeAttack, 0);
        LaneBattle.Run(5);
        Assert.Equal(command, ship.PeekCmd());
        Assert.InRange((target.position - ship.unit.position).length, distance - 15, distance);
    }

    [Fact]
    public void TheSimpleKindStopsForTheFirstEnemyAndNeverChases()
    {
        var first = Enemy(1, 600);
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, -1000, QXUnitAI.QXMove, "QXUnitAI_SuperSimple");
        LaneBattle.Run(4);
        var place = ship.unit.position;
        Assert.InRange(first.position.y - place.y - first.boundRadius - ship.unit.boundRadius, 1185, 1200);
        first.curHp = 0;
        var far = Enemy(0, 1500);
        // Without this the new command would wait behind the earlier QXMove.
        ship.ClearCmd();
        ship.PushCmd(QXUnitAI.FreeAttack, 0);
        LaneBattle.Run(2);
        Assert.Equal(place, ship.unit.position);
        Assert.InRange(KestDir2D.Angle(far.position - place, ship.unit.rotateZ), 0, 1);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void ThoseOfTheEnemyCountAsBosses(int player, int bosses)
    {
        var ship = LaneBattle.Send(player, "Human_Cruiser", 1, 0, QXUnitAI.Stop, "QXUnitAI_Super");
        Assert.Equal(bosses, QXBattle.statistics!.enemy1BossAlive);
        ship.unit.ForceFree();
        Assert.Equal((0, bosses), (QXBattle.statistics.enemy1BossAlive, QXBattle.statistics.enemy1BossDead));
    }
}
