namespace ClientTests.Config;

/// <summary>The tables that come with the game, loaded as at its start.</summary>
public sealed class TablesTests : IDisposable
{
    private readonly List<string> errors = [];

    public TablesTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        EngineLog.received += (text, _, type) => errors.AddRange(type is LogType.Error or LogType.Exception ? [text] : []);
        XmlRecords.onUnknown = errors.Add;
    }

    public void Dispose() => XmlRecords.onUnknown = null;

    [Fact]
    public void AllTablesOfTheGameLoadAndKnowEachOther()
    {
        Content.OpenGame();
        Common.InitConfig(new SceneObject("Loader").Add<Loader>());
        while (Common.configLoadWait) Engine.Frame(0.02f);
        Assert.True(Common.configLoaded, string.Join('\n', errors));

        // Finding a model or bullet that isn't there logs an error.
        var units = InfoGenericUnitResearch.researchDict.Values.Where(research => research.genericType is GenericType.Unit or GenericType.Turret)
            .Select(research => research.name).Concat(QXUnitConfigDefine.qxUnitConfigs.Keys).Concat(Missions().SelectMany(UnitsOf)).ToHashSet();
        foreach (var unit in units)
        {
            if (SimpleUnitDefine.GetItem(unit) is { } found) InfoModel.Get(found.modelRefName);
            else errors.Add($"no unit {unit}");
        }
        foreach (var skill in Missions().Select(mission => mission.skill).Where(skill => skill != "")) InfoSkill.Get(skill);
        foreach (var bullet in InfoBullet.types.Select(name => InfoBullet.Get(name)!))
            if (bullet.modelRef is not null) InfoModel.Get(bullet.modelRef.name);
            else DefineModelStyle.Get(Style.Human, bullet.modelStyleRef!.name);
        PartDefine.TraversalEvent(part =>
        {
            errors.AddRange(part.limitMainFrame?.Where(name => !PartDefine.Exists(name)) ?? []);
            if (part.partSet != "" && InfoPartSet.Get(part.partSet) is null) errors.Add($"{part.name} names no part set");
            if (part.modelRefName != "") InfoModel.Get(part.modelRefName);
        });
        foreach (var driver in InfoDriver.GetSkillAllowList("")) Assert.True(InfoDriver.Has(driver), driver);
        foreach (var type in Enum.GetValues<PartRType>().TakeWhile(type => type < PartRType.__Count)) Assert.Contains(type, PartDefine.GetWERType(0));
        Assert.Empty(errors);
    }

    [Fact]
    public void AnIncompleteTableIsNamedAndNotUsed()
    {
        const string full = "<GenericUnit><ScoreUnitBase value='7'/><ScoreComputerBossBase/><ScoreComputerEliteBase/><ScoreComputerUnitBase/>"
            + "<ScoreLevelAddRate/><ScoreDriverAddPercent/><ScoreDriverLevelAddPercent/></GenericUnit>";
        Content.Open(("Data/Config/GenericUnit.xml", full));
        Assert.True(ConfigGenericUnit.Init());

        Content.Open(("Data/Config/GenericUnit.xml", full.Replace("<ScoreLevelAddRate/>", "").Replace('7', '8')));
        Assert.False(ConfigGenericUnit.Init());
        Assert.Contains("<GenericUnit> lacks <ScoreLevelAddRate>", errors[0]);
        Assert.Contains("ConfigGenericUnit Init fail(null)", errors[1]);
        Assert.Equal(7, ConfigGenericUnit._.ScoreUnitBase.value);
    }

    private static IEnumerable<QXMissionList.Mission> Missions() =>
        new[] { QXMissionDefine.missionList, QXMissionDefine.movieList, QXMissionDefine.tutorialList }.SelectMany(list => list.missions);

    private static IEnumerable<string> UnitsOf(QXMissionList.Mission mission) =>
        mission.units.Select(unit => unit.name).Append(mission.turret).Append(mission.baseInfo.unitName).Where(name => name != "");

    private sealed class Loader : Component;
}
