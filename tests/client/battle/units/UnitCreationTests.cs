/*
 * Checks the ways in which units enter a lane battle: bought, sent in waves, summoned, designed by
 * the player or made ahead. Each test begins a quiet battle, calls the creating methods of main,
 * and then compares the returned unit with the lists of lanes and the statistics. Several tests
 * run the battle on afterwards, because a leftover order or a wrong count would show only later.
 * Errors that are expected must be taken from the test log.
 */
namespace ClientTests;

/// <summary>How units come into a lane battle, and what happens to those that can't.</summary>
public class UnitCreationTests
{
    private static readonly DataGenericUnit cruiser = new("Alien_Cruiser", 1, 0);

    /// <summary>
    /// A property and not a field, so it gives the battle that the test has just begun.
    /// </summary>
    private static QX2BattleMain main => MissionBattle.main;

    [Fact]
    public void TheEnemyHasALimitThatBossesAndOrdersPass()
    {
        MissionBattle.BeginQuiet();
        // At a limit of 2 one cruiser leaves no points for a second purchase. It counts as a
        // single head, though, so one more may be sent in a wave before that is full too.
        ConfigMisc._.BattleQXEnemyMaxPoint.value = 2;
        bool Bought(int player, DataGenericUnit unit, bool must = false) => main.CreateUnit(player, unit, 0, 0, false, 0, must) != null;
        bool Sent() => main.CreateUnitME(1, cruiser, 0, 0, 0, false) != null;

        // Purchases are measured by points, waves by heads.
        Assert.Equal([true, false, true, false], [Bought(1, cruiser), Bought(1, cruiser), Sent(), Sent()]);
        // The limit is passed by an order that must be carried out and by a boss, and it doesn't
        // bind player 0.
        Assert.Equal([true, true, true], [Bought(1, cruiser, must: true), Bought(1, new("Alien_Boss1", 1, 0)), Bought(0, cruiser)]);
    }

    [Fact]
    public void DamagedRecordsLeaveNothingOnTheFieldAndTheBattleGoesOn()
    {
        MissionBattle.BeginQuiet(mission =>
        {
            mission.baseInfo.unitName = "Lost";
            mission.turret = "Lost";
            mission.skill = "Lost";
        });
        var lost = new DataGenericUnit("Lost", 1, 0);
        Assert.Null(main.CreateUnit(1, lost, 0, 0, false, 0, true));
        Assert.Null(main.CreatePrefabUnit(1, lost, 0, 0, 0));
        Assert.Null(main.CreateCustomUnit(0, 999, 0, 0, 0));
        Assert.Null(QXBattle.CreateUnitSummon(QXBattle.GetBase(1)!, "Lost", default, 0));
        // Takes the expected complaints out of the log before the battle runs on.
        TestLog.TakeErrors();
        MissionBattle.Run(3);
        // No half-made unit remains, and the base stands although its own records name things that
        // don't exist.
        Assert.Equal((0, -1, true), (UnitManager.allUnits.Count, QXBattle.winner, QXBattle.GetBase(1)!.isAlive));
    }

    [Fact]
    public void ListenersThatFailDontConfuseTheCount()
    {
        MissionBattle.BeginQuiet();
        QXBattle.onUnitCreated = QXBattle.onUnitDie = (_, _, _) => throw new InvalidOperationException("a listener fails");
        var ship = main.CreateUnit(1, cruiser, 0, 0, false, 0, true)!;
        Assert.Equal((1, 1), (QXBattle.chlUnits![1][0].Count, QXBattle.statistics!.enemy1Alive));
        ship.Die();
        // One error comes from the creation and one from the death; both counts are still kept
        // right.
        Assert.Equal((0, 0, 2), (QXBattle.chlUnits[1][0].Count, QXBattle.statistics.enemy1NoBossPoint, TestLog.TakeErrors().Length));
    }

