/*
 * Tests long-lasting attacks against real simulated battle time: a shot is fired on the firing
 * range, the battle runs on for seconds, and the recorded hits are counted. The constructor
 * prepares the range, the firing unit and the attack values; xUnit makes a new instance for each
 * case, so a test may change the attack without touching the next. Tests that only need counts go
 * through Hits, while those about fading, colours or pooled missiles handle the bullet object
 * themselves.
 */
namespace ClientTests;

/// <summary>Whom beams, flames and lasting areas strike, and how often.</summary>
public class SustainedAttackTests
{
    private readonly Unit owner;
    private readonly AttackInfo attack = new() { attack = 1, dsc = 0.5f, aoeRadius = 600, bulletDistance = 1200 };

    public SustainedAttackTests()
    {
        FiringRange.Begin();
        owner = FiringRange.Dummy(0, 0);
        attack.CalcF();
    }

    /// <summary>
    /// Turns the sign of y before it reaches Dummy, so tests write a positive number for a place on
    /// the side they fire at: Enemy(800) stands at -800 and Enemy(-300) at 300.
    /// </summary>
    private static Unit Enemy(float y, float x = 0, bool shielded = false) =>
        shielded ? FiringRange.Dummy(1, -y, x, "Alien_Cruiser") : FiringRange.Dummy(1, -y, x);

    /// <summary>Fires at the first enemy, and tells how often each one is struck in three seconds.</summary>
    private int[] Hits(string bullet, params Unit[] enemies)
    {
        // ToList is needed: Select is lazy, and without it the watches would only be set up in the
        // last line, after every hit had already fallen.
        var watches = enemies.Select(HitWatch.On).ToList();
        MissionBattle.Run(0.1f);
        FiringRange.Fire(bullet, owner, enemies[0], attack);
        MissionBattle.Run(3);
        // The counts keep the order of the enemies, so index 0 is the one that was aimed at.
        return [.. watches.Select(watch => watch.hits.Count)];
    }

    [Fact]
    public void ALancePassesOtherHulls() => Assert.Equal([4, 0], Hits("Lance", Enemy(800), Enemy(400)));

    [Fact]
    public void AShieldInTheWayTakesTheTicksOfALance() => Assert.Equal([0, 4], Hits("Lance", Enemy(800), Enemy(400, shielded: true)));

    [Fact]
    public void ALanceThatLosesItsTargetFadesBeforeItBurnsAgain()
    {
        var target = Enemy(500);
        var lance = (AppointLance)BulletManager.CreateBulletFix("Lance", owner, owner.sceneObject)!;
        lance.Init(owner, null, attack);
        Assert.True(lance.Attack(target, attack, 9));
        MissionBattle.Run(0.5f);
        target.ResetPosition(new Vector3(300, 500), 0);
        Assert.True(FiringRange.RunUntil(() => lance.inDisapper, 0.2f));
        // Pointing the lance at the target's new place rules out a wrong direction as the cause of
        // the refusal below; what is left is the fading, which is over after another 0.4 seconds.
        lance.PointAt(target.position);
        Assert.False(lance.Attack(target, attack, 9));
        MissionBattle.Run(0.4f);
        Assert.True(lance.Attack(target, attack, 9));
    }

    [Fact]
    public void ASplashReachesNeighboursWithinItsRadius()
    {
        attack.aoeRadius = 300;
        var hits = Hits("LanceSplash", Enemy(500), Enemy(500, 250), Enemy(1100, -250));
        // The neighbour is 250 from the target and inside the radius of 300; the third is 600
        // further and 250 aside, about 650 away, and must stay untouched.
        Assert.Equal((true, 0), (hits[1] > 0, hits[2]));
    }

    [Theory]
    [InlineData("Flash", false)]
    [InlineData("FlashN", true)]
    [InlineData("Impulse", true)]
    [InlineData("Rail", true)]
    public void AShortBeamStrikesOnce(string bullet, bool isStoppedByShield)
    {
        var target = Enemy(500, shielded: true);
        var watch = HitWatch.On(target);
        MissionBattle.Run(0.1f);
        FiringRange.Fire(bullet, owner, target, attack);
        MissionBattle.Run(1);
        // Assert.Single fails on no hit as well as on a second one, and hands back the only hit
        // for the check of the shield.
        Assert.Equal(isStoppedByShield, Assert.Single(watch.hits).isOnShield);
    }

    [Theory]
    [InlineData("FixAOE", new[] { 3, 3, 3 })]
    [InlineData("FixAOEAngle", new[] { 3, 3, 0 })]
    [InlineData("FixAOEBox", new[] { 3, 0, 0 })]
    public void AnAreaTicksInItsShape(string bullet, int[] expected) =>
        Assert.Equal(expected, Hits(bullet, Enemy(400), Enemy(450, 280), Enemy(-300)));

    [Fact]
    public void AWideFlameScorchesShieldsMoreOftenThanHullsAndAlsoBurnsBehindIt()
    {
        var hits = Hits("Flamer", Enemy(300, shielded: true), Enemy(-300), Enemy(600));
        // About 20 hits in three seconds is one each 0.15 seconds on a shield, against 4 or 5 on a
        // bare hull; the ranges leave room for a tick at either end.
        Assert.InRange(hits[0], 19, 21);
        Assert.InRange(hits[1], 4, 5);
        Assert.Equal(0, hits[2]);
    }

    [Fact]
    public void AFlameThatWasChangedGetsItsOwnColoursBack()
    {
        var flamer = BulletManager.CreateUnmanaged("Flamer", owner)!.Get<RangeFlamer>()!;
        var flame = flamer.sceneObject.GetInChildren<ParticleSystem>()!;
        var own = flame.colorOverLife;
        flamer.ChangeFlame();
        Assert.NotSame(own, flame.colorOverLife);
        flamer.ReChangeFlame();
        Assert.Same(own, flame.colorOverLife);
    }

    [Fact]
    public void AMissileFromThePoolLeavesSlowlyAgain()
    {
        var target = Enemy(1500);
        // Measures how far a new missile comes in half a second, then frees it, so that the second
        // call can get the used one from the pool. Speed left over from the first flight would
        // make the second way longer than the tolerance of 1.
        float FirstSteps()
        {
            var missile = BulletManager.CreateBullet("MissileSpeed", Vector3.up, default, owner, attack)!;
            MissionBattle.Run(0.5f);
            var way = missile.sceneObject.position.y;
            missile.Free();
            return way;
        }
        attack.targetLocked = target;
        Assert.Equal(FirstSteps(), FirstSteps(), 1f);
    }
}
