/*
 * Tests support skills on ships that stand still on one lane, so distances follow from the y
 * values given to Send. Give writes a skill record as XML, loads it, and adds the skill made from
 * it to a unit. Tests then wound ships with Hurt, let the battle run or cast directly, and look at
 * hit points, shields and the MedicLink buff that marks a beam's target.
 */
namespace ClientTests;

/// <summary>Skills that heal friends or call them.</summary>
public class HelperSkillTests
{
    private const string beam = "medicDistance='600' medicType='DPC' dsc='0.5'";

    public HelperSkillTests() => LaneBattle.Begin();

    private static Unit Send(float y, string name = "Human_Cruiser") => LaneBattle.Send(0, name, 1, y, QXUnitAI.Stop).unit;

    /// <summary>
    /// The class name of T goes into the record, so the factory must build exactly that type or the
    /// cast fails. The record is loaded before the skill is created, since the creation looks it up
    /// by name.
    /// </summary>
    private static T Give<T>(Unit unit, string name, string info, string values, string generic = "") where T : Skill
    {
        var record = $"<Skill><Generic class='{typeof(T).Name}' category='Support' {generic}/><Info {info}/><AttrBase {values}/></Skill>";
        PartTables.Load(InfoSkill.Init, ($"Data/Info/Skill/{name}.xml", record));
        var part = ((SimpleUnit)unit).part;
        var skill = (T)SkillFactory.Create(new SkillInfo(name, part, 0, 0, -1, ""), unit, part, false)!;
        unit.skillList.skills.Add(skill);
        return skill;
    }

    /// <summary>
    /// Tests compare with the same hp / 2, so a unit that was not healed matches exactly.
    /// </summary>
    private static void Hurt(params Unit[] units)
    {
        foreach (var unit in units) unit.curHp = unit.hp / 2;
    }

    [Fact]
    public void BeamsGoToTheWoundedFirstAndRestOnThoseInFront()
    {
        // With a reach of 600, front (400 away) and middle (200) can be served, but far (1000)
        // cannot. The beam therefore rests on the healthy front ship although far is wounded, and
        // moves to middle once that is hurt.
        var healer = Send(-1000);
        var front = Send(-600);
        var middle = Send(-800);
        var far = Send(0);
        Give<SkillMedicLink>(healer, "Beams", beam, "count='1' unitMedic='10'");
        Hurt(far);
        LaneBattle.Run(1.2f);
        Assert.NotNull(front.buffList.Get("MedicLink"));
        Hurt(middle);
        LaneBattle.Run(3);
        Assert.Null(front.buffList.Get("MedicLink"));
        Assert.True(middle.curHp > middle.hp / 2);
        Assert.Equal(far.hp / 2, far.curHp);
        // Removing the skills must also take away the buff on the target.
        healer.skillList.Delete();
        LaneBattle.Run(0.1f);
        Assert.Null(middle.buffList.Get("MedicLink"));
    }

    [Fact]
    public void ABeamRestsOnAHealthyFriendWhileAnotherHealerHasTheWoundedOne()
    {
        // Both healers reach both ships: 200 and 300 to the wounded one, 400 and 500 to the front
        // one. With one beam each, the second goes to the healthy ship instead of doubling up.
        var healers = new[] { Send(-1000), Send(-1100) };
        var wounded = Send(-800);
        var front = Send(-600);
        foreach (var healer in healers) Give<SkillLink>(healer, "Link", beam, "count='1' unitMedic='1' linkName='100'");
        Hurt(wounded);
        LaneBattle.Run(1.2f);
        Assert.NotNull(wounded.buffList.Get("MedicLink"));
        Assert.NotNull(front.buffList.Get("MedicLink"));
    }

