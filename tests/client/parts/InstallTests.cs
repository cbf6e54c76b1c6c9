/*
 * Checks the rules for putting a part onto a player's ship: power, player level and the uniqueness
 * of rare parts. Each case starts with a fresh mission and a ship with ample power, and asks
 * Part.InstallCheck through Fits.
 */
namespace ClientTests;

/// <summary>Which parts the player may put onto a ship of his own.</summary>
public class InstallTests
{
    private readonly CustomUnit ship;

    public InstallTests()
    {
        MissionBattle.Begin(1, slots: "");
        ship = UnitManager.CreateCustomUnitNoReg(QXWorldData.player, 1, UnitHideFlag.Normal);
        ship.powerSupply = 10_000;
    }

    private static DataPart Gun(int quality = 1, int level = 1) => new() { id = 999, name = "Gun", quality = quality, level = level };
    private bool Fits(DataPart part, int powerInUse = 0) => Part.InstallCheck(part, ship, powerInUse, -1, -1);

    [Fact]
    public void APartNeedsPowerAndAPlayerOfItsLevel()
    {
        // The part's own cost is taken off too, so this load fills the supply exactly and one more
        // unit is refused.
        var spare = ship.powerSupply - ship.curPowerUsed - Gun().powerCost;
        Assert.Equal((true, false), (Fits(Gun(), spare), Fits(Gun(), spare + 1)));
        Assert.True(Fits(new DataPart { name = "Reactor", level = 1 }, powerInUse: 1_000_000));
        var level = QXWorldData.playerBase.level;
        Assert.Equal((true, false), (Fits(Gun(level: level)), Fits(Gun(level: level + 1))));
    }

    [Theory]
    [InlineData(PartQuality.Unique9, false, false)]
    [InlineData(PartQuality.Artifact7, false, true)]
    [InlineData(4, true, true)]
    public void TheRarestPartsComeOnceOnAShip(int quality, bool secondFits, bool staysWhenOpened)
    {
        // The ship must come with a Gun of its own, which is given the quality under test.
        var installed = ship.allParts.First(part => part.name == "Gun");
        installed.quality = quality;
        var second = Gun(quality);
        Assert.Equal((secondFits, staysWhenOpened), (Fits(second), Part.InstallCheck_WhenInit(second, ship)));
        // With the same id it counts as the installed part itself, not as a second one.
        second.id = installed.id;
        Assert.True(Fits(second));
    }
}
