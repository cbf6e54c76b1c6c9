/*
 * Loads a Lua function once in `SetUp` and lets `SteadyScene` time frames that call it 10,000
 * times; at 0.3 µs a call that makes the 3 ms of the aim.
 */
using KestLua;

namespace Bench;

/// <summary>The host calls a function of a script.</summary>
public sealed class HostCallsScripts : SteadyScene
{
    private LuaFunction? add;

    public override string name => "call-scripts";
    protected override double? aim => 3;
    protected override string what => "10,000 calls of a script's function with two numbers, which may take 0.3 µs each";

    protected override void SetUp() =>
        add = new LuaState().Load("return function(a, b) return a + b end"u8, "=bench").Result<LuaFunction>();

    protected override void Frame()
    {
        for (var i = 0; i < 10_000; i++) add!.With(i, 2f).Result<float>();
    }
}
