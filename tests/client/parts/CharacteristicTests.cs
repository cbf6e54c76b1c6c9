/*
 * Tests characteristics, the typed bonuses that parts carry: how a value is worked out and shown,
 * which parts may bear it, and how lists load, sum and pass it on. Most tests build a
 * VirtualPartProperty or a part from MakePart, fill its charList through Make or an XML Block, and
 * compare what comes out. The constructor restarts the engine and loads the growth tables first,
 * since values depend on them. Further tables and game content are loaded by the tests that need
 * them, and errors that are expected in the log are taken out through TestLog.
 */
using System.Xml;

namespace ClientTests;

public class CharacteristicTests
{
    public CharacteristicTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        PartTables.LoadGrowth();
    }

    /// <summary>
    /// Without a living provider the characteristic gets a new one at level 1 with no stars, so its
    /// value is the plain base value. Lists treat such a characteristic as coming from somebody
    /// else.
    /// </summary>
    private static Characteristic Make(CharType type, float value, string target = "", ICharProvider? provider = null) =>
        new(provider.Living() ?? new VirtualPartProperty(1, 0), type, value, CharScope.Self, "Fix", -1, target);

    /// <summary>
    /// Levels count from 1: 10 + 2 * (3 - 1) = 14 with stars disabled, and the growth tables raise
    /// that to 19.8 for two stars. The float is rounded to one decimal and a tie goes to the even
    /// digit, so 0.25 gives 0.2. The int is cut toward zero from the unrounded value: 12.99 gives
    /// 12 although the float shows 13, and -2.7 gives -2.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 1, 1, 3, 2, false, 19.8, 19)]
    [InlineData(10, 2, 1, 1, 3, 2, true, 14, 14)]
    [InlineData(12.99, 0, 0, 1, 1, 0, false, 13, 12)]
    [InlineData(0.25, 0, 0, 1, 9, 0, false, 0.2, 0)]
    [InlineData(-3.7, 1, 0, 0, 2, 0, false, -2.7, -2)]
    public void AValueFollowsLevelAndStars(
        float valueBase, float levelUp, float starUp, float starLevelFactor, int level, int star, bool disableStarUp,
        float asFloat, int asInt)
    {
        var provider = new VirtualPartProperty(level, star);
        var c = new Characteristic(provider, CharType.HpAdd, valueBase, levelUp, starUp, starLevelFactor, CharScope.Self, "", -1, "",
            disableStarUp);
        Assert.Equal((asFloat, asInt), (c.valueFloat, c.valueInt));
        // A copy must arrive at the same value, so it has to keep the level, the stars and the
        // disabled star growth.
        Assert.Equal(asInt, new Characteristic(c).valueInt);
    }

    [Fact]
    public void ValuesAreShownByTheirKind()
    {
        // Points such as HpAdd lose their fraction, while percentages keep one rounded decimal.
        // Factor follows the same kinds: 5 * 0.5 = 2.5 becomes 2, and 0.25 * 1.5 = 0.375 becomes
        // 0.4.
        Assert.Equal(["12", "12.6", "1"], new[] { (CharType.HpAdd, 12.6f), (CharType.HpAddPercent, 12.55f), (CharType.ImmuneEnergy, 1.9f) }
            .Select(entry => CharTypeValueHelper.Format(entry.Item1, entry.Item2)));
        // 0.25 * 1.5 is just between two decimals.
        Assert.Equal((2f, 0.4f),
            (CharTypeValueHelper.Factor(CharType.HpAdd, 5, 0.5f), CharTypeValueHelper.Factor(CharType.Dodge, 0.25f, 1.5f)));
        // These counts fix the group of every type, so adding a CharType or moving it between
        // groups changes a number here. Distinct is needed because enum names can share one value.
        var types = Enum.GetValues<CharType>().Distinct().ToArray();
        Assert.Equal(30, types.Count(type => !CharTypeValueHelper.IsNumber(Make(type, 1))));
        Assert.Equal(80, types.Count(type => CharTypeValueHelper.IsNumber(Make(type, 1)) && CharTypeValueHelper.Format(type, 1.5f) == "1"));
        // The debug text gives the final value next to the untouched base, and leaves out remark
        // and target when they are empty.
        Assert.Equal("HpAdd:7 (base:7.5)",
            new Characteristic(new VirtualPartProperty(1, 0), CharType.HpAdd, 7.5f, CharScope.Self, "", -1, "").Debug());
        Assert.Equal("Dodge:7.5 (base:7.5),remark=Fix,target=Laser", Make(CharType.Dodge, 7.5f, "Laser").Debug());
    }

    [Fact]
    public void AListSumsByType()
    {
        var own = new VirtualPartProperty(1, 0);
        // Only the two characteristics made with this provider are the list's own; the others
        // count as foreign, which matters for ClearOthers below.
        var list = own.charList;
        list.Add(Make(CharType.HpAdd, 2.9f, provider: own));
        list.Add(Make(CharType.HpAddPercent, 10, provider: own));
        list.Add(Make(CharType.HpRpsAddMaxPercent, 0.5f));
        list.ApplyFromOther(Make(CharType.HpAdd, 4.9f));
        list.Add(Make(CharType.CommonUnitSP2, 3));

        list.GetCharGain(CharType.HpAdd, CharType.HpAddPercent, CharType.HpRpsAddMaxPercent, out int add, out var percent, out float max);
        // Whole sums cut each value before adding: 2.9 and 4.9 give 2 + 4 = 6, not 7.
        Assert.Equal((6, 10f, 0.5f), (add, percent, max));
        // When both arguments name one type, the first result takes the whole float sum and the
        // second stays 0.
        list.GetCharGain(CharType.HpAdd, CharType.HpAdd, out float both, out var nothing);
        Assert.Equal((7.8f, 0f), (both, nothing));
        // Cut to whole numbers first, the two types give 6 + 10 = 16; adding the floats would give
        // 17.8.
        Assert.Equal(16, list.GetCharGain2Int(CharType.HpAdd, CharType.HpAddPercent));
        Assert.True(list.GetCharBool(CharType.HpAdd));
        Assert.False(list.GetCharBool(CharType.Dodge));
        var points = new int[5];
        list.GetCharSPAdd(points);
        // The points land at the index one below the number in the type's name, so CommonUnitSP2
        // fills index 1.
        Assert.Equal([0, 3, 0, 0, 0], points);

        list.ClearOthers();
        Assert.Equal([CharType.HpAdd, CharType.HpAddPercent], list.charList.Select(c => c.type));
    }

    /// <summary>
    /// Laser is a damage skill, so its levels come from the general 1, the damage 2 and the 4 aimed
    /// at it, which makes 7. The 50 for support skills and the 50 aimed at another skill must not
    /// be added.
    /// </summary>
    [Fact]
    public void SkillsGainWhatIsMeantForThem()
    {
        PartTables.LoadSkills(("Laser", """
            <Skill><Generic category="Damage" cooldown="10" duration="2"/>
              <AttrBase attack="5" attackCount="2"/><AttrLevelUp attack="1"/></Skill>
            """));
        var part = new VirtualPartProperty(1, 0);
        (CharType type, float value, string target)[] given =
        [
            (CharType.SkillLevelAdd, 1, ""), (CharType.SkillDamageLevelAdd, 2, ""), (CharType.SkillSupportLevelAdd, 50, ""),
            (CharType.SkillTargetLevelAdd, 4, "Laser"), (CharType.SkillTargetLevelAdd, 50, "Other"),
            (CharType.SkillCooldownReducePoint, 3, ""), (CharType.SkillTargetCooldownReducePercent, 50, "Laser"),
            (CharType.SkillDamageAttrAddPercent, 7.5f, ""), (CharType.SkillAttrSpecialUp, 50, ""),
            (CharType.SkillDurationAdd, 0.5f, ""), (CharType.SkillTargetAttackCountAdd, 2, "Laser"), (CharType.HpAdd, 50, ""),
        ];
        foreach (var (type, value, target) in given) part.charList.Add(Make(type, value, target));
        // The two 9s are leftovers from an imagined earlier run. Both must come back as 0, which
        // shows that collecting gains replaces old values and does not add to them.
        var skill = new SkillInfo("Laser", part, 0, 0, -1, "Fix") { specialUp = 9, starCharAdd = 9 };
        part.charList.GetCharSkillGain(skill);
        Assert.Equal((7, 0, 3, 7.5f), (skill.levelCharAdd, skill.starCharAdd, skill.cdReducePointChar, skill.attrAddPercentChar));
        Assert.Equal((0, 0.5f, 2), (skill.specialUp, skill.durationAddChar, skill.attackCountAddChar));
        // The skill's own level 1 plus the 7 gained.
        Assert.Equal(8, skill.level);
    }

    /// <summary>
    /// Gives a bare part on its own scene object. Tests whose rule looks at a weapon, skills or
    /// dataPart must attach these themselves.
    /// </summary>
    private static Part MakePart(PartType type, PartSub sub = PartSub._Error)
    {
        var part = new SceneObject($"{type}").Add<Part>();
        part.InitEmpty();
        (part.partType, part.partSub) = (type, sub);
        return part;
    }

    /// <summary>
    /// Direct bonuses need a part of the matching type, such as a shield generator for shield
    /// points. A module has neither armour nor a skill here, but it bears common levels and bonuses
    /// meant for units.
    /// </summary>
    [Theory]
    [InlineData(PartType.MainFrame, CharType.HpAdd, true)]
    [InlineData(PartType.MainFrame, CharType.ShieldHpAdd, false)]
    [InlineData(PartType.ShieldGen, CharType.ShieldHpAdd, true)]
    [InlineData(PartType.Armor, CharType.ArmorAdd, true)]
    [InlineData(PartType.Module, CharType.ArmorAdd, false)]
    [InlineData(PartType.Module, CharType.CommonLevelAdd, true)]
    [InlineData(PartType.Module, CharType.C4UAllHpAddPercent, true)]
    [InlineData(PartType.Module, CharType.SkillLevelAdd, false)]
    public void PartsBearWhatActsOnThem(PartType type, CharType c, bool bears) =>
        Assert.Equal(bears, CharAppliable.ApplyCheck(MakePart(type), c, ""));

    /// <summary>
    /// Only Normal fire gains from a higher rate. Cooldown reduction needs a cooldown above 0, and
    /// a longer duration needs the DPC mode together with a cooldown.
    /// </summary>
    [Theory]
    [InlineData(AttackMode.Normal, 0, "WeaponAntiArmor,WeaponHeavyAttackAdd,WeaponRateAdd,WeaponSlowAttackAddPercent")]
    [InlineData(AttackMode.DPC, 0, "WeaponAntiArmor,WeaponHeavyAttackAdd,WeaponSlowAttackAddPercent")]
    [InlineData(AttackMode.DPC, 2,
        "WeaponAntiArmor,WeaponHeavyAttackAdd,WeaponCooldownReduce,WeaponDurationAdd,WeaponSlowAttackAddPercent")]
    [InlineData(AttackMode.Cooldown, 2, "WeaponAntiArmor,WeaponHeavyAttackAdd,WeaponCooldownReduce,WeaponSlowAttackAddPercent")]
    public void WeaponsBearWhatFitsTheirFire(AttackMode mode, float cooldown, string bears)
    {
        var part = MakePart(PartType.Weapon, PartSub.WeaponHeavy);
        CharType[] candidates =
        [
            CharType.HpAdd, CharType.WeaponAntiArmor, CharType.WeaponHeavyAttackAdd, CharType.WeaponLightAttackAdd, CharType.WeaponRateAdd,
            CharType.WeaponCooldownReduce, CharType.WeaponDurationAdd, CharType.WeaponEnergyAttackAddPercent,
            CharType.WeaponSlowAttackAddPercent,
        ];
        // Filters the candidates in their listed order, so the expected strings must keep that
        // order too.
        string Borne() => string.Join(',', candidates.Where(c => CharAppliable.ApplyCheck(part, c, "")));
        // Before a weapon is attached only the sub-type can decide. Rate, cooldown, duration and
        // attack speed are refused because nothing yet tells whether they apply.
        Assert.Equal("WeaponAntiArmor,WeaponHeavyAttackAdd", Borne());

        var weapon = part.sceneObject.Add<TestWeapon>();
        part.partImp = weapon;
        weapon.mode = mode;
        weapon.cooldown = cooldown;
        weapon._weaponInfo = new WeaponInfo
        {
            damageType = DamageType.Kinetic | DamageType.Explosive,
            attackModeDesc = AttackModeDesc.Slow
        };
        Assert.Equal(bears, Borne());
        // The damage types are flags, and matching one of them is enough, so this weapon bears
        // both kinetic and explosive bonuses but no energy bonus.
        Assert.True(CharAppliable.ApplyCheck(part, CharType.WeaponKineticAttackAddPercent, ""));
        Assert.True(CharAppliable.ApplyCheck(part, CharType.WeaponExplosiveShieldAbsorptivityIgnore, ""));
    }

    /// <summary>
    /// Heal supports, has a cooldown and no duration; Bomb damages and has no cooldown. A bonus is
    /// accepted if a skill in the part can use it, and a targeted one needs the named skill to be
    /// in the part.
    /// </summary>
    [Fact]
    public void SkillCharacteristicsNeedSkillsThatCanUseThem()
    {
        PartTables.LoadSkills(
            ("Heal", "<Skill><Generic category='Support' cooldown='5'/><AttrBase unitMedic='5'/><AttrLevelUp unitMedic='1'/></Skill>"),
            ("Bomb", "<Skill><Generic category='Damage'/><AttrBase attack='5'/></Skill>"));
        var part = MakePart(PartType.Module);
        bool Bears(CharType c, string target = "") => CharAppliable.ApplyCheck(part, c, target);
        part.skillInfoList.Add("Heal", 0, 0, -1, "Fix", part);
        Assert.True(Bears(CharType.SkillLevelAdd) && Bears(CharType.SkillMedicArmorMedicAdd)
            && Bears(CharType.SkillTargetCooldownReducePoint, "Heal"));
        Assert.False(Bears(CharType.SkillDamageLevelAdd) || Bears(CharType.SkillAntiArmor) || Bears(CharType.SkillTargetLevelAdd, "Bomb"));
        Assert.False(Bears(CharType.SkillCooldownReducePercent) || Bears(CharType.SkillTargetDurationAdd, "Heal"));
        // The same two questions are refused above and accepted now, since Bomb brings the Damage
        // category and an attack.
        part.skillInfoList.Add("Bomb", 0, 0, -1, "Fix", part);
        Assert.True(Bears(CharType.SkillDamageLevelAdd) && Bears(CharType.SkillAntiArmor));
    }

    /// <summary>
    /// The loaders read the children of an element, so the entries are wrapped in a root, which
    /// also lets a test pass several at once.
    /// </summary>
    private static XmlElement Block(string entries)
    {
        var doc = new XmlDocument();
        doc.LoadXml($"<List>{entries}</List>");
        return doc.DocumentElement!;
    }

    [Fact]
    public void ADefinitionLoadsWhatThePartCanBear()
    {
        Content.OpenGame();
        Assert.True(ConfigPartQuality.Init() && ConfigPartRandom.Init());
        var part = MakePart(PartType.MainFrame);
        part.dataPart = new DataPart { quality = 5, star = 7 };
        var list = part.charList;
        // The nameless entry and the one with another tag are skipped without a word. Three
        // entries log an error: armour on a hull, the unknown name and the base that is no number.
        // Armour with Global scope is kept, because it is meant for other parts and is not checked
        // against this one.
        list.LoadXml_Fix(Block("""
            <Characteristic/><Other name="HpAdd"/>
            <Characteristic name="HpAdd" base="5" levelUp="2"/>
            <Characteristic name="ArmorAdd" base="1"/>
            <Characteristic name="ArmorAdd" scope="Global" base="3"/>
            <Characteristic name="Nonsense"/>
            <Characteristic name="Dodge" base="x"/>
            <Characteristic name="DefenceAdd" base="4"/>
            """), part);
        Assert.Equal([CharType.HpAdd, CharType.ArmorAdd, CharType.DefenceAdd], list.charList.Select(c => c.type));
        var errors = TestLog.TakeErrors();
        Assert.Equal(3, errors.Length);
        Assert.EndsWith("part[MainFrame] cannot apply char[ArmorAdd]", errors[0]);

        list.Clear();
        // For a part of quality 5, "4+" matches as a minimum and "3,5" as a list, while a plain
        // "4" does not match. The characteristic remembers the quality that matched, 4 and 5, not
        // that of the part.
        list.LoadXml_Quality(Block("""
            <Characteristic name="HpAdd" quality="4+"/><Characteristic name="HpAdd" quality="3,5"/>
              <Characteristic name="HpAdd" quality="4"/>
            """), part.dataPart, part);
        Assert.Equal([4, 5], list.charList.Select(c => c.quality));
    }

    [Fact]
    public void StarsUnlockMoreForPartsOfTheHighestItemLevel()
    {
        Content.OpenGame();
        Assert.True(ConfigPartQuality.Init() && ConfigPartRandom.Init());
        var part = MakePart(PartType.MainFrame);
        part.quality = 5;
        part.dataPart = new DataPart { quality = 5, star = 5 };
        // The thresholds are set by hand so that the result does not hang on the game's own
        // tables. With 5 stars condition 1 is met, condition 2 needs 6, and condition 3 is
        // switched off by its 0.
        var unlocked = ConfigPartQuality._.StarUpUnlockCharCondition[5];
        unlocked.c1 = 5;
        unlocked.c2 = 6;
        unlocked.c3 = 0;
        ConfigPartGrowth._.StarUpUnlockCharValueAddRate[5].value = 0.5f;
        var block = Block("""
            <Characteristic name="HpAdd" condition="1" base="10" levelUp="2"/><Characteristic name="HpAdd" condition="2" base="1"/>
            <Characteristic name="HpAdd" condition="3" base="1"/><Characteristic name="HpAdd" condition="6" base="1"/>
            """);
        (float, float, string) Load(int ilvl)
        {
            part.ilvl = ilvl;
            part.charList.Clear();
            part.charList.LoadXml_StarUpUnlock(block, part);
            var c = Assert.Single(part.charList.charList);
            return (c.valueBase, c.valueLevelUpAdd, c.remark);
        }
        // At the highest item level the rate of 0.5 is added to base and growth alike: 10 * 1.5 =
        // 15 and 2 * 1.5 = 3. One level lower both stay as defined. The number in the remark is
        // the star count that unlocked the entry.
        Assert.Equal((15f, 3f, "StarUpUnlock.5"), Load(ConfigPartRandom.IlvlMax(5)));
        Assert.Equal((10f, 2f, "StarUpUnlock.5"), Load(ConfigPartRandom.IlvlMax(5) - 1));
        // There is no condition 6, so that entry is reported and left out, and the others still
        // load.
        Assert.EndsWith("part[MainFrame] _StarUpUnlock condition error, condition=[6]", TestLog.TakeErrors()[0]);
    }

    [Fact]
    public void AUnitGivesToTheUnitsThatItCreates()
    {
        var unit = TestUnit.Make(0);
        var list = new VirtualPartProperty(1, 0).charList;
        list.Add(Make(CharType.C4UCreateHpAddPercent, 5));
        list.Add(Make(CharType.C4UCreateCommonLevelAdd, 2));
        list.Add(Make(CharType.C4UAllDefenceAddPercent, 7.5f));
        // Follows the order in which gains are handed on: collect the gains of one kind into the
        // info, then turn them into characteristics. Reading charList without the second step
        // would miss them.
        C4UInfo Collect(C4UType type)
        {
            var info = new C4UInfo(type, unit);
            list.GetUnitCreateGainAdd(type, info);
            info.ApplyToCharList();
            return info;
        }
        // A created unit receives the plain type, so C4UCreateHpAddPercent arrives as
        // HpAddPercent.
        Assert.Equal([(CharType.HpAddPercent, 5f), (CharType.CommonLevelAdd, 2f)],
            Collect(C4UType.Create).charList.Select(c => (c.type, c.valueFloat)));
        // This has to be checked before the next Collect, because collecting for All registers the
        // gain with the player's global characteristics.
        Assert.Empty(unit.player.globalChars.c4uAll);
        Assert.Equal([(CharType.DefenceAddPercent, 7.5f)], Collect(C4UType.All).charList.Select(c => (c.type, c.valueFloat)));
        Assert.Single(unit.player.globalChars.c4uAll);
        Assert.Empty(Collect(C4UType.Target).charList);
    }

    [Fact]
    public void PartSetsCountTheirPartsAndStars()
    {
        PartTables.Load(InfoPartSet.Init, ("Data/Define/PartSet.xml", """
            <PartSetList><PartSet name="Vanguard" totalCount="3"><PartSetCountCharList>
              <Characteristic name="HpAdd" base="10" levelUp="2" count="2"/>
              <Characteristic name="ArmorAdd" base="4" count="2" scope="Global"/>
              <Characteristic name="DefenceAdd" base="1" count="3"/>
            </PartSetCountCharList></PartSet></PartSetList>
            """));
        var sets = new PartSetCharList();
        // A set that is not defined is ignored; the list below still holds a single set.
        sets.Add("Unknown", "Gun", 8, 1);
        sets.Add("Vanguard", "Gun", 8, 3);
        // One part alone does not yet count its stars, so the total is 0 in spite of the 3 on the
        // gun.
        Assert.Equal(0, sets.Get("Vanguard")!.totalStar);
        sets.Add("Vanguard", "Frame", 8, 2);
        // A second gun neither raises the number of parts nor lowers the stars: the better 3 is
        // kept, and with the frame's 2 the total is 5.
        sets.Add("Vanguard", "Gun", 8, 1);
        var set = Assert.Single(sets.list);
        Assert.Equal((2, 5), (set.set.Count, set.totalStar));

        var (frame, plate) = (MakePart(PartType.MainFrame), MakePart(PartType.Armor));
        foreach (var part in new[] { frame, plate })
        {
            set.LoadSelf(part, part.charList);
            set.LoadGlobal(part, part.charList);
        }
        // The set grows with its stars: 10 + 2 * 5 = 20. The frame could bear DefenceAdd, but that
        // needs three parts and the set has two.
        Assert.Equal((CharType.HpAdd, 20), (Assert.Single(frame.charList.charList).type, frame.charList[0].valueInt));
        Assert.Equal(CharType.ArmorAdd, Assert.Single(plate.charList.charList).type);
        var collector = new PartInfoCollector();
        set.ToInfoText(frame, collector);
        // Seen from the frame, HpAdd is active and borne (2), ArmorAdd is active but acts on other
        // parts (1), and DefenceAdd has not been reached (0).
        Assert.Equal([2, 1, 0], collector.charList[0].partSetCharState);
    }

    [Fact]
    public void CharacteristicsAreShownBySource()
    {
        PartTables.LoadAll();
        PartTables.LoadTexts(
            """
            <CharRemark><Fix>Basic</Fix><Other>Others</Other><StarUpUnlock>Stars</StarUpUnlock><Driver>Pilot</Driver>
              <StarUpUnlockStarCount>from {0}</StarUpUnlockStarCount></CharRemark>
            <CharScope><GlobalMainFrame>hull</GlobalMainFrame><From>by:</From></CharScope>
            """,
            "<Char><HpAdd>Hull {0}</HpAdd><DefenceAdd>Defence {0}</DefenceAdd></Char>");
        var part = new VirtualPartProperty(1, 0);
        void Add(ICharProvider from, CharType type, CharScope scope, string remark) =>
            part.charList.Add(new Characteristic(from, type, 5, scope, remark, 0, ""));
        // The remark picks the heading, and a number after its dot is shown as the star count.
        // What comes from another provider goes under Others with its source, and a Global scope
        // adds the part type it acts on.
        Add(part, CharType.HpAdd, CharScope.Self, "Fix");
        Add(part, CharType.DefenceAdd, CharScope.Global, "Fix");
        Add(DriverCharProvider.inst, CharType.HpAdd, CharScope.Global, "Driver");
        Add(part, CharType.HpAdd, CharScope.Self, "StarUpUnlock.5");
        Add(part, CharType.HpAdd, CharScope.Self, "StarUpUnlock.10");
        var collector = new PartInfoCollector();
        part.charList.ToInfoText(collector);
        // Size tags and line breaks are turned into commas before comparing, so the test covers
        // wording and grouping and not the layout.
        Assert.Equal(
            ["Basic, Hull 5, Defence 5 [hull]", "Others, Hull 5 [by:Pilot]", "Stars, Hull 5(from 5), Hull 5(from 10)"],
            collector.charList.Select(block =>
                KestLog.PureText(block.GetAllText(true)).Replace("<size=28>", "").Replace("</size>\n", ", ").Replace("\n", ", ")));
    }

    [Fact]
    public void AnAffixIsShownWithAllItGives()
    {
        PartTables.LoadAll();
        PartTables.LoadTexts("", "<Char><HpAdd>Hull {0}</HpAdd><Dodge>Dodge {0}%</Dodge></Char>");
        // Affix values are shown by the same rules as others: 5.9 points are cut to 5, and 2.25
        // percent becomes 2.2 because the tie goes to the even digit.
        var affix = new InfoAffix { id = "AAAA", name = "Sharp", quality = 1, charType1 = CharType.HpAdd, baseValue1 = 5.9f };
        Assert.Equal("Hull 5", KestLog.PureText(new AffixShowInfo(affix).GetInfoText(false)));
        (affix.charType2, affix.baseValue2) = (CharType.Dodge, 2.25f);
        Assert.Equal("Hull 5\nDodge 2.2%", KestLog.PureText(new AffixShowInfo(affix).GetInfoText(false)));
        // With no first characteristic the whole text is empty, even though the second is still
        // valid, and the affix is reported in the log.
        affix.charType1 = CharType.None;
        Assert.Equal("", new AffixShowInfo(affix).GetInfoText(true));
        Assert.EndsWith("AffixShowInfo: infoAffix.name give a none-char", Assert.Single(TestLog.TakeErrors()));
    }

    /// <summary>
    /// Answers with fixed values and never fires, so the rules under test can depend only on the
    /// mode, cooldown and weapon info that the test sets.
    /// </summary>
    private sealed class TestWeapon : Weapon
    {
        public AttackMode mode;

        public override bool isFireReady => false;
        public override bool isInAttacking => false;
        public override int attackCount => 1;
        public override int attackCountChar => 0;
        public override AttackMode attackMode => mode;
        public override DamageMode defaulDamageMode => DamageMode.Normal;
        protected override void _UpdateFire() { }
    }
}
