using System.Diagnostics;

namespace Bench;

/// <summary>A scene whose frames are all alike: they have to be short, and leave no garbage.</summary>
public abstract class SteadyScene : Measurement
{
    private const int frames = 300;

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
        var timings = Timings.Of(frames, Frame);
        Report.Usual("a frame", timings, aim);
        Report.Figure("garbage of a frame", timings.garbage, "bytes", aim: 0);
        ReportMore();
    }
}