    [Fact]
    public void AnEscortFollowsItsBossAndHealsIt()
    {
        var boss = Send(-600, "Human_Boss1");
        var escort = Send(-1700);
        Give<SkillMedicLinkToBoss>(escort, "MedicLinkToBoss", beam, "unitMedic='50'");
        var ai = (QXUnitAI_MedicToBoss)QXUnitAI.Create(escort, nameof(QXUnitAI_MedicToBoss));
        ai.Init(QXBattle.GetBase(1, 1)!, 0, 1);
        ai.SetBoss(boss);
        ai.PushCmd(QXUnitAI.QXMove, 0);
        Hurt(boss);
        LaneBattle.Run(8);
        // The escort starts 1100 behind and ends about 485 to 501 behind the boss, inside the
        // beam's reach of 600.
        Assert.InRange(escort.position.y, -1101, -1085);
        Assert.True(boss.curHp > boss.hp / 2);
    }

    [Fact]
    public void MedicsMendThoseAroundThem()
    {
        var healer = Send(-1000);
        var near = Send(-800);
        var far = Send(0);
        LaneBattle.Run(0.1f);
        Hurt(healer, near, far);
        foreach (var unit in new[] { healer, near, far }) unit.shield!.Broken(default, false, false);
        Assert.True(Give<SkillMedic>(healer, "Hull", "", "hpRecoverPercent='80' radius='300'").Cast());
        Assert.True(Give<SkillMedicShield>(healer, "Shield", "", "recover='10' radius='300'").Cast());
        // Near is 200 away and gains 80 percent on top of half, capped at full. The caster's own
        // hull is not repaired, while its shield is; far lies outside the radius of 300 for both.
        Assert.Equal([healer.hp / 2, near.hp, far.hp / 2], [healer.curHp, near.curHp, far.curHp]);
        Assert.Equal([(10, true), (10, true), (0, false)], new[]
        {
            healer,
            near,
            far
        }.Select(unit => (unit.shield!.curHp, unit.shield.IsWork())));
    }

    [Fact]
    public void AModuleRepairsItsUnitWhenItIsBadlyDamaged()
    {
        var unit = Send(0);
        unit.hp = unit.curHp = 1000;
        var skill = Give<SkillPartRestoreHpModule>(unit, "Restore", "", "hpRecoverPercent='40' restorePercent='30'",
            "duration='2' cooldown='60'");
        // 400 of 1000 is above the limit of 30 percent, so nothing happens. 200 is below it, and
        // 40 percent of 1000 brings the unit to about 600 over 2 seconds.
        unit.curHp = 400;
        LaneBattle.Run(1);
        Assert.Equal(400, unit.curHp);
        unit.curHp = 200;
        LaneBattle.Run(4);
        Assert.InRange(unit.curHp, 550, 600);
        Assert.Equal(SkillState.Cooldown, skill.GetSkillState());
    }

    [Fact]
    public void ACarrierKeepsItsCraftComing()
    {
        var carrier = Send(0, "Human_BattleShip");
        var skill = Give<SkillSummonUnit>(
            carrier, "Summon", "unitSummonSubType='Fighter' delay='2'", "maxCount='2' unitRenewDuration='3' unitSummonDuation='0.5'");
        // Refused until the delay of 2 seconds has passed.
        Assert.Null(skill.Summon());
        LaneBattle.Run(2.1f);
        var first = skill.Summon()!;
        Assert.Equal(("Human_Fighter", true, typeof(QXUnitAI_Summoned)),
            (first.unitName, first.isAlive, first.sceneObject.Get<QXUnitAI>()!.GetType()));
        // Refused because the last summon was just now; 0.6 seconds later the pause of 0.5 is
        // over.
        Assert.Null(skill.Summon());
        LaneBattle.Run(0.6f);
        var second = skill.Summon()!;
        LaneBattle.Run(4);
        // Two craft are alive, which is the maximum. A place opens only when one is lost and the
        // renewal time of 3 seconds has passed.
        Assert.Null(skill.Summon());
        first.curHp = 0;
        LaneBattle.Run(3.3f);
        Assert.NotNull(skill.Summon());
        // The remaining craft must die with its carrier.
        carrier.curHp = 0;
        LaneBattle.Run(1);
        Assert.True(second.isDie);
    }
}
