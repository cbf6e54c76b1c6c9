/*
 * Checks the scripted target finders against hand-placed targets. The constructor starts a quiet
 * battle with one frigate at the origin; each test adds enemies, creates a finder by its script
 * name and must call OnNew before asking it for a target.
 */
namespace ClientTests;

/// <summary>The game's own scripts that choose targets.</summary>
public class ScriptedFinderTests
{
    private readonly SimpleUnit owner;

    public ScriptedFinderTests()
    {
        FiringRange.Begin();
        owner = (SimpleUnit)FiringRange.Dummy(0, 0, name: "Human_Frigate");
    }

    [Fact]
    public void AWeaponTurnsToTheWeakestEnemyInItsArcAndFindsNobodyOnceItIsDeleted()
    {
        _ = FiringRange.Dummy(1, -300);
        var weak = FiringRange.Dummy(1, -500, 300);
        // Has the fewest hit points of all but stands behind the gun, so choosing it would show
        // that the arc is ignored.
        var behind = FiringRange.Dummy(1, 300);
        (weak.curHp, behind.curHp) = (20, 10);
        var gun = new SceneObject("Gun");
        var finder = TargetFinders.ForWeapon("Lua_Weakest")!;
        finder.OnNew(owner, gun, owner.weapon!);
        Assert.Same(weak, finder.Find());
        Assert.True(FiringRange.RunUntil(() => finder.RotateToTarget(90), 1));
        // The target at (300, 500) lies about 31 degrees off straight ahead.
        Assert.Equal(Angle.Of(weak.position), gun.angle, 2f);

        var heading = 7f;
        Assert.Equal((false, 7), (finder.VirtualRotateToTarget(90, default, ref heading), heading));
        finder.OnDelete();
        Assert.Null(finder.GetTarget());
    }

    [Fact]
    public void ASkillGoesForTheThickOfTheEnemy()
    {
        FiringRange.Dummy(1, -250);
        var crowd = ((float[])[-200, 0, 200]).Select(x => FiringRange.Dummy(1, -700, x)).ToList();
        var finder = TargetFinders.ForSkill("Lua_Crowd", "MissileCrown")!;
        finder.OnNew(Skills.Skirmish.Give(owner, "MissileCrown"));
        // The middle ship has both neighbours within 200, the outer ones only one, and the nearer
        // enemy stands alone.
        var target = finder.Find(null);
        Assert.Same(crowd[1], target!.single);
        crowd[1].Die();
        Assert.False(finder.Check(target));
    }
}
