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
    public void AllSettingsOfTheGameLoad()
    {
        Content.OpenGame();
        Func<bool>[] tables =
        [
            ConfigSystem.Init, ConfigInlineIcon.Init, ConfigMisc.Init, ConfigUserAvatar.Init, ConfigCommon.Init, ConfigGenericUnit.Init,
            ConfigPartQuality.Init, ConfigPartRandom.Init, ConfigBlueprintRandom.Init, ConfigPartGrowth.Init, ConfigBattleCalc.Init,
            ConfigPartPrice.Init, ConfigPrice.Init, ConfigDriver.Init, ConfigQuest.Init, ConfigCruise.Init, ConfigP5v5.Init, ConfigTopUp.Init,
        ];
        foreach (var init in tables) Assert.True(init(), string.Join('\n', errors));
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
}
