using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>What something took of the thread that did it.</summary>
/// <param name="time">Milliseconds by the clock.</param>
/// <param name="work">Those of them in which the thread had a core.</param>
/// <param name="garbage">Bytes that it allocated.</param>
internal readonly partial record struct Cost(double time, double work, long garbage)
{
    private const int threadClock = 3;

    internal static Cost Of(Action action)
    {
        var (work, garbage) = (WorkSoFar(), GC.GetAllocatedBytesForCurrentThread());
        var began = Stopwatch.GetTimestamp();
        action();
        var time = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        return new Cost(time, WorkSoFar() - work, GC.GetAllocatedBytesForCurrentThread() - garbage);
    }

    private static unsafe double WorkSoFar()
    {
        var secondsAndNanoseconds = stackalloc long[2];
        ReadClock(threadClock, secondsAndNanoseconds);
        return secondsAndNanoseconds[0] * 1e3 + secondsAndNanoseconds[1] / 1e6;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static unsafe partial void ReadClock(int clock, long* time);
}
