/*
 * Loads a second player's lists from fleet descriptions and checks what each way of loading fills,
 * leaves null or logs. The constructor starts the test game first, because the expected values
 * come from the world data and the player it sets up. The last test then shows that entering a
 * battle empties one player's source list and spares the main player's.
 */
namespace ClientTests;

/// <summary>The sides of a battle, and where their lists come from.</summary>
public class ParticipantTests
{
    private readonly PlayerData other = new();

    public ParticipantTests() => TestGame.Start();

    [Fact]
    public void AnotherPlayerHasListsOfHisOwnFromTheServersDescription()
    {
        // A null description leaves the lists null and logs the message that the last line of this
        // test expects.
        other.LoadCruiseFleetPVP(null);
        Assert.Null(other.parts);
        other.LoadCruiseFleetPVP(Offline.starter);
        Assert.Equal((PlayerType.RealPlayer, 1, 3), (other.playerType, other.playerId, other.faction));
        Assert.Equal(QXWorldData.units.allUnitNames, other.units!.allUnitNames);
        // This second load also clears the units that the first one set. The custom units hold the
        // same ids in a separate object.
        other.LoadP5v5FleetPVP(Offline.starter);
        Assert.Null(other.units);
        Assert.NotSame(QXWorldData.customUnits, other.customUnits);
        Assert.Equal(QXWorldData.customUnits.unitIdList, other.customUnits!.unitIdList);
        TestLog.Expect("pvp == null");
    }

    [Fact]
    public void AComputerFleetKeepsItsSlotsEvenWhereOneIsEmpty()
    {
        other.LoadCruiseFleetPVE(
            new()
            {
                faction = 2,
                unitItems = [new() { unit = "Alien_Cruiser", count = 3, level = 4 }, new(), new() { prefabUnit = "Patrol", count = 1 }]
            }, 2);
        // The empty slot stays as a count of 0, so counts keep their places beside the slots. It
        // is also logged.
        Assert.Equal([3, 0, 1], other.cruiseFleets!.Get(1)!.counts);
        // Only the slot with a unit name gives an entry here; the prefab goes to a list of its
        // own.
        Assert.Equal((2, 4), (other.faction, Assert.Single(other.units!.allUnits).level));
        Assert.NotNull(other.prefabUnits!.Get("Patrol"));
        TestLog.Expect("prefabUnit and unitItems[i].unit is empty");
    }

    [Fact]
    public void ABattleDropsAllCataloguesButThePlayersOwn()
    {
        other.LoadPlayer(Offline.starter);
        other.LoadSourceList();
        QXWorldData.player.LoadSourceList();
        Assert.NotEmpty(other.sourceList!.allUnits);
        MissionBattle.Enter(1);
        Assert.Empty(other.sourceList.allUnits);
        Assert.NotEmpty(QXWorldData.player.sourceMainPlayerList!.allUnits);
    }
}
