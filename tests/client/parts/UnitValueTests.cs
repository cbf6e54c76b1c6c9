/*
 * Works out unit values from small tables and compares them with results that can be done by hand.
 * Units are made through PartTables from the ship text, with a player from PlayerWith who brings
 * global characteristics, and are read after Recalc when something was changed. The other tests
 * call the growth, stat point, resistance and slot classes directly, without a whole unit. The
 * constructor loads the growth tables before each test, and each test adds the tables it needs
 * itself.
 */
using System.Xml;

namespace ClientTests;

/// <summary>The values of units to the digit, from tables, levels, characteristics and stat points.</summary>
public class UnitValueTests
{
    public UnitValueTests()
    {
        PartTables.Begin();
        PartTables.LoadGrowth();
        LayerManager.Init();
    }

    /// <summary>
    /// Each gain becomes a Global characteristic in the player's common list, which units made for
    /// that player then take into their sums.
    /// </summary>
    private static PlayerData PlayerWith(params (CharType type, float value)[] gains)
    {
        var player = new PlayerData();
        foreach (var (type, value) in gains)
            player.globalChars.commonChars.Add(
                new Characteristic(DriverCharProvider.inst, type, value, CharScope.Global, "Driver", -1, ""));
        return player;
    }

    /// <summary>
    /// Three elements side by side, so the text is a fragment and not an XML document by itself.
    /// The steps per level and star are small and round to keep the sums below easy to follow.
    /// </summary>
    private const string ship = """
        <MainFrame defenceType="Super">
          <Engine moveSpeed="100"/>
          <AttrBase hp="1000" hpRps="3" defence="20" dodge="12.5"/><AttrLevelUp hp="10" defence="2"/><AttrStarUp hp="5"/>
        </MainFrame>
        <Armor><AttrBase armor="10" armorHp="200"/><AttrLevelUp armorHp="20"/></Armor>
        <FixCharList><Characteristic name="MoveSpeedAddPercent" base="10"/></FixCharList>
        """;

    [Fact]
    public void ASimpleUnitGrowsAndGains()
    {
        PartTables.LoadSimpleUnit("Ship", ship);
        var player = PlayerWith(
            (CharType.HpAddPercent, 10), (CharType.HpRpsAddMaxPercent, 1), (CharType.ResistanceAll, 7), (CharType.ArmorHpAdd, 5),
            (CharType.ArmorRpsAddMaxPercent, 2));
        var unit = PartTables.MakeSimpleUnit("Ship", level: 11, star: 2, player);
        // 1000, 100 by levels, 10 and 10 by stars, and 10 percent of all that.
        Assert.Equal((1232, 1232, 15, 42), (unit.hp, unit.curHp, unit.hpRps, unit.defence));
        // Two stars make the 10 percent of its own 11.
        Assert.Equal((111, 27, 45f, 12f),
            (unit.engine.moveSpeed, unit.engine.moveSpeedMin, unit.engine.rotateSpeed, unit.engine.rotateSpeedMin));
        Assert.Equal((UnitSize.Huge, 12.5f, 7), (unit.unitSize, unit.dodge, unit.resistanceList.Resistance(DamageType.Energy)));
        // 200, 200 by levels, 20 by stars and the flat 5 make 425. Its 2 percent, 8.5, is kept as
        // 8.
        Assert.Equal((10, 425, 8), (unit.armor!.armor, unit.armor.armorHp, unit.armor.armorRps));
        Assert.Equal((1232, 425), (unit.summaryAttr[(int)UnitSummaryAttrType.Hp], unit.summaryAttr[(int)UnitSummaryAttrType.ArmorHp]));

        unit.SetLevel(1, 0, true);
        unit.Recalc();
        // At level 1 without stars the player's gains remain: 1000 and a tenth, and 3 plus 1
        // percent of 1100.
        Assert.Equal((1100, 14, 20, 1), (unit.hp, unit.hpRps, unit.defence, unit.level));
    }

