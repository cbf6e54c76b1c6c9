/*
 * Starts mission 1 with empty slots and checks that the player's own ship and his home guard take
 * the field. Both tests let the battle run before they act and again before they look, because
 * what they ask for appears as the battle goes on.
 */
namespace ClientTests;

/// <summary>What the player owns at the start does its work in a battle.</summary>
public class OwnFleetTests
{
    private static QX2PlayerBuilding own => MissionBattle.main.player0Building;

    [Fact]
    public void TheShipOfHisOwnDesignFights()
    {
        MissionBattle.Begin(1, slots: "");
        MissionBattle.Run(6);
        own.CreateCustomUnit(1, 0);
        MissionBattle.Run(10);
        var ship = own._currentCustomUnit!;
        // The message argument is evaluated even when the check passes, so this line also takes
        // the logged errors out of TestLog.
        Assert.True(ship != null && !ship!.partError && ship.isAlive, string.Join('\n', TestLog.TakeErrors()));
        Assert.Equal(9, ship!.allParts.Count());
        Assert.True(ship.score > 0 && ship.hp > 0 && ship.shield != null);
    }

    [Fact]
    public void TheHomeGuardComes()
    {
        MissionBattle.Begin(1, slots: "");
        var info = new SkillInfo("BaseDefence", new VirtualPartProperty(3, 0), 0, 0, -1, "");
        var skill = (BaseSkill)SkillFactory.Create(info, MissionBattle.main.baseHulls[0].midBase,
            MissionBattle.main.baseHulls[0].midBasePart, true)!;
        MissionBattle.Run(25);
        // The channel must be set before the cast: it is the second index under which the summoned
        // units are looked up in chlUnits below.
        skill.castChannel = 2;
        Assert.True(skill.Cast());
        MissionBattle.Run(2);
        Assert.Equal(["Human_SmallTank", "Human_SmallTank"], QXBattle.chlUnits![0][2].Select(ai => ai.unit.unitName));
    }
}
