/*
 * Checks how a shield absorbs, breaks, recovers and heals, and how its ripples and flashes follow
 * hits. xUnit makes a new object for each test, so the constructor restarts the engine and gives a
 * unit a shield of 100 points before each one. Tests then act through Hit and Heal and let time
 * pass with Run. A buff on the unit notes the shield's fall and return in a static list. The last
 * two tests build shields of their own, because they look at what is drawn.
 */
namespace ClientTests;

public class ShieldTests
{
    /// <summary>
    /// Static because the engine creates the Listener from its type alone and the test holds no
    /// reference to it; the constructor must therefore empty it, or one test would see the events
    /// of another.
    /// </summary>
    private static readonly List<string> heard = [];
    private readonly TestUnit unit;
    private readonly Shield shield;

    public ShieldTests()
    {
        Engine.Restart();
        BattleRules.Load();
        unit = TestUnit.Make(0);
        shield = new SceneObject("Shield").Add<Shield>();
        unit.shield = shield;
        shield.hp = 100;
        shield.rps = 10;
        shield.Init(unit);
        heard.Clear();
        Buff.CreateAndAdd<Listener>(unit, null, "listener", BuffGetMode.Normal);
        Run(0.1f);
    }

    private sealed class Listener : Buff
    {
        public override void OnShieldDestroy() => heard.Add("down");
        public override void OnShieldRecovery() => heard.Add("up");
    }

    private static void Run(float seconds)
    {
        // The margin of half a step absorbs the rounding of repeated additions: Run(0.1f) gives
        // exactly one frame, and Run(2) gives twenty.
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    /// <summary>
    /// Returns what TakeDamage lets through to the unit, not what the shield loses. Real damage is
    /// used so that the tests can count in whole points.
    /// </summary>
    private int Hit(int damage)
    {
        var info = new AttackInfo { attack = damage, damageType = DamageType.Real };
        info.CalcF();
        return shield.TakeDamage(null, new TargetPick { shield = shield, ownUnit = unit }, default, info, false, damage, null);
    }

    private void Heal(int amount, bool inRepair = false) =>
        shield.TakeMedic(null, default, new MedicInfo { medicInRepair = inRepair }, false, amount, true, false, null);

    [Fact]
    public void ABrokenShieldLetsAllThroughUntilItIsFullAgain()
    {
        // Tuple parts are evaluated from left to right, so the hit lands before curHp is read. The
        // same order carries the other asserts that have Hit inside a tuple.
        Assert.Equal((0, 60), (Hit(40), shield.curHp));
        // Only 60 points are left: a hit of 110 uses them up and 50 pass.
        Assert.Equal((50, 0, false), (Hit(110), shield.curHp, shield.IsWork()));
        Assert.Equal(70, Hit(70));
        Heal(30);
        // Ten points each half second: five times two.
        Run(4.5f);
        Assert.Equal((80, false), (shield.curHp, shield.IsWork()));
        // Two more steps of ten lead from 80 to 100, and only then does the shield work again.
        Run(1.1f);
        Assert.Equal((100, true), (shield.curHp, shield.IsWork()));
        Assert.Equal(["down", "up"], heard);
    }

    [Fact]
    public void EveryHitStopsTheRecoveryForAWhile()
    {
        Hit(50);
        Run(2);
        Hit(10);
        // By now 4.9 seconds have gone by since the first hit but only 2.9 since the second. Still
        // having 40 shows that the second hit began the wait anew.
        Run(2.9f);
        Assert.Equal(40, shield.curHp);
        Run(0.7f);
        Assert.Equal(50, shield.curHp);
        // Recovery is already under way here, so only this ban on healing can keep the points at
        // 50.
        unit.forbidMedicTime = 2;
        Run(1.5f);
        Assert.Equal(50, shield.curHp);
    }

    [Fact]
    public void SomeHealsBringAShieldBack()
    {
        Hit(200);
        Heal(60, inRepair: true);
        Assert.Equal((60, true), (shield.curHp, shield.inRepiar));
        // 60 and 60 would be 120; the points stop at the maximum of 100, and reaching it ends the
        // repair.
        Heal(60, inRepair: true);
        Assert.Equal((100, false), (shield.curHp, shield.inRepiar));
    }

    [Fact]
    public void LockedShieldsLetAPartThroughAndInvincibleOnesNothing()
    {
        shield.DamageByDown(true);
        // Of 100 points 30 pass, yet the shield loses none of its own.
        Assert.Equal((30, 100), (Hit(100), shield.curHp));
        shield.Reinit();
        shield.Invincible(true);
        Assert.Equal((0, 100), (Hit(1000), shield.curHp));
        shield.Invincible(false);
        // Ending invincibility leaves the shield switched off, so the whole hit passes.
        Assert.Equal((false, 1000), (shield.sceneObject.activeSelf, Hit(1000)));
    }

    [Fact]
    public void RipplesAreLimitedAndEndWithTheirTimeOrTheShield()
    {
        Content.OpenGame();
        var look = (ShieldWithRipple)Shield.CreateShield("Shield/ShieldRipple", default)!;
        look.hp = 100;
        look.shieldRadiusX = 50;
        look.maxHitEffect = 3;
        look.Init(unit);
        Run(0.1f);
        var surface = look.fxvShieldEffect!;
        int AfterHits(int count)
        {
            var pick = new TargetPick { point = new Vector2(0, 50) };
            while (count-- > 0)
                look.TakeDamage(null, pick, default, new AttackInfo { attack = 1, damageType = DamageType.Real }, false, 1, null);
            return surface.rippleCount;
        }

        // Five hits leave three ripples, the number set in maxHitEffect. A second later these have
        // run out, so one new hit gives a count of one.
        Assert.Equal(3, AfterHits(5));
        Run(1);
        Assert.Equal(1, AfterHits(1));
        look.Broken(default, false, false);
        Assert.Equal((false, 0), (surface.isOn, surface.rippleCount));
        look.RepairComplete();
        Assert.True(surface.isOn);
    }

    [Fact]
    public void AShieldFlashesWhereItIsHitAndIsGoneWhenItBreaks()
    {
        Content.OpenGame();
        var look = new SceneObject("Shield").Add<ShieldNormal>();
        (look.hp, look.shieldRadiusX) = (100, 50);
        look.Init(unit);
        Run(0.1f);
        // The expected angles fit the nearest multiple of 60, with halves going to the even
        // multiple: 90 / 60 = 1.5 gives 2, so 120, and 150 / 60 = 2.5 gives 2 as well. For -80 it
        // is -60, the same as 300.
        foreach (var (heading, expected) in new[] { (0f, 0f), (90, 120), (150, 120), (-80, 300) })
        {
            var pick = new TargetPick { point = Angle.Direction(heading) * 50 };
            look.TakeDamage(null, pick, default, new AttackInfo { attack = 1, damageType = DamageType.Real }, false, 1, null);
            // The frame run after each hit shortens the older flashes, so the one with the most
            // time left belongs to this hit.
            var newest = look.m_EffectShine.MaxBy(shine => shine.playLeftTime)!;
            Assert.Equal(0, Angle.Between(newest.sceneObject.angle, expected), 0.01f);
            Run(0.1f);
        }
        Assert.True(look.m_EffectOn!.sceneObject.activeInHierarchy);
        look.Broken(default, true, true);
        Assert.False(look.m_EffectOn.sceneObject.activeInHierarchy);
        Assert.All(look.m_EffectShine, shine => Assert.False(shine.inPlay));
    }
}
