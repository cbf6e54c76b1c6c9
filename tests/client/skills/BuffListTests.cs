/*
 * Exercises a unit's buff list with a small recording buff whose callbacks write their name and
 * event into a shared log. The constructor restarts the engine, empties the log and makes a fresh
 * unit for each test. Tests add buffs through Give, advance time through Run or fire events
 * directly, then compare the text from Heard, so the order of callbacks is checked along with
 * their presence.
 */
namespace ClientTests;

public class BuffListTests
{
    /// <summary>
    /// Static because the nested buff writes to it without a test instance; the constructor must
    /// empty it or events of an earlier test would show up.
    /// </summary>
    private static readonly List<string> heard = [];
    private readonly TestUnit unit;

    public BuffListTests()
    {
        Engine.Restart();
        heard.Clear();
        unit = TestUnit.Make(0);
    }

    private class TestBuff : Buff
    {
        /// <summary>
        /// Set this after Give returns, because OnInit clears it.
        /// </summary>
        public Action? act;
        /// <summary>
        /// Must be set before Init, which copies it into duration through OnInit.
        /// </summary>
        public float seconds;

        protected override void OnNew() => attackByEffect = true;
        protected override void OnInit() => (duration, act) = (seconds, null);
        protected override void OnStart() => heard.Add($"{buffName} start");
        protected override void OnRefresh() => heard.Add($"{buffName} refresh");
        protected override void OnCancel(BuffCancelReason reason) => heard.Add($"{buffName} {reason}");
        protected override void OnFree() => heard.Add($"{buffName} free");
        protected override void OnUpdate() => act?.Invoke();
        public override bool OnDyingCheck() => buffName == "immortal";

        public override void OnDie()
        {
            heard.Add($"{buffName} die");
            act?.Invoke();
        }

        /// <summary>
        /// Each buff halves what the previous one left, so two of them turn 100 into 50 and then
        /// 25.
        /// </summary>
        public override void OnDamageBy(
            Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage,
            ref int realDamageModify,
            IDamageSource? damageSource) => realDamageModify /= 2;
    }

    /// <summary>
    /// Returns null when the list turns the buff down, which covers both a refresh of an equal copy
    /// and the refusal of a weaker one. The level is set after Init but before Add.
    /// </summary>
    private TestBuff? Give(string name, float seconds = 0, float genericLevel = 1)
    {
        if (!unit.buffList.CanAddAndRefresh($"{name}.TestBuff.*", genericLevel)) return null;
        var buff = (TestBuff)BuffManager.Get<TestBuff>(nameof(TestBuff), name, $"{name}.TestBuff.*", BuffGetMode.Normal);
        buff.seconds = seconds;
        buff.Init(unit, null);
        buff.genericLevel = genericLevel;
        unit.buffList.Add(buff);
        return buff;
    }

