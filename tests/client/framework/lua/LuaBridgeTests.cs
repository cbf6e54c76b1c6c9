/*
 * Runs script classes and modules behind bridge components and checks that engine events, template
 * values and messages reach the scripts. The constructor opens a small content set and starts a
 * KestLuaClient on it. The scripts then write each call they get into the global table heard,
 * which TakeHeard joins into one line and empties. A test therefore needs a script that creates
 * heard before it can take anything: Panel.lua does so, and the contact test brings its own.
 */
namespace ClientTests;

public class LuaBridgeTests
{
    /// <summary>
    /// Panel's hooks note their name, the number of arguments after self and the first argument, so
    /// Awake with two arguments on the object Bound gives "Awake:2:Bound". Module's hooks are plain
    /// functions and note only how many arguments came. The global OnEnable would write "global",
    /// so a bridge that called it instead of the class's own hook would show up in the result.
    /// </summary>
    private const string panel = """
        heard = {}
        function OnEnable() heard[#heard + 1] = "global" end
        Panel = {}
        Panel.__index = Panel
        function Panel.New(class) return setmetatable({}, class) end
        for _, hook in ipairs({ "Awake", "Start", "Update", "LateUpdate", "OnEnable", "OnDisable", "OnDestroy",
            "OnMessage", "MC_OnMessage", "MC_Fade", "OnApplicationPause" }) do
            Panel[hook] = function(self, ...)
                local first = ...
                heard[#heard + 1] = hook .. ":" .. select("#", ...) .. ":" .. (type(first) == "userdata" and first.name or tostring(first))
            end
        end
        function Panel:OnCall(message) return KestFramework.KestMessage(message.name .. "?", self.title) end
        Module = { New = function() return { made = true } end }
        for _, hook in ipairs({ "Awake", "Start", "Update", "OnApplicationPause", "OnDestroy" }) do
            Module[hook] = function(...) heard[#heard + 1] = hook .. select("#", ...) end
        end
        """;

    /// <summary>
    /// The content must be open before Init. Panel.lua is not run here: a test runs it with DoFile,
    /// or the template Bound names it as its luaFile.
    /// </summary>
    public LuaBridgeTests()
    {
        Engine.Restart();
        KestResourceManager.Create_Updatable(null);
        _ = new LuaBinder();
        BuiltInResources.Open(Content.Written(
            ("cfg/dbx/Main.lua", "-- nothing"),
            ("cfg/dbx/Panel.lua", panel),
            ("GUI/Prefab/Module.template", "Module\n    Label"),
            ("Bound.template", """
                Bound | KestLuaClassBridge luaFile=Panel luaClassName=Panel dataBind=[
                        {name=title type=String value=Hello} {name=speed type=Float value=abc} {name=count type=Int value=12.5}
                        {name=color type=Color value=FF000080} {name=label type=Object valueObject=&Label}
                        {name=steps type=Array arrayType=Int valueArray=[3 4]}
                            {name=shades type=Array arrayType=Color valueArray=[FF000080]}
                        {name=both type=Array arrayType=Object valueObjectArray=[&Label none]}]
                    Label
                """)));
        KestLuaClient.Create().Init(enableBitCode: false);
    }

    /// <summary>
    /// Replaces heard with a new table while reading, so that a second call returns only what came
    /// after the first.
    /// </summary>
    private static string TakeHeard() =>
        KestLuaClient.instance!.lua!.Load("local all = table.concat(heard, ' ') heard = {} return all"u8, "=test").Result<string>()!;

