/*
 * Tests units whose movement depends on another unit or on rules of their own, such as carrier
 * craft, satellites, drones, escorts, merchants, guards and walkers. FiringRange.Begin in the
 * constructor sets up the battle before each test, and Send and Dummy place the units. Summon
 * gives the first unit that a summoner's skill has made. The tests then let time pass and compare
 * positions, commands or callbacks, with positions taken relative to the leading unit where there
 * is one.
 */
namespace ClientTests;

/// <summary>Units that go by another one, or by a way of their own.</summary>
public class SummonedAITests
{
    public SummonedAITests() => FiringRange.Begin();

    /// <summary>
    /// The AI must be a QXUnitAI_Summoner with a skill, or the cast fails. Battle time runs on in
    /// here, for up to 10 seconds, so positions are to be read after this call.
    /// </summary>
    private static Unit Summon(QXUnitAI summoner)
    {
        var skill = ((QXUnitAI_Summoner)summoner).skill!;
        Assert.True(FiringRange.RunUntil(() => skill._units.Count > 0, 10));
        return skill._units.First!.Value;
    }

    [Fact]
    public void CraftDockWhenTheirCarrierHasNoTargetLeft()
    {
        var target = FiringRange.Dummy(1, -600);
        var carrier = (QXUnitAI_Summoner)FiringRange.Send(0, "Human_Carry", -1200);
        var craft = Summon(carrier);
        target.Die();
        // Docking takes the craft off the skill's list; its last position then shows that it
        // vanished at the carrier, and the lane list must hold the carrier alone.
        Assert.True(FiringRange.RunUntil(() => carrier.skill!._units.Count == 0, 12));
        Assert.InRange(Vector2.Distance(craft.position, carrier.unit.position), 0, carrier.unit.boundRadius + 30);
        Assert.Equal([carrier], QXBattle.chlUnits![0][carrier.channel]);
    }

    [Fact]
    public void ASatelliteSettlesOnItsCircle()
    {
        var flagship = FiringRange.Send(0, "Human_Boss1", -200);
        FiringRange.Dummy(1, -500);
        var satellite = Summon(flagship);
        MissionBattle.Run(3);
        Assert.Equal(flagship.unit.boundRadius * 1.5f, Vector2.Distance(satellite.position, flagship.unit.position), 5f);
    }

    [Fact]
    public void ADroneWithoutATargetDartsAheadWhereverItFaces()
    {
        QXBattle.isBattleQX = false;
        var drone = (QXUnitAI_MiniFighter)FiringRange.Send(0, "Human_Drone", 0);
        // Each whole degree is tried, so headings on both sides of the step from 359 to 0 are
        // covered; the drone may turn about 45 degrees off at most.
        for (var heading = 0; heading < 360; heading++)
        {
            drone.unit.ResetPosition(default, heading);
            drone.CalcPoint();
            Assert.InRange(KestDir2D.CalAngle(drone.sceneObject.up, heading), 0, 45.5f);
        }
    }

    [Fact]
    public void AnEscortLosesItsProtectionAfterItsFadeAndKeepsPace()
    {
        var boss = FiringRange.Send(1, "Alien_Boss2a", -1700);
        var escort = Summon(boss);
        // Taken as a distance from the boss, since both may drive on in the 6 seconds that follow.
        var offset = escort.position.y - boss.unit.position.y;
        Assert.True(escort.defenceBuffAdd >= 999999);
        MissionBattle.Run(6);
        Assert.Equal(0, escort.defenceBuffAdd);
        Assert.InRange(escort.position.y - boss.unit.position.y, offset - 130, offset + 130);
    }

    [Fact]
    public void AnAssassinRunsBelowTwoFifthsOfItsHitPointsUntilItIsHealed()
    {
        var ai = FiringRange.Send(0, "Human_Assassin", -1000);
        int CommandAt(int hitPoints)
        {
            (ai.unit.hp, ai.unit.curHp) = (1000, hitPoints);
            MissionBattle.Run(0.2f);
            return ai.PeekCmd();
        }
        // The calls run in this order on the same ship: 400 of 1000 is exactly two fifths and
        // still drives on, 399 starts the run, and 401 ends it again.
        Assert.Equal([QXUnitAI.QXMove, QXUnitAI_Assassin.SelfDestruction, QXUnitAI.QXMove],
            [CommandAt(400), CommandAt(399), CommandAt(401)]);
    }

