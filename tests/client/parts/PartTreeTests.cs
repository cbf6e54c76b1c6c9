/*
 * Builds units from a small hull, plate and reactor and checks the sums, skills, open slots and
 * saved forms that come out. xUnit makes a new instance for each test, so the constructor loads
 * the tables again and the player starts with an empty part list. A test calls Own to put part
 * records into that list, then hands the ids to Build, which turns a design into a live unit.
 * After a built unit is changed, its values are read again once Recalc has run.
 */
namespace ClientTests;

/// <summary>Units that are built from a hull with parts in its slots.</summary>
public class PartTreeTests
{
    private readonly PlayerData player = new() { parts = new DataPartList() };

    public PartTreeTests()
    {
        PartTables.Begin();
        PartTables.LoadGrowth();
        LayerManager.Init();
        PartTables.LoadSkills(("Repair", "<Skill><Generic category='Support'/><AttrBase a='1'/><AttrLevelUp a='1'/></Skill>"));
        // The expected numbers below are worked out from these tables. The reactor's two Global
        // characteristics reach beyond the reactor, to the hp of the whole unit and the armorHp of
        // the plate, while SkillLevelAdd has no scope and shows on the reactor's own skill. The
        // slot Right stays shut until the hull has three stars.
        PartTables.Load(PartDefine.Init,
            ("Model/MainFrame/Hull.template", """
                Hull | MainFrame
                    Left tag=Slot | Slot slotEnable=ArmorLeft
                    Right tag=Slot | Slot slotEnable=ArmorRight isStarUpUnlock starRequire=3
                    Inner tag=Slot | Slot slotEnable=ModuleNormal
                    Inner2 tag=Slot | Slot slotEnable=ModuleNormal
                """),
            ("Data/Define/Part/Hull.xml", """
                <Part type="MainFrame" sub="MainFrame"><Info unitName="Ark" unitType="SuperShip">
                  <Engine moveSpeed="80"/><AttrBase hp="1000" powerSupply="50"/></Info>
                  <ModelRef name="MainFrame/Hull"/><StatPoint><Free levelUp="1"/></StatPoint></Part>
                """),
            ("Data/Define/Part/Plate.xml", """
                <Part type="Armor" sub="ArmorLeft" partSet="Shell"><Generic powerCost="10"/>
                  <Info><AttrBase hp="200" armorHp="100"/></Info></Part>
                """),
            ("Data/Define/Part/Reactor.xml", """
                <Part type="Module" sub="ModuleNormal"><Generic powerCost="20"/><Info><AttrBase hp="100" powerSupply="5"/></Info>
                  <FixSkillList><Skill name="Repair" levelAdd="3"/></FixSkillList>
                  <FixCharList>
                    <Characteristic name="HpAddPercent" scope="Global" base="10"/>
                      <Characteristic name="ArmorHpAdd" scope="Global" base="7"/>
                    <Characteristic name="SkillLevelAdd" base="2"/>
                  </FixCharList>
                  <StarUpUnlockSkillList><Skill name="Repair" condition="1"/></StarUpUnlockSkillList></Part>
                """));
    }

    /// <summary>
    /// The list gives the record its id when it is added, counting from 1 in each test, so the
    /// order of the Own calls decides the ids that some tests expect as plain numbers.
    /// </summary>
    private int Own(string name, int quality = 1, int level = 1, int star = 0)
    {
        var part = new DataPart { name = name, quality = quality, level = level, star = star };
        player.parts!.AddInList(part);
        return part.id;
    }

    /// <summary>
    /// Slots go into the design in the order given, and a slot name or part id may be wrong or
    /// repeated, which some tests rely on. The player is set before the unit is built from the
    /// design.
    /// </summary>
    private Built Build(int root, params (string slot, int part)[] slots)
    {
        var design = new Design(player.parts!) { rootId = root };
        design.slots.AddRange(slots.Select(entry => new DataAssembleUnit.SSlot { name = entry.slot, id = entry.part }));
        var unit = new SceneObject("unit").Add<Built>();
        unit.player = player;
        unit.Build(design);
        return unit;
    }

