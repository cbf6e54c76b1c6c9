/*
 * Watches the computer opponent through the number of its units on each lane, which CountByLane
 * reads from the battle's lists. Each test starts with BeginPoor, so the lanes are empty and the
 * opponent has to wait for the points that the test hands it. All tests but the one about the lane
 * in danger then put a new QX3PlayerAI with chosen preferences in place. The running times matter,
 * since several checks sit on both sides of the moment at which it acts.
 */
namespace ClientTests;

/// <summary>What the computer opponent sends, and when.</summary>
public class OpponentTests
{
    private static QX2PlayerBuilding enemy => MissionBattle.main.enemy1Building;

    private static int[] CountByLane(int player = 1) => [.. QXBattle.chlUnits![player].Select(lane => lane.Count)];

    /// <summary>Begins without points and without their recovery, and lets the first waves pass.</summary>
    private static void BeginPoor()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.Run(3.5f);
        Assert.Equal([0, 0, 0], CountByLane());
    }

    [Fact]
    public void ACalmOpponentOpensWithAShipOrTwoOnEachLane()
    {
        BeginPoor();
        enemy.point = 30;
        MissionBattle.main.enemyAi = new QX3PlayerAI(enemy, null, new AIPreference { rushLevel = 0 });
        MissionBattle.Run(1.5f);
        // The first ships come between 1.5 and 2.9 seconds after the new AI takes over.
        Assert.Equal([0, 0, 0], CountByLane());
        MissionBattle.Run(1.4f);
        Assert.All(CountByLane(), count => Assert.InRange(count, 1, 2));
    }

    [Fact]
    public void AMassAttackWaitsForPointsEvenWhereNoneComeBack()
    {
        BeginPoor();
        MissionBattle.main.enemyAi = new QX3PlayerAI(enemy, null, new AIPreference { cheatLevel = -1, rushLevel = 0 });
        MissionBattle.Run(4);
        enemy.point = 3;
        MissionBattle.Run(16);
        // For 20 seconds, the last 16 with 3 points in hand, nothing is sent; with 10 points the
        // attack goes down a single lane.
        Assert.Equal(0, CountByLane().Sum());
        enemy.point = 10;
        MissionBattle.Run(2.5f);
        Assert.Single(CountByLane(), count => count > 0);
    }

    [Fact]
    public void TheLaneInDangerGetsHelp()
    {
        BeginPoor();
        for (var i = 0; i < 5; i++) LaneBattle.Send(0, "Human_Cruiser", 2, 1600, QXUnitAI.Stop);
        enemy.point = 12;
        MissionBattle.Run(1.5f);
        var lanes = CountByLane();
        Assert.Equal((0, 0), (lanes[0], lanes[1]));
        Assert.True(lanes[2] > 1);
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void ABonusComesFromTimeToTime(int cheatLevel, bool comes)
    {
        BeginPoor();
        // The mission's own waves would be taken for the bonus.
        QXBattle.monoInstance!.StopRoutines();
        MissionBattle.main.enemyAi = new QX3PlayerAI(enemy, null, new AIPreference { cheatLevel = cheatLevel, rushLevel = -1 });
        MissionBattle.Run(25);
        Assert.Equal(0, CountByLane().Sum());
        MissionBattle.Run(15);
        Assert.Equal(comes, CountByLane().Sum() > 0);
    }

    [Fact]
    public void ItCastsWhereItsEnemyIsStrongest()
    {
        BeginPoor();
        var main = MissionBattle.main;
        var bomb = (BaseSkill)SkillFactory.Create(new SkillInfo("BaseBigBomb", new VirtualPartProperty(1, 0), 0, 0, -1, ""),
            main.baseHulls[1].midBase, null, false)!;
        bomb.playerId = 1;
        var casts = new List<int>();
        bomb.onCastNotify += skill => casts.Add(skill.castChannel);
        main.enemyAi = new QX3PlayerAI(enemy, bomb, new AIPreference { cheatLevel = -1 });
        for (var lane = 0; lane < 3; lane++)
        {
            for (var i = 0; i < 10; i++) LaneBattle.Send(1, "Alien_Cruiser", lane, 1500, QXUnitAI.Stop);
            // The opponent's own 10 ships are the same on each lane, so 13 against 10 in the
            // middle is what marks that lane as the strongest.
            for (var i = 0; i < (lane == 1 ? 13 : 10); i++) LaneBattle.Send(0, "Human_Cruiser", lane, -1500, QXUnitAI.Stop);
        }
        // Points equal to the price aren't enough, even for 25 seconds: one more is needed, and
        // after the cast that one is left.
        enemy.skillPoint = bomb.skillPoint;
        MissionBattle.Run(25);
        Assert.Empty(casts);
        enemy.skillPoint = bomb.skillPoint + 1;
        MissionBattle.Run(1.1f);
        Assert.Equal([1], casts);
        Assert.Equal(1, enemy.skillPoint);
    }
}
