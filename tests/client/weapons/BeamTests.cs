/*
 * Checks three weapons in a small battle: a healing beam, a piercing ray and a slow ball that
 * hurts what is around it. The constructor restarts the engine, supplies models and bullet tables
 * as text, opens a battle scene and places the owner at its centre. Tests add ships, fire through
 * BulletManager, advance time with Run and read hit points, which start at 100. Each bullet table
 * sets a reach of 300, which the distances in the tests are chosen around.
 */
namespace ClientTests;

public class BeamTests
{
    private readonly TestUnit owner;

    public BeamTests()
    {
        Engine.Restart();
        BattleRules.Load();
        Content.Open(
            ("Model/Bullet/Beam.template", "Beam | MeshRenderer"),
            ("Model/Bullet/Ball.template", "Ball | SpriteRenderer"),
            ("Data/Info/Model/Bullet/Beam.xml", "<Model><ModelBasic prefab='Bullet/Beam'/><Param width='40' hitEffect='NONE'/></Model>"),
            ("Data/Info/Model/Bullet/Ball.xml", "<Model><ModelBasic prefab='Bullet/Ball'/></Model>"),
            ("Data/Info/Bullet/MedicLink.xml", Table("Beam", "MedicLink")), ("Data/Info/Bullet/RayPierce.xml", Table("Beam", "RayPierce")),
            ("Data/Info/Bullet/BulletIon.xml", Table("Ball", "BulletIon")),
            ("Data/Info/Bullet/AOEQuantumBlue.xml", Table("Ball", "AOE2")));
        // The bullets refer to models by name, so the models are loaded first; && skips the
        // bullets if that fails.
        Assert.True(InfoModel.Init() && InfoBullet.Init());
        Common.InitScene(GameState.Battle, "test");
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (1000, 1000);
        owner = Ship(0, 0, 0);
    }

    private static string Table(string model, string controller) =>
        $"<Bullet><ModelRef name='Bullet/{model}'/><Controller name='{controller}'/><Param distance='300'/></Bullet>";

    /// <summary>
    /// Tag, layer and collider are set by hand so that weapons can find the ship and tell friend
    /// from enemy.
    /// </summary>
    private static TestUnit Ship(int player, float x, float y)
    {
        var unit = TestUnit.Make(player, x: x, y: y);
        (unit.sceneObject.tag, unit.sceneObject.layer) = ("Unit", LayerManager.GetLayer(player).unitLayer);
        unit.sceneObject.Add<CircleCollider>().radius = 10;
        return unit;
    }

    private static void Run(float seconds)
    {
        // The margin of 0.01 absorbs rounding in the sum of steps, so that 0.25 seconds are five
        // frames and not six.
        for (var time = 0f; time < seconds - 0.01f; time += 0.05f) Engine.Frame(0.05f);
    }

    /// <summary>
    /// Returns a beam that is ready but not yet linked; the caller decides whom to heal. One heal
    /// gives 10 points.
    /// </summary>
    private static MedicLink Link(Unit healer)
    {
        var heal = new MedicInfo { medicType = MedicType.DPC, dsc = 0.25f, unitMedic = 10 };
        heal.FinishLoad();
        var beam = BulletManager.CreateUnmanaged("MedicLink", healer)!.Get<MedicLink>()!;
        beam.Init(healer, heal, 0);
        return beam;
    }

    [Fact]
    public void ABeamHealsItsTargetUntilThatIsOutOfReach()
    {
        var friend = Ship(0, 0, 200);
        friend.curHp = 50;
        var beam = Link(owner);
        Assert.True(beam.Link(friend));
        Run(0.25f);
        // The link alone heals nothing yet. Two heals follow by 0.75 seconds, which makes 50 + 2 *
        // 10 = 70.
        Assert.Equal(50, friend.curHp);
        Run(0.5f);
        Assert.Equal((70, true), (friend.curHp, beam.inMedic));
        Run(2);
        // At full strength the healing pauses but the link holds, ready for new damage.
        Assert.Equal((100, false, true), (friend.curHp, beam.inMedic, beam.inLink));
        // Both positions are moved, the unit's and its scene object's, so that they agree. 400 is
        // beyond the reach of 300, so link and buff must go.
        friend.position = friend.sceneObject.position = new Vector3(0, 400);
        Run(0.1f);
        Assert.Equal((false, null), (beam.inLink, friend.buffList.Get("MedicLink")));
    }

    [Fact]
    public void ASecondBeamIsRefusedAndLeavesTheFirstAlone()
    {
        var friend = Ship(0, 0, 200);
        var (first, second) = (Link(owner), Link(Ship(0, 50, 0)));
        // The second beam tries twice, to show that a refusal neither takes over the friend nor
        // clears the first beam's buff.
        Assert.Equal((true, false, false), (first.Link(friend), second.Link(friend), second.Link(friend)));
        Run(0.1f);
        Assert.True(first.inLink);
        Assert.NotNull(friend.buffList.Get("MedicLink"));
    }

    [Fact]
    public void ARayStrikesAllInItsWayOnce()
    {
        // The ray is 40 wide, 20 to each side. Ships at 15 and -15 are inside and 290 is within
        // reach; the one at 60, with a radius of 10, begins at 50 and is missed, as is the one
        // behind.
        var near = Ship(1, 15, 50);
        var far = Ship(1, -15, 290);
        var aside = Ship(1, 60, 100);
        var behind = Ship(1, 0, -30);
        var attack = new AttackInfo { attack = 10, damageType = DamageType.Real, hitEffect = Const.NONE_EFFECT };
        attack.CalcF();
        var ray = BulletManager.CreateUnmanaged("RayPierce", owner)!.Get<RayPierce>()!;
        ray.Init(owner);
        ray.Attack(attack);
        Run(0.3f);
        // A second attack during the same ray must not hurt again: both ships lose 10 once and end
        // at 90.
        ray.Attack(attack);
        Run(0.5f);
        Assert.Equal([90, 90, 100, 100], [near.curHp, far.curHp, aside.curHp, behind.curHp]);
    }

    [Fact]
    public void AnIonBallHurtsAllAroundItUntilItBursts()
    {
        var (near, far) = (Ship(1, 30, 100), Ship(1, 0, 300));
        var attack = new AttackInfo
        {
            attack = 1,
            damageType = DamageType.Real,
            bulletSpeed = 200,
            bulletDistance = 100,
            aoeRadius = 50,
            dsc = 0.5f
        };
        attack.CalcF();
        var ball = BulletManager.CreateBullet("BulletIon", Vector3.up, default, owner, attack)!;
        Run(3);
        // The flight of 100 at speed 200 takes only half a second, yet the ball lives on at its
        // end and goes on hurting. The near ship is 30 from there, inside the radius of 50, and
        // has lost between 3 and 6 points, one per hit.
        Assert.False(ball.isFree);
        Assert.InRange(near.curHp, 94, 97);
        Run(1.5f);
        // The far ship, 200 from the ball's last place, is untouched, and the attack passed in
        // keeps its value.
        Assert.Equal((true, 100, 1), (ball.isFree, far.curHp, attack.attack));
    }
}