    [Fact]
    public void ATemplateGivesItsValuesToTheScriptObject()
    {
        var bound = SceneObject.Instantiate(Assets.Load<SceneObject>("Bound")!);
        var table = bound.Get<KestLuaClassBridge>()!.tableObject!;
        // Text that does not fit its type ends up as 0 and does not stop the other values: "abc"
        // is no Float and "12.5" is no Int.
        Assert.Equal(("Hello", 0.0, 0.0), (table.Get<string>("title"), table.Get<double>("speed"), table.Get<double>("count")));
        // The colour is written as RRGGBBAA in hexadecimal: FF000080 is full red with alpha 0x80,
        // which is 128 of 255.
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), table.Get<Color>("color"));
        Assert.Same(bound.Find("Label"), table.Get<SceneObject>("label"));
        Assert.Equal([3, 4], table.Get<int[]>("steps")!);
        Assert.Equal([new Color(1, 0, 0, 128 / 255f)], table.Get<Color[]>("shades")!);
        // A reference to none keeps its place as null, so the array still has two entries.
        Assert.Equal([bound.Find("Label"), null], table.Get<EngineObject?[]>("both")!);
        Assert.Equal("Awake:2:Bound OnEnable:0:nil", TakeHeard());
    }

    [Fact]
    public void AClassBridgeForwardsTheLifeOfItsObject()
    {
        KestLuaClient.DoFile("Panel");
        var target = new SceneObject("Box");
        var table = KestLuaClassBridge.AddComponent(target, "Panel");
        var bridge = target.Get<KestLuaClassBridge>()!;
        // A bridge that already has its table returns that one and ignores the new class name.
        Assert.Same(table, bridge.LuaAwake("Other"));
        Engine.Frame(0.1f);
        bridge.RegisterMessage("Win", "Lose");
        KestFacade.Init().SendMessageCommand("Lose");
        target.Send("MC_OnMessage", new KestMessage("Hi"));
        target.Send("MC_Fade", 0.5f);
        Engine.Pause(true);
        bridge.RemoveMessage("Lose");
        // After RemoveMessage this second Lose must not be heard, so the expected text has
        // OnMessage:1:Lose just once.
        KestFacade.Init().SendMessageCommand("Lose");
        EngineObject.DestroyNow(target);
        // A message that comes after destruction is dropped without an error; "late" is missing
        // from the expected text.
        bridge.OnMessage(new KestMessage("late"));
        Assert.Equal("Awake:2:Box Start:1:Box Update:0:nil LateUpdate:0:nil OnMessage:1:Lose MC_OnMessage:1:Hi MC_Fade:1:0.5 "
            + "OnApplicationPause:1:true OnDisable:0:nil OnDestroy:0:nil", TakeHeard());
        // Destroying the object also releases the script table, so a handle kept from before is no
        // longer alive.
        Assert.Equal((null, false), (bridge.tableObject, table!.isAlive));
    }

    [Fact]
    public void AScriptHearsOfContacts()
    {
        KestLuaClient.instance!.lua!.Load("""
            heard = {}
            Mine = { New = function(class) return class end }
            function Mine:OnCollisionEnter2D(contact) heard[#heard + 1] = "hit " .. contact.other.name end
            function Mine:OnTriggerExit2D(other) heard[#heard + 1] = "left by " .. other.name end
            """u8, "=mine").Run();
        var (mine, ship) = (new SceneObject("mine"), new SceneObject("ship"));
        // The two layers have to be allowed to meet, or the circles would overlap without any
        // event.
        Contacts.SetMeeting(mine.layer, ship.layer, true);
        mine.Add<CircleCollider>().radius = ship.Add<CircleCollider>().radius = 1;
        KestLuaClassBridge.AddComponent(mine, "Mine");
        // Both circles have radius 1 and start at the same point, so they touch in the first
        // frames. Moving the ship 10 away in the third frame is more than the radii's sum of 2 and
        // parts them. The hit is heard once although the touch lasts longer than one frame.
        for (var frame = 0; frame < 4; frame++)
        {
            if (frame == 2) ship.position = new Vector3(10, 0);
            Engine.Frame(0.1f);
        }
        Assert.Equal("hit ship left by ship", TakeHeard());
    }

    [Fact]
    public void AScriptThatFailsIsLoggedAndTheBridgeGoesOn()
    {
        // n grows before the error is raised, so it counts the runs: 2 after two frames shows that
        // a failed Update is called again in the next frame.
        KestLuaClient.instance!.lua!.Load("""
            Bad = { New = function() return { n = 0, Update = function(self) self.n = self.n + 1 error("tired") end } end }
            """u8, "=bad").Run();
        var table = KestLuaClassBridge.AddComponent(new SceneObject("Box"), "Bad")!;
        Engine.Frame(0.1f);
        Engine.Frame(0.1f);
        Assert.Equal(2, table.Get<int>("n"));
        Assert.Equal(2, TestLog.TakeAll().Count(line => line.Contains("bad:1: tired")));
        Assert.Null(KestLuaClassBridge.AddComponent(new SceneObject("Box"), "Lost"));
        Assert.Contains(TestLog.TakeAll(), line => line.Contains("KestLuaClassBridge: class no found, class=Lost"));
    }

    [Fact]
    public void ComponentsAreFoundAndCalledByTheirScriptClass()
    {
        var top = new SceneObject("top");
        var middle = default(SceneObject);
        var low = default(SceneObject);
        middle = new SceneObject("middle", top);
        low = new SceneObject("low", middle);
        KestLuaClient.DoFile("Panel");
        var table = KestLuaClassBridge.AddComponent(middle, "Panel")!;
        table.Set("title", "T");
        Assert.Same(table, KestLuaClassBridge.GetComponentInChildren(top, "Panel"));
        Assert.Same(table, KestLuaClassBridge.GetComponentInParent(low, "Panel"));
        Assert.Null(KestLuaClassBridge.GetComponent(middle, "Other"));
        // These plural searches go by the name of the bridge component: the script class Panel
        // finds nothing, while KestLuaClassBridge finds the table.
        Assert.Empty(KestLuaComponentCall.GetComponentsInParent(low, "Panel"));
        Assert.Equal([table], KestLuaClassBridge.GetComponentsInParent(low, "KestLuaClassBridge"));
        // The answer is made by Panel.OnCall, which adds "?" to the name and takes the body from
        // the title set above.
        var answer = KestLuaComponentCall.GetComponentInParent(low, "Panel")!.OnCall(new KestMessage("Show"))!;
        Assert.Equal(("Show?", "T"), (answer.name, answer.body));
        // Objects that are switched off are left out of the search through children.
        middle.SetActive(false);
        Assert.Null(KestLuaComponentCall.GetComponentInChildren(top, "Panel"));
    }

    [Fact]
    public void PanelsAreMadeOfATemplateAndAModule()
    {
        // Panel.lua also defines the global Module, which CreatePanel needs besides the template
        // of that name.
        KestLuaClient.DoFile("Panel");
        var root = new SceneObject("UIRoot") { position = new Vector3(5, 5) };
        Assert.True(KestLuaUIViewManager.instance.CreatePanel("UIRoot", "Module")!.Get<bool>("made"));
        // A parent that does not exist and a template that does not exist both give null.
        Assert.Null(KestLuaUIViewManager.instance.CreatePanel("Nowhere", "Module"));
        Assert.Null(KestLuaUIViewManager.instance.CreatePanel("UIRoot", "Lost"));
        var made = root.Find("Module")!;
        // The parent stands at (5, 5), so a local position of zero shows that the panel is placed
        // relative to it.
        Assert.Equal(Vector3.zero, made.localPosition);
        Assert.Same(made.Find("Label"), KestLuaUIViewManager.instance.Find(root, "Label"));
        Engine.Frame(0.1f);
        Engine.Pause(true);
        EngineObject.DestroyNow(made);
        Assert.Equal("Awake2 Start1 Update0 OnApplicationPause0 OnDestroy0", TakeHeard());
        var named = new SceneObject("Module").Add<KestLuaModuleBridge>();
        // With an empty name the module is taken from the name of the object.
        named.LuaAwake("");
        Assert.Equal("Module", named.luaModule);
    }
}
