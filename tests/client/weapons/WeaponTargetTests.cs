/*
 * Checks which enemy a weapon picks, by distance, arc, kind and size of ship. The constructor
 * builds one armed unit with a reach of 500 and a slot open all round, and binds the finder to it.
 * Tests then place enemies with Enemy, and ask with Find, which first lets battle time pass so
 * that an earlier choice can be given up. Killing a unit means setting its curHp to 0.
 */
namespace ClientTests;

public class WeaponTargetTests
{
    private readonly Slot slot;
    private readonly NormalShooter weapon;
    private readonly WTFinder_Normal finder = new();

    public WeaponTargetTests()
    {
        Engine.Restart();
        Common.gameState = GameState.Battle;
        UnitManager.Init();
        var unit = TestUnit.Make(0);
        slot = unit.sceneObject.Add<Slot>();
        // A full circle, so direction shuts out nobody until a test narrows the slot.
        slot.range = 360;
        weapon = unit.sceneObject.Add<NormalShooter>();
        weapon._myUnit = unit;
        weapon._slot = slot;
        weapon._part = unit.sceneObject.Add<Part>();
        weapon.fireDistance = 500;
        weapon._weaponInfo = new WeaponInfo();
        finder.OnNew(unit, unit.sceneObject, weapon);
        Engine.Frame(0.1f);
    }

    private static TestUnit Enemy(string name, float x, float y, UnitType type = UnitType.Ship, UnitSize size = UnitSize.Small)
    {
        var unit = TestUnit.Make(1, name, x, y);
        (unit.unitType, unit.unitSize) = (type, size);
        // Puts the unit in the list of side 1, the side opposed to the weapon's unit on side 0;
        // the script search reads UnitManager.allUnits, which its own test fills.
        UnitManager.GetUnits(1).AddLast(unit);
        Engine.Frame(0.01f);
        return unit;
    }

    /// <summary>The target after the time in which it would keep the present one.</summary>
    private string? Find()
    {
        for (var i = 0; i < 4; i++) Engine.Frame(0.1f);
        return finder.Find()?.unitName;
    }

    [Fact]
    public void ScriptsFindTheNearestInTheirArcAndTheLeastTurn()
    {
        var (aside, ahead) = (Enemy("aside", 100, 100), Enemy("ahead", 10, 400));
        foreach (var enemy in new[] { aside, ahead, Enemy("behind", 0, -50), Enemy("too far", 0, 600) })
            UnitManager.allUnits.AddLast(enemy);
        (Unit?, Unit?) Search(Unit? locked)
        {
            TargetFinderHelper.FindTarget(weapon.sceneObject, weapon._myUnit!, 500, locked, out var target, out var leastTurn, 120);
            return (target, leastTurn);
        }

        // Without a lock, "aside" is nearest at about 141, and "ahead" needs the least turn.
        // "behind" is nearer still at 50 but outside the arc, and "too far" is beyond 500. With a
        // locked unit only one of the two places is filled, with that unit.
        Assert.Equal([(aside, ahead), (ahead, null), (null, aside)], [Search(null), Search(ahead), Search(aside)]);
    }

    [Fact]
    public void TheNearestInFrontComesFirst()
    {
        Enemy("behind", 10, -100);
        Assert.Equal("behind", Find());
        Enemy("farther", 0, 400);
        Assert.Equal("behind", Find());
        // The present target has to die before the next choice: until then "behind", about 100
        // away, wins over "farther" at 400. Afterwards "ahead" at about 304 is the nearest within
        // reach.
        finder.GetTarget()!.curHp = 0;
        Enemy("ahead", 50, 300);
        Enemy("too far", 0, 600);
        Assert.Equal("ahead", Find());
    }

    [Fact]
    public void NothingOutsideItsArcIsATarget()
    {
        (slot.range, slot.rotate) = (90, 90);
        // The slot now looks towards negative x: "ahead" is 90 degrees off its middle, "left" only
        // about 11.
        Enemy("ahead", 0, 100);
        Assert.Null(Find());
        Enemy("left", -100, 20);
        Assert.Equal("left", Find());
    }

    [Fact]
    public void StructuresWaitUntilThereIsNoShip()
    {
        var turret = Enemy("turret", 0, 100, UnitType.Building);
        Assert.Equal("turret", Find());
        // The ship is four times as far away as the turret and still takes its place, so kind
        // counts before distance.
        var ship = Enemy("ship", 0, 400);
        Assert.Equal("ship", Find());
        ship.curHp = 0;
        Assert.Equal("turret", Find());
        turret.curHp = 0;
        Assert.Null(Find());
    }

    [Fact]
    public void SlowWeaponsPreferHeavyShips()
    {
        // For a slow weapon size outweighs distance: the large ship at 400 replaces the small one
        // at 100.
        weapon._weaponInfo!.attackModeDesc = AttackModeDesc.Slow;
        Enemy("light", 0, 100);
        Assert.Equal("light", Find());
        Enemy("heavy", 0, 400, size: UnitSize.Large);
        Assert.Equal("heavy", Find());
    }

    [Fact]
    public void ALockedTargetIsTakenWhenItCanBeReached()
    {
        Assert.Null(finder.Set(Enemy("far", 0, 700)));
        var near = Enemy("near", 0, 200);
        Assert.Same(near, finder.Set(near));
        // Set answers with the target it already holds, although the other enemy is nearer and
        // within reach.
        Assert.Same(near, finder.Set(Enemy("other", 0, 100)));
    }
}
