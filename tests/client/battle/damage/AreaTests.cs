/*
 * Places area attacks among solid test units and checks whom they strike and how often. The
 * constructor restarts the engine, loads the rules and then readies the bullets, whose manager the
 * areas refer to. Place builds an area once and hands it to Use, which starts a single use, so a
 * test can call Use again on a freed area as a pool would. Run then advances the frames in which
 * the strike falls.
 */
namespace ClientTests;

public class AreaTests
{
    private readonly TestUnit attacker;

    public AreaTests()
    {
        Engine.Restart();
        BattleRules.Load();
        BulletManager.Init();
        attacker = TestUnit.MakeSolid(0, "attacker", 0);
    }

    private T Place<T>(float radius) where T : AreaAttack, new()
    {
        var place = new SceneObject("Area");
        var area = place.Add<T>();
        area.OnNew(place.Add<Model>(), new InfoBullet(), 0);
        Use(area, radius);
        return area;
    }

    /// <summary>
    /// Everything that a new use needs is set again here, because the area may have been used
    /// before. OnNew belongs to the construction and isn't repeated.
    /// </summary>
    private void Use(AreaAttack area, float radius)
    {
        area.sceneObject.SetActive(true);
        area.sceneCounter = BulletManager.manager!.sceneCounter;
        area.OnInit(default, default, attacker, 0, new AttackInfo { attack = 10, damageType = DamageType.Real, aoeRadius = radius });
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Engine.Frame(0.05f);
    }

    [Fact]
    public void EachUnitIsStruckOnceAtItsShieldOrUnprotectedHull()
    {
        var shielded = TestUnit.MakeSolid(1, "shielded", 50, shieldRadius: 60);
        var sheltered = TestUnit.MakeSolid(1, "sheltered", 80);
        var bare = TestUnit.MakeSolid(1, "bare", -60);
        var far = TestUnit.MakeSolid(1, "far", 300);
        Place<AOE>(100);
        Run(4);
        // The shield loses the 10 in place of its hull. The sheltered unit is within the blast of
        // 100 too, but only 30 from the centre of that shield of radius 60, so it loses nothing.
        // The attacker stands in the middle unhurt.
        Assert.Equal((100, 90), (shielded.curHp, shielded.shield!.curHp));
        Assert.Equal([100, 90, 100, 100], new[] { sheltered, bare, far, attacker }.Select(unit => unit.curHp));
    }

    [Fact]
    public void AnAreaStrikesOnceInEachOfItsUses()
    {
        var target = TestUnit.MakeSolid(1, "target", 0);
        foreach (var place in new Func<AreaAttack>[] { () => Place<AOE>(50), () => Place<AOE2>(50) })
        {
            var area = place();
            var before = target.curHp;
            Run(8);
            Assert.True(area.isFree);
            Use(area, 50);
            Run(2);
            // The first use took 10, and two frames into the second nothing more has been lost.
            // The second strike falls in the next six: 100, 90, 90, 80 for the first kind of area.
            Assert.Equal((before - 10, false), (target.curHp, area.isFree));
            before = target.curHp;
            Run(6);
            Assert.Equal((before - 10, true), (target.curHp, area.isFree));
        }
    }
}
