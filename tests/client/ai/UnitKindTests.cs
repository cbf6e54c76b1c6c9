/*
 * Checks what sets single AI classes apart: how far they drive, whether they fire, and special
 * acts such as jumps, repairs or wear. The constructor begins a new lane battle for each test.
 * Send places a ship of the player under a named AI class, by default on a Human_Cruiser, so that
 * differences come from the class and not from the hull; LaneBattle.Run then moves time on. A
 * weapon counts as silent while its fire mode is Release.
 */
namespace ClientTests;

/// <summary>The special ways of single unit kinds.</summary>
public class UnitKindTests
{
    public UnitKindTests() => LaneBattle.Begin();

    /// <summary>A ship of the player in the middle lane, steered by this class.</summary>
    private static QXUnitAI Send(string ai, float y, string ship = "Human_Cruiser")
    {
        var made = LaneBattle.Send(0, ship, 1, y, QXUnitAI.QXMove, ai);
        // A class name that can't be used gives a plain AI and a warning, so the type is checked
        // lest a test pass with the wrong class.
        Assert.Equal(ai, made.GetType().Name);
        return made;
    }

    /// <summary>How far each comes in 8 seconds when an enemy waits close by from the start, and whether it fires.</summary>
    [Theory]
    [InlineData("QXUnitAI", 0, true)]
    [InlineData("QXUnitAI_Boss", 300, false)]
    [InlineData("QXUnitAI_BossAttack", 300, true)]
    [InlineData("QXUnitAI_BossAttackTarget", 300, true)]
    [InlineData("QXUnitAI_BossSmallAttackTarget", 600, true)]
    [InlineData("QXUnitAI_Boss3a", 300, true)]
    [InlineData("QXUnitAI_Boss4a", 300, true)]
    [InlineData("QXUnitAI_CarrierBoss", 300, true)]
    [InlineData("QXUnitAI_NoAttack", 0, false)]
    [InlineData("QXUnitAI_Stone", 0, false)]
    [InlineData("QXUnitAI_Guard", 0, false)]
    [InlineData("QXUnitAI_Super", 100, false)]
    [InlineData("QXUnitAI_Light", 0, true)]
    public void EachKindMeetsAnEnemyInItsWay(string ai, float way, bool fires)
    {
        LaneBattle.Send(1, "Alien_Frigate", 1, -1150, QXUnitAI.Stop).unit.hp = 1_000_000;
        var ship = Send(ai, -1700);
        LaneBattle.Run(8);
        // The way is counted up from -1700, with 1 below and 15 above allowed: 300 means a stop
        // between -1401 and -1385, and 0 that the ship stays about where it was.
        Assert.InRange(ship.unit.position.y, -1700 + way - 1, -1700 + way + 15);
        Assert.Equal(fires, ship._weapon!._fireMode != FireControl.Release);
    }

    [Theory]
    [InlineData("QXUnitAI_Boss2a", -300)]
    [InlineData("QXUnitAI_Boss3a", 125)]
    [InlineData("QXUnitAI_Boss4a", -300)]
    public void SomeBossesHoldALine(string ai, float y)
    {
        var boss = Send(ai, -1000);
        LaneBattle.Run(12);
        Assert.InRange(boss.unit.position.y, y - 1, y + 15);
        // Counted as a boss of enemy1 although the ship was sent for player 0.
        Assert.Equal(1, QXBattle.statistics!.enemy1BossAlive);
        boss.unit.ForceFree();
        Assert.Equal((0, 1), (QXBattle.statistics.enemy1BossAlive, QXBattle.statistics.enemy1BossDead));
    }

    [Fact]
    public void AGuardDoesntRunAheadOfItsSide()
    {
        LaneBattle.Send(0, "Human_BattleShip", 1, -1600, QXUnitAI.Stop);
        var guard = Send("QXUnitAI_Guard", -1200);
        LaneBattle.Run(6);
        // The side's other ship stays at -1600, so the guard must be found between -1030 and -860,
        // at most 740 ahead of it.
        Assert.InRange(guard.unit.position.y, -1200 + 170, -1200 + 170 * 2);
    }

    [Fact]
    public void ARogueJumpsBehindTheLastEnemyOnce()
    {
        var first = LaneBattle.Send(1, "Alien_Cruiser", 1, 300, QXUnitAI.Stop);
        var last = LaneBattle.Send(1, "Alien_Cruiser", 1, 600, QXUnitAI.Stop);
        var rogue = Send("QXUnitAI_Rogue", -1500);
        LaneBattle.Run(1.5f);
        // Past the last enemy at 600, and over 2200 from its start after 1.5 seconds: it has
        // jumped.
        Assert.InRange(rogue.unit.position.y, 700, 760);
        LaneBattle.Run(2);
        Assert.Same(last.unit, rogue.attackTargetUnit);
        last.unit.curHp = 0;
        LaneBattle.Run(3);
        Assert.Same(first.unit, rogue.attackTargetUnit);
    }

