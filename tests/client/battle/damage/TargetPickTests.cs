/*
 * Checks how an attack settles on what it touches: a shield, a hull or nothing. One TargetPick is
 * filled again and again, by a ray, from a unit or from a collider hit, and the tests read its
 * fields after each call. Units stand on the y axis above the origin, so the expected points
 * follow from their place and radius.
 */
namespace ClientTests;

public class TargetPickTests
{
    private readonly TargetPick pick = new();

    public TargetPickTests()
    {
        Engine.Restart();
        BattleRules.Load();
    }

    [Fact]
    public void ARayFindsItsTargetBehindOthers()
    {
        TestUnit.MakeSolid(1, "near", 100, 50);
        var far = TestUnit.MakeSolid(1, "far", 300, 50);
        Assert.True(pick.PickAppointed(far, default, Vector3.up, 1000));
        Assert.Equal((far.shield, null, far), (pick.shield, pick.unit, pick.ownUnit));
        // The shield of radius 50 around y = 300 begins at 250. That is also why a ray of length
        // 200 fails below.
        Assert.Equal(250, pick.point.y, 0.01f);
        Assert.True(pick.PickAppointed_IgnoreShield(far, default, Vector3.up, 1000));
        Assert.Equal((null, far), (pick.shield, pick.unit));
        Assert.False(pick.PickAppointed(far, default, Vector3.up, 200));
        far.shield!.inRepiar = true;
        // With its shield in repair the far unit isn't found this way, although its hull lies in
        // range.
        Assert.False(pick.PickAppointed(far, default, Vector3.up, 1000));
    }

    [Fact]
    public void AUnitIsHitAtItsWorkingShieldAndElseAtItsHull()
    {
        var unit = TestUnit.MakeSolid(1, "unit", 100, 50);
        Assert.True(pick.From(unit, default, false, 1));
        Assert.Equal((unit.shield, new Vector2(0, 50), new Vector2(0, -1)), (pick.shield, pick.point, pick.normal));
        pick.ToUnit();
        Assert.Equal((null, unit), (pick.shield, pick.unit));
        Assert.True(pick.ToShield());
        unit.shield!.inRepiar = true;
        Assert.True(pick.From(unit, default, false, 1));
        // The hull is a circle of radius 10 around y = 100, so its edge is at 90; the expected
        // point lies one unit inside it.
        Assert.Equal((null, unit, new Vector2(0, 91)), (pick.shield, pick.unit, pick.point));
        Assert.True(pick.FromInner(unit));
        Assert.Equal((new Vector2(0, 100), Vector2.zero), (pick.point, pick.normal));
    }

    [Fact]
    public void ADeadUnitIsNoTargetButIsNamed()
    {
        var unit = TestUnit.MakeSolid(1, "unit", 100);
        unit.curHp = 0;
        var hit = new Hit(unit.sceneObject.Get<Collider>()!, new Vector2(0, 90), new Vector2(0, -1), 90);
        Assert.False(pick.From(hit));
        // The pick fails, but it still keeps the place of the hit and names the dead unit in
        // invalidUnit alone.
        Assert.Equal((unit, null, null, new Vector2(0, 90)), (pick.invalidUnit, pick.ownUnit, pick.unit, pick.point));
        unit.sceneObject.tag = "Flyer";
        pick.invalidUnit = null;
        Assert.False(pick.From(hit));
        Assert.False(pick.picked);
    }
}
