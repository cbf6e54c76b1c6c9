/*
 * Lets ships and turrets fight in a lane battle and checks their targets, places and commands.
 * LaneBattle.Begin runs before each test; the player's ships drive towards higher y, the enemy's
 * the other way. LaneBattle.Send gives a ship its lane, place and first command, where Stop makes
 * a motionless target, and LaneBattle.Run steps the time. Hit points are raised where a unit must
 * outlast the test, and set to 0 to kill it at a chosen moment.
 */
namespace ClientTests;

/// <summary>Ships and turrets fight by themselves, with the game's own tables.</summary>
public class UnitAITests
{
    public UnitAITests() => LaneBattle.Begin();

    [Fact]
    public void AShipDrivesInAndFightsWhatItMeetsOnItsLane()
    {
        var ship = LaneBattle.Send(0, "Human_Cruiser", 2, -1700, QXUnitAI.QXEnter);
        Assert.Equal((UnitState.Borning, true), (ship.unit.state, ship.isEntered));
        LaneBattle.Run(2);
        Assert.Equal((UnitState.Valid, QXUnitAI.QXMove), (ship.unit.state, ship.PeekCmd()));
        // The enemy on the next lane would be met first, at -400, but must be left alone; the one
        // on the ship's own lane is moved 250 sideways, so the ship has to turn to face it.
        var (enemy, other) = (LaneBattle.Send(1, "Alien_Cruiser", 2, 0), LaneBattle.Send(1, "Alien_Cruiser", 1, -400, QXUnitAI.Stop));
        enemy.unit.sceneObject.position += new Vector3(250, 0);
        LaneBattle.Run(6);
        var (place, way) = (ship.unit.position, enemy.unit.position - ship.unit.position);
        Assert.Same(enemy.unit, ship.attackTargetUnit);
        // Measured between centres, so up to both radii may come on top of the attack distance.
        Assert.InRange(way.length, ship.attackDistance, ship.attackDistance + ship.unit.boundRadius + enemy.unit.boundRadius);
        Assert.InRange(KestDir2D.Angle(way, ship.unit.rotateZ), 0, 1);
        enemy.unit.hp = enemy.unit.curHp = 100;
        LaneBattle.Run(8);
        Assert.Equal((true, true), (enemy.unit.isDie, other.unit.isAlive));
        Assert.True(ship.unit.position.y > place.y + 100);
    }

    [Fact]
    public void ABaseFallsOnceItsTurretHas()
    {
        var ship = LaneBattle.Send(0, "Human_BattleShip", 0, 900);
        ship.unit.hp = ship.unit.curHp = 1_000_000;
        LaneBattle.Run(8);
        var turret = LaneBattle.Turret(1, 0);
        var stop = ship.unit.position.y;
        Assert.Same(turret, ship.attackTargetUnit);
        // While the turret stands the hull takes no damage; the base becomes a target after that.
        Assert.Equal(LaneBattle.hulls[1].hp, LaneBattle.hulls[1].curHp);
        turret.curHp = 0;
        LaneBattle.Run(15);
        Assert.Same(LaneBattle.hulls[1].GetBase(0), ship.attackTargetUnit);
        Assert.True(ship.unit.position.y > stop);
        Assert.True(LaneBattle.hulls[1].curHp < LaneBattle.hulls[1].hp);
    }

    [Fact]
    public void ATurretLetsGoOfWhatHasPassedIt()
    {
        var turret = LaneBattle.Turret(1, 0);
        var y = turret.sceneObject.position.y;
        // The enemy's turrets look towards lower y, so what stands at y + 100 has passed this one,
        // and what stands at y - 1500 is still out of reach.
        var (passed, far) = (LaneBattle.Send(0, "Human_Fighter", 0, y + 100, QXUnitAI.Stop),
            LaneBattle.Send(0, "Human_Fighter", 0, y - 1500, QXUnitAI.Stop));
        LaneBattle.Run(1);
        Assert.Null(turret.targetLocked);
        far.unit.sceneObject.position = new Vector3(-800, y - 300);
        LaneBattle.Run(1);
        Assert.Same(far.unit, turret.targetLocked);
        LaneBattle.Run(5);
        Assert.Equal((true, passed.unit.hp), (far.unit.curHp < far.unit.hp, passed.unit.curHp));
        QXBattle.StopGame();
        LaneBattle.Run(0.1f);
        Assert.Equal(FireControl.Release, turret.weapon!._fireMode);
    }

