using KestLua;

namespace Bench;

/// <summary>A script that calls a method of the host; 1 ms a frame is 0.1 microseconds a call.</summary>
public class ScriptsCallHost : Measurement
{
    private LuaFunction? calls;

    public override string name => "scripts-call";
    protected override string what => "10,000 calls of a host method with two numbers";

    public float Add(float a, float b) => a + b;

    protected override void SetUp() =>
        calls = new LuaState().Load("local host = ... return function() for i = 1, 10000 do host:Add(i, 2) end end"u8, "=bench").With(this)
            .Result<LuaFunction>();

    protected override void Frame() => calls!.Begin().Run();
}
