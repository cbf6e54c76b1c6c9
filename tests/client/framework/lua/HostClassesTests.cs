namespace ClientTests;

public class HostClassesTests : ScriptTests
{
    [Theory]
    [InlineData("KestLog.errorTag", "<color=#FF0000FF>[Error]</color>")]
    [InlineData("tostring(KestLogLevel.Warning)", "Warning")]
    [InlineData("Orrery.SceneObject('ship').name", "ship")]
    [InlineData("tostring(Vector3(1, 2) + Vector3.up)", "(1, 3, 0)")]
    [InlineData("System.Action_int_string(print) ~= nil", true)]
    [InlineData("System.Func_int_int(function(self, n) return self.base + n end, { base = 4 })(3)", 7.0)]
    [InlineData("#System.Collections.Generic.Dictionary_string_int({ a = 1, b = 2 })", 2.0)]
    [InlineData("Engine.moveSpeedMax", 1500.0)]
    [InlineData("tostring(KestFile.EncryptionMode.XOr)", "XOr")]
    [InlineData("Json.Parse('{\"a\": 2}'):get_Item('a').whole", 2.0)]
    [InlineData("KestLuaTableAgent == nil and KestLua.KestLuaTableAgent == nil and Program == nil and Game == nil and System.IO == nil",
        true)]
    public void ScriptsNameClassesFromTheListOnly(string expression, object expected) => Assert.Equal(expected, Eval<object>(expression));

    [Fact]
    public void EveryClassOnTheListThatExistsIsOpenToScripts()
    {
        // By the bare name, so that a class that was built in another namespace than the list says is noticed.
        var built = typeof(Common).Assembly.GetTypes().Where(type => !type.IsNested).Select(type => type.Name).ToHashSet();
        var found = new List<Type>();
        foreach (var (name, space) in HostClasses.names)
        {
            var type = Eval<Type>(name);
            if (space == nameof(Orrery) || built.Contains(name.Split('.')[^1])) Assert.True(type is not null, name);
            if (type is not null) found.Add(type);
        }
        Assert.DoesNotContain(found, type => !type.IsVisible);
        Assert.Equal(found.Count, found.Distinct().Count());
        Assert.Equal(typeof(Func<int, int>), HostClasses.Find("System.Func_int_int"));
    }
}