    [Fact]
    public void ATargetIsKeptWhileItIsInReach()
    {
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 0, QXUnitAI.Hold);
        var first = LaneBattle.Send(1, "Alien_Fighter", 1, 400, QXUnitAI.Stop);
        LaneBattle.Run(0.5f);
        var nearer = LaneBattle.Send(1, "Alien_Fighter", 1, 200, QXUnitAI.Stop);
        LaneBattle.Run(0.5f);
        Assert.Same(first.unit, ship.attackTargetUnit);
        // Out of reach at 1200, the first loses to the other at 200, which was ignored while the
        // first, at 400, could be hit.
        first.unit.sceneObject.position += new Vector3(0, 800);
        LaneBattle.Run(0.5f);
        Assert.Same(nearer.unit, ship.attackTargetUnit);
        nearer.unit.sceneObject.position += new Vector3(0, 800);
        LaneBattle.Run(0.5f);
        Assert.Null(ship.attackTargetUnit);
    }

    [Fact]
    public void AFreeAttackHuntsShipsAndLeavesTheBaseAlone()
    {
        var enemy = LaneBattle.Send(1, "Alien_Cruiser", 1, -1000, QXUnitAI.Stop).unit;
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 300, QXUnitAI.FreeAttack);
        enemy.hp = enemy.curHp = 1_000_000;
        LaneBattle.Run(8);
        var place = ship.unit.position;
        Assert.InRange(place.y - enemy.position.y - enemy.boundRadius - ship.unit.boundRadius, ship.attackDistance - 15,
            ship.attackDistance);
        Assert.Same(enemy, ship.unit.targetLocked);
        enemy.curHp = 0;
        LaneBattle.Run(3);
        Assert.Equal((place, true), (ship.unit.position, ship.attackTargetUnit == null));
    }

    [Fact]
    public void AShipThatCantDriveInPassesThroughWhatHoldsItUp()
    {
        // Thirteen ships, 75 apart from x -450 to 450, wall off the lane in front of the newcomer.
        for (var x = -450; x <= 450; x += 75)
            LaneBattle.Send(0, "Human_Cruiser", 1, -1750, QXUnitAI.Stop).unit.ResetPosition(new Vector3(x, -1750), 0);
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, -1950, QXUnitAI.QXEnter);
        LaneBattle.Run(4.9f);
        Assert.Equal((false, true), (ship.isEntered, ship.unit.position.y < -1750));
        LaneBattle.Run(3);
        Assert.Equal((true, true), (ship.isEntered, ship.unit.mainFrame!.IsBlockEnable()));
    }

    [Fact]
    public void ACruiseBeginsFastAndSlowsToTheShipsOwnSpeed()
    {
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, -1700, QXUnitAI.Stop);
        ship.ClearCmd();
        ship.PushCmd(QXUnitAI.QXCruiseEnter, new Vector3(0, 1200), 0);
        LaneBattle.Run(2.9f);
        Assert.Equal(QXUnitAI.QXCruiseEnter, ship.PeekCmd());
        // This way in 2.9 seconds means about 330 to 410 a second.
        Assert.InRange(ship.unit.position.y + 1700, 950, 1200);
        LaneBattle.Run(0.7f);
        // The special bonus must be back at 0 when the command ends, or the ship would stay faster
        // than its kind.
        Assert.Equal((QXUnitAI.InvalidCmd, 0), (ship.PeekCmd(), ship.unit.engine.moveSpeedBuffAddSpecial));
    }

    [Fact]
    public void ABossFromThePoolIsCountedOnceWhateverSteersIt()
    {
        var first = LaneBattle.Send(1, "Alien_Boss1", 1, 1000, QXUnitAI.Stop).unit;
        first.ForceFree();
        // The freed unit comes back from the pool as the same object under another AI, and counts
        // as a second boss: two created, one alive, one dead.
        Assert.Same(first, LaneBattle.Send(1, "Alien_Boss1", 1, 1000, QXUnitAI.Stop, "QXUnitAI_Boss4a").unit);
        LaneBattle.Run(0.1f);
        var count = QXBattle.statistics!;
        Assert.Equal((2, 1, 1), (count.enemy1BossCreated, count.enemy1BossAlive, count.enemy1BossDead));
        first.ForceFree();
        Assert.Equal((0, 2), (count.enemy1BossAlive, count.enemy1BossDead));
    }

    [Fact]
    public void TwoCrowdsMeetWithoutStackingOrTrembling()
    {
        string[] kinds = ["Fighter", "Cruiser", "SmallTank", "Bomber", "Cruiser", "BattleShip"];
        var ships = new List<Unit>();
        for (var i = 0; i < 80; i++)
        {
            var player = i % 2;
            // Halving i gives both players the same kind in turn: 0 and 1 are Fighters, 10 and 11
            // BattleShips, 12 and 13 Fighters again.
            var ship = LaneBattle.Send(player, (player == 0 ? "Human_" : "Alien_") + kinds[i / 2 % kinds.Length], 1, 0).unit;
            ship.ResetPosition(new Vector3(EngineRandom.Range(-280, 280), player == 0 ? -1700 : 1700), player * 180);
            ship.hp = ship.curHp = 1_000_000;
            ships.Add(ship);
            LaneBattle.Run(0.2f);
        }
        LaneBattle.Run(12);
        // The net way over 30 frames is divided by the sum of the ways per frame: 1 is straight
        // driving, while a ship that shakes back and forth by 2 a frame adds 60 below and almost
        // nothing above.
        var (start, driven) = (ships.ConvertAll(ship => ship.position), 0f);
        for (var frames = 0; frames < 30; frames++)
        {
            var before = ships.ConvertAll(ship => ship.position);
            LaneBattle.Run(LaneBattle.frame);
            driven += ships.Zip(before, (ship, place) => (ship.position - place).length).Sum();
        }
        // Who trembles drives far and gets nowhere.
        Assert.InRange(ships.Zip(start, (ship, place) => (ship.position - place).length).Sum() / driven, 0.85f, 1);
        // A gap of 1 means half the sum of both radii, so for radii of 40 and 60 the centres are
        // 50 apart. The closest pair must lie between 0.8 and 1.1; the upper end proves that the
        // ships really got crowded.
        var gaps =
            from a in ships from b in ships where a != b select (a.position - b.position).length / ((a.boundRadius + b.boundRadius) / 2);
        Assert.InRange(gaps.Min(), 0.8f, 1.1f);
    }

    [Fact]
    public void ACrowdStaysOnItsLane()
    {
        var ships = new List<QXUnitAI>();
        for (var i = 0; i < 30; i++)
        {
            ships.Add(LaneBattle.Send(0, "Human_Fighter", 1, -1700, QXUnitAI.QXEnter));
            ships[i].unit.hp = ships[i].unit.curHp = 1_000_000;
            ships[i].unit.ResetPosition(new Vector3(EngineRandom.Range(-250, 250), -1700), 0);
            LaneBattle.Run(0.3f);
        }
        LaneBattle.Run(20);
        // At least one ship must get 200 or more from the middle, so the crowd does spread, and
        // none beyond 410.
        Assert.InRange(ships.Max(ship => MathF.Abs(ship.unit.position.x)), 200, 410);
        Assert.InRange(ships.Count(ship => ship.attackTargetUnit != null), 6, 30);
    }
}
