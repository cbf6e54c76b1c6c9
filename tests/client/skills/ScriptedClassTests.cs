/*
 * Gives each scripted family one script that works and one that raises an error, and makes an
 * object of both through the family's own factory. The constructor writes those scripts and the
 * tables that name them, then starts the Lua client and loads the tables. Make picks the factory
 * for a family and hands back the Lua table that the object holds, or null when no object came of
 * it. The test takes the good script first and the bad one after it, so that the log tells the two
 * apart.
 */
namespace ClientTests;

/// <summary>Names in the tables that select a class of the scripts.</summary>
public class ScriptedClassTests
{
    private readonly TestUnit unit;

    public ScriptedClassTests()
    {
        Engine.Restart();
        BattleRules.Load();
        KestResourceManager.Create_Updatable(null);
        _ = new LuaBinder();
        BuiltInResources.Open(Content.Written(
        [
            ("cfg/dbx/Main.lua", "-- nothing"), .. Scripts("Buff", "Buff"), .. Scripts("Skill"), .. Scripts("Bullet"),
            .. Scripts("TargetFinder"),
            ("Data/Config/PartGrowth.xml", File.ReadAllText(Path.Combine(Content.folder, "Data/Config/PartGrowth.xml"))),
            ("Model/Bullet/Shot.template", "Shot"),
            ("Data/Info/Model/Bullet/Shot.xml", "<Model><ModelBasic prefab='Bullet/Shot'/></Model>"),
            .. Tables("Bullet", "<Bullet><ModelRef name='Bullet/Shot'/><Controller name='Lua_*'/><Param/></Bullet>"),
            .. Tables("Skill", "<Skill><Generic class='Lua_*'/></Skill>"),
        ]));
        KestLuaClient.Create().Init(enableBitCode: false);
        Assert.True(ConfigPartGrowth.Init() && InfoModel.Init() && InfoBullet.Init() && InfoSkill.Init());
        BulletManager.Init();
        unit = TestUnit.Make(0);
    }

    /// <summary>
    /// Scripts("Buff", "Buff") gives cfg/dbx/Buff/BuffGood.lua, which defines a global BuffGood
    /// whose New returns an empty table. The bad script raises its error as soon as it is run and
    /// defines nothing.
    /// </summary>
    private static (string, string)[] Scripts(string folder, string prefix = "") =>
    [
        ($"cfg/dbx/{folder}/{prefix}Good.lua", $"{prefix}Good = {{ New = function() return {{}} end }}"),
        ($"cfg/dbx/{folder}/{prefix}Bad.lua", "error('no idea')"),
    ];

    /// <summary>
    /// The star stands for the file's own name, so Skill/Good.xml asks for the class Lua_Good and
    /// Skill/Bad.xml for Lua_Bad.
    /// </summary>
    private static IEnumerable<(string, string)> Tables(string folder, string text) =>
        new[] { "Good", "Bad" }.Select(name => ($"Data/Info/{folder}/{name}.xml", text.Replace("*", name)));

    /// <summary>The script's object of what the name gives.</summary>
    private LuaTable? Make(string family, string name) => family switch
    {
        "buff" => Buff.CreateAndAdd(unit, null, "Lua_" + name, BuffGetMode.Normal)!.lua,
        "skill" =>
            (SkillFactory.Create(new SkillInfo(name, new VirtualPartProperty(1, 0), 0, 0, 0, ""), unit, null, false) as SkillLua)?.lua,
        "bullet" => (BulletManager.CreateBullet(name, Vector3.up, default, unit, new AttackInfo()) as BulletLua).Living()?.lua,
        "weapon finder" => (TargetFinders.ForWeapon("Lua_" + name) as WTFinder_Lua)?.lua,
        "unit finder" => (TargetFinders.ForUnit("Lua_" + name) as UTFinder_Lua)?.lua,
        _ => (TargetFinders.ForSkill("Lua_" + name, "Beam") as STFinder_Lua)?.lua,
    };

    [Theory]
    [InlineData("buff", "Create Buff(lua) fail : Lua_Bad:")]
    [InlineData("skill", "Create Skill(lua) fail : Bad:")]
    [InlineData("bullet", "BulletManager: Create lua bullet controller fail: Lua_Bad")]
    [InlineData("weapon finder", "Create UnitTargetFinder(Lua) : Lua_Bad:")]
    [InlineData("unit finder", "Create UnitTargetFinder(Lua) : Lua_Bad:")]
    [InlineData("skill finder", "Create SkillTargetFinder(Lua) : Beam:Lua_Bad:")]
    public void AScriptGivesItsObjectOrIsLoggedAndLeftOut(string family, string complaint)
    {
        Assert.NotNull(Make(family, "Good"));
        Assert.Empty(TestLog.TakeAll());
        Assert.Null(Make(family, "Bad"));
        // Single fails on a second entry as it does on none, so the failure has to be told exactly
        // once.
        Assert.Contains(complaint, Assert.Single(TestLog.TakeAll()));
    }
}
