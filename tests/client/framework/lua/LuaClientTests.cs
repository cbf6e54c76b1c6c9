/*
 * Covers the life of a KestLuaClient: starting on Main.lua, calling functions by their dotted
 * names, loading files, choosing between text and compiled scripts, taking part in frames,
 * profiling and closing. Most tests go through Start, which writes the given scripts as content
 * and initialises a client on them. The static calls of KestLuaClient work on the client that is
 * initialised at the time and fall back to default values when there is none. Every engine message
 * goes into log, so that tests can look for messages that are not errors.
 */
namespace ClientTests;

public class LuaClientTests
{
    /// <summary>
    /// The self-test accepts exactly the answer LuaCheck=256; a trailing space is enough to fail
    /// it.
    /// </summary>
    private const string check = "function LuaCheck() return 'LuaCheck=256' end";

    private readonly List<string> log = [];

    public LuaClientTests()
    {
        Engine.Restart();
        EngineLog.received += (message, _, _) => log.Add(message);
        KestResourceManager.Create_Updatable(null);
        _ = new LuaBinder();
    }

    /// <summary>
    /// Opens the content before Init, because Init runs Main.lua. An error in Main comes out of
    /// this method as a LuaException, and the caller then gets no client.
    /// </summary>
    private static KestLuaClient Start(string main, params (string path, string text)[] others)
    {
        BuiltInResources.Open(Content.Written([("cfg/dbx/Main.lua", main), .. others]));
        var client = KestLuaClient.Create();
        client.Init(enableBitCode: false);
        return client;
    }

    [Fact]
    public void MainRunsAndNamedFunctionsCanBeCalled()
    {
        Assert.Equal("", KestLuaClient.stackTrack);
        // Without a client a call does nothing, and the stack trace above is empty.
        KestLuaClient.Call("Quest.Note", 1);
        var client = Start("""
            local cjson, lpeg, safe, socket = require("cjson"), require("lpeg"), require("cjson.safe"), require("socket.core")
            Quest = { count = 0 }
            function Quest.Note(...) Quest.count = Quest.count + select("#", ...) end
            function Quest.Sum(a, b) return (a or 0) + (b or 0) end
            function Main() Quest.libraries = cjson.encode({ lpeg.match(lpeg.P("a"), "a"),
                safe.decode("{") == nil, socket.gettime() > 0, bit.bor(1, 2) }) end
            function Where() return KestLua.KestLuaClient.stackTrack end
            """);
        Assert.True(KestLuaClient.isInit);
        // Main() has been called by the start, as the list is filled. The four values are the
        // position after the one matched letter (2), nil for broken JSON, a clock above zero, and
        // 1 or 2 joined bitwise (3).
        Assert.Equal("[2,true,true,3]", KestLuaFunctionAgent.Get("Quest.libraries"));
        // Six arguments of different kinds raise the count from 0 to 6. The two calls after it
        // name functions that do not exist, and they change nothing and throw nothing.
        KestLuaClient.Call("Quest.Note", 1, "b", LogType.Log, 4f, new int[1], client);
        KestLuaClient.Call("Quest.Nothing", 1, 2);
        KestLuaClient.Call("Nothing.At.All");
        Assert.Equal(6, client.lua!.Get<int>("Quest.count"));
        // A function that is missing gives the default of the asked type: 0 for int, null for
        // string.
        Assert.Equal((7, 0, null), (KestLuaClient.Invoke<int, int, int>("Quest.Sum", 3, 4), KestLuaClient.Invoke<int>("Quest.None"),
            KestLuaClient.Invoke<string>("None")));
        // Where stands on the seventh line of the script above, so adding a line before it changes
        // the expected text.
        Assert.StartsWith("stack traceback:\n\tMain:7: in function", KestLuaClient.Invoke<string>("Where"));
        var elsewhere = "?";
        // The trace belongs to the thread that runs the scripts; any other thread reads an empty
        // text.
        var thread = new Thread(() => elsewhere = KestLuaClient.stackTrack);
        thread.Start();
        thread.Join();
        Assert.Equal("", elsewhere);
        client.Close();
        Assert.Equal((false, 0), (KestLuaClient.isInit, KestLuaClient.Invoke<int, int, int>("Quest.Sum", 3, 4)));
    }

    [Fact]
    public void AfterAStartThatFailedAnotherCanBeTried()
    {
        // A failed start must leave nothing behind that would block the second Start below.
        Assert.Contains("Main:1: broken", Assert.Throws<LuaException>(() => Start("error('broken')")).Message);
        Assert.False(KestLuaClient.isInit);
        Start("function Works() return true end");
        Assert.True(KestLuaClient.Invoke<bool>("Works"));
    }