    [Fact]
    public void ACreatorGivesToItsUnits()
    {
        PartTables.LoadSimpleUnit("Ship", ship);
        var player = new PlayerData();
        var creator = TestUnit.Make(0);
        creator.c4uInfoCreate = new C4UInfo(C4UType.Create, creator) { hpAddPercent = 50, levelAdd = 1 };
        creator.c4uInfoCreate.ApplyToCharList();
        var unit = PartTables.MakeSimpleUnit("Ship", player: player);
        unit._creator = creator;
        // The creator is set after the unit was made, so its gifts arrive with this Recalc: one
        // level more makes 1010, and half of that on top 1515.
        unit.Recalc();
        Assert.Equal((2, 1515), (unit.level, unit.hp));
    }

    private static XmlElement Read(string text)
    {
        var doc = new XmlDocument();
        doc.LoadXml(text);
        return doc.DocumentElement!;
    }

    [Fact]
    public void StatPointsRaiseWhatTheirTableSays()
    {
        PartTables.Load(InfoStatGain.Init, ("Data/Define/StatGain.xml", """
            <StatGainList>
              <StatGain><Item type="Hp" percent="2"/><Item type="Hp" fix="1"/><Item type="Defence" fix="5"/></StatGain>
              <StatGain><Item type="Attack" percent="1" fix="100"/><Item type="AttackEnergy" percent="0.5"/>
                <Item type="AttackKinetic" percent="9"/></StatGain>
            </StatGainList>
            """));
        var growth = new StatPointGrowth();
        growth.Load(Read("<StatPoint><Stat base='3' levelUp='2'/><Stat base='4'/><Free levelUp='1'/></StatPoint>"), 10);
        // Level 10 is nine steps above the first: 3 plus 9 times 2 is 21. A Stat without levelUp
        // stays at its base, and nothing has been spent from the free points.
        Assert.Equal((21, 4, 9, 9), (growth.baseStatPoints[0], growth.baseStatPoints[1], growth.totalFreePoint, growth.freeLeft));

        var points = new StatPoint();
        (points.statPoints[0], points.statPoints[1]) = (10, 4);
        // Ten points at 2 percent are 20 percent of 150, which is 30, and the fix of 1 per point
        // adds 10.
        Assert.Equal((40, 0), (points.GetGainInt(150, StatGainType.Hp), points.GetGainInt(150, StatGainType.Defence)));
        // Four points at 1 percent give 4 for an attack of any class; the fix of 100 does not
        // enter here. Energy adds 4 times 0.5 percent, so 6, and the kinetic item stays out.
        Assert.Equal((4, 6),
            (points.GetAttackGain(100, DamageType.Explosive), points.GetAttackGain(100, DamageType.Energy | DamageType.AntiMini)));
    }

    [Theory]
    [InlineData(DamageType.Quantum | DamageType.Energy, 2, true)]
    [InlineData(DamageType.Quantum, 5, false)]
    [InlineData(DamageType.Real | DamageType.AntiMini, 0, false)]
    public void TheFirstDamageClassOfAHitCounts(DamageType type, int resistance, bool immune)
    {
        var list = new ResistanceList();
        for (var i = 0; i < 5; i++) list.resistanceList[i] = i + 1;
        list.immuneList[1] = true;
        // First means first in the list's order, not in the order written: Quantum with Energy
        // takes Energy's 2 and its immunity, not Quantum's 5. A type with none of the listed
        // classes gets 0.
        Assert.Equal((resistance, immune), (list.Resistance(type), list.Immune(type)));
    }

    [Theory]
    [InlineData(true, false, 3, 0, 2, 99, false)]
    [InlineData(true, false, 3, 0, 3, 1, true)]
    [InlineData(true, true, 5, 20, 1, 20, true)]
    [InlineData(true, true, 5, 20, 4, 19, false)]
    [InlineData(false, false, 9, 9, 0, 1, true)]
    public void SlotsOpenByStarOrLevel(bool byStar, bool byLevel, int starRequire, int levelRequire, int star, int level, bool isOpen)
    {
        var slot = new SceneObject().Add<Slot>();
        slot.isStarUpUnlock = byStar;
        slot.isLevelUpUnlock = byLevel;
        slot.starRequire = starRequire;
        slot.levelRequire = levelRequire;
        // With both ways switched on, either one is enough, and meeting the requirement exactly
        // counts. A level of 99 does not help a slot that opens by star, and with neither way on
        // the requirements are ignored.
        Assert.Equal(isOpen, slot.IsUnlock(star, level));
    }
}