    [Fact]
    public void AShipThatIsUsedAgainAtOnceHasNeitherItsOldLaneNorItsOldOrders()
    {
        MissionBattle.BeginQuiet();
        var ship = main.CreateUnitSpecialPosition(1, cruiser, 0, 0, 0, delayEnter: 2)!;
        ship.ForceFree();
        // Assert.Same proves that the freed object itself was given out again, which is the case
        // where old state could survive.
        Assert.Same(ship, main.CreateUnitSpecialPosition(1, cruiser, 2, 800, 1900, delayEnter: 9));
        // Three seconds is past the first delay of 2 but short of the new one of 9. A leftover
        // order would have moved the ship from 1900 by now.
        MissionBattle.Run(3);
        Assert.Equal([0, 0, 1], QXBattle.chlUnits![1].Select(lane => lane.Count));
        Assert.Equal(1900, ship.position.y);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AShipWhosePlaceIsTakenAppearsBehindTheOtherIfThereIsRoom(int player)
    {
        MissionBattle.BeginQuiet();
        var giant = new DataGenericUnit("Alien_BattleShip_Elite", 1, 0);
        var (first, second) = (Send(), Send());
        Assert.Equal(first.position.x, second.position.x);
        // Absolute values serve both players, whose sides lie at opposite signs of y: farther from
        // the middle means farther back.
        Assert.True(Math.Abs(second.position.y) - Math.Abs(first.position.y) > first.boundRadius);
        // With two giants in the lane there is no room left behind, so the third gets the first
        // one's place.
        Assert.Equal(first.position, Send().position);

        Unit Send() => main.CreateUnit(player, giant, 1, offsetY: 0, center: true, offsetX: 0, mustCreate: true)!;
    }

    [Fact]
    public void ShipsBesideEachOtherAndBeforeTheLineAppearWhereTheyAreMeantTo()
    {
        MissionBattle.BeginQuiet();
        // The query is lazy: the four ships are created one by one while Assert.Equal reads it, so
        // each later one meets those already there.
        var row = new[] { -60, 60, -180, 180 }.Select(x => main.CreateUnitME(1, cruiser, 1, x, 0, true)!.position.y);
        Assert.Equal([1725, 1725, 1725, 1725], row);

        LaneBattle.Send(0, "Human_Cruiser", 1, -1300, QXUnitAI.Stop);
        var field = main.CreateUnit(0, new("Human_DefenceField", 1, 0), 1, offsetY: -400, center: true, offsetX: 0, mustCreate: true)!;
        // It appears at the very height where the cruiser already stands in this lane, and isn't
        // moved back.
        Assert.Equal(-1300, field.position.y);
    }

    [Fact]
    public void ShipsOfOwnDesignComeOneAtATimeWithAPauseBeforeEach()
    {
        MissionBattle.BeginQuiet();
        var own = main.player0Building;
        own.SetCustomUnit([0, own.customUnitList[0]]);
        var waiting = own.customUnitList.Count;
        int SentAfter(float seconds)
        {
            MissionBattle.Run(seconds);
            own.CreateCustomUnit(1, 0);
            // Counts all ships sent since the start, not just those of this call.
            return waiting - own.customUnitList.Count;
        }

        // The first needs more than 4 seconds. After six more the second still waits, because the
        // first is alive.
        Assert.Equal([0, 1, 1], [SentAfter(4), SentAfter(1.5f), SentAfter(6)]);
        own._currentCustomUnit!.Die();
        // The pause counts from the death on: 8 seconds aren't enough, 8.5 are.
        Assert.Equal([1, 2], [SentAfter(8), SentAfter(0.5f)]);
    }

    [Fact]
    public void ATeleportDuringATeleportIsIgnored()
    {
        MissionBattle.BeginQuiet();
        var ship = LaneBattle.Send(0, "Human_Cruiser", 1, 0, QXUnitAI.Stop).unit;
        var size = ship.sceneObject.localScale.x;
        ship.Teleport(new Vector3(0, 500), Vector3.up);
        // Stops in the middle of the first jump, when the ship's size may be changed; the size
        // noted before must be back at the end.
        MissionBattle.Run(0.45f);
        ship.Teleport(new Vector3(0, -500), Vector3.up);
        MissionBattle.Run(1.5f);
        Assert.Equal((500, size, false), (ship.position.y, ship.sceneObject.localScale.x, ship.inTelport));
    }

    [Fact]
    public void ReinforcementsAreMadeAheadOneAtATime()
    {
        MissionBattle.BeginQuiet();
        var making = main.StartRoutine(main.PrecreateTalenetTechReinforceUnits(new("Human_Medic", "Human_Cruiser", 1)));
        var seen = "";
        // Adds the first letter after the prefix in each frame, M for the medic and C for the
        // cruiser. Assert.Single fails if both exist at once or none does.
        for (; !making.isDone; Engine.Frame(0.1f)) seen += Assert.Single(UnitManager.allUnits).unitName["Human_".Length];
        // Each was there for three frames, then gone again, and neither was counted as created for
        // the player.
        Assert.Equal(("MMMCCC", 0, 0), (seen, UnitManager.allUnits.Count, QXBattle.statistics!.player0Created));
    }
}
