/*
 * Tests the life of a single unit: regaining hit points, dying, being freed, crediting a kill and
 * being kept from using skills. Each test gets a new battle and one unit from the constructor,
 * which must restart the engine and initialise UnitManager before making it. Small nested Buff
 * classes hook into the unit's callbacks to block, repeat or record an event, and the heard list
 * of a TestUnit collects what was reported, in order.
 */
namespace ClientTests;

public class UnitTests
{
    private readonly TestUnit unit;

    public UnitTests()
    {
        Engine.Restart();
        Common.gameState = GameState.Battle;
        UnitManager.Init();
        unit = TestUnit.Make(0);
    }

    private static void Run(float seconds)
    {
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    private sealed class Immortal : Buff
    {
        public override bool OnDyingCheck() => true;
    }

    [Fact]
    public void AUnitRegainsHitPointsTwiceASecond()
    {
        (unit.curHp, unit.hpRps) = (50, 5);
        // One frame already brings the first gain. Half of 5 is 2.5, of which 2 arrives, and the
        // rest is not carried over: two more gains in the next second give 56, where carrying
        // would give 57.
        Run(0.1f);
        Assert.Equal(52, unit.curHp);
        Run(1);
        Assert.Equal(56, unit.curHp);
        unit.forbidMedicTime = 10;
        Run(2);
        Assert.Equal(56, unit.curHp);
        unit.forbidMedicTime = 0;
        // Sixty seconds would give far more than the missing 44, so this checks the cap at full
        // hit points.
        Run(60);
        Assert.Equal(100, unit.curHp);
        // A unit at zero must not be brought back by regeneration.
        unit.curHp = 0;
        Run(1);
        Assert.Equal(0, unit.curHp);
    }

    [Fact]
    public void AUnitDiesOnceAndIsFreedAMomentLater()
    {
        var deaths = 0;
        unit.onDie += _ => deaths++;
        // While OnDyingCheck returns true, Die leaves the unit alive and tells no listener.
        var immortal = Buff.CreateAndAdd<Immortal>(unit, null, "immortal", BuffGetMode.Special)!;
        unit.Die();
        Assert.Equal((true, 0), (unit.isAlive, deaths));
        unit.CancelBuff(immortal);
        unit.Die();
        Assert.Equal((UnitState.Dying, 0, 1), (unit.state, unit.curHp, deaths));
        // Freeing comes after more than 0.2 and at most 0.4 seconds, so a dying unit exists for a
        // few frames more.
        Run(0.2f);
        Assert.False(unit.isFree);
        Run(0.2f);
        Assert.True(unit.isFree);
        (unit.state, unit.curHp) = (UnitState.Valid, 100);
        // The unit is made valid by hand as if reused; the listener from its earlier life must not
        // be called again.
        unit.Die();
        Assert.Equal(1, deaths);
    }

    [Fact]
    public void AFailingDeathStillFreesTheUnit()
    {
        unit.onDie += _ => throw new InvalidOperationException("a listener failed");
        // Added after the throwing listener, so it is heard only if each listener's failure is
        // contained.
        unit.onDie += _ => unit.heard.Add("died");
        unit.Die();
        Run(0.4f);
        Assert.Equal((true, "died"), (unit.isFree, string.Join(' ', unit.heard)));
        TestLog.Expect("a listener failed");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AUnitThatEndsItselfInItsDeathDiesOnce(bool frees)
    {
        unit.onDie += _ => unit.heard.Add("died");
        ((LastAct)Buff.CreateAndAdd<LastAct>(unit, null, "last", BuffGetMode.Special)!).act = frees ? unit.ForceFree : unit.Die;
        unit.Die();
        unit.Die();
        // No frame has run, so the unit is free only if the buff freed it; either way one death is
        // reported, despite the nested call and the second Die.
        Assert.Equal((frees, "died"), (unit.isFree, string.Join(' ', unit.heard)));
    }

    private sealed class LastAct : Buff
    {
        public Action act = null!;

        public override void OnDie() => act();
    }

    [Fact]
    public void AKillIsCreditedToWhoDidItAndToWhoHelped()
    {
        var attackers = new[] { "killer", "helper", "gone" }.Select(name => TestUnit.Make(1, name)).ToArray();
        var damage = 10;
        // Everyone hits twice, so a helper counted per hit would be heard twice.
        foreach (var attacker in attackers.Concat(attackers))
            unit.OnDamageBy(attacker, new TargetPick(), default, new AttackInfo(), false, 10, ref damage, null);
        // An attacker without hit points gets no credit, though its damage was recorded.
        attackers[2].curHp = 0;
        unit.KilledBy(attackers[0]);
        Assert.Equal(["killed unit", "helped unit", ""], attackers.Select(attacker => string.Join(' ', attacker.heard)));
    }

    [Fact]
    public void AControlEffectBeginsOnceAndOnlyGetsLonger()
    {
        var caster = TestUnit.Make(1, "caster");
        var witness = (Witness)Buff.CreateAndAdd<Witness>(unit, null, "witness", BuffGetMode.Special)!;
        Buff.CreateAndAdd<Witness>(caster, null, "witness", BuffGetMode.Special);
        // The time goes 3, 5, and stays 5, as a shorter effect never cuts a longer one. Both sides
        // are told only at the first call.
        foreach (var seconds in (float[])[3, 5, 2]) unit.ForbidSkill(caster, default, seconds, false, null);
        Assert.Equal((5, "forbidden", "forbade"), (unit.forbidSkillTime, string.Join(' ', unit.heard), string.Join(' ', caster.heard)));
        Run(5.2f);
        // A true answer from OnForbidSkillCheck refuses the effect, so heard keeps its single
        // entry.
        witness.resists = true;
        unit.ForbidSkill(caster, default, 3, false, null);
        Assert.Equal((false, 1), (unit.isForbidSkill, unit.heard.Count));
    }

    private sealed class Witness : Buff
    {
        public bool resists;

        protected override void OnNew() => forbidSkillEffect = true;
        public override bool OnForbidSkillCheck(Unit caster, Vector3 from, float time, IDamageSource? source) => resists;

        public override void OnForbidSkillBy(Unit caster, Vector3 from, float time, List<Skill> interrupted, IDamageSource? source) =>
            ((TestUnit)unitOn).heard.Add("forbidden");

        public override void OnForbidSkillOn(Unit target, Vector3 from, float time, List<Skill> interrupted, IDamageSource? source) =>
            ((TestUnit)unitOn).heard.Add("forbade");
    }

    [Fact]
    public void AUnitFreedInATeleportHasItsSizeAgain()
    {
        unit.inTelport = true;
        unit.orignScale = new Vector2(2, 2);
        // Stands for the shrunken size in mid-teleport; without the restore, a reused unit would
        // stay tiny.
        unit.sceneObject.localScale = new Vector3(0.1f, 0.1f, 1);
        unit.ForceFree();
        Assert.Equal((new Vector3(2, 2, 1), false), (unit.sceneObject.localScale, unit.inTelport));
    }
}
