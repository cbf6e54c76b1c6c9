/*
 * Tests the border between host and scripts: converting values, passing errors, calling both ways,
 * releasing handles and keeping memory steady. Script and Eval from ScriptTests load a piece of
 * code under the name test, which is why error texts begin with "test:" and a line. Thing is the
 * host object that scripts call, and its Call method runs a script function from the host, so that
 * calls can be nested in both directions. Each test has its own state and may dispose it.
 */
using System.Runtime.CompilerServices;

namespace ClientTests;

public class LuaStateTests : ScriptTests
{
    private sealed class Thing
    {
        public int value { get; set; }
        public float Add(float a, float b) => a + b;
        /// <summary>
        /// The two Pick methods make the binding choose by the kind of argument, and the optional
        /// one must be callable with a single number.
        /// </summary>
        public int Pick(int a, LogType type = LogType.Log) => a;
        public int Pick(string a) => a.Length;
        public void Call(Action what) => what();
        public object Same(object x) => x;
    }

    [Fact]
    public void ValuesKeepTheirKindBothWays()
    {
        var thing = new Thing();
        object?[] values = [null, true, 2.5, "Zürich 世界", thing, new Vector2(1, 2), Color.red, LogType.Warning];
        foreach (var value in values) Assert.Equal(value, Eval<object>("x", value));
        // A fraction is cut off when an int is asked for: 2.7 becomes 2.
        Assert.Equal([1, 2], Eval<int[]>("{ 1, 2.7 }")!);
        Assert.Equal(["a", "b"], Eval<List<string>>("{ 'a', 'b' }")!);
        Assert.Equal(3, Eval<Dictionary<string, int>>("{ a = 1, b = 3 }")!["b"]);
        Assert.Equal((true, 7), Script("return true, 7").Result<(bool, int)>());
        Assert.Equal((0, null, false), (Eval<int>("nil"), Eval<string>("nil"), Eval<bool>("nil")));
        // A script string goes into bytes unchanged, with its zero byte and without being read as
        // text.
        Assert.Equal([0, 255, 10], Eval<byte[]>("'\\0\\255\\n'")!);
        Assert.True(Eval<bool>("x == x and x ~= nil", thing));
        // Text that is no number is an error, unlike nil, which gives the default value.
        Assert.Throws<LuaException>(() => Eval<int>("'seven'"));
    }

    [Fact]
    public void DestroyedObjectsAreNilWhenPassedAndEqualWhenKept()
    {
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        // The returned function keeps a and b from before, while c is passed anew on each call.
        // Once both are destroyed, c arrives as nil, and the kept a and b are still there but
        // compare as equal.
        var compare = Script("local a, b = ... return function(c) return a == b, c == nil and not Alive(a) end").With(a, b)
            .Result<LuaFunction>()!;
        Assert.Equal((false, false), compare.With(a).Result<(bool, bool)>());
        EngineObject.Destroy(a);
        EngineObject.Destroy(b);
        Assert.Equal((true, true), compare.With(a).Result<(bool, bool)>());
    }

    [Fact]
    public void ErrorsCrossTheBorderBothWays()
    {
        var thing = new Thing();
        var error = Assert.Throws<LuaException>(() => Script("""
            local x = ...
            local function inner() x:Call(function() error("deep") end) end
            inner()
            """).With(thing).Run());
        // The error passes from script through the host's Call and back to the host, and its trace
        // must show script frames without those of the host.
        Assert.StartsWith("test:2: deep\nstack traceback:\n\ttest:2: in function", error.Message);
        Assert.Contains("in function 'inner'", error.Message);
        Assert.DoesNotContain("host:", error.Message);
        var caught = Script("""
            local x = ...
            local ok, problem = pcall(x.Call, x, function() x:Call(nil) end)
            return tostring(ok) .. problem
            """).With(thing).Result<string>()!;
        Assert.StartsWith("falsetest:2: NullReferenceException: ", caught);
        // The state goes on as if nothing had happened.
        Assert.Equal(3, Eval<int>("x:Add(1, 2)", thing));
    }