    private static void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.1f) Engine.Frame(0.1f);
    }

    /// <summary>
    /// Empties the log as it reads it, so each assertion sees just the events since the previous
    /// call.
    /// </summary>
    private static string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void OfTwoCopiesTheStrongerStays()
    {
        var first = Give("a", seconds: 2)!;
        Give("b");
        Run(1.5f);
        // An equal level creates no second buff but refreshes the first, whose remaining time goes
        // from about 0.5 back to 2.
        Assert.Null(Give("a"));
        Assert.Equal(("a start, b start, a refresh", 2), (Heard(), first.leftTime));
        // The weaker copy leaves no event at all, as the next expected text shows.
        Assert.Null(Give("a", genericLevel: 0.5f));
        var second = Give("a", genericLevel: 2);
        Assert.Equal("a NewOne, a free, a start", Heard());
        Assert.Equal(["a", "b"], unit.buffList.buffs.Select(buff => buff.buffName));
        Assert.NotSame(first, second);
    }

    [Fact]
    public void ABuffLastsFromTheUnitsStartToItsTime()
    {
        // While the unit is in this state the buff neither starts nor ages: 2 seconds pass without
        // ending a buff of 1 second.
        unit.state = UnitState.Borning;
        Give("a", seconds: 1);
        Run(2);
        Assert.Equal(("", false), (Heard(), unit.buffList.hasAttackByEffect));
        unit.Valid();
        Assert.Equal(("a start", true), (Heard(), unit.buffList.hasAttackByEffect));
        Run(1.1f);
        Assert.Equal(("a TimeUp", 0, false), (Heard(), unit.buffList.buffs.Count, unit.buffList.hasAttackByEffect));
    }

    [Fact]
    public void AnEventReachesThoseWhoWereThereWhenItBegan()
    {
        // The first buff cancels a later one, then itself, and adds a third, all in the middle of
        // the event. The cancelled b still gets its die call, and the new c gets none.
        Give("a")!.act = () =>
        {
            unit.CancelBuff("b");
            unit.CancelBuff("a");
            Give("c");
        };
        Give("b");
        Heard();
        unit.buffList.OnDie();
        Assert.Equal("a die, b Cancel, b free, a Cancel, a free, c start, b die", Heard());
    }

    [Fact]
    public void AFailingBuffEndsAlone()
    {
        // The exception is thrown twice, in OnDie and in Update, hence two logged errors. The
        // first leaves the buff in the list; the one in Update cancels it.
        Give("bad")!.act = () => throw new InvalidOperationException("broken buff");
        Give("good");
        Heard();
        unit.buffList.OnDie();
        unit.buffList.Update();
        Assert.Equal("bad die, good die, bad Cancel", Heard());
        Assert.Equal(["good"], unit.buffList.buffs.Select(buff => buff.buffName));
        Assert.Equal(2, TestLog.TakeAll().Count(error => error.Contains("broken buff")));
    }

    [Fact]
    public void ADispelRemovesAKindAndRefusesItForATime()
    {
        Give("a");
        Give("fixed")!.dispelAvoid = true;
        // The mask names two modes, yet only Normal, the mode of the buff removed, is refused
        // afterwards.
        Assert.Equal(["a"], unit.buffList.Dispel(BuffGainType.Buf, BuffGetMode.Normal | BuffGetMode.Aura, 1).Select(buff => buff.buffName));
        bool Refuses(BuffGetMode mode) => unit.CheckIsInDispelDisable(BuffGainType.Buf, mode);
        Assert.Equal((true, false), (Refuses(BuffGetMode.Normal), Refuses(BuffGetMode.Aura)));
        Run(1.1f);
        Assert.False(Refuses(BuffGetMode.Normal));
    }

    [Fact]
    public void NothingOfABuffOutlivesItsUnit()
    {
        var buff = Give("a")!;
        // Removes nothing here but blocks debuffs for 100 seconds, a block that Clear has to lift.
        unit.buffList.Dispel(BuffGainType.Debuf, BuffGetMode.Normal, 100);
        unit.buffList.Clear();
        Assert.Equal("a start, a Free, a free", Heard());
        Assert.Equal((0, false, false),
            (unit.buffList.buffs.Count, unit.buffList.hasAttackByEffect, unit.buffList.IsDebufDisable(BuffGetMode.Normal)));
        // The freed object is handed out again for the same name.
        Assert.Same(buff, Give("a"));
        Assert.NotSame(buff, Give("b"));
    }

    [Fact]
    public void AReusedBuffHasNothingOfItsLastUse()
    {
        var first = Buff.CreateAndAdd(unit, null, "None", BuffGetMode.Normal)!;
        (first.duration, first.multiple) = (5, true);
        unit.buffList.Cancel(first);
        // The same object comes back, so the values set above must have been reset.
        Assert.Same(first, Buff.CreateAndAdd(unit, null, "None", BuffGetMode.Normal));
        Assert.Equal((0, false, true), (first.leftTime, first.multiple, first.isValidAndWork));
    }

    [Fact]
    public void BuffsChangeDamageOneAfterTheOtherAndCanKeepAUnitAlive()
    {
        Give("a");
        Give("b");
        var damage = 100;
        unit.OnDamageBy(null, new TargetPick(), default, new AttackInfo(), false, 100, ref damage, null);
        Assert.Equal((25, false), (damage, unit.buffList.OnDyingCheck()));
        // With triggerAttackByEffect off the buffs are passed over and the damage stays at 100.
        damage = 100;
        unit.OnDamageBy(null, new TargetPick(), default, new AttackInfo { triggerAttackByEffect = false }, false, 100, ref damage, null);
        Give("immortal");
        Assert.Equal((100, true), (damage, unit.buffList.OnDyingCheck()));
    }

    [Fact]
    public void AnUnknownBuffDoesNothing()
    {
        // An unknown name yields a BuffNone and one logged error instead of null, and updating the
        // list afterwards must not throw.
        Assert.IsType<BuffNone>(Buff.CreateAndAdd(unit, null, "NoSuchThing", BuffGetMode.Normal));
        Assert.Contains("Create Buff fail : NoSuchThing", Assert.Single(TestLog.TakeAll()));
        unit.buffList.Update();
    }
}