    [Fact]
    public void AFileRunsOnceUnlessItFailed()
    {
        // The script counts its runs and fails only the first time. The first DoFile throws with
        // runs at 1, the second runs it again and makes 2, and the third skips it because it has
        // succeeded.
        var client = Start("runs = 0", ("cfg/dbx/Skill/Laser.lua", "runs = runs + 1 if runs == 1 then error('cold') end"),
            ("cfg/dbx/Tool.lua", "return { name = 'tool' }"));
        Assert.Contains("Skill/Laser:1: cold", Assert.Throws<LuaException>(() => KestLuaClient.DoFile("Skill/Laser")).Message);
        KestLuaClient.DoFile("Skill/Laser");
        KestLuaClient.DoFile("Skill/Laser");
        Assert.Equal(2, client.lua!.Get<int>("runs"));
        Assert.Contains("script not found: Skill/None", Assert.Throws<LuaException>(() => KestLuaClient.DoFile("Skill/None")).Message);
        Assert.Equal("tool", client.lua.Load("return require('Tool').name"u8, "x").Result<string>());
        // The name may carry its .lua extension or not.
        Assert.True(KestLuaClient.CheckFile("Skill/Laser.lua"));
        Assert.False(KestLuaClient.CheckFile("Skill/Other"));
        TestLog.Expect("loadLua fail: Skill/None", "loadLua fail: Skill/Other", "check fail, no file found :Skill/Other");
    }

    /// <summary>
    /// Each row gives the compiled check, the text check, the resulting mode and the end of the log
    /// line. Good compiled code wins with mode 2. A wrong answer or an error in it falls back to
    /// text with mode 0. If the text fails too, as when LuaCheck is nil, Init returns false.
    /// </summary>
    [Theory]
    [InlineData(check, check, 2, "LuaCheck complete: BitCode64")]
    [InlineData("function LuaCheck() return 'LuaCheck=256 ' end", check, 0, "LuaCheck complete: Text Mode")]
    [InlineData("error('no')", check, 0, "LuaCheck complete: Text Mode")]
    [InlineData(null, "LuaCheck = nil", 0, "LuaCheck fail: text mode is check fail")]
    public void ASelfTestChoosesTheFormOfTheScripts(string? compiled, string source, int mode, string logged)
    {
        List<(string, string)> files = [("Data/LuaCheck/LuaCheck.lua", source), ("cfg/dbx/Main.lua", "-- text"),
            ("cfg/dbx/Main.64.lua", "-- compiled")];
        // Null means that the compiled file is missing altogether, not that it is empty.
        if (compiled is not null) files.Add(("Data/LuaCheck/LuaCheck.64.lua", compiled));
        BuiltInResources.Open(Content.Written([.. files]));
        Assert.Equal(!logged.Contains("fail"), KestLuaClient.Create().Init(enableBitCode: true));
        Assert.Equal(mode, KestURConfig.luaBitCodeMode);
        Assert.Contains(log, line => line.EndsWith(logged));
        Assert.All(TestLog.TakeErrors(), error => Assert.Contains("LuaCheck", error));
    }

    [Fact]
    public void CompiledScriptsRun()
    {
        // The scripts are compiled here by a separate state, with debug information stripped, and
        // stored only under .64.lua names. There is no text to fall back to, so the answer
        // "compiled" can come only from the compiled form.
        var folder = Path.Combine(Storage.dataFolder, "content");
        using (var compiler = new LuaState())
            foreach (var (path, code) in new[]
            {
                ("Data/LuaCheck/LuaCheck", check),
                ("cfg/dbx/Main", "function Form() return 'compiled' end")
            })
                Storage.Write($"{folder}/{path}.64.lua",
                    compiler.Load("return string.dump(loadstring(...), true)"u8, "=dump").With(code).Result<byte[]>());
        BuiltInResources.Open(new FolderSource(folder));
        Assert.True(KestLuaClient.Create().Init(enableBitCode: true));
        Assert.Equal((2, "compiled"), (KestURConfig.luaBitCodeMode, KestLuaClient.Invoke<string>("Form")));
    }

