/*
 * Tests how shots and effects fly, strike, end and return to their pools, using a few tiny tables
 * instead of the real content. The constructor opens those tables, loads them and sets up a battle
 * scene with one shooter at the origin. Fire then creates a shot by the name of its class, Enemy
 * places something to hit, and Run lets time pass. Most numbers follow from the shared attack: 30
 * damage against 100 hit points, and a speed of 200 over a distance of 100, which is half a second
 * of flight.
 */
namespace ClientTests;

/// <summary>Shots and effects from small tables, and how they are used again.</summary>
public class ShotsTests
{
    private readonly TestUnit shooter;
    private readonly AttackInfo attack = new() { attack = 30, damageType = DamageType.Real, bulletSpeed = 200, bulletDistance = 100 };

    public ShotsTests()
    {
        Engine.Restart();
        BattleRules.Load();
        // The tables must be open before the Init calls below, which read them. The Nothing table
        // names a controller that has no class, for the last test.
        Content.Open(
            ("Model/Bullet/Shot.template", "Shot tag=Flyer | CircleCollider radius=5 | TrailRenderer"),
            ("Model/Effect/Hit.template", "Hit | HitEffect2 core=&Core glow=&Core durationTime=0.3\n    Core | SpriteRenderer"),
            ("Data/Info/Model/Bullet/Shot.xml", "<Model><ModelBasic prefab='Bullet/Shot'/></Model>"),
            ("Data/Info/Bullet/Bullet.xml", Table("Bullet")), ("Data/Info/Bullet/Missile.xml", Table("Missile")),
            ("Data/Info/Bullet/BulletPenetrate.xml", Table("BulletPenetrate")), ("Data/Info/Bullet/Nothing.xml", Table("Nothing")),
            ("Data/Info/Bullet/AOE.xml", Table("AOE")), ("Data/Info/Bullet/MissilePositionAOE.xml", Table("MissilePositionAOE")),
            ("Data/Info/Bullet/MissileSecondary.xml",
                Table("MissileSecondary", "flyerTypeName='Bullet' attackCount='4' attack2scale='0.5'")),
            ("Data/Info/Bullet/BulletTrail.xml", Table("BulletTrail", "trailTime='0.5'")),
            ("Data/Define/EffectStyle/basic_default.xml", "<Style><Hit value='Effect/Hit'/><Silent value='NONE'/></Style>"));
        Assert.True(InfoModel.Init() && InfoBullet.Init() && DefineEffectStyle.Init(true));
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (1000, 1000);
        Common.InitScene(GameState.Battle, "test");
        attack.CalcF();
        shooter = TestUnit.Make(0);
    }

    /// <summary>
    /// Fire looks a shot up by its class name, so each table file must be called after the
    /// controller it names.
    /// </summary>
    private static string Table(string controller, string values = "") =>
        $"<Bullet><ModelRef name='Bullet/Shot'/><Controller name='{controller}'/><Param {values}/></Bullet>";

    private static void Run(float seconds)
    {
        // Stopping half a step early keeps float rounding from adding a frame: 0.4 s is 20 frames.
        for (var time = 0f; time < seconds - 0.01f; time += 0.02f) Engine.Frame(0.02f);
    }

    private T Fire<T>(Vector3 direction) where T : Bullet =>
        (T)BulletManager.CreateBullet(typeof(T).Name, direction, default, shooter, attack)!;

    private static TestUnit Enemy(float y, float radius = 10)
    {
        // A bare test unit gets the tag, the layer of player 1 and the collider that a ship would
        // have, so that shots can meet it.
        var unit = TestUnit.Make(1, y: y);
        (unit.sceneObject.tag, unit.sceneObject.layer) = ("Unit", LayerManager.GetLayer(1).unitLayer);
        unit.sceneObject.Add<CircleCollider>().radius = radius;
        return unit;
    }

    [Fact]
    public void AShotFliesItsWayAndIsUsedAgain()
    {
        var first = Fire<Bullet>(Vector3.up);
        Run(0.4f);
        Assert.Equal((80f, false), (MathF.Round(first.sceneObject.position.y), first.isFree));
        Run(0.2f);
        Assert.True(first.isFree);
        // The shot is free already. Were this second call to put it into the pool again, the two
        // shots fired below would be the same object.
        first.Free();

        var enemy = Enemy(-60);
        var second = Fire<Bullet>(-Vector3.up);
        Assert.Same(first, second);
        Assert.NotSame(second, Fire<Bullet>(Vector3.right));
        Run(0.4f);
        Assert.Equal((70, true), (enemy.curHp, second.isFree));
        // The reused shot ended near the enemy at -60, so a start at 0 shows that its position is
        // set anew.
        Assert.Equal(0, Fire<Bullet>(Vector3.up).sceneObject.position.y);
    }

    [Fact]
    public void OnlyPenetratingShotsReachTheSecondTarget()
    {
        var (near, far) = (Enemy(40), Enemy(80));
        Fire<Bullet>(Vector3.up);
        Run(0.6f);
        Assert.Equal((70, 100), (near.curHp, far.curHp));
        Fire<BulletPenetrate>(Vector3.up);
        Run(0.6f);
        // Damage adds up over both shots: the plain one took 30 from the near enemy only, the
        // penetrating one takes 30 from each.
        Assert.Equal((40, 70), (near.curHp, far.curHp));
    }

