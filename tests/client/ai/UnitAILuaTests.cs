/*
 * Checks how a Lua class takes part in steering a unit, and what is left when such a class can't
 * be used. The constructor restarts the engine, opens a written set of scripts as resources and
 * then starts the Lua client, before it makes the unit. Create attaches an AI by name, where the
 * prefix Lua_ leads to a script, and Engine.Frame runs its commands. The Guard script notes its
 * hooks in the global heard, which TakeHeard reads and empties.
 */
using KestLua;

namespace ClientTests;

/// <summary>Units that scripts steer.</summary>
public class UnitAILuaTests
{
    /// <summary>
    /// Each hook notes its name and, if it gets an ai, that one's player. A command handler that
    /// returns false is done with its command, so QXMove gives way to the Stop that it has just
    /// pushed; Move passes on the answer of the built-in Enter.
    /// </summary>
    private const string guard = """
        Guard = {}
        Guard.__index = Guard
        heard = {}
        function Guard.New(class) return setmetatable({}, class) end
        for _, hook in ipairs({ "Awake", "OnEnable", "OnDisable", "OnInit", "Update" }) do
            Guard[hook] = function(self, ai) heard[#heard + 1] = hook .. (ai and ai.player or "") end
        end
        function Guard:CmdUpdate_QXMove(ai) ai:PushCmd(QXUnitAI.Stop, 0) return false end
        function Guard:CmdUpdate_Move(ai) return ai:CmdUpdate_Enter(ai:PeekCmd2(), false) end
        """;

    private readonly TestUnit unit;

    public UnitAILuaTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Updatable(null);
        _ = new LuaBinder();
        BuiltInResources.Open(Content.Written(
            ("cfg/dbx/Main.lua", "-- nothing"), ("cfg/dbx/QXUnitAI/Guard.lua", guard), ("cfg/dbx/QXUnitAI/Broken.lua", "error('no idea')"),
            ("cfg/dbx/QXUnitAI/Empty.lua", "-- nothing"),
            ("cfg/dbx/QXUnitAI/Late.lua", "Late = { New = function(class) return class end, OnInit = function() error('too late') end }")));
        KestLuaClient.Create().Init(enableBitCode: false);
        unit = TestUnit.Make(1);
    }

    private static string TakeHeard() =>
        KestLuaClient.instance!.lua!.Load("local all = table.concat(heard, ' ') heard = {} return all"u8, "=test").Result<string>()!;

    private QXUnitAI Create(string name)
    {
        var ai = QXUnitAI.Create(unit, name);
        ai.Init(TestUnit.Make(0, y: -100), 1, 0);
        return ai;
    }

    private int CountAIs()
    {
        var all = new List<QXUnitAI>();
        unit.sceneObject.GetAll(all);
        return all.Count;
    }

    [Fact]
    public void AScriptChangesTheCommandsThatItTells()
    {
        var ai = Create("Lua_Guard");
        // The player is still 0 in Awake and OnEnable, which run before Init, and 1 in OnInit.
        Assert.Equal("Awake0 OnEnable0 OnInit1", TakeHeard());
        ai.PushCmd(QXUnitAI.Enter, 0);
        ai.PushCmd(QXUnitAI.QXMove, 0);
        unit.state = UnitState.Borning;
        Engine.Frame(0.1f);
        // Commands run in the order in which they were pushed, so the first frame ends Enter and
        // leaves QXMove to the second.
        Assert.Equal((true, QXUnitAI.QXMove, "Update1"), (unit.isValid, ai.PeekCmd(), TakeHeard()));
        Engine.Frame(0.1f);
        Assert.Equal(QXUnitAI.Stop, ai.PeekCmd());
        Assert.Empty(TestLog.TakeAll());
    }

    [Fact]
    public void AScriptCanHandOverToABuiltInCommand()
    {
        var ai = Create("Lua_Guard");
        ai.PushCmd(QXUnitAI.Move, 0);
        unit.state = UnitState.Borning;
        Engine.Frame(0.1f);
        Assert.Equal((true, QXUnitAI.InvalidCmd), (unit.isValid, ai.PeekCmd()));
    }

    [Fact]
    public void OnlyOneSteersAUnit()
    {
        var first = Create("Lua_Guard");
        // A Lua name gives a new AI even if the same one is attached, while a built-in one is
        // reused.
        var second = Create("Lua_Guard");
        Assert.NotSame(first, second);
        Assert.Same(second, unit.sceneObject.Get<QXUnitAI>());
        var plain = Create("QXUnitAI_Medic");
        Assert.Same(plain, Create("QXUnitAI_Medic"));
        Assert.Equal(1, CountAIs());
    }

    [Theory]
    [InlineData("Lua_Broken", "Create QXUnitAI(lua) fail : Lua_Broken:")]
    [InlineData("Lua_Missing", "Create QXUnitAI(lua) fail : Lua_Missing:")]
    [InlineData("Lua_Empty", "QXUnitAILua: class no found, class=Empty")]
    [InlineData("Lua_Late", "too late")]
    [InlineData("QXBattle", "Create QXUnitAI fail : QXBattle:")]
    public void AFailingClassGivesAPlainAI(string name, string warning)
    {
        // Late gets through its creation and fails in OnInit, during Init; there too one AI must
        // remain that takes commands.
        var ai = Create(name);
        ai.PushCmd(QXUnitAI.Stop, 0);
        Engine.Frame(0.1f);
        Assert.Contains(warning, TestLog.TakeAll()[^1]);
        Assert.Equal((1, QXUnitAI.Stop), (CountAIs(), ai.PeekCmd()));
    }
}
