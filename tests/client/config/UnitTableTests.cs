namespace ClientTests.Config;

public class UnitTableTests
{
    private readonly List<string> errors = [];

    public UnitTableTests()
    {
        Engine.Restart(3);
        KestResourceManager.Create_Resources(null);
        EngineLog.received += (text, _, type) => errors.AddRange(type is LogType.Error or LogType.Exception ? [text] : []);
    }

    [Fact]
    public void ASimpleUnitTellsItsParts()
    {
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
        Assert.Equal((DefenceType.Heavy, true, "Ark", Color.red), (ship.defenceType, ship.hasShield, ship.icon, ship.modelRefColor));
        Assert.Equal("5", SimpleUnitDefine.GetInfoAttrBase("Ship", PartType.MainFrame)!.GetAttribute("hp"));
        Assert.NotNull(SimpleUnitDefine.GetInfoAttrLevelUp("Ship", PartType.Weapon));
        Assert.Null(SimpleUnitDefine.GetInfo("Ship", PartType.Armor));
        Assert.Equal((DefenceType.Mini, "Bare", false), (SimpleUnitDefine.GetDefenceType("Bare"), SimpleUnitDefine.GetItem("Bare")!.icon, SimpleUnitDefine.GetHasShield("Bare")));
        Assert.Equal(DefenceType.Light, SimpleUnitDefine.GetDefenceType("?"));
    }

    [Fact]
    public void OneBadUnitStopsTheTable()
    {
        Content.Open(("Data/Define/SimpleUnit/Bad.xml", "<SimpleUnit><MainFrame defenceType='Soft'/></SimpleUnit>"));
        Assert.False(SimpleUnitDefine.Init());
        Assert.Contains("SimpleUnitDefine Init fail: ", Assert.Single(errors));
    }

    [Fact]
    public void ADriverGoesWithTheUnitsThatAllowHim()
    {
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
        Assert.Equal(["Ann", "Both"], InfoDriver.GetAllowList("Ship"));
        Assert.Equal(["Ann", "New"], InfoDriver.GetAllowList("Raft"));
        Assert.Equal("Ann", InfoDriver.RandomDriver(GenericType.Unit, "Ship")!.name);
        Assert.Null(InfoDriver.RandomDriver(GenericType.Unit, "?"));
        Assert.Null(InfoDriver.RandomDriver(GenericType.BaseSkill, "Ship"));
    }

    [Fact]
    public void MissionsAreMadeComplete()
    {
        const string file = """
            <QXMissionList>
              <Mission id="1" level="5" star="2" hardLevel="9"><UnitInfo name="A" level="1"/><UnitInfo name=""/><Quest quest2="EnemyBossKill"/></Mission>
              <Mission id="0"/>
            </QXMissionList>
            """;
        Content.Open(("Data/Define/MissionDefine.xml", file), ("Data/Define/MissionMovieDefine.xml", file), ("Data/Define/MissionTutorialDefine.xml", file));
        Assert.True(QXMissionDefine.Init());
        var mission = QXMissionDefine.Get("Mission", 1, 0);
        Assert.Equal((5, "A", 5, 2, ""), (mission.units.Count, mission.units[0].name, mission.units[0].level, mission.units[0].star, mission.units[1].name));
        Assert.Equal((true, 10, 5), (mission.IsBossMission(), mission.GetGameTimeInMinute(), mission.baseInfo.level));
        mission.SetDiffcult(1);
        Assert.Equal((9, 9, 9, 0), (mission.level, mission.baseInfo.level, mission.units[0].level, mission.units[1].level));
        mission.SetDiffcult(0);
        Assert.Equal(5, mission.level);
        Assert.Same(QXMissionDefine.missionList.missions[0], QXMissionDefine.Get("Pirate", 17, 0));
        Assert.Equal((1, 2), (QXMissionDefine.misssionCount, QXMissionDefine.movieList.missions[0].units.Count));
        Assert.Equal((MissionQuestType.TurretLive, 3, 180), (QXMissionDefine.Get("?", 0, 0).quest.quest2, mission.quest.questParam2, mission.quest.questParam3));
    }

