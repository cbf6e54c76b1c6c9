/*
 * Checks an enemy base that has one pool of hit points behind three lanes, each with a turret
 * before it. The constructor sets up the part tables and the battle scene before it creates the
 * base. Tests damage lanes or turrets directly through Hit and run frames by hand, since falling
 * and the opening of a lane show only in a later frame.
 */
namespace ClientTests;

/// <summary>A base stands on three lanes, shares its hit points and is guarded by turrets.</summary>
public class BaseHullTests
{
    private readonly List<int> fallen = [];
    private readonly BaseHull hull;

    public BaseHullTests()
    {
        PartTables.Begin();
        Common.InitScene(GameState.Battle, "Battle");
        var player = new PlayerData { playerType = PlayerType.Computer, playerId = 1, faction = 1 };
        hull = new SceneObject("Base").Add<BaseHull>();
        hull.Init(player, "Human_Base", 1, 0, "Human_TurretNormal", 1, 0);
        // The callback is static, so each test puts its own list in place of the one before.
        BaseHull.onDestroyed = fallen.Add;
    }

    private static void Hit(Unit unit, int damage)
    {
        var pick = new TargetPick { ownUnit = unit, unit = unit };
        // Dodging is ignored, so the hit can't miss and the damage comes out as a fixed number.
        unit.TakeDamage(null, pick, default, new AttackInfo
        {
            damageType = DamageType.Real,
            attack = damage,
            dodgeIgnore = true
        }, false, damage, false, null);
    }

    [Fact]
    public void ItRisesOntoItsLanes()
    {
        // The middle part begins 500 behind its place and needs the five seconds below to get
        // there.
        Assert.Equal((new Vector3(0, 2000), 2500f), (hull.sceneObject.position, hull.midBase.sceneObject.position.y));
        for (var i = 0; i < 50; i++) Engine.Frame(0.1f);
        Assert.Equal([(-800f, 2000f), (0, 2000), (800, 2000)],
            hull.unitBase.Select(lane => (lane.sceneObject.position.x, lane.sceneObject.position.y)));
    }

    [Fact]
    public void ItFallsOnceWithAllItsLanes()
    {
        Hit(hull.unitBase[0], hull.hp - 10);
        Assert.Equal(10, hull.curHp);
        // The hit is taken from the hull's pool; the lane's own points stay full, so they don't
        // tell how the base is doing. The last 10 can therefore be taken through another lane.
        Assert.Equal(hull.hp, hull.unitBase[0].curHp);
        Hit(hull.unitBase[2], 10);
        Engine.Frame(0.1f);
        Engine.Frame(0.1f);
        Assert.True(hull.unitBase[1].destroyed);
        Assert.Equal([1], fallen);
        // Destroying it a second time must not report the fall again.
        hull.SetDestroy();
        Engine.Frame(0.1f);
        Assert.Single(fallen);
    }

    [Fact]
    public void ALaneCanBeHitOnceItsTurretIsGone()
    {
        var lane = hull.unitBase[0];
        Assert.False(lane.regionCollider!.enabled);
        Engine.Frame(0.1f);
        // The turret still stands, so a frame alone doesn't open the lane.
        Assert.False(lane.regionCollider.enabled);
        lane.turret!.Die();
        Engine.Frame(0.1f);
        Assert.True(lane.regionCollider.enabled);
    }

    [Theory]
    [InlineData(0, false, 1000)]
    [InlineData(4, true, 100)]
    [InlineData(20, true, 5)]
    public void ALockedTurretTakesAShare(int missionId, bool isLocked, int damage)
    {
        (ConfigBattleCalc._.ShieldDamageByDownPercent.value, ConfigBattleCalc._.ShieldDamageBySuperDownMissionId.value) = (10, 5);
        hull.LockTurretShield(isLocked, missionId);
        var turret = hull.unitBase[1].turret!;
        // 5000 points let the turret outlive the full 1000 of the unlocked case. Mission 4 lies
        // below the configured 5 and takes the plain share, 10 percent of 1000; mission 20 lies
        // above it and takes only 5.
        turret.curHp = turret.hp = 5000;
        Hit(turret, 1000);
        Assert.Equal(damage, 5000 - turret.curHp);
    }
}