    [Theory]
    [InlineData(MissileType.Normal, false)]
    [InlineData(MissileType.Guide, false)]
    [InlineData(MissileType.Trace, true)]
    public void OnlyTracingMissilesTurnBackToTheirTarget(MissileType type, bool hits)
    {
        var enemy = Enemy(-60, radius: 30);
        attack.missileType = type;
        attack.targetLocked = enemy;
        attack.bulletRotateSpeed = 360;
        // 600 at a speed of 200 gives 3 s of flight, as long as the run below, so a tracing
        // missile has time to turn round to the enemy behind it.
        attack.bulletDistance = 600;
        Fire<Missile>(Vector3.up);
        Run(3);
        Assert.Equal(hits, enemy.curHp < 100);
    }

    [Fact]
    public void WhatComesFromAnEarlierBattleIsDestroyed()
    {
        // One shot lies in the pool and one is still in flight when the next battle begins; both
        // must go.
        var (landed, flying) = (Fire<Bullet>(Vector3.up), Fire<Bullet>(Vector3.right));
        landed.Free();
        var effect = EffectManager.CreateEffect("Hit", "", Style.Human, default, null, null)!;
        BulletManager.Init();
        EffectManager.Init();
        BulletManager.Clear();
        EffectManager.Clear();
        // The variables still hold references, so this relies on the == operator, which treats a
        // destroyed object as null. Assert.Null would look at the reference and fail.
        Assert.Equal([true, true, true], [landed == null, flying == null, effect == null]);
        Assert.NotNull(Fire<Bullet>(Vector3.up));
    }

    [Fact]
    public void EffectsEndByThemselvesAndAreUsedAgain()
    {
        Effect? Show(string type) => EffectManager.CreateEffect(type, "", Style.Human, new Vector3(5, 6), null, Color.red, null);
        var first = Show("Hit")!;
        // The effect lasts 0.3 s according to its template: still in use after 0.2, free after
        // 0.4.
        Run(0.2f);
        Assert.False(first.isFree);
        Run(0.2f);
        Assert.True(first.isFree);
        var second = Show("Hit")!;
        Assert.Same(first, second);
        // The effect was asked for at z 0 and stands at -1, while x and y are kept.
        Assert.Equal((new Vector3(5, 6, -1), false, true), (second.sceneObject.position, second.isFree, second.isActiveAndEnabled));
        second.Free();
        // Freeing twice must pool the effect only once, or the two calls of Show below would both
        // return it.
        second.Free();
        Assert.Same(second, Show("Hit"));
        Assert.NotSame(second, Show("Hit"));
        Assert.Null(Show("Silent"));
    }

    [Fact]
    public void AReusedEffectForgetsItsTimeAndItsOrder()
    {
        Effect Show() => EffectManager.CreateEffect("Hit", "", Style.Human, default, null, Color.red, null)!;
        var effect = Show();
        var (picture, hull) = (effect.sceneObject.GetInChildren<Renderer>()!, shooter.sceneObject.Add<SpriteRenderer>());
        // Changes everything that a later user could inherit: the sorting order, relative to the
        // hull, and both durations. After reuse all three must be 0 again.
        effect.SortOrder(hull, 5).SetDuration(2, 3);
        effect.Free();
        Assert.Same(effect, Show());
        Assert.Equal((0, 0, 0), (picture.sortingOrder, effect.effectPlayDurationTime, effect.actionRequireDuration));
    }

    [Fact]
    public void AShotWithATrailStaysUntilThatHasFaded()
    {
        var enemy = Enemy(40);
        for (var use = 1; use <= 2; use++)
        {
            var shot = Fire<BulletTrail>(Vector3.up);
            // The shot touches after about 25 units, as the radii of 10 and 5 shorten the way of
            // 40, so it hits near 0.13 s. With a trail of 0.5 s it is free near 0.63, between the
            // two checks at 0.5 and 0.8.
            Run(0.5f);
            Assert.Equal((100 - 30 * use, false), (enemy.curHp, shot.isFree));
            Run(0.3f);
            Assert.True(shot.isFree);
        }
    }

    [Fact]
    public void ASplittingMissileLeavesAnAreaAndARingOfShots()
    {
        var enemy = Enemy(40);
        (attack.aoeEffect, attack.aoeRadius) = ("AOE", 50);
        var missile = Fire<MissileSecondary>(Vector3.up);
        while (!missile.isFree) Run(0.02f);
        var shots = BulletManager.manager!.sceneObject.GetAllInChildren<Bullet>();
        // Adding 360 before the remainder turns negative angles into 0 to 360, so -90 reads as
        // 270. Four shots make steps of 90 degrees, and attack2scale halves their damage from 30
        // to 15.
        Assert.Equal([0, 90, 180, 270], shots.Select(shot => MathF.Round(Angle.Of(shot.direction) + 360) % 360));
        Assert.All(shots, shot => Assert.Equal(15, shot.attackInfo.attack));
        // The ring is removed so that the damage below can only come from the area, which strikes
        // later than the missile ends and with the full 30.
        foreach (var shot in shots) shot.Free();
        Assert.Equal(100, enemy.curHp);
        Run(0.3f);
        Assert.Equal(70, enemy.curHp);
    }

    [Fact]
    public void AMissileForAPlaceFliesThroughAllBeforeIt()
    {
        var (passed, meant) = (Enemy(30), Enemy(90));
        attack.aoeEffect = "AOE";
        attack.aoeRadius = 20;
        // The blast reaches from 70 to 110, and the enemy at 30 with its radius of 10 stays
        // outside, so only a direct hit on the way could hurt it.
        attack.positionDest = new Vector2(0, 90);
        Fire<MissilePositionAOE>(Vector3.up);
        Run(0.8f);
        Assert.Equal((100, 70), (passed.curHp, meant.curHp));
    }

    [Fact]
    public void WithoutItsClassAShotIsLeftOut() =>
        Assert.Null(BulletManager.CreateBullet("Nothing", Vector3.up, default, shooter, attack));
}