    [Fact]
    public void SkillsKeepTheLimitsOfCooldowns()
    {
        Content.OpenGame();
        ConfigCommon.Init();
        Content.Open(
            ("Data/Info/Skill/Slow.xml", "<Skill><Generic cooldown='10'/><AttrBase attack='1'/><AttrLevelUp attack='1'/></Skill>"),
            ("Data/Info/Skill/Quick.xml", "<Skill><Generic cooldown='0.5' mode='Active'/><Info isMedic='0'/></Skill>"),
            ("Data/Info/Skill/Wrong.xml", "<Skill><Generic mode='?'/></Skill>"));
        Assert.True(InfoSkill.Init());
        var (slow, quick) = (InfoSkill.Get("Slow")!, InfoSkill.Get("Quick")!);
        Assert.Equal((10f, 5f, 1f, 1f), (slow.generic.cooldown, slow.generic.minCooldown, quick.generic.cooldown, quick.generic.minCooldown));
        Assert.Equal((true, true, false), (slow.isAttack, slow.canAttrGain, slow.isMedic));
        Assert.Equal((false, false, true), (quick.isAttack, quick.canAttrGain, quick.isMedic));
        Assert.Contains("Info/Skill/Wrong has some error", errors[^1]);
        Assert.Equal("12.5%", InfoSkill.Float(0.125f));
    }

    [Fact]
    public void EffectsLookFinerAtHighQuality()
    {
        Content.Open(
            ("Model/Fx/Spark.template", "Spark"), ("Model/Fx/Flash.template", "Flash"),
            ("Data/Define/EffectStyle/basic_default.xml", "<Style><Hit value='Fx/Spark' mode='OneOffLoop'/><Gone value='Fx/None'/><Off value='NONE'/></Style>"),
            ("Data/Define/EffectStyle/high_Human.xml", "<Style><!-- finer --><Hit value='Fx/Flash' scale='2'/><Hit_LOOK2 value='NONE'/></Style>"));
        Assert.True(DefineEffectStyle.Init(true));
        Assert.Equal(2, errors.Count);
        Assert.Equal(("Flash", 2f), (DefineEffectStyle.Get(Style.Human, "Hit")!.protoType!.name, DefineEffectStyle.Get(Style.Human, "Hit")!.scale));
        Assert.Equal(("Spark", true), (DefineEffectStyle.Get(Style.Alien, "Hit")!.protoType!.name, DefineEffectStyle.Get(Style.Alien, "Hit")!.recyclable));
        Assert.Equal(("Hit_LOOK2", ""), (DefineEffectStyle.HasProtoLook(Style.Human, "Hit", 2), DefineEffectStyle.HasProtoLook(Style.Alien, "Hit", 2)));
        Assert.Null(new InfoEffect { effectType = "Off" }.GetEffectStyle(Style.Human));
        Assert.Null(DefineEffectStyle.Get(Style.Human, "Gone"));
        Assert.Equal("<Human><Gone> style no found", errors[^1]);
    }

    [Fact]
    public void TechsStrengthenTheirClassOfHulls()
    {
        Content.Open(("Data/Define/TalentTech.xml", "<QXTalentTechDefine><Tech type='LightSpeedUp' value='5' value2='2'/></QXTalentTechDefine>"));
        Assert.True(QXTalentTechDefine.Init());
        var chars = new PlayerGlobalChars();
        QXTalentTechDefine.RunTechCharFunc(QXTalentTechType.LightSpeedUp, 3, chars);
        Assert.Equal([(CharType.MoveSpeedAdd, 15f), (CharType.WeaponRateAddPercent, 6f)],
            chars.GetDefenceTypeChars(DefenceType.Light).Select(characteristic => (characteristic.type, characteristic.valueBase)));
        Assert.Empty(chars.GetDefenceTypeChars(DefenceType.Middle));
    }
}
