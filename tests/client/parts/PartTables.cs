using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Small tables with round numbers for tests of parts.</summary>
internal static partial class PartTables
{
    /// <summary>A star is worth half a level and raises characteristics by 5 percent, whatever the quality.</summary>
    internal static void LoadGrowth()
    {
        var table = File.ReadAllText(Path.Combine(Content.folder, "Data/Config/PartGrowth.xml"));
        table = Qualities().Replace(table, "<Quality value='0'/>");
        table = Value(table, "StarUpAddFactor", "0.5");
        table = Value(table, "StarUpCharBaseAddPercent", "5");
        Load(ConfigPartGrowth.Init, ("Data/Config/PartGrowth.xml", table));
    }

    /// <summary>Starts anew with all tables that come with the game, and a player who owns nothing.</summary>
    internal static void Begin(int seed = 1)
    {
        Engine.Restart(seed);
        KestResourceManager.Create_Resources(null);
        LoadAll();
        QXWorldData.Init();
    }

    /// <summary>Those that come with the game.</summary>
    internal static void LoadAll()
    {
        TryLoadAll();
        Assert.True(Common.configLoaded);
    }

    internal static void TryLoadAll()
    {
        Content.OpenGame();
        Common.InitConfig(new SceneObject("Loader").Add<Loader>());
        while (Common.configLoadWait) Engine.Frame(0.02f);
    }

    /// <summary>The game's tables and texts, and a new player.</summary>
    internal static void SignIn()
    {
        LoadAll();
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
        Offline.SignIn(Offline.starter);
    }

    internal static void LoadSkills(params (string name, string text)[] skills)
    {
        Content.OpenGame();
        Assert.True(ConfigCommon.Init());
        Load(InfoSkill.Init, [.. skills.Select(skill => ($"Data/Info/Skill/{skill.name}.xml", skill.text))]);
    }

    internal static void LoadSimpleUnit(string name, string parts) =>
        Load(SimpleUnitDefine.Init, ($"Data/Define/SimpleUnit/{name}.xml", $"<SimpleUnit>{parts}</SimpleUnit>"));

    /// <summary>Without a template: a bare hull.</summary>
    internal static SimpleUnit MakeSimpleUnit(string name, int level = 1, int star = 0, PlayerData? player = null)
    {
        var place = new SceneObject(name);
        var model = place.Add<Model>();
        place.Add<MainFrame>();
        var unit = place.Add<SimpleUnit>();
        unit.New(model);
        unit.Init(player ?? new PlayerData(), name, level, star, false, UnitHideFlag.Normal, null, false);
        return unit;
    }

    internal static void Load(Func<bool> init, params (string path, string text)[] files)
    {
        Content.Open(files);
        Assert.True(init());
    }

    /// <summary>Texts that show their key and values, such as "Hp" and "HpAdd 5".</summary>
    internal static void LoadTexts(string common, string core)
    {
        Content.Open(
            ("Data/Lang/List.txt", "English,English,en,en,En,System"),
            ("Data/Lang/en/Common.xml", $"<Lang>{common}</Lang>"), ("Data/Lang/en/Core.xml", $"<Lang>{core}</Lang>"));
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
    }

    private static string Value(string table, string setting, string value) =>
        Regex.Replace(table, $"<{setting} value=\"[^\"]*\"/>", $"<{setting} value='{value}'/>");

    private sealed class Loader : Component;

    [GeneratedRegex("<Quality value=\"[^\"]*\"/>")]
    private static partial Regex Qualities();
}
