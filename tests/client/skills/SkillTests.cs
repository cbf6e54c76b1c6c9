/*
 * Drives skills frame by frame through a unit's skill list, with tables written for the test.
 * Probe is a skill that casts for a set number of frames and notes its starts and ends in heard,
 * which Heard reads and empties, so an assertion sees what happened since the last one. Make loads
 * a table, builds a Probe from it and puts it on the unit. Two tests do without Probe: one checks
 * which of several grants a unit keeps, the other how SkillAttr works out its numbers.
 */
namespace ClientTests;

public class SkillTests
{
    private readonly List<string> heard = [];
    private readonly TestUnit unit;

    public SkillTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        PartTables.LoadGrowth();
        Common.gameState = GameState.Battle;
        unit = TestUnit.Make(0);
    }

    private sealed record Grantor(int level, int star = 0) : IPartProperty
    {
        public int quality => 0;
        public Part? part => null;
        public CharacteristicsList charList { get; } = new(DriverCharProvider.inst);
    }

    /// <summary>Casts for as many frames as it is told.</summary>
    private sealed class Probe(SkillTests test, SkillMode ofMode) : Skill
    {
        /// <summary>
        /// OnCasting counts this down and ends the cast when it is asked at zero: 2 gives two
        /// frames of casting and then the end.
        /// </summary>
        public int frames = 2;

        protected override void OnNew() => mode = ofMode;
        protected override bool OnCasting() => frames-- > 0;

        protected override void OnStartCast()
        {
            base.OnStartCast();
            test.heard.Add("start");
        }

        protected override void OnEndCast()
        {
            base.OnEndCast();
            test.heard.Add("end");
        }
    }

    private Probe Make(string table, SkillMode mode = SkillMode.Active)
    {
        PartTables.LoadSkills(("Probe", table));
        var probe = new Probe(this, mode);
        probe.New(new SkillInfo("Probe", new Grantor(1), 0, 0, 0, ""), unit, null);
        unit.skillList.skills.Add(probe);
        return probe;
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Engine.Frame(0.1f);
    }

    private string Heard()
    {
        var all = string.Join(' ', heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// initCD is a share of the cooldown, held between 0 and 1: of 10 seconds, 0.5 leaves 5, 3
    /// leaves 10 and -0.5 leaves none.
    /// </summary>
    [Theory]
    [InlineData("-0.5", SkillState.Ready, 0)]
    [InlineData("0", SkillState.Ready, 0)]
    [InlineData("0.5", SkillState.Cooldown, 5)]
    [InlineData("3", SkillState.Cooldown, 10)]
    public void ABattleBeginsWithAPartOfTheCooldown(string initCD, SkillState state, float left)
    {
        var skill = Make($"<Skill><Generic cooldown='10' initCD='{initCD}'/></Skill>");
        Assert.Equal(state, skill.GetSkillState());
        Assert.Equal(left / 10, skill.GetLeftRatio(), 0.001f);
    }

    [Fact]
    public void ASkillCastsItselfAndCoolsDown()
    {
        var skill = Make("<Skill><Generic cooldown='1' exclusive='gun'/></Skill>");
        Run(1);
        Assert.Equal(("start", SkillState.Casting, true), (Heard(), skill.GetSkillState(), unit.skillList.IsExclusiveLocked("gun")));
        Run(3);
        Assert.Equal(("end", SkillState.Cooldown, false), (Heard(), skill.GetSkillState(), unit.skillList.IsExclusiveLocked("gun")));
        // While the gun lock is held from outside, the skill gets ready yet does not start itself.
        // Cast by hand still works, but a skill that is casting refuses a second one.
        unit.skillList.ExclusiveLock("gun");
        Run(15);
        Assert.Equal(("", SkillState.Ready), (Heard(), skill.GetSkillState()));
        Assert.True(skill.Cast());
        Assert.False(skill.Cast());
    }

    [Fact]
    public void AForbiddenSkillStopsAndStillCoolsDown()
    {
        var skill = Make("<Skill><Generic cooldown='1'/></Skill>");
        skill.frames = 100;
        Run(1);
        Assert.Equal([skill], unit.skillList.Forbid(5));
        Assert.Empty(unit.skillList.Forbid(5));
        // The cooldown of 1 second runs out within the 15 frames of 0.1, but the ban of 2 seconds
        // is still on: no time is left, yet the state stays Cooldown until the ban ends.
        unit.forbidSkillTime = 2;
        Run(15);
        Assert.Equal(("start end", SkillState.Cooldown, 0), (Heard(), skill.GetSkillState(), skill.GetLeftTime()));
        Run(10);
        Assert.Equal("start", Heard());
    }

    [Fact]
    public void APassiveSkillStartsAndEndsOnceInEachLife()
    {
        var skill = Make("<Skill/>", SkillMode.Passive);
        Run(5);
        Assert.Equal("start", Heard());
        // A ban does not end a passive skill. The first Free does and the second finds nothing to
        // end, so one end is heard; Init begins a new life and with it a new start.
        unit.skillList.Forbid(1);
        unit.skillList.Free();
        unit.skillList.Free();
        Assert.Equal("end", Heard());
        unit.skillList.Init();
        Run(2);
        Assert.Equal("start", Heard());
        Assert.False(skill.Cast());
        unit.skillList.Clear();
        Assert.Equal(("end", 0), (Heard(), unit.skillList.Count()));
    }

    [Fact]
    public void OfTwoSkillsWithOneNameTheStrongerStays()
    {
        PartTables.LoadSkills(
            ("One", "<Skill><Generic class='SkillEmpty'/></Skill>"),
            ("Many", "<Skill><Generic class='SkillEmpty' allowMulti='true'/></Skill>"),
            ("Text", "<Skill><Generic class='SkillShowOnly'/></Skill>"));
        void Grant(int level)
        {
            var grants = new SkillInfoList();
            foreach (var name in new[] { "One", "Many", "Text" }) grants.Add(name, 0, 0, 0, "", new Grantor(level));
            unit.skillList.Add(unit, null, grants);
        }
        foreach (var level in new[] { 3, 5, 4 }) Grant(level);
        // One5 replaces One3 and is appended behind Many3, and One4 is refused as weaker.
        // allowMulti keeps all three of Many, and the SkillShowOnly record does not enter the
        // list.
        Assert.Equal(["Many3", "One5", "Many5", "Many4"], unit.skillList.skills.Select(skill => skill.name + skill.level));
        // A class that cannot be made must not cost the unit the One5 it has, though level 9 would
        // be stronger.
        PartTables.LoadSkills(("One", "<Skill><Generic class='NoSuchSkill'/></Skill>"));
        Grant(9);
        Assert.Equal(5, unit.skillList.Get("One")!.level);
    }

    [Fact]
    public void TheNumbersOfASkillGrow()
    {
        PartTables.LoadSkills(("Beam", """
            <Skill>
              <Generic cooldown='20' minCooldown='10' duration='2'/>
              <AttrBase attack='100' range='10' attackCount='2' least='12'/>
              <AttrLevelUp attack='10' other='5'/>
              <AttrStarUp range='3'/>
              <AttrSpecialUp attack='5'/>
              <AttrLimit range='14' least='-30'/>
            </Skill>
            """));
        SkillAttr Load(int level, int star, Action<SkillInfo>? gains = null)
        {
            var info = new SkillInfo("Beam", new Grantor(level, star), 0, 0, 0, "");
            gains?.Invoke(info);
            var attr = new SkillAttr();
            attr.Load(info, unit, detail: true);
            return attr;
        }
        var first = Load(1, 0, info => (info.cdReducePointChar, info.attackCountAddChar) = (25, 1));
        // least starts at 12 and comes out as 30 under a limit of -30, so a negative limit is a
        // lower bound. In the next check 25 points give 20 percent, which takes 4 off the cooldown
        // of 20; 300 points stop at minCooldown, 10.
        Assert.Equal((100, 10, 30, 3), (first.Get("attack", 0), first.Get("range", 0), first.Get("least", 0), first.attackCount));
        Assert.Equal((16, 4, 20, 2, -1),
            (first.cooldown, first.cooldownCharSubValue, first.cooldownCharSubPointPercent, first.duration, first.Get("other", -1)));
        Assert.Equal(10, Load(1, 0, info => info.cdReducePointChar = 300).cooldown);
        var grown = Load(5, 2, info => (info.attrAddPercentChar, info.specialUp) = (50, 2));
        // Level 5 is four steps of 10 above 100. This base, stars included, grows by 50 percent,
        // and two special steps of 5 are added after that. Range would be 10 + 2 * 3 = 16 and is
        // held at 14.
        var withStars = 140 + grown.GetStarUp("attack");
        Assert.Equal((withStars, withStars * 1.5f + 10, 14), (grown.GetBase("attack"), grown.Get("attack", 0), grown.Get("range", 0)));
    }
}
