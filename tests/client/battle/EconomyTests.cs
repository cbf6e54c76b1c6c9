/*
 * Checks how build points and skill points are spent, recovered and earned in a mission. The
 * constructor begins a battle in which the automatic builder has no slots, then sets player 0 to 6
 * points and 10 skill points with recovery off, so that a change comes from the step under test.
 * Tests that need recovery turn it on again, use a building of their own, or read the recovery
 * speed. The helpers own and ships read the static battle state anew at each use.
 */
namespace ClientTests;

/// <summary>How the sides of a lane battle get and spend their points.</summary>
public class EconomyTests
{
    private const int fighter = 0;
    private const int cruiser = 1;
    private static QX2PlayerBuilding own => MissionBattle.main.player0Building;

    public EconomyTests()
    {
        MissionBattle.Begin(1, slots: "");
        own.point = 6;
        own.skillPoint = 10;
        own.disableRecover = true;
    }

    private static int ships => QXBattle.chlUnits![0].Sum(lane => lane.Count);

    [Fact]
    public void ShipsArePaidWhenTheyAreOrderedAndComeOneAfterAnother()
    {
        Assert.Equal(2, own.unitBuildPoint[cruiser]);
        // Tuple items are evaluated from left to right: 6 points at 2 each allow three cruisers,
        // and then one is bought, leaving 4 points.
        Assert.Equal((3, 1), (own.MaxBuildCount(cruiser), own.CreateUnit(cruiser, 0, 1, 0)));
        Assert.Equal(5, own.CreateUnit(cruiser, 0, 5, 0));
        // The order for five returned 5, but the 4 points left pay for two. One of them is out
        // already and the other follows within 0.3 s, which makes three ships in all. The fighter
        // is ordered last in the tuple, when there are no points left.
        Assert.Equal((0, 2, 0), (own.point, ships, own.CreateUnit(fighter, 0, 1, 0)));
        MissionBattle.Run(0.3f);
        Assert.Equal(3, ships);
    }

    [Fact]
    public void AShipPaidWithSkillPointsHoldsThemBackWhileItLives()
    {
        own.unitBuildSkillPoint[cruiser] = 5;
        own.unitLimitCount[cruiser] = 1;
        own.unitLimitCounterList[cruiser] = new KestLinkedList<Unit?>();
        own.CreateUnit(cruiser, 1, 1, 0);
        Assert.Equal((6, 5, 5, true), (own.point, own.skillPoint, own.skillPointHold, own.IsLimit(cruiser)));
        (own.disableRecover, own.skillRecoverSpeed) = (false, 1000);
        MissionBattle.Run(0.2f);
        // At this speed the store is full at once. Full means 30 less the 5 held back for the
        // living ship; its death releases them, and the store fills to 30.
        Assert.Equal(25, own.skillPoint);
        QXBattle.chlUnits![0][1].First!.Value.unit.Die();
        MissionBattle.Run(0.3f);
        Assert.Equal((30, 0, false), (own.skillPoint, own.skillPointHold, own.IsLimit(cruiser)));
    }

    /// <summary>
    /// At 0.7 points a second, 1.4 s earn 0.98 and so no whole point, while 1.5 s earn 1.05. The
    /// fast row stops at 30, which is 24 above the start. In the last row the side's own boss is
    /// alive, so the factor 0.5 turns 4.1 s into 2.05 points.
    /// </summary>
    [Theory]
    [InlineData(0, 0.7f, 1.4f, 0)]
    [InlineData(0, 0.7f, 1.5f, 1)]
    [InlineData(0, 1000, 1, 24)]
    [InlineData(1, 1, 4.1f, 2)]
    public void PointsComeBackUpToALimitAndSlowerBesideAnOwnBoss(int player, float speed, float seconds, int gained)
    {
        var side = new QX2PlayerBuilding();
        side.Init(player, 6, speed, 0, 0, null, 0.5f);
        QXBattle.statistics!.enemy1BossAlive = player;
        // The small margin absorbs the rounding error of the summed steps, so 1.4 s are 42 steps
        // and not 43.
        for (var passed = 0f; passed < seconds - 0.01f; passed += 1 / 30f)
        {
            Engine.Frame(1 / 30f);
            side.Update();
        }
        Assert.Equal(6 + gained, side.point);
    }

    /// <summary>
    /// The reward needs the player's turret, tech level 1 and a counter at 2. Changing any one of
    /// these, as the other rows do, leaves the points as they were.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2, 2, 1)]
    [InlineData(0, 1, 3, 0, 0)]
    [InlineData(0, 0, 2, 0, 0)]
    [InlineData(1, 1, 2, 0, 0)]
    public void WithTheirTechThePlayersTurretsEarnPointsForKills(int player, int tech, int due, int points, int skillPoints)
    {
        var turret = QXBattle.GetBaseTurret(player, 0)!;
        turret.techLevelGotten = true;
        turret.techLevel = tech;
        SimpleUnitTurret.skillPoinGetCounter = due;
        turret.OnKillEnemy(MissionBattle.main.CreateUnit(1 - player, own.unitInfos[cruiser]!, 0, 0, false, 0, true)!);
        Assert.Equal((6 + points, 10 + skillPoints), (own.point, own.skillPoint));
    }

    [Fact]
    public void ACrowdSlowsTheRecoveryDownOnlyWhileItIsThere()
    {
        const float supplies = 0.2f;
        var usual = own.fullRecoverSpeed;
        own.buffRecoverSpeedAdd = supplies;
        // LossWith gives the speed missing from the usual one plus the supplies. One ship over the
        // threshold costs PointDownPercent of the base speed, without the supplies counted in.
        Assert.Equal(own.recoverSpeed * ConfigMisc._.PointDownPercent / 100, LossWith(ConfigMisc._.UnitCountToPointDown + 1), 0.0001f);
        Assert.Equal(0.4f, LossWith(100), 0.0001f);
        // ToList copies the ships first, so lanes that change as ships die can't disturb the loop.
        foreach (var ai in QXBattle.chlUnits![0].SelectMany(lane => lane).ToList()) ai.unit.Die();
        Assert.Equal(0, LossWith(0), 0.0001f);

        float LossWith(int crowd)
        {
            while (ships < crowd) MissionBattle.main.CreateUnit(0, own.unitInfos[cruiser]!, ships % 3, 0, false, 0, true);
            MissionBattle.Run(0.5f);
            return usual + supplies - own.fullRecoverSpeed;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerIsToldOnceWhatACrowdDoes(bool isCutOff)
    {
        QXWorldData.userState.tutorial.Clear();
        QXWorldData.userState.tutorial.Add(TutorialStateName.Mission1Tutorial);
        for (var i = 0; i < ConfigMisc._.UnitCountToPointDown + 1; i++)
            MissionBattle.main.CreateUnit(0, own.unitInfos[cruiser]!, i % 3, 0, false, 0, true);
        // Without the world data the notice must still appear, and just once although the crowd
        // stays for a whole second. The error logged on the way is expected below.
        if (isCutOff) QXWorldData.Clear();
        MissionBattle.Run(1);
        var notices = KestMsgScrollManager.inst!.sceneObject.GetAllInChildren<Text>().Select(notice => notice.text);
        Assert.Single(notices, "Over 12 ships: build points come back more slowly");
        if (isCutOff) TestLog.Expect("GameClient error");
    }
}
