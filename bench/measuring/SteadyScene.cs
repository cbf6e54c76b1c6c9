using System.Diagnostics;

namespace Bench;

/// <summary>A scene whose frames are all alike: they have to be short, and leave no garbage.</summary>
public abstract class SteadyScene : Measurement
{
    private const int frames = 300;

    /// <summary>Pools grow for a while, so the frames are timed again until they are clean, but not for ever.</summary>
    private const int mostRounds = 40;

    /// <summary>The runtime optimises what is often called only after some real time.</summary>
    private static readonly TimeSpan warmUp = TimeSpan.FromSeconds(2);

    /// <summary>The milliseconds that a frame may take.</summary>
    protected virtual double? aim => null;

    protected abstract void SetUp();

    protected virtual void Frame() => Engine.Frame(step);

    /// <summary>Tells what else there is to know after the last frame.</summary>
    protected virtual void ReportMore() { }

    protected sealed override void Measure()
    {
        SetUp();
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < frames || clock.Elapsed < warmUp; i++) Frame();
        var (timings, round) = (Timings.Of(frames, Frame), 1);
        for (; timings.garbage > 0 && round < mostRounds; round++) timings = Timings.Of(frames, Frame);
        Report.Usual("a frame", timings, aim);
        var settling = round > 1 ? $", after {(round - 1) * frames} frames that had some" : "";
        Report.Figure($"garbage of a frame{settling}", timings.garbage, "bytes", aim: 0);
        ReportMore();
    }
}
