/*
 * Checks the game's definition tables by opening small XML or JSON texts as content, running a
 * table's Init and comparing what its lookups return. The lookups are static, so a test has to
 * open its texts and run Init before it asks for anything. Tests that also need parts, units or
 * display texts load them through PartTables. Where a bad entry is part of the test, the logged
 * error is read from TestLog and checked too.
 */
namespace ClientTests.Config;

public class UnitTableTests
{
    /// <summary>
    /// xUnit builds a new instance for every fact and theory row, so this restart runs before each
    /// one and no test may count on a table that another test filled.
    /// </summary>
    public UnitTableTests()
    {
        Engine.Restart(3);
        KestResourceManager.Create_Resources(null);
    }

    [Fact]
    public void ASimpleUnitTellsItsParts()
    {
        // A unit takes its name from the file name. Bare sets nothing and so shows the defaults,
        // while Ship sets the values that are checked first.
        Content.Open(
            ("Data/Define/SimpleUnit/Bare.xml", "<SimpleUnit/>"),
            ("Data/Define/SimpleUnit/Ship.xml", """
                <SimpleUnit>
                  <Info shield="Yes"/><MainFrame defenceType="Heavy"><Engine/><AttrBase hp="5"/></MainFrame><Weapon><AttrLevelUp/></Weapon>
                  <ModelRef name="SimpleUnit/Ark" color="FF0000FF"/>
                </SimpleUnit>
                """));
        Assert.True(SimpleUnitDefine.Init());
        var ship = SimpleUnitDefine.GetItem("Ship")!;
        // The icon is the last piece of the model path "SimpleUnit/Ark". The colour text is read
        // as red, green, blue, alpha: with alpha first, FF0000FF would be blue.
        Assert.Equal((DefenceType.Heavy, true, "Ark", Color.red), (ship.defenceType, ship.hasShield, ship.icon, ship.modelRefColor));
        Assert.Equal("5", SimpleUnitDefine.GetInfoAttrBase("Ship", PartType.MainFrame)!.GetAttribute("hp"));
        Assert.NotNull(SimpleUnitDefine.GetInfoAttrLevelUp("Ship", PartType.Weapon));
        // Ship has no Armor element, and the lookup answers null instead of throwing.
        Assert.Null(SimpleUnitDefine.GetInfo("Ship", PartType.Armor));
        // Without a defenceType a known unit counts as Mini, and without a ModelRef its own name
        // serves as the icon.
        Assert.Equal((DefenceType.Mini, "Bare", false),
            (SimpleUnitDefine.GetDefenceType("Bare"), SimpleUnitDefine.GetItem("Bare")!.icon, SimpleUnitDefine.GetHasShield("Bare")));
        // An unknown unit gives Light, not the Mini of a known unit that names no type.
        Assert.Equal(DefenceType.Light, SimpleUnitDefine.GetDefenceType("?"));
    }

