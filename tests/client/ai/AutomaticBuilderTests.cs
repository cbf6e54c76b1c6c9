/*
 * Starts a mission with chosen build slots and checks which ships appear for the player without
 * any order from the test. Begin turns recovery off on both sides and leaves the enemy without
 * points, so what a test puts into own.point is what the builder has to spend. MissionBattle.Run
 * then lets battle time pass, and Ships reads the result from the lane lists as pairs of lane and
 * unit name.
 */
namespace ClientTests;

/// <summary>What is built for the player while he lets it.</summary>
public class AutomaticBuilderTests
{
    private static QX2PlayerBuilding own => MissionBattle.main.player0Building;

    private static List<(int lane, string name)> Ships() =>
        [.. QXBattle.chlUnits![0].Index().SelectMany(lane => lane.Item.Select(ai => (lane.Index, ai.unit.unitName)))];

    private static void Begin(string slots, int point)
    {
        MissionBattle.Begin(1, slots: slots);
        (own.point, own.disableRecover) = (point, true);
        (MissionBattle.main.enemy1Building.point, MissionBattle.main.enemy1Building.disableRecover) = (0, true);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("2", "Human_SmallTank")]
    [InlineData("13", "Human_Bomber Human_Cruiser")]
    public void OnlyTheSlotsThatThePlayerHasMarkedAreBuilt(string slots, string expected)
    {
        Begin(slots, 30);
        for (var i = 0; i < 15; i++)
        {
            // Refilled before each of the 15 seconds, so a lack of points can't be the reason why
            // a ship is missing.
            own.point = 30;
            MissionBattle.Run(1);
        }
        Assert.Equal(expected, string.Join(' ', Ships().Select(ship => ship.name).Distinct().Order()));
    }

    [Fact]
    public void AWaveWaitsUntilItCanBePaid()
    {
        Begin("0123", 7);
        (own.unitBuildSkillPoint[0], own.skillPoint) = (4, 0);
        MissionBattle.main.playerAutoBuildAi!.InitSimpleUnit([true, true, true, true, false]);
        MissionBattle.Run(10);
        Assert.Empty(Ships());
        own.point = 30;
        MissionBattle.Run(1.1f);
        Assert.NotEmpty(Ships());
    }

    [Fact]
    public void WithNothingToSaveSkillPointsForSmallerWavesGoOut()
    {
        Begin("1", 5);
        MissionBattle.Run(15);
        // Both ships together cost 4 of the 5 points, and the 1 left over buys no third.
        Assert.Equal((2, 1), (Ships().Count, own.point));
    }

    [Fact]
    public void AllPointsGoToTheLaneInDanger()
    {
        Begin("123", 10);
        for (var i = 0; i < 10; i++) LaneBattle.Send(1, "Alien_Cruiser", 2, -1600, QXUnitAI.Stop);
        MissionBattle.Run(3);
        Assert.Equal([2], Ships().Select(ship => ship.lane).Distinct());
    }

    [Fact]
    public void FastShipsTakeEmptyLanes()
    {
        Begin("0", 0);
        MissionBattle.Run(19);
        own.point = 9;
        MissionBattle.Run(2.5f);
        Assert.Equal([(0, "Human_Fighter")], Ships().Distinct());
    }
}
