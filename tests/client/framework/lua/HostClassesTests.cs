/*
 * Checks which C# classes scripts can name and that some of them work from Lua. Scripts reach
 * classes by the names in HostClasses, with generic types spelled out with underscores, such as
 * Func_int_int. The last two tests follow real uses, a web request and touch input.
 */
namespace ClientTests;

public class HostClassesTests : ScriptTests
{
    /// <summary>
    /// A table given after a function becomes its self, so base 4 plus 3 makes 7. Names not on the
    /// list read as nil instead of raising an error, which the last case relies on.
    /// </summary>
    [Theory]
    [InlineData("KestLog.errorTag", "<color=#FF0000FF>[Error]</color>")]
    [InlineData("tostring(KestLogLevel.Warning)", "Warning")]
    [InlineData("Orrery.SceneObject('ship').name", "ship")]
    [InlineData("tostring(Vector3(1, 2) + Vector3.up)", "(1, 3, 0)")]
    [InlineData("System.Action_int_string(print) ~= nil", true)]
    [InlineData("System.Func_int_int(function(self, n) return self.base + n end, { base = 4 })(3)", 7.0)]
    [InlineData("#System.Collections.Generic.Dictionary_string_int({ a = 1, b = 2 })", 2.0)]
    [InlineData("Engine.moveSpeedMax", 1500.0)]
    [InlineData("KestColor.ColorToHexStr(KestColor.HexToColor(0xFF8000FF))", "FF8000FF")]
    [InlineData("select('#', QXDifficultChangeEvent:add_onDifficultChange(print))", 0.0)]
    [InlineData("DataPart():CalcUserFlag(1, '3')", "03")]
    [InlineData("tostring(KestFile.EncryptionMode.XOr)", "XOr")]
    [InlineData("KestAudioClipManager.CreateManager():GetClip(QXAudio.EffectHit).isNone", true)]
    [InlineData("Json.Parse('{\"a\": 2}'):get_Item('a').whole", 2.0)]
    [InlineData("KestLuaTableAgent == nil and KestLua.KestLuaTableAgent == nil and Program == nil and Game == nil and System.IO == nil",
        true)]
    public void ScriptsNameClassesFromTheListOnly(string expression, object expected) => Assert.Equal(expected, Eval<object>(expression));

    [Fact]
    public void EveryClassOnTheListIsOpenToScripts()
    {
        var found = HostClasses.names.Keys.ToDictionary(name => name, name => Eval<Type>(name));
        // The pattern also catches null, so a name that leads to no class is reported along with
        // classes that are not public.
        Assert.Empty(found.Keys.Where(name => found[name] is not { IsVisible: true }).ToList());
        // Equal counts mean that no two names lead to the same class.
        Assert.Equal(found.Count, found.Values.Distinct().Count());
        Assert.Equal(typeof(Func<int, int>), HostClasses.Find("System.Func_int_int"));
    }

    [Fact]
    public void AScriptSendsAWebRequest()
    {
        var request = Script("""
            local request = Orrery.WebRequest(...)
            request.timeout = 60
            return KestNetwork.KestWebRequest(request:Send())
            """).With(TestServer.shared.process.entryUrl).Result<KestNetwork.KestWebRequest>()!;
        // Send returns before the answer is there, so the status can only be checked once the
        // request is done.
        SpinWait.SpinUntil(() => request.isDone);
        Assert.True(Eval<bool>("x.request.status > 0 and not x.request.isNetworkError", request));
    }

    [Fact]
    public void AScriptReadsTouches()
    {
        Assert.Equal(0, Eval<int>("Orrery.PointerEvents.touches.Count"));
        var touch = new Touch(0, TouchPhase.Began, new Vector2(3, 4));
        // In Lua, "and" gives its second operand when the first is true, so one result checks both
        // the phase and the y of 4.
        Assert.Equal(4, Eval<int>("x.phase == Orrery.TouchPhase.Began and x.position.y", touch));
    }
}
