/*
 * Checks how heals are rated, applied and loaded from a skill. FinishLoad turns an amount into its
 * worth per second, MedicOn applies a record to a unit's hull and shield, and SkillMedicInfoLoader
 * builds a record from a skill and the gains of its part. The constructor restarts the engine and
 * loads the rules before it makes the unit, which starts with 100 points.
 */
namespace ClientTests;

public class HealTests
{
    private readonly TestUnit unit;

    public HealTests()
    {
        Engine.Restart();
        BattleRules.Load();
        unit = TestUnit.Make(0);
    }

    /// <summary>
    /// A one-time heal is spread over its cooldown, 100 / 4, or counts whole without one. A DPC
    /// heal of 10 gives 20 a second while it is cast; with 5 seconds of casting and 10 of cooldown
    /// that is 20 * 5 / 15, cut to 6.
    /// </summary>
    [Theory]
    [InlineData(MedicType.OneTime, 4, 0, 100, 25, 0)]
    [InlineData(MedicType.OneTime, 0, 0, 100, 100, 0)]
    [InlineData(MedicType.DPC, 10, 5, 10, 6, 20)]
    [InlineData(MedicType.DPC, 0, 5, 10, 20, 20)]
    public void AmountsHaveTheirWorthInASecond(MedicType type, float cooldown, float duration, int amount, int perSecond, int casting)
    {
        var info = new MedicInfo { medicType = type, cooldown = cooldown, duration = duration, unitMedic = amount };
        info.FinishLoad();
        Assert.Equal((perSecond, casting, 0), (info.unitMedicDps, info.unitMedicPerSecCasting, info.shieldMedicDps));
    }

    [Fact]
    public void AHealReachesHullAndShieldAndStopsAtTheirMost()
    {
        var shield = new SceneObject("Shield").Add<Shield>();
        unit.shield = shield;
        shield.unit = unit;
        shield.hp = 100;
        shield.curHp = 80;
        unit.curHp = 50;
        var info = new MedicInfo { unitMedic = 30, shieldMedic = 30 };
        info.MedicOn(unit, default, null, true, null);
        // The hull gains the full 30, while the shield is full after 20 and the rest is lost.
        Assert.Equal((80, 100), (unit.curHp, shield.curHp));
        // While this time lasts, a heal leaves the hull as it is.
        unit.forbidMedicTime = 1;
        info.MedicOn(unit, default, null, true, null);
        Assert.Equal(80, unit.curHp);
    }

    [Fact]
    public void AUnitsOwnBonusesCountWhereTheHealLeavesThemToIt()
    {
        unit.hp = 1000;
        unit.extraMedicAdd = 3;
        unit.extraMedicAddPercent = 10;
        unit.extraMedicAddDps = 2;
        var info = new MedicInfo { unitMedic = 50, cooldown = 4 };
        info.MedicOn(unit, default, null, true, null);
        Assert.Equal(150, unit.curHp);
        // The flag works against its name: while it is true, as by default, the unit's own bonuses
        // stay out. When it is false, the heal of 50 gains 3, then 10 percent, then 2 a second for
        // the cooldown of 4.
        info.extraMedic = false;
        info.MedicOn(unit, default, null, true, null);
        Assert.Equal(150 + 50 + 3 + 5 + 8, unit.curHp);
    }

    [Fact]
    public void BuffsChangeOneHealAndAnEmptyOneIsAnError()
    {
        Buff.CreateAndAdd<Blocker>(unit, null, "blocker", BuffGetMode.Normal);
        unit.curHp = 10;
        var info = new MedicInfo { unitMedic = 50 };
        info.MedicOn(unit, default, unit, true, null);
        // The buff emptied only the values of this one heal, so the record still has 50 for the
        // next. The log shows those original values and the buff's name.
        Assert.Equal((10, 50), (unit.curHp, info.unitMedic));
        Assert.Contains(
            "orgin=MedicInfo: unitMedic=50 ,shieldMedic0 ,armorMedic=0 ,medicType=OneTime ,cooldown=0 ,duration=0,blocker,",
            Assert.Single(TestLog.TakeErrors()));
    }

    /// <summary>
    /// OnMedicStartBy must write to infoEffect, since info is the record that later heals use
    /// again.
    /// </summary>
    private sealed class Blocker : Buff
    {
        protected override void OnNew() => medicByEffect = true;
        public override void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect,
            IMedicSource? medicSource) =>
            infoEffect.unitMedic = 0;
    }

    [Fact]
    public void AHealingSkillGainsFromThePartThatCarriesIt()
    {
        PartTables.LoadGrowth();
        // A rate of 2 uses a second makes the cooldown 0.5, and castDistance becomes the heal's
        // distance.
        PartTables.LoadSkills(("Heal", "<Skill><Target castDistance='300'/><Info dsc='1'/><AttrBase unitMedic='100' rate='2'/></Skill>"));
        var part = new SceneObject("Part").Add<Part>();
        part.charList = new CharacteristicsList(part);
        foreach (var (type, value) in new[]
        {
            (CharType.SkillMedicAllMedicAddPercent, 10), (CharType.SkillMedicUnitMedicAddPercent, 5),
            (CharType.SkillMedicUnitMedicAddDps, 8), (CharType.SkillMedicShieldMedicAdd, 1000),
        })
            part.charList.Add(new Characteristic(new VirtualPartProperty(1, 0), type, value, CharScope.Self, "", -1, ""));
        var skill = new SkillEmpty();
        skill.New(new SkillInfo("Heal", new VirtualPartProperty(1, 0), 0, 0, 0, ""), unit, part);
        var info = SkillMedicInfoLoader.LoadMedicInfo(skill);
        Assert.Equal((0.5f, 300, "UnitNormal"), (info.cooldown, info.medicDistance, info.medicEffect));
        // The two percentages add up to 15, and 8 a second over half a second are 4 more. The
        // shield gets nothing in spite of its gain of 1000, because the skill has no shield heal
        // to start from. 119 every half second are 238 a second.
        Assert.Equal((100 + 15 + 4, 0, 238), (info.unitMedic, info.shieldMedic, info.unitMedicDps));
        // infoOrign already includes the part's gains; it isn't the skill's bare 100.
        Assert.Equal((MedicInfo.InfoType_Buffed, 119), (info.infoType, info.infoOrign!.unitMedic));
    }
}