    [Theory]
    [InlineData(false, "arrived")]
    [InlineData(true, "died")]
    public void AMerchantTellsOnceHowItsWayEnded(bool isKilled, string end)
    {
        var told = new List<string>();
        var ai = (QXUnitAI_Merchant)MissionBattle.main.CreateUnitOther(1, "Human_Merchant", 1, 0, typeof(QXUnitAI_Merchant))!;
        ai.SetMerchant(new Vector3(-200, 0), new Vector3(200, 50), () => told.Add("arrived"), () => told.Add("died"));
        MissionBattle.Run(1);
        // After one second it is still under way, so a death here must be told instead of the
        // arrival.
        if (isKilled) ai.unit.Die();
        MissionBattle.Run(6);
        Assert.Equal([end], told);
    }

    /// <summary>It drives on while it turns, and its speed grows with its level, so it seldom comes to a stop on the very point.</summary>
    [Fact]
    public void AnAssembledMerchantArrivesAtAnyLevel()
    {
        var arrived = new List<int>();
        var levels = Enumerable.Range(50, 8).ToList();
        foreach (var level in levels)
        {
            var ai = MissionBattle.main.CreatePrefabUnitOther(1, "Human_Mini", level, 0, typeof(QXUnitAI_MerchantPrefab));
            // The level also serves as the row, 1000 apart, so the eight merchants from 50 to 57
            // keep clear of one another.
            var (start, goal) = (new Vector3(-300, level * 1000), new Vector3(300, level * 1000));
            ((QXUnitAI_MerchantPrefab)ai!).SetMerchant(start, goal, () => arrived.Add(level), () => { });
        }
        MissionBattle.Run(8);
        Assert.Equal(levels, arrived.Order());
    }

    [Theory]
    [InlineData(false, true, false)]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    public void ALargeShipThatIsFarAheadWaitsOnlyIfItGuardsAndSomebodyFollows(bool guards, bool isFollowed, bool waits)
    {
        if (isFollowed) FiringRange.Dummy(0, -1600);
        var ship = FiringRange.Send(0, "Human_BattleShip", -900, aiName: nameof(QXUnitAI_Super)).unit;
        if (guards) Skills.Skirmish.Give((SimpleUnit)ship, "PartGuardModule");
        MissionBattle.Run(4);
        // Four seconds let the ship settle first; then even the smallest drive within one second
        // counts as not waiting, as the y values are compared exactly.
        var before = ship.position.y;
        MissionBattle.Run(1);
        Assert.Equal(waits, ship.position.y == before);
    }

    [Fact]
    public void APlacerSendsItsWalkersOnTheirWay()
    {
        Content.Open(("Walker.template", "Walker | RVO2DController radius=4 maxSpeed=60 | RVO2DPathAI"));
        var placer = Looks.Make<RVO2DAgentPlacer>("Placer | RVO2DAgentPlacer agents=3 prefab=Walker");
        MissionBattle.Run(4);
        Assert.Equal(3, placer.sceneObject.children.Count(walker => walker.position.x < -50));
    }

    [Fact]
    public void AWalkerGoesAroundWhatStandsInItsWay()
    {
        RVO2DController Agent(float x)
        {
            var agent = new SceneObject("Walker") { localPosition = new Vector3(x, 0) }.Add<RVO2DController>();
            (agent.radius, agent.maxSpeed) = (20, 60);
            return agent;
        }
        var (rock, walker) = (Agent(0), Agent(-100).sceneObject.Add<RVO2DPathAI>());
        MissionBattle.Run(0.1f);
        walker.SetTarget(new Vector3(100, 0));
        var nearest = float.MaxValue;
        Assert.True(FiringRange.RunUntil(() =>
        {
            nearest = MathF.Min(nearest, Vector2.Distance(walker.sceneObject.position, rock.sceneObject.position));
            return !walker.inMovig;
        }, 10));
        // Both agents have a radius of 20, so they touch at a distance of 40; 38 allows a slight
        // overlap, and 80 forbids a needlessly wide way around.
        Assert.InRange(nearest, 38, 80);
        Assert.InRange(Vector2.Distance(walker.sceneObject.position, walker.target), 0, 10);
    }
}
