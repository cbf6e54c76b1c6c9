/*
 * Compares calls in both directions between Lua and C#. Run loads one chunk, which takes the host
 * object as its argument and returns a table of functions, and hands a loop over each of them to
 * Print, which warms it up, times it and prints the cost of one call.
 */
using System.Diagnostics;
using KestLua;

namespace Bench;

/// <summary>What a call between scripts and host costs, in nanoseconds and bytes of the host's memory.</summary>
public sealed class ScriptBench
{
    private const int calls = 2_000_000;

    public float value;

    public float Add(float a, float b) => a + b;

    public static void Run()
    {
        using var lua = new LuaState();
        var target = new ScriptBench();
        var loops = lua.Load("""
            local target = ...
            return {
                method = function(n) for i = 1, n do target:Add(i, 2) end end,
                read = function(n) for i = 1, n do local v = target.value end end,
                write = function(n) for i = 1, n do target.value = i end end,
                add = function(a, b) return a + b end,
            }
            """u8, "=bench").With(target).Result<LuaTable>()!;
        foreach (var name in new[] { "method", "read", "write" })
        {
            var loop = loops.GetFunction(name)!;
            // The loop runs inside the script, so the one entry from the host is spread over all n
            // calls.
            Print($"script to host, {name}", n => loop.With(n).Run());
        }
        var add = loops.GetFunction("add")!;
        Print("host to script, function", n =>
        {
            // Here the host loops, so each pass enters the script and brings a result back.
            for (var i = 0; i < n; i++) add.With<float, float>(i, 2).Result<float>();
        });
    }

    private static void Print(string name, Action<int> work)
    {
        // Five runs of 200,000 calls give the runtime a chance to optimise the path before the
        // timed run.
        for (var i = 0; i < 5; i++) work(calls / 10);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        work(calls);
        var time = Stopwatch.GetElapsedTime(start);
        // Read once the clock has stopped, so it adds no time; it covers this thread's allocations
        // only.
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"{name,-28} {time.TotalNanoseconds / calls,6:0} ns  {bytes / (double)calls,5:0.0} bytes");
    }
}