    [Fact]
    public void OneBadUnitStopsTheTable()
    {
        // Soft is not a member of DefenceType, and this single value makes the whole Init return
        // false.
        Content.Open(("Data/Define/SimpleUnit/Bad.xml", "<SimpleUnit><MainFrame defenceType='Soft'/></SimpleUnit>"));
        Assert.False(SimpleUnitDefine.Init());
        Assert.Contains("SimpleUnitDefine Init fail: ", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void ADriverGoesWithTheUnitsThatAllowHim()
    {
        // Ship allows two categories and names no version; Raft allows one category and the
        // versions N and M. The drivers differ in the same two respects.
        Content.Open(
            ("Data/Define/SimpleUnit/Ship.xml", "<SimpleUnit><AllowDrivers><C category='A'/><C category='B'/></AllowDrivers></SimpleUnit>"),
            ("Data/Define/SimpleUnit/Raft.xml", "<SimpleUnit><AllowDrivers version='N|M'><C category='A'/></AllowDrivers></SimpleUnit>"),
            ("Data/Define/Driver.xml", """
                <KestXmlDictionary_Item>
                  <Item name="Ann" category="A" prob="1"/><Item name="Both" category="A|B"/><Item name="New" category="A" version="M"/>
                  <Item name="Off" category="None"/><Item name="Lost"/>
                </KestXmlDictionary_Item>
                """));
        Assert.True(SimpleUnitDefine.Init() && InfoDriver.Init());
        // New has a fitting category but carries version M, which Ship does not list. Both matches
        // two allowed categories and still appears once.
        Assert.Equal(["Ann", "Both"], InfoDriver.GetAllowList("Ship"));
        // Both is left out because Raft allows A but not B: every category of a driver has to be
        // allowed. Ann has no version and passes in either list.
        Assert.Equal(["Ann", "New"], InfoDriver.GetAllowList("Raft"));
        // Ann is the one allowed driver with a prob, so the random draw has a fixed result.
        Assert.Equal("Ann", InfoDriver.RandomDriver(new() { type = GenericType.Unit, name = "Ship" })!.name);
        Assert.Null(InfoDriver.RandomDriver(new() { type = GenericType.Unit, name = "?" }));
        // The name fits a unit, but the type says skill, so the type is checked as well as the
        // name.
        Assert.Null(InfoDriver.RandomDriver(new() { type = GenericType.BaseSkill, name = "Ship" }));
    }

    [Fact]
    public void MissionsAreMadeComplete()
    {
        // One text serves all three mission lists, so differences between the lists come from how
        // each is completed. Unit A lacks a star, the second unit has a blank name, and the quest
        // sets nothing but quest2.
        const string file = """
            <QXMissionList>
              <Mission id="1" level="5" star="2" hardLevel="9"><UnitInfo name="A" level="1"/>
                <UnitInfo name=""/><Quest quest2="EnemyBossKill"/></Mission>
              <Mission id="0"/>
            </QXMissionList>
            """;
        Content.Open(("Data/Define/MissionDefine.xml", file), ("Data/Define/MissionMovieDefine.xml", file),
            ("Data/Define/MissionTutorialDefine.xml", file));
        Assert.True(QXMissionDefine.Init());
        var mission = QXMissionDefine.Get("Mission", 1, 0);
        // The two units are filled up to five. A asked for level 1 but takes the mission's 5, and
        // its missing star becomes the mission's 2. The blank unit keeps its place at index 1.
        Assert.Equal((5, "A", 5, 2, ""),
            (mission.units.Count, mission.units[0].name, mission.units[0].level, mission.units[0].star, mission.units[1].name));
        Assert.Equal((true, 10, 5), (mission.IsBossMission(), mission.GetGameTimeInMinute(), mission.baseInfo.level));
        mission.SetDiffcult(1);
        // Difficulty 1 puts hardLevel 9 into the mission, its baseInfo and the named unit; the
        // blank unit stays at 0.
        Assert.Equal((9, 9, 9, 0), (mission.level, mission.baseInfo.level, mission.units[0].level, mission.units[1].level));
        // SetDiffcult changes the mission in place, yet the ordinary level is kept, so going back
        // to 0 restores 5.
        mission.SetDiffcult(0);
        Assert.Equal(5, mission.level);
        // A mission that cannot be found yields the first of the list, the same object and not
        // null.
        Assert.Same(QXMissionDefine.missionList.missions[0], QXMissionDefine.Get("Pirate", 17, 0));
        // Two missions are listed, but the one with id 0 is not counted. The movie list keeps its
        // two units where the mission list was filled up to five.
        Assert.Equal((1, 2), (QXMissionDefine.misssionCount, QXMissionDefine.movieList.missions[0].units.Count));
        // Where no Quest sets it, quest2 is TurretLive. Mission 1 has a Quest without parameters
        // and gets 3 and 180.
        Assert.Equal((MissionQuestType.TurretLive, 3, 180),
            (QXMissionDefine.Get("?", 0, 0).quest.quest2, mission.quest.questParam2, mission.quest.questParam3));
    }

    [Fact]
    public void SkillsKeepTheLimitsOfCooldowns()
    {
        // ConfigCommon is read while the game's own content is open, before the small skill texts
        // are opened.
        Content.OpenGame();
        ConfigCommon.Init();
        Content.Open(
            ("Data/Info/Skill/Slow.xml", "<Skill><Generic cooldown='10'/><AttrBase attack='1'/><AttrLevelUp attack='1'/></Skill>"),
            ("Data/Info/Skill/Quick.xml", "<Skill><Generic cooldown='0.5' mode='Active'/><Info isMedic='0'/></Skill>"),
            ("Data/Info/Skill/Wrong.xml", "<Skill><Generic mode='?'/></Skill>"));
        // Init still succeeds with one wrong skill among the files, unlike the unit table, which a
        // single bad file stops.
        Assert.True(InfoSkill.Init());
        var (slow, quick) = (InfoSkill.Get("Slow")!, InfoSkill.Get("Quick")!);
        // The least cooldown is half the normal one, and neither goes below 1: 10 gives 5, while
        // 0.5 is raised to 1 and its half as well.
        Assert.Equal((10f, 5f, 1f, 1f),
            (slow.generic.cooldown, slow.generic.minCooldown, quick.generic.cooldown, quick.generic.minCooldown));
        Assert.Equal((true, true, false), (slow.isAttack, slow.canAttrGain, slow.isMedic));
        Assert.Equal((false, false, true), (quick.isAttack, quick.canAttrGain, quick.isMedic));
        // The last error is the one examined, so earlier entries in the log do not disturb the
        // check.
        Assert.Contains("Info/Skill/Wrong has some error", TestLog.TakeErrors()[^1]);
        Assert.Equal("12.5%", InfoSkill.Float(0.125f));
    }

    [Fact]
    public void TechsStrengthenTheirClassOfHulls()
    {
        Content.Open(
            ("Data/Define/TalentTech.xml", "<QXTalentTechDefine><Tech type='LightSpeedUp' value='5' value2='2'/></QXTalentTechDefine>"));
        Assert.True(QXTalentTechDefine.Init());
        var chars = new PlayerGlobalChars();
        QXTalentTechDefine.RunTechCharFunc(QXTalentTechType.LightSpeedUp, 3, chars);
        // Both values are multiplied by the level passed in: 5 * 3 = 15 and 2 * 3 = 6. The order
        // of the list matters here.
        Assert.Equal([(CharType.MoveSpeedAdd, 15f), (CharType.WeaponRateAddPercent, 6f)],
            chars.GetDefenceTypeChars(DefenceType.Light).Select(characteristic => (characteristic.type, characteristic.valueBase)));
        // A tech for light hulls must leave the other classes untouched.
        Assert.Empty(chars.GetDefenceTypeChars(DefenceType.Middle));
    }

    /// <summary>
    /// Each row pairs a hull type with a tech that acts on it and the skill which that tech gives.
    /// </summary>
    [Theory]
    [InlineData(DefenceType.Light, QXTalentTechType.CommonReinforceLight, "Tech3Penetrate")]
    [InlineData(DefenceType.Middle, QXTalentTechType.CommonReinforceMiddle, "TechMissileShooter")]
    [InlineData(DefenceType.Heavy, QXTalentTechType.CommonReinforceHeavy, "TechPerseverance")]
    [InlineData(DefenceType.Mini, QXTalentTechType.CommonTurretGetSkillPoint, "TechAttackUpWithTime")]
    public void ATechGivesItsSkillWhileItIsLearnt(DefenceType hull, QXTalentTechType type, string skill)
    {
        PartTables.LoadAll();
        // The skill is loaded under the name from the row, so that the tech finds a definition for
        // what it gives.
        PartTables.LoadSkills((skill, "<Skill><Generic class='SkillEmpty'/></Skill>"));
        PartTables.LoadSimpleUnit("Ship", $"<MainFrame defenceType='{hull}'><AttrBase hp='1'/></MainFrame>");
        var unit = PartTables.MakeSimpleUnit("Ship");
        var (part, tech) = (unit.sceneObject.Get<Part>()!, new DataTalentTech { type = type, level = 1 });
        // Runs Init on the same unit and part at every call, so whatever an earlier call left on
        // the part is still there. The tech object is shared too, which lets the test change its
        // level between calls.
        IEnumerable<string> SkillsFor(int playerId)
        {
            QXTechSkillFunc.Init(new PlayerData { playerId = playerId, talentTech = new() { techs = { tech } } }, unit, part);
            return part.skillInfoList.skillInfos.Select(info => info.name);
        }
        // A player id of -1 gets nothing, although the tech is at level 1.
        Assert.Empty(SkillsFor(-1));
        Assert.Equal([skill], SkillsFor(0));
        // A second run must not add the skill again.
        Assert.Equal([skill], SkillsFor(0));
        // Level 0 means not learnt, and the next run has to take away the skill given before.
        tech.level = 0;
        Assert.Empty(SkillsFor(0));
    }

    [Fact]
    public void ATemplateBecomesThePlayersOwnDesign()
    {
        PartTables.SignIn();
        // FirstGun is looked up as a part template because of fromTemplate, while Lost names no
        // part at all.
        PartTables.Load(CustomUnitTemplateDefine.Init, ("Data/Define/CustomUnitTemplate/Gift.xml", """
            <Unit>
              <Meta quality="-1"/><Root name="Frame"/>
              <Slot slotName="Gun1" name="FirstGun" fromTemplate="true"/><Slot slotName="Gun2" name="Lost"/>
                <Slot slotName="Shield1" name="Shield"/>
            </Unit>
            """));
        var unit = CustomUnitTemplateDefine.CreateUnit("Gift", out var parts)!;
        // The template FirstGun turns into the part Gun with quality 1. Lost is dropped, and the
        // remaining parts follow the order of the text.
        Assert.Equal([("Frame", 0), ("Gun", 1), ("Shield", 0)], parts!.Select(part => (part.name, part.quality)));
        Assert.All(parts!, part => Assert.Equal(unit.id, part.installOn));
        // The root is the first part made, and the Meta quality of -1 reads as 0.
        Assert.Equal((parts![0].id, "Vanguard", 0), (unit.rootId, unit.nickName, CustomUnitTemplateDefine.GetQuality("Gift")));
        Assert.Equal(["Gun1", "Shield1"], unit.slots.Select(slot => slot.name));
        Assert.Equal(
            "Vanguard, built on Escort hull with:\nTwin gun(Light weapon)\nShield generator(Shield)",
            KestLog.PureText(CustomUnitTemplateDefine.GetDescText("Gift")));
        // An unknown template also sets the out list to null, so callers have to test the result
        // before they use the parts.
        Assert.Null(CustomUnitTemplateDefine.CreateUnit("?", out parts));
        Assert.Null(parts);
        TestLog.Expect("partDefine is not exists: Lost");
    }

    [Fact]
    public void ResearchIsDrawnByKindAndRarity()
    {
        // Ark has a text under both Unit and UnitAgent, which shows below which of them is
        // preferred.
        PartTables.LoadTexts("",
            "<Unit><Gun>Turret</Gun><Ark>Ship</Ark></Unit><UnitAgent><Ark>Noah</Ark></UnitAgent><Skill><Ray>Beam</Ray></Skill>");
        // Each kind that is drawn below has a single candidate with a prob, so the random results
        // are fixed.
        PartTables.Load(InfoGenericUnitResearch.Init, ("Data/Define/GenericUnitResearch.xml", """
            <GenericUnitResearchList>
              <Research name="Ark" prob="1"/><Research name="Gun" genericType="Turret" prob="1"/>
                <Research name="Ray" genericType="BaseSkill" prob="1"/>
              <Research name="Home" genericType="Base" rarity="Elite" prob="1"/>
            </GenericUnitResearchList>
            """));
        Assert.Equal(
            ("Ark", "Gun", "Ray"),
            (InfoGenericUnitResearch.GetUnitRandom(), InfoGenericUnitResearch.GetTurretRanom(), InfoGenericUnitResearch.GetSkillRandom()));
        Assert.Equal(("Home", null), (InfoGenericUnitResearch.GetEliteRandom(), InfoGenericUnitResearch.GetRadiantRandom()));
        // Noah from UnitAgent wins over Ship from Unit. Home is known but has no text, and it
        // gives an empty string just as the unknown name does.
        Assert.Equal(["Noah", "Turret", "Beam", "", ""], new[]
        {
            "Ark",
            "Gun",
            "Ray",
            "Home",
            "?"
        }.Select(InfoGenericUnitResearch.GetNameText));
        // One error in total: the unknown name is logged, the missing text of Home is not.
        Assert.EndsWith("Get InfoGenericUnitResearch fail: ?", Assert.Single(TestLog.TakeErrors()));
    }

    [Fact]
    public void WrongDropsAreNamedAndKept()
    {
        PartTables.Load(InfoMissionDrop.Init, ("Data/Define/MissionDrop.xml", """
            <MissionDropList>
              <Drop missionId="1"><Reward clazz="Part" name="Gun"/></Drop><Drop missionId="1" diffcult="2">
                <Reward clazz="Part" name="Gun"/></Drop>
              <Drop missionId="2"/><Drop missionId="3"><Reward name="Money"/></Drop>
            </MissionDropList>
            """));
        // Mission 1 drops the gun in two entries and is listed twice, without merging.
        Assert.Equal([1, 1], InfoMissionDrop.GetMission("Gun"));
        // The mission id is the second argument. Mission 1 has no drop for a first argument of 1,
        // hence null. Two errors are logged, yet the Money reward without a clazz can still be
        // read.
        Assert.Equal(("Money", null, 2),
            (InfoMissionDrop.GetReward(0, 3)?.name, InfoMissionDrop.GetReward(1, 1)?.name, TestLog.TakeErrors().Length));
    }

    [Fact]
    public void IncidentsCanBeReadAgainButNotWithOneNameTwice()
    {
        const string storm = """{"id": "7", "name": "Storm", "randomMode": "Content", "randomParam": "A||B"}""";
        // With two dollar signs single braces stay plain JSON, and just the doubled ones are
        // filled in.
        Content.Open(
            ("Data/Define/IncidentList.json", $$"""[{{storm}}, {"id": 8, "name": "Calm", "randomMode": "?", "randomParam": "A"}]"""));
        InfoIncidentList.Init();
        // The second run replaces the entries of the first; otherwise four would be listed.
        InfoIncidentList.Init();
        // The id may be a text, and the empty piece between the two bars is kept. An unknown
        // randomMode leaves an entry with id 0 and no types.
        Assert.Equal([(7, "A,,B"), (0, "")],
            InfoIncidentList.list.Select(category => (category.id, string.Join(',', category.incidentTypeList))));

        Content.Open(("Data/Define/IncidentList.json", $"[{storm}, {storm}]"));
        InfoIncidentList.Init();
        // A repeated name empties both the list and the dictionary, so no half-read table remains.
        Assert.Equal((0, 0), (InfoIncidentList.list.Count, InfoIncidentList.dict.Count));
    }
}
