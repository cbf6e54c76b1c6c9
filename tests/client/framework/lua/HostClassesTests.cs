namespace ClientTests;

public class HostClassesTests : ScriptTests
{
    [Theory]
    [InlineData("KestLog.errorTag", "<color=#FF0000FF>[Error]</color>")]
    [InlineData("tostring(KestLogLevel.Warning)", "Warning")]
    [InlineData("Orrery.SceneObject('ship').name", "ship")]
    [InlineData("tostring(Vector3(1, 2) + Vector3.up)", "(1, 3, 0)")]
    [InlineData("System.Action_int_string(print) ~= nil", true)]
    [InlineData("#System.Collections.Generic.Dictionary_string_int({ a = 1, b = 2 })", 2.0)]
    [InlineData("KestLuaTableAgent == nil and KestLua.KestLuaTableAgent == nil and Program == nil and System.IO == nil", true)]
    public void ScriptsNameClassesFromTheListOnly(string expression, object expected) => Assert.Equal(expected, Eval<object>(expression));

    [Fact]
    public void EveryClassOnTheListThatExistsIsOpenToScripts()
    {
        var found = HostClasses.names.Keys.Select(HostClasses.Find).OfType<Type>().ToList();
        Assert.DoesNotContain(found, type => !type.IsVisible);
        Assert.Equal(found.Count, found.Distinct().Count());
        Assert.Equal(typeof(Func<int, int>), HostClasses.Find("System.Func_int_int"));
    }
}
