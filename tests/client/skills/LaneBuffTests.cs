/*
 * Tests two buffs on cruisers in a lane battle: an attack bonus for a captured lane and a speed
 * bonus that fades. Each test creates the buff by name and reads the resulting weapon or engine
 * value.
 */
namespace ClientTests;

/// <summary>The buffs that the lanes give to big ships.</summary>
public class LaneBuffTests
{
    public LaneBuffTests() => LaneBattle.Begin();

    private static Unit Send(int player, int lane = 1) => LaneBattle.Send(player, "Human_Cruiser", lane, 0, QXUnitAI.Stop).unit;

    /// <summary>
    /// The bonus is 15 percent, rounded up: 101 becomes 116.15 and then 117. The last two rows
    /// change the lane or the player and get nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 100, 115)]
    [InlineData(0, 1, 101, 117)]
    [InlineData(0, 0, 100, 100)]
    [InlineData(1, 1, 100, 100)]
    public void AHeldLaneRaisesTheAttackOfThoseOnIt(int player, int lane, int attack, int raised)
    {
        BuffQXBattleChannelCapture.capture[0, 1] = 2;
        var unit = (SimpleUnit)Send(player, lane);
        unit.weapon!.attackInfo!.attack = attack;
        Buff.CreateAndAdd(unit, null, "QXBattleChannelCapture", BuffGetMode.Unknown);
        Assert.Equal(raised, unit.weapon.attackInfoBuffed!.attack);
    }

    [Fact]
    public void ARushFadesAndEndsWithTheFirstShot()
    {
        var unit = (SimpleUnit)Send(0);
        unit.engine.moveSpeed = 300;
        Buff.CreateAndAdd(unit, null, "QXBattleSpeedUp2", BuffGetMode.Special);
        // The bonus is still full at 600 after 2.4 seconds and about half after 5; a shot then
        // removes both bonus and buff.
        LaneBattle.Run(2.4f);
        Assert.Equal(600, unit.engine.moveSpeedBuffAddEvent);
        LaneBattle.Run(2.6f);
        Assert.InRange(unit.engine.moveSpeedBuffAddEvent, 295, 310);
        unit.OnFire(unit.weapon!, false, true);
        Assert.Equal((0, 0), (unit.engine.moveSpeedBuffAddEvent, unit.buffList.buffs.Count));
    }

    [Fact]
    public void ARushDrivesAShipThatIsStillEnteringAndLeavesNothingBehind()
    {
        var unit = Send(1);
        (unit.state, unit.engine.moveSpeed) = (UnitState.Borning, 300);
        // The second round shows that a bonus left over from the first is not added to the new
        // one.
        for (var life = 0; life < 2; life++)
        {
            Buff.CreateAndAdd(unit, null, "QXBattleSpeedUp2", BuffGetMode.Special);
            Assert.Equal(300, unit.engine.moveSpeedBuffAddEvent);
            unit.buffList.Clear();
            Assert.Equal(0, unit.engine.moveSpeedBuffAddEvent);
        }
    }
}