    [Fact]
    public void WhileDevelopingScriptsAreLooseFiles()
    {
        KestURConfig.devMode = true;
        LuaFiles.scriptFolder = Path.Combine(Storage.dataFolder, "scripts");
        // Each file contains its own name, so the text that is read tells which file was picked.
        foreach (var name in new[] { "UI/Shop", "UI/_Old/Shop", "UI/_Old/Mail", "UI/Other/Map", "_Old/Top" })
            Storage.Write($"{LuaFiles.scriptFolder}/{name}.lua", name);
        string[] asked = ["UI/Shop.lua", "UI\\Mail", "UI/Map", "Top", $"{LuaFiles.scriptFolder}/_Old/Top"];
        // UI/Shop exists plainly and wins over the one in _Old. Mail is found in the underscore
        // folder beside it, also when asked for with a backslash. Map lies in a folder without an
        // underscore and Top in one directly under the script folder, so neither is found. A full
        // path is read as it stands.
        Assert.Equal(
            ["UI/Shop", "UI/_Old/Mail", null, null, "_Old/Top"],
            asked.Select(name => KestLuaLoader.Instance.ReadFile(name) is { } bytes ? TextAsset.Decode(bytes) : null));
    }

    [Fact]
    public void ScriptsCanProvideComponents()
    {
        var box = new SceneObject("Box");
        var client = Start("-- nothing yet");
        KestHostLuaClient.Init(client);
        // Orrery.addComponent is not defined yet. Init has to be called again after the script
        // defines it.
        Assert.Throws<InvalidOperationException>(() => KestHostLuaClient.AddComponent(box, "Image"));
        client.lua!.Load("""
            function Orrery.addComponent(object, name) return object:Add(Orrery[name]) end
            function Orrery.bind(bridge, class, data, references) return { text = bridge.name .. class .. data .. references[0].name } end
            """u8, "=test").Run();
        KestHostLuaClient.Init(client);
        var made = Assert.IsType<Camera>(KestHostLuaClient.AddComponent(box, "Camera"));
        // The text joins the name of the camera's object, the class, the data and the first
        // reference. The references come as a host array, so the script counts them from 0.
        Assert.Equal("BoxShop{}Box", KestHostLuaClient.BindLua(made, "Shop", "{}", [box])!.Get<string>("text"));
    }

    [Fact]
    public void ScriptsTakePartInFramesAndWait()
    {
        var client = Start("""
            heard = ""
            local function note(what) return function() heard = heard .. what end end
            local broken = function() error("one fails") end
            Looper:add_step(broken)
            Looper:add_step(note("s"))
            Looper:add_lateStep(note("l"))
            StartRoutine(function(name)
                heard = heard .. name
                coroutine.yield()
                heard = heard .. "1"
                coroutine.yield(Wait.Seconds(0.25))
                heard = heard .. "2"
                error("ends badly")
            end, "r")
            """);
        // The routine writes r at once, up to its first yield. Frame 1 adds s1l, frames 2 and 3
        // add sl each, and frame 4 adds s2l: 0.25 seconds counted from frame 1 are over after
        // three more frames of 0.1. The broken step was added first, so every s also shows that
        // its error does not stop the steps behind it.
        for (var i = 0; i < 4; i++) Engine.Frame(0.1f);
        Assert.Equal("rs1lslsls2l", client.lua!.Get<string>("heard"));
        TestLog.Expect("one fails", "ends badly\nstack traceback:");
    }

    [Fact]
    public void ScriptObjectsAreMadeByTheNewOfTheirClass()
    {
        Start("""
            Ship = {}
            Ship.__index = Ship
            function Ship.New(class) return setmetatable({ hp = 5 }, class) end
            function Ship:Hit(n) self.hp = self.hp - n return self.hp end
            Bare = {}
            """);
        var ship = new KestLuaTableAgent(KestLuaClient.CreateLuaObject("Ship"));
        // Hit takes 2 from the 5 set by New and returns 3. Later hp is set to 10 and hit for 1,
        // which leaves 9; the missing method Miss is ignored.
        Assert.Equal(3.0, ship.Invoke("Hit", 2));
        ship.Set("hp", 10);
        ship.Call("Hit", 1);
        ship.Call("Miss", 1);
        Assert.Equal((9.0, null), (ship.Get("hp"), new KestLuaTableAgent("text").Get("hp")));
        // A class without New gives null, and so does one that does not exist.
        Assert.Null(KestLuaClient.CreateLuaObject("Bare"));
        Assert.Null(KestLuaClient.CreateLuaObject("Lost.Ship"));
    }

    [Fact]
    public void TheProfilerTellsWhereTheTimeGoes()
    {
        var client = Start("function Work() local x = 0 for i = 1, 1e6 do\n x = x + i % 7\n end return x end");
        client.AttachProfiler();
        // Attaching twice counts as once: a single detach ends the profiling and clears the
        // profiler.
        client.AttachProfiler();
        KestLuaClient.Call("Work");
        client.DetachProfiler();
        // The loop body is the second line of Main, and a million passes there make it the line
        // where the time is spent.
        Assert.Contains(log, line => line.Contains("Time in scripts") && line.Contains("Main:2"));
        Assert.Null(client.profiler);
    }
}