    [Fact]
    public void PartsAddTheirValuesToTheHull()
    {
        var unit = Build(Own("Hull", level: 5), ("Left", Own("Plate")), ("Inner", Own("Reactor")));
        Assert.Equal(("Ark", UnitType.SuperShip, 5, 80), (unit.unitName, unit.unitType, unit.level, unit.engine.moveSpeed));
        // A tenth of 1000, 200 and 100 comes on top.
        Assert.Equal((1430, 55, 30, 25), (unit.hp, unit.powerSupply, unit.curPowerUsed, unit.leftPower));
        // The plate's 100 gains 7 from the reactor. The array of armors keeps three places even
        // though the right one is empty, and the average counts the armor that is there: 107, not
        // a third of it.
        Assert.Equal((107, true, true), (unit.armorLeft!.armorHp, unit.armorRight == null, unit.armors.Length == 3));
        Assert.Equal((107, 107, 1430),
            (Sum(unit, UnitSummaryAttrType.ArmorHp), Sum(unit, UnitSummaryAttrType.ArmorHpAverage), Sum(unit, UnitSummaryAttrType.Hp)));
        var reactor = unit.allParts.Single(part => part.name == "Reactor");
        // Level 1 of the part, 3 from levelAdd and 2 from SkillLevelAdd make 6.
        Assert.Equal(6, reactor.skillInfoList.Item(0).level);
        // One free point for each level above the first: level 5 gives 4.
        Assert.Equal(4, unit.statPointGrowth!.freeLeft);

        // A second Recalc must start again from the base values; if gains piled up on the last
        // result, hp would pass 1430.
        unit.Recalc();
        Assert.Equal((1430, 107), (unit.hp, unit.armorLeft.armorHp));
        // The reactor is unplugged and destroyed before the values are worked out again, so its
        // own 100 hp, the tenth and the 7 armorHp all go: 1000 and 200 are left.
        reactor.PlugOut();
        EngineObject.DestroyNow(reactor.sceneObject);
        unit.Recalc();
        Assert.Equal((1200, 100), (unit.hp, unit.armorLeft.armorHp));
    }

    [Fact]
    public void APartThatCannotBeBuiltIsLeftOut()
    {
        var (plate, lost) = (Own("Plate"), Own("Lost"));
        // The plate fits Left alone. Left is named first with an unknown id and last with the
        // plate, so a failed entry must not use up the slot. Right is still locked at star 0, and
        // the names Nowhere and the empty one match no slot; these three are passed over without
        // an error.
        var unit = Build(Own("Hull"), ("Left", 99), ("Inner", plate), ("Inner2", lost), ("Nowhere", plate), ("", plate), ("Right", plate),
            ("Left", plate));
        Assert.True(unit.partError);
        Assert.Equal(["Hull", "Plate"], unit.allParts.Select(part => part.name));
        string Mismatch(int id, string name) => $"[Error] part sub is not match with slot enable ,id={id},unitName=unit,part={name}";
        // The first error is skipped unread; the other three must be the whole rest, in the order
        // of the design's slots.
        Assert.Equal(["[Error]Get part from data fail,id=99,unitName=unit", Mismatch(plate, "Plate"), Mismatch(lost, "Lost")],
            TestLog.TakeErrors().Select(KestLog.PureText).Skip(1));

        Assert.True(Build(0).isError);
        TestLog.Expect("AssembleUnit._Init: root part Id is 0");
    }

    [Fact]
    public void StarsOpenSlotsAndSkills()
    {
        var right = Own("Plate");
        var reactor = Own("Reactor", star: 4);
        // Two stars are one short of what Right asks for, so the hull and the reactor are the
        // parts that remain.
        var unit = Build(Own("Hull", star: 2), ("Inner", reactor), ("Right", right));
        Assert.Equal(2, unit.allParts.Length);
        var part = unit.allParts.Single(part => part.name == "Reactor");
        Assert.Equal(1, part.skillInfoList.Count());
        var unlock = ConfigPartQuality._.StarUpUnlockCharCondition[1];
        (unlock.c1, part.dataPart!.star) = (5, 5);
        // Writing the star into the record and reloading the part does not open the skill. SetStar
        // followed by Recalc does, and the remark of the new skill then carries the star count
        // after the dot.
        part.Reload();
        Assert.Equal(1, part.skillInfoList.Count());
        part.SetStar(5);
        unit.Recalc();
        Assert.Equal(["Fix", "StarUpUnlock.5"], part.skillInfoList.skillInfos.Select(skill => skill.remark));
    }

    [Fact]
    public void ADesignIsSavedAsItWasBuilt()
    {
        var hull = Own("Hull");
        var plate = Own("Plate");
        var reactor = Own("Reactor");
        var unit = Build(hull, ("Inner", reactor), ("Left", plate), ("Inner2", reactor));
        var saved = new Design(player.parts!);
        unit.rootPart!.SaveSlots(saved);
        // Slots are saved in the order of the hull's template, not of the design, so Left comes
        // before Inner. The reactor sits in two slots under one id; the first is kept and the
        // second dropped with a log entry.
        Assert.Equal((hull, "Left 2, Inner 3"), (saved.rootId, string.Join(", ", saved.slots.Select(slot => $"{slot.name} {slot.id}"))));
        TestLog.Expect($"RootPart.SaveSlots: save id part found, remove it. rootId={hull},partId={reactor}");
        // Unplugging the root must leave it attached to its parent object.
        unit.rootPart.PlugOut();
        Assert.NotNull(unit.rootPart.sceneObject.parent);
    }

