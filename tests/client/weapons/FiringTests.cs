/*
 * Tests when weapons fire and which of their fire points they use. Arm builds a weapon on a bare
 * unit and holds its trigger; from then on Flash logs the digit of each fire point that flashes,
 * and Beam logs the start and end of sustained fire. Both write to the static list shots, which
 * outlives a test, so the constructor empties it each time. Time passes only through Engine.Frame,
 * so a test can compare the list after an exact amount of game time.
 */
using System.Reflection;
using System.Xml;

namespace ClientTests;

public class FiringTests
{
    private static readonly List<string> shots = [];
    private readonly TestUnit unit;

    public FiringTests()
    {
        Engine.Restart();
        Common.gameState = GameState.Battle;
        unit = TestUnit.Make(0);
        shots.Clear();
    }

    private static void Run(float seconds, float step = 0.05f)
    {
        // Half a step of slack absorbs float rounding: 0.1 s in steps of 0.05 gives two frames and
        // not a third.
        for (var time = 0f; time < seconds - step / 2; time += step) Engine.Frame(step);
    }

    private T Arm<T>(int firePoints, float rate) where T : Weapon => (T)Arm(typeof(T), firePoints, rate);

    /// <summary>A weapon whose fire points write down their shots.</summary>
    private Weapon Arm(Type kind, int firePoints, float rate)
    {
        var place = new SceneObject("Gun", unit.sceneObject);
        // The fire points must exist before the weapon is added, since its _firePoints are read
        // right after that.
        for (var i = 0; i < firePoints; i++) _ = new SceneObject($"FirePoint{i}", place);
        var weapon = (Weapon)place.Add(kind);
        (weapon._myUnit, weapon._isOnSimpleUnit) = (unit, true);
        (weapon._attackInfo, weapon._attackInfoBuffed) = (new AttackInfo(), new AttackInfo());
        weapon.fireRate = rate;
        weapon.duration = 1;
        weapon.cooldown = 2;
        weapon.infoAttackCount = 3;
        weapon._fireEffects = [.. weapon._firePoints.Select(point => (Effect)point.Add<Flash>())];
        Engine.Frame(0.01f);
        weapon.Fire(FireControl.Hold);
        return weapon;
    }

    private sealed class Flash : Effect
    {
        public override void Init(Color color, Model? model) { }
        /// <summary>
        /// Only the last character is kept, so a gun with more than ten fire points would give
        /// ambiguous logs.
        /// </summary>
        public override void Play(string playKey) => shots.Add(name[^1..]);
    }

    private sealed class Beam : WeaponDPC
    {
        public bool breaksOff;

        protected override bool FireImp()
        {
            shots.Add("on");
            return true;
        }

        protected override bool IsCastingBreakOff() => breaksOff;
        protected override void StopFireImp() => shots.Add("off");
    }

    [Theory]
    [InlineData(typeof(NormalShooter), 3, "0 1 2 1 0 1")]
    [InlineData(typeof(NormalShooter), 1, "0 0 0 0 0 0")]
    [InlineData(typeof(NormalShooterDouble), 4, "0 3 1 2 2 1 3 0 2 1 1 2")]
    [InlineData(typeof(NormalShooterTogether), 2, "0 1 0 1 0 1 0 1 0 1 0 1")]
    [InlineData(typeof(NormalShooterSalvoUniform), 2, "0 1 0 1 0 1 0 1 0 1 0 1")]
    [InlineData(typeof(MultiShooterTogether), 1, "0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0")]
    [InlineData(typeof(NormalShooterAA), 1, "")]
    public void EachKindOfWeaponUsesItsFirePointsInItsOrder(Type kind, int firePoints, string order)
    {
        // Two volleys a second are due at 0, 0.5 and so on up to 2.5, which makes six in 2.9 s; a
        // seventh would come at 3. MultiShooterTogether also multiplies by infoAttackCount: 6
        // volleys of 3 are 18 shots.
        Arm(kind, firePoints, rate: 2);
        Run(2.9f);
        Assert.Equal(order, string.Join(' ', shots));
    }

    [Theory]
    [InlineData(typeof(NormalShooterSalvoUniform), 3, "1 2 3 3")]
    [InlineData(typeof(NormalShooterSalvoDisorder), 3, "0 3 3 3")]
    [InlineData(typeof(NormalShooterSalvoRandom), 1, "1 1 1 1")]
    [InlineData(typeof(MultiShooterTogether), 1, "3 3 3 3")]
    [InlineData(typeof(MultiShooterSequence), 1, "1 2 3 3")]
    [InlineData(typeof(MultiShooterTogetherMachineGun), 2, "2 4 6 6")]
    [InlineData(typeof(MultiShooterTogetherRandom), 2, "0 6 6 6")]
    public void ASalvoWithoutDurationStillKeepsItsFrames(Type kind, int firePoints, string afterEachFrame)
    {
        // At this rate the next salvo is 10 s away, so the four frames show one salvo as a running
        // total: "1 2 3 3" is one shot a frame, "0 3 3 3" is all three in the second frame.
        var weapon = Arm(kind, firePoints, rate: 0.1f);
        var table = new XmlDocument();
        table.LoadXml("<Weapon shootDuration='0' initFireCD='0'/>");
        kind.GetMethod("_LoadInfo", BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(weapon, [table.DocumentElement]);
        Assert.Equal(afterEachFrame, string.Join(' ', Enumerable.Range(0, 4).Select(_ => AfterFrame(0.01f))));
    }

    private static int AfterFrame(float seconds)
    {
        Engine.Frame(seconds);
        return shots.Count;
    }

    [Fact]
    public void TheRateCarriesOnOverLongFrames()
    {
        var weapon = Arm<NormalShooter>(1, rate: 16);
        // At 16 a second shots are due at 0, 0.0625 and 0.125 s, and the frames end at 0.01, 0.11,
        // 0.12 and 0.13. The third shot is on time only if the long frame's surplus is kept.
        Assert.Equal([1, 2, 2, 3], [AfterFrame(0.01f), AfterFrame(0.1f), AfterFrame(0.01f), AfterFrame(0.01f)]);

        weapon.Fire(FireControl.Release);
        Run(3);
        Assert.Equal((3, true), (shots.Count, weapon.isFireReady));
        weapon.Fire(FireControl.Once);
        Run(3);
        Assert.Equal((4, FireControl.Release), (shots.Count, weapon._fireMode));
    }

    [Fact]
    public void ASalvoEndsWhenItsWeaponIsSwitchedOff()
    {
        var weapon = Arm<NormalShooterSalvoUniform>(3, rate: 0.1f);
        Run(0.1f);
        // Two of the three shots are out by now; the third must not follow when the weapon is
        // switched on again.
        weapon.sceneObject.SetActive(false);
        weapon.sceneObject.SetActive(true);
        Run(1);
        Assert.Equal(["0", "1"], shots);
    }

    [Fact]
    public void SustainedFireLastsAndCoolsDown()
    {
        var beam = Arm<Beam>(0, rate: 0);
        // With a duration of 1 and a cooldown of 2, the first beam ends soon after 1 s and the
        // second starts soon after 3 s. That one is broken off after about 0.3 s, well before its
        // own duration could end it.
        Run(0.95f);
        Assert.Equal(["on"], shots);
        Run(0.2f);
        Assert.Equal(["on", "off"], shots);
        Run(1.85f);
        Assert.Equal(2, shots.Count);
        Run(0.3f);
        beam.breaksOff = true;
        Run(0.1f);
        Assert.Equal(["on", "off", "on", "off"], shots);
        Assert.Equal(SkillState.Cooldown, beam._state);
    }
}
