/*
 * Hands itself to a Lua chunk as `host` and keeps the function that the chunk returns, for
 * `SteadyScene` to time. The loop of 10,000 is in the script, so each frame enters Lua just once.
 */
using KestLua;

namespace Bench;

/// <summary>A script that calls a method of the host.</summary>
public sealed class ScriptsCallHost : SteadyScene
{
    private LuaFunction? calls;

    public override string name => "scripts-call";
    protected override double? aim => 3;
    protected override string what => "10,000 calls of a host method with two numbers, which may take 0.3 µs each";

    public float Add(float a, float b) => a + b;

    protected override void SetUp() =>
        calls = new LuaState().Load("local host = ... return function() for i = 1, 10000 do host:Add(i, 2) end end"u8, "=bench").With(this)
            .Result<LuaFunction>();

    protected override void Frame() => calls!.Begin().Run();
}
