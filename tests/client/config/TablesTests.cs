/*
 * Loads the real tables and checks that they fit together, that their units can be made and that
 * what players meet has a text; the last two tests take an entry out of a table and expect the old
 * one to stay in use. The constructor restarts the engine and sends what XmlRecords doesn't know
 * to the list of errors, where the tests add their own findings. Missions and Units read tables in
 * memory, so a test has to load the game first. The findings are told together at the end, but a
 * plain Assert on the way stops the test before that.
 */
using System.Xml;

namespace ClientTests.Config;

/// <summary>The tables that come with the game, loaded as at its start.</summary>
[Trait("Category", "GameContent")]
public sealed class TablesTests : IDisposable
{
    private readonly List<string> errors = [];

    public TablesTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        XmlRecords.onUnknown = errors.Add;
    }

    /// <summary>
    /// The hook is static and would outlive this instance; left in place, later tests would go on
    /// writing to this list.
    /// </summary>
    public void Dispose() => XmlRecords.onUnknown = null;

    [Fact]
    public void AllTablesOfTheGameLoadAndKnowEachOther()
    {
        PartTables.LoadAll();
        var units = Units();
        errors.AddRange(units.Where(unit => SimpleUnitDefine.GetItem(unit) is null).Select(unit => $"no unit {unit}"));
        // Events are parted by semicolons and their arguments by commas, so "A,1,2;B" names A and
        // B. An event passes if it is a script class whose file exists or a class in the registry;
        // only a name that fails both is an error.
        errors.AddRange(Missions().SelectMany(mission => mission.eventList.Split(';')).Select(line => line.Trim().Split(',')[0])
            .Where(name => ScriptClass.Named(name) is not { } script || Assets.Load<TextAsset>($"cfg/dbx/MissionEvent/{script}") is null)
            .Where(name => name != "" && ClassRegistry<MissionEvent>.Find(name) is null).Select(name => $"no mission event {name}"));
        // Arguments aren't typed, so a word counts as a unit by its prefix. It may be a simple
        // unit or a prefab. Except also drops repeats, so a wrong name is told once.
        errors.AddRange(Missions().SelectMany(mission => mission.eventList.Split(',', ';', '/'))
            .Where(word => word.StartsWith("Human_") || word.StartsWith("Alien_"))
            .Where(unit => SimpleUnitDefine.GetItem(unit.Trim()) is null)
            .Except(PrefabUnitDefine.GetAllPrefabUnitsName()).Select(unit => $"an event names {unit}"));

        // A mission's id must be its place in the list, counted from 0: with 0, 1, 3 the mission 3
        // stands at place 2. One gap shifts all that follow, so only the first is told.
        errors.AddRange(QXMissionDefine.missionList.missions.Where((mission, place) => mission.id != place).Take(1)
            .Select(mission => $"mission {mission.id} stands twice, or the one before it is missing"));

        // Asking for what isn't there logs an error.
        foreach (var skill in Missions().Select(mission => mission.skill).Where(skill => skill != "")) InfoSkill.Get(skill);
        foreach (var bullet in InfoBullet.types.Select(name => InfoBullet.Get(name)!)) Check(bullet);
        PartDefine.TraversalEvent(part =>
        {
            // A part without a limit has null here, hence the empty list in its place.
            errors.AddRange(part.limitMainFrame?.Where(name => !PartDefine.Exists(name)) ?? []);
            if (part.partSet != "" && InfoPartSet.Get(part.partSet) is null) errors.Add($"{part.name} names no part set");
            // For a shield generator the name is loaded directly as a model type; for other parts
            // it is an entry in the model table.
            if (part.partType == PartType.ShieldGen && part.modelRefName != "") Assert.NotNull(InfoModel.LoadModelType(part.modelRefName));
            else if (part.modelRefName != "") InfoModel.Get(part.modelRefName);
        });
        foreach (var driver in InfoDriver.GetSkillAllowList("")) Assert.True(InfoDriver.Has(driver), driver);
        // Stops at __Count, which only marks the end. Each kind before it needs an entry at
        // quality 0.
        foreach (var type in Enum.GetValues<PartRType>().TakeWhile(type => type < PartRType.__Count))
            Assert.Contains(type, PartDefine.GetWERType(0));
        Mistakes.AssertNone(errors);
    }

    /// <summary>
    /// Looks up what a bullet names and drops the answers, as a miss is logged. A bullet has either
    /// a model or a model style, and effects are stored with a prefix: the hitEffect Big is looked
    /// up as Hit_Big.
    /// </summary>
    private static void Check(InfoBullet bullet)
    {
        if (bullet.modelRef is not null) InfoModel.Get(bullet.modelRef.name);
        else DefineModelStyle.Get(Style.Human, bullet.modelStyleRef!.name);
        if (bullet.param.GetStr("aoeEffect") is { Length: > 0 } area) InfoBullet.Get(area);
        if (bullet.param.GetStr("hitEffect") is { Length: > 0 } hit) DefineEffectStyle.Get(Style.Human, $"Hit_{hit}");
        if (bullet.param.GetStr("weaponFireEffect") is { Length: > 0 } fire) DefineEffectStyle.Get(Style.Human, $"Fire_{fire}");
    }

    /// <summary>Finds weapons, shots, skills, models and ways to fight that don't exist, and growth that isn't whole.</summary>
    [Fact]
    public void EveryUnitOfTheTablesCanBeMade()
    {
        TestGame.Start();
        LayerManager.Init();
        UnitManager.Init();
        Common.gameState = GameState.Battle;
        foreach (var name in Units())
        {
            var unit = UnitManager.CreateSimpleUnit(new PlayerData(), name, 2, 0, false);
            Assert.True(unit.hp > 0, name);
            // Works both ways: a unit must have a weapon if its table gives one, and none if it
            // doesn't.
            Assert.Equal(SimpleUnitDefine.GetItem(name)!.nodeWeapon is not null, unit.weapon != null);
            // An AI that is a script is skipped, since the type made for it needn't bear its name.
            // For the others, comparing names shows whether Create gave some other AI than the one
            // asked for.
            if (QXUnitConfigDefine.Get(name) is { } config && ScriptClass.Named(config.ai) is null)
                Assert.Equal(config.ai, QXUnitAI.Create(unit, config.ai).GetType().Name);
        }
        Mistakes.AssertNone(errors);
    }

    [Fact]
    public void WhatPlayersMeetHasAName()
    {
        PartTables.LoadAll();
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
        foreach (var unit in Units())
        {
            Named("Unit", unit);
            Named("UnitDesc", unit);
        }
        foreach (var skill in Directory.GetFiles(Path.Combine(Content.folder, "Data/Info/Skill")).Select(Path.GetFileNameWithoutExtension))
        {
            Named("Skill", skill!);
            Named("SkillDesc", skill!);
        }
        foreach (var affix in InfoAffix.GetAll(true)) Named("Affix", affix.name);
        foreach (var type in InfoAffix.GetAll(true).SelectMany(affix => affix.GetChars(TalentTechCharProvider.inst)))
            Named("Char", $"{type.type}");
        PartDefine.TraversalEvent(part => Named($"{part.partType}", part.name));
        // Skips the mission at place 0, so that one needs no name.
        foreach (var mission in QXMissionDefine.missionList.missions.Skip(1))
        {
            Named("Mission", $"M{mission.id}", KestLocalization.Scene);
            // The mode is a key that several missions may share, so the message adds which mission
            // asked for it.
            Named("Mission", mission.quest.missionMode, KestLocalization.Scene, $" for the missionMode of mission {mission.id}");
        }
        foreach (var quest in Enum.GetNames<MissionQuestType>()) Named("QuestType", quest, KestLocalization.Common);
        foreach (var quest in Enum.GetNames<MissionLoseQuestType>()) Named("LoseQuestType", quest, KestLocalization.Common);
        Mistakes.AssertNone(errors);
    }

    /// <summary>
    /// Lists a missing text and goes on; the optional use is put after the key to tell where it was
    /// needed.
    /// </summary>
    private void Named(string type, string key, int file = KestLocalization.Core, string use = "")
    {
        if (KestLocalization.GetNullIfNull(file, type, key) is not null) return;
        errors.Add($"no text {KestLocalization.langFileNames[file]}/{type}/{key}{use}");
    }

    [Fact]
    public void AnIncompleteTableIsNamedAndNotUsed()
    {
        const string full =
            "<GenericUnit><ScoreUnitBase value='7'/><ScoreComputerBossBase/><ScoreComputerEliteBase/><ScoreComputerUnitBase/>"
            + "<ScoreLevelAddRate/><ScoreDriverAddPercent/><ScoreDriverLevelAddPercent/></GenericUnit>";
        Content.Open(("Data/Config/GenericUnit.xml", full));
        Assert.True(ConfigGenericUnit.Init());

        // The value changes to 8 in the same text that loses an element, so the 7 below proves
        // that the failed load left nothing of itself behind.
        Content.Open(("Data/Config/GenericUnit.xml", full.Replace("<ScoreLevelAddRate/>", "").Replace('7', '8')));
        Assert.False(ConfigGenericUnit.Init());
        TestLog.Expect("<GenericUnit> lacks <ScoreLevelAddRate>", "ConfigGenericUnit Init fail(null)");
        Assert.Equal(7, ConfigGenericUnit._.ScoreUnitBase.value);
    }

    [Theory]
    [InlineData("PartGrowth", "StarUpUnlockCharValueAddRate/Quality[1]", "<StarUpUnlockCharValueAddRate> has 13 of 14")]
    [InlineData("PartQuality", "AffixCount/PartSub[2]/Quality[1]", "<AffixCount> has too few qualities for MainFrame")]
    [InlineData("PartQuality", "OperEnable/Type[2]/Quality[1]", "<Quality> has 13 of 14")]
    [InlineData("BattleCalc", "HitStrengthCoefficient/*[1]", "<HitStrengthCoefficient> has 5 of 6")]
    [InlineData("BattleCalc", "DodgeMaxLimit", "lacks <DodgeMaxLimit>")]
    public void ATableThatLacksAnEntryLeavesTheOldOne(string table, string entry, string message)
    {
        // Loads the whole tables first, as there must be an old one that can stay.
        PartTables.LoadAll();
        var (doc, file) = (new XmlDocument(), $"Data/Config/{table}.xml");
        doc.Load(Path.Combine(Content.folder, file));
        // The star stands for the root element, whatever its name. XPath counts from 1, so
        // Quality[1] is the first; without it 13 of 14 are left, which is what the message has to
        // say.
        var lost = doc.SelectSingleNode($"*/{entry}")!;
        lost.ParentNode!.RemoveChild(lost);
        Content.Open((file, doc.OuterXml));

        // Keeps all three, though only one is reloaded, so the comparison at the end also shows
        // that the others weren't touched.
        var old = (ConfigPartGrowth._, ConfigPartQuality._, ConfigBattleCalc._);
        Assert.False(table switch
        {
            "PartGrowth" => ConfigPartGrowth.Init(),
            "PartQuality" => ConfigPartQuality.Init(),
            _ => ConfigBattleCalc.Init()
        });
        Assert.Contains(message, TestLog.TakeErrors()[0]);
        Assert.Equal(old, (ConfigPartGrowth._, ConfigPartQuality._, ConfigBattleCalc._));
    }

    private static IEnumerable<QXMissionList.Mission> Missions() =>
        new[] { QXMissionDefine.missionList, QXMissionDefine.movieList, QXMissionDefine.tutorialList }.SelectMany(list => list.missions);

    /// <summary>All that can be owned, bought or met.</summary>
    private static HashSet<string> Units() =>
    [
        .. InfoGenericUnitResearch.researchDict.Values.Where(research => research.genericType is GenericType.Unit or GenericType.Turret)
            .Select(research => research.name),
        .. QXUnitConfigDefine.qxUnitConfigs.Keys, .. Missions().SelectMany(UnitsOf),
    ];

    /// <summary>
    /// A mission may leave its turret or base empty, so empty names are dropped here and not
    /// reported as missing units.
    /// </summary>
    private static IEnumerable<string> UnitsOf(QXMissionList.Mission mission) =>
        mission.units.Select(unit => unit.name).Append(mission.turret).Append(mission.baseInfo.unitName).Where(name => name != "");
}