    [Fact]
    public void EndlessCallsBetweenScriptsAndHostAreAnError()
    {
        var thing = new Thing();
        // Each round adds frames on both the script and the host side. The chain has to be cut off
        // with a LuaException, since an overflow of the host's stack would end the whole process.
        var error = Assert.Throws<LuaException>(() =>
            Script("local x = ... local function again() x:Call(again) end again()").With(thing).Run());
        Assert.Contains("call each other without end", error.Message);
        Assert.Equal(3, Eval<int>("x:Add(1, 2)", thing));
    }

    [Fact]
    public void HostFunctionsWorkInsideCoroutines()
    {
        // The first resume raises the value to 1 and yields it, the second adds 10 and returns 11,
        // which makes 12. Host calls stand before and after the yield, so they must use the
        // coroutine's own stack.
        var total = Script("""
            local x = ...
            local co = coroutine.wrap(function()
                x:Call(function() x.value = x.value + 1 end)
                coroutine.yield(x.value)
                x:Call(function() x.value = x.value + 10 end)
                return x.value
            end)
            return co() + co()
            """).With(new Thing()).Result<int>();
        Assert.Equal(12, total);
    }

    [Fact]
    public void ReleasedHandlesAndThoseOfAnEndedStateCountAsMissing()
    {
        var table = Eval<LuaTable>("{ f = function() return 5 end, v = 3 }")!;
        var f = table.GetFunction("f")!;
        Assert.Null(table.GetFunction("v"));
        Assert.Equal((5, 3, 5), (f.Begin().Result<int>(), table.Get<int>("v"), table.Begin("f").Result<int>()));
        // Disposing twice is allowed, and a call through the released handle gives the default
        // value instead of an error.
        f.Dispose();
        f.Dispose();
        Assert.Equal((false, 0), (f.isAlive, f.Begin().Result<int>()));
        lua.Dispose();
        // The table was never disposed itself but is gone with its state. Reading, calling and
        // disposing it must still do no harm.
        Assert.Equal((false, 0, 0), (table.isAlive, table.Get<int>("v"), table.Begin("f").Result<int>()));
        table.Dispose();
        Assert.Equal(0, lua.Begin("print").Result<int>());
    }

    [Fact]
    public void CallsOverTheBorderMakeNoGarbage()
    {
        var run = Script("local x = ... return function(a, b) x.value = x:Pick(1, 2) + x:Pick('name') return x:Add(a, b) end")
            .With(new Thing()).Result<LuaFunction>()!;
        // This first call stays outside the measurement, so that work done once does not count as
        // garbage.
        Assert.Equal(3, run.With(1, 2f).Result<float>());
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) run.With(i, 2f).Result<float>();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void AMillionCallsLeaveNothingBehind()
    {
        var count = Script("""
            local x = ...
            return function(n)
                for i = 1, n do
                    x:Same({ i }); x:Same(function() return i end); x:Call(function() end); x:Same(x.Same)
                    x:GetHashCode(); x.value = x.value + x:Add(i, -i)
                end
            end
            """);
        var run = count.With(new Thing()).Result<LuaFunction>()!;
        // Tables keep the size that they had between two collections: so the rounds are short, and a leak is far more than that.
        var held = Enumerable.Range(0, 60).Select(_ => HeldAfter(2_500)).ToArray();
        // The first ten rounds are left to settle. The sum mixes kilobytes of script memory with
        // the number of host objects held, and may differ by at most 500 from round 10 to round
        // 60.
        Assert.InRange(held[^1] - held[9], -500, 500);

        long HeldAfter(int calls)
        {
            run.With(calls).Run();
            // Finalizers run between the two host collections, so that dropped handles are dealt
            // with before the script state collects its own garbage and is measured.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            using (lua.NewTable()) lua.CollectGarbage();
            return Eval<long>("collectgarbage('count')") + lua.objects.count;
        }
    }
}