    [Fact]
    public void OnlyTheFirstShotOfARogueIsAnAmbush()
    {
        var enemy = LaneBattle.Send(1, "Alien_Fighter", 1, 300, QXUnitAI.Stop).unit;
        enemy.hp = enemy.curHp = 100_000;
        Send("QXUnitAI_Rogue", -1500, "Human_Rogue");
        // Runs until the enemy's hit points change, for 90 frames at most, and then 0.2 seconds
        // more, so that hits close together count as one loss. If nothing hits, the result is 0
        // and the check below fails.
        int NextLoss()
        {
            var before = enemy.curHp;
            for (var i = 0; i < 90 && enemy.curHp == before; i++) LaneBattle.Run(LaneBattle.frame);
            LaneBattle.Run(0.2f);
            return before - enemy.curHp;
        }
        var (first, second, third) = (NextLoss(), NextLoss(), NextLoss());
        Assert.True(second > 0 && third > 0 && first > 2 * Math.Max(second, third), $"{first} {second} {third}");
    }

    [Fact]
    public void AFortressFightsUnfolded()
    {
        var fortress = Send("QXUnitAI_Fortress", -1000, "Human_BattleShip");
        LaneBattle.Run(1);
        Assert.True(fortress.unit.inMoving);
        var enemy = LaneBattle.Send(1, "Alien_Cruiser", 1, -500, QXUnitAI.Stop);
        LaneBattle.Run(1);
        // Taken a second after the enemy came, when the fortress already stands; from then on its
        // angle may change but not its y.
        var (y, angle) = (fortress.unit.position.y, fortress.unit.sceneObject.angle);
        LaneBattle.Run(0.5f);
        Assert.Equal(y, fortress.unit.position.y);
        Assert.NotEqual(angle, fortress.unit.sceneObject.angle);
        Assert.Same(enemy.unit, fortress.attackTargetUnit);
    }

    [Fact]
    public void AShootGuardWearsOut()
    {
        var guard = (QXUnitAI_ShootGuard)Send("QXUnitAI_ShootGuard", 0);
        guard.unit.hp = guard.unit.curHp = 1000;
        guard.InitShootGuard(10);
        LaneBattle.Run(5.1f);
        // 1000 hit points over 10 seconds are 100 a second. Exactly 500 are left after 5.1
        // seconds, so the loss comes in steps and not with each frame.
        Assert.Equal(500, guard.unit.curHp);
        LaneBattle.Run(5);
        Assert.False(guard.unit.isAlive);
    }

    [Fact]
    public void ATowerFightsWhatIsAheadAndItsBaseTellsItsDeath()
    {
        Unit Build(string name)
        {
            var made = UnitManager.CreateSimpleUnit(QXBattle.players![1], name, 1, 0, false);
            made.ResetPosition(default, 180);
            made.Valid();
            return made;
        }
        var tower = Build("Alien_Cruiser");
        var foot = Build("Alien_SmallTank");
        var deaths = 0;
        QXUnitAI.Create<QXUnitAI_Tower>(tower).Init(1, 1);
        QXUnitAI.Create<QXUnitAI_TowerBase>(foot).Init(1, 1, () => deaths++);
        // The tower faces 180 degrees, towards lower y, so this one at 200 is behind it and must
        // be passed over, though it is nearer than the one at -550.
        LaneBattle.Send(0, "Human_BattleShip", 1, 200, QXUnitAI.Stop);
        var ahead = LaneBattle.Send(0, "Human_BattleShip", 1, -550, QXUnitAI.Stop).unit;
        LaneBattle.Run(1);
        Assert.Same(ahead, tower.targetLocked);
        ahead.sceneObject.position = new Vector3(0, -1200);
        foot.curHp = 0;
        LaneBattle.Run(1);
        Assert.Equal((true, 1), (tower.targetLocked == null, deaths));
    }

    [Fact]
    public void AMedicMendsShieldsWhenThereIsNeed()
    {
        var (friend, far) = (LaneBattle.Send(0, "Human_Cruiser", 1, -1200, QXUnitAI.Stop).unit,
            LaneBattle.Send(0, "Human_Cruiser", 1, 600, QXUnitAI.Stop).unit);
        var medic = LaneBattle.Send(0, "Human_Medic", 1, -1300);
        var skill = (SkillMedicShield)medic.unit.skillList.Get("MedicShield")!;
        LaneBattle.Run(1);
        Assert.Equal(SkillState.Ready, skill.GetSkillState());
        foreach (var shield in new[] { friend.shield!, far.shield! })
        {
            shield.hp = 1000;
            shield.curHp = 100;
            // Keeps the shields from refilling by themselves, so a gain can come from the medic
            // alone.
            shield.rps = 0;
        }
        LaneBattle.Run(1);
        // The friend began 100 from the medic and the other 1900, so one gets the skill's amount
        // once and the other nothing.
        Assert.Equal((100 + skill.recover, 100), (friend.shield!.curHp, far.shield!.curHp));
        Assert.NotEqual(SkillState.Ready, skill.GetSkillState());
    }
}
