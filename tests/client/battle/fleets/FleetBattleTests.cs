/*
 * Plays whole battles between fleets of the ladder and checks who wins, where ships begin and when
 * a fleet counts as beaten. FleetBattle sets up the battle, MissionBattle.Run lets it go on, and
 * the static state of QXBattle and UnitManager gives the result. In that state the player is 0,
 * the enemy is 1, and a winner of -1 means that nothing is decided. The last test needs no battle
 * and checks only the layout of a group.
 */
namespace ClientTests;

/// <summary>The battles of a cruise and of five against five.</summary>
public class FleetBattleTests
{
    [Theory]
    [InlineData(true, 9, 2, 0)]
    [InlineData(true, 2, 9, 1)]
    [InlineData(false, 9, 2, 0)]
    [InlineData(false, 2, 9, 1)]
    public void TheStrongerFleetWinsBeforeTheTimeIsUp(bool onCruise, int ownRung, int enemyRung, int winner)
    {
        if (onCruise) FleetBattle.Cruise(ownRung, enemyRung);
        else FleetBattle.P5v5(ownRung, enemyRung);
        // Stops a second before the limit. When time runs out the enemy wins, so a later stop
        // could pass for a true victory of side 1.
        MissionBattle.Run(QXBattle.gameTime - 1);
        Assert.Equal(winner, QXBattle.winner);
    }

    [Fact]
    public void ShipsOfTheBackRowsReachEachOther()
    {
        FleetBattle.P5v5(9, 2, fleet => fleet.Set("c", Json.Array([0, 0, 0, 1])));
        MissionBattle.Run(QXBattle.gameTime - 1);
        Assert.Equal(0, QXBattle.winner);
    }

    [Fact]
    public void TheLastFlagshipsOfACruiseFightEachOtherWithAllTheirGuns()
    {
        FleetBattle.Cruise(28, 28);
        MissionBattle.Run(QXBattle.gameTime - 1);
        // The fleets are equal, so either may win; the test only rules out -1, a fight that never
        // ends.
        Assert.InRange(QXBattle.winner, 0, 1);
    }

    /// <summary>Its target doesn't come to it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShipWithNothingButATorchGoesNearEnough(bool onCruise)
    {
        if (onCruise) FleetBattle.Cruise(2, 2);
        else FleetBattle.P5v5(2, 2);
        MissionBattle.Run(5);
        var target = UnitManager.allUnits.First(unit => unit.playerId == 1);
        // ToArray makes a copy first, because units that die may leave the list while it is being
        // walked.
        foreach (var other in UnitManager.allUnits.Where(unit => unit != target).ToArray()) other.Die();
        // The new AI replaces the one that would steer the target, so only the ship can close the
        // gap of 1500 between them.
        QXBattle.AddUnit(target, QXUnitAI.Create(target, nameof(QXUnitAI_Stone)));
        target.ResetPosition(new Vector3(0, 500), 180);
        // With a million points on both sides neither dies before the torch has had its chance.
        target.hp = target.curHp = 1_000_000;
        var watch = HitWatch.On(target);

        var design = QXWorldData.customUnits.Get(1)!;
        var torch = PartRandom.CreatePart_DefaultQPI("Torch")!;
        QXWorldData.parts.AddInList(torch);
        // The saved design is emptied and given the torch alone, so no gun of longer range can
        // score the hit.
        design.slots.Clear();
        design.slots.Add(new() { name = "Gun1", id = torch.id });
        var start = new Vector3(0, -1000);
        var ship = onCruise
            ? QXBattleCruiseMain.instance!.CreateCustomUnit(0, 0, design.id, start)!
            : QXBattleP5v5Main.instance!.CreateCustomUnit(0, 0, design.id, start, arraySlotIndex: 1)!;
        ship.hp = ship.curHp = 1_000_000;
        Assert.True(FiringRange.RunUntil(() => watch.hits.Any(hit => hit.attacker == ship), 40), $"{ship.position} {target.position}");
    }

    [Fact]
    public void EachFleetOfACruiseBeginsOnItsOwnHalf()
    {
        FleetBattle.Cruise(9, 9);
        MissionBattle.Run(2);
        // Distinct leaves one pair for each side only if all its ships are on the same half; a
        // single stray would add a third pair.
        var halves = UnitManager.allUnits.Select(unit => (unit.playerId, isLower: unit.position.y < 0)).Distinct().Order();
        Assert.Equal([(0, true), (1, false)], halves);
    }

    [Fact]
    public void AFleetWhoseShipsAreStillToAppearHasNotLost()
    {
        var late = new QXCruiseFleetPVEInfo { nameKey = "" };
        for (var slot = 0; slot < 5; slot++) late.unitItems.Add(new() { unit = "Alien_Cruiser", count = 1 });
        FleetBattle.Cruise(2, QXCruiseMode.Normal, enemy =>
        {
            enemy.LoadCruiseFleetPVE(late, (int)QXCruiseMode.Normal);
            // Empties the first of five slots, so four ships are expected.
            enemy.cruiseFleets!.Get(1)!.units[0] = "";
        });
        MissionBattle.Run(2.25f);
        Assert.Equal((-1, 4), (QXBattle.winner, QXBattle.chlUnits![1][0].Count));
    }

    [Fact]
    public void TimeIsAgainstTheAttacker()
    {
        FleetBattle.P5v5(4, 4);
        // Puts the clock at its end, so the equal fleets have no time to decide it by fighting.
        QXBattle.gameTimer = QXBattle.gameTime;
        MissionBattle.Run(1);
        Assert.Equal(1, QXBattle.winner);
    }

    [Theory]
    [InlineData(0, new int[0])]
    [InlineData(1, new[] { 1 })]
    [InlineData(5, new[] { 2, 1, 2 })]
    [InlineData(41, new[] { 6, 7, 6, 7, 6, 7, 6 })]
    public void AGroupStandsInRowsFromTheFront(int count, int[] rows)
    {
        var places = QXCruisePlayerBuilding.CreateArrayPosition(faceUp: true, count, 600);
        Assert.Equal(rows, places.GroupBy(place => place.y).OrderByDescending(row => row.Key).Select(row => row.Count()));
        // The group is centred on the origin, so a size of 600 allows 300 to each side.
        Assert.All(places, place => Assert.InRange(Math.Max(Math.Abs(place.x), Math.Abs(place.y)), 0, 300));
    }
}