    [Fact]
    public void ATreeIsWrittenAsNestedElements()
    {
        var unit = Build(Own("Hull"), ("Inner", Own("Reactor")), ("Left", Own("Plate")));
        var doc = new System.Xml.XmlDocument();
        var root = doc.CreateElement("Slot");
        unit.rootPart!.SaveSlotXml(doc, root);
        // The ids follow the Own calls: hull 1, reactor 2, plate 3. The root's id goes onto the
        // element passed in, which gets no slotName, and the children follow the template's order.
        Assert.Equal("""<Slot id="1"><Slot id="3" slotName="Left" /><Slot id="2" slotName="Inner" /></Slot>""", root.OuterXml);
    }

    [Fact]
    public void APartOnShowHasItsValuesWithoutAUnit()
    {
        var record = player.parts!.Get(Own("Hull"))!;
        record.affixIds = ["HP01", "MV03"];
        var hull = Part.CreateSinglePartForShow(record)!;
        var rows = new PartInfoCollector();
        hull.sceneObject.Broadcast("MC_WriteInfoText", rows);
        // The affixes raise hp from 1000 to 1060 and speed from 80 to 86; the power supply of 50
        // stays.
        Assert.Equal([50, 1060, 86], rows.allAttrList.OfType<PartAttributeInt>().Select(row => row.total));
        var reactor = Part.CreateSinglePartForShow(player.parts.Get(Own("Reactor"))!)!;
        Assert.Equal((20, 6, true), (reactor.powerCost, reactor.skillInfoList.Item(0).level, reactor.unit == null));
        // Level 1 plus the maximum would end one above it, and such a rise is refused as a whole
        // instead of being cut to the maximum.
        reactor.LevelUp(ConfigCommon._.PartMaxLevel);
        Assert.Equal(1, reactor.level);
    }

    [Fact]
    public void ThePartsOfTheGameMakeAFightingShip()
    {
        PartTables.LoadAll();
        var unit = Build(Own("Frame"),
            ("Gun1", Own("Gun")), ("Gun2", Own("Gun")), ("Cannon1", Own("Cannon")), ("ArmorLeft", Own("PlateLeft")),
            ("Module1", Own("Reactor")));
        Assert.Empty(TestLog.TakeAll());
        Assert.Equal(6, unit.allParts.Length);
        // Two guns of 44 make 88 light, and the cannon adds 88 heavy, 176 together. Maximum and
        // average are per weapon, hence 44 for the light ones.
        Assert.Equal((176, 88, 44, 44, 88), (Sum(unit, UnitSummaryAttrType.Dps), Sum(unit, UnitSummaryAttrType.DpsLight),
            Sum(unit, UnitSummaryAttrType.DpsLightMax), Sum(unit, UnitSummaryAttrType.DpsLightAverage),
            Sum(unit, UnitSummaryAttrType.DpsHeavyAverage)));
    }

    [Fact]
    public void TheArcOfASlotFadesInAndOut()
    {
        Content.OpenGame();
        var slot = new SceneObject("slot").Add<Slot>();
        slot.ShowRange();
        var fan = slot._rangeShow!.sceneObject.Get<MeshRenderer>()!;
        // 180 indices are 60 triangles.
        Assert.Equal((62, 180), (fan.mesh!.vertices.Length, fan.mesh.triangles.Length));
        Engine.Frame(0.3f);
        Assert.True(slot._rangeShow._inShow && fan.enabled);
        slot.HideRange(true);
        Engine.Frame(0.3f);
        Engine.Frame(0.1f);
        Assert.False(slot._rangeShow._startShow || fan.enabled);
    }

    /// <summary>
    /// The summary is an array indexed by the enum's numeric value.
    /// </summary>
    private static int Sum(Unit unit, UnitSummaryAttrType type) => unit.summaryAttr[(int)type];

    private sealed class Design(DataPartList parts) : DataAssembleUnit(parts);

    private sealed class Built : AssembleUnit
    {
        public override int score => 0;

        public void Build(DataAssembleUnit design) => _Init(design, false, UnitHideFlag.Normal);
    }
}
