using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>Something whose frames are timed; each has a file of its own, and is found by its class.</summary>
public abstract class Measurement
{
    private const int warmUp = 300;
    private const int frames = 300;

    /// <summary>What it is called for on the command line.</summary>
    public abstract string name { get; }

    /// <summary>What the frames hold, in a few words.</summary>
    protected abstract string what { get; }

    protected abstract void SetUp();

    /// <summary>One frame; by default one of the engine's.</summary>
    protected virtual void Frame() => Engine.Frame(1 / 60f);

    /// <summary>More to know about the last frame.</summary>
    protected virtual string details => "";

    /// <summary>Prints the middle time of a frame, so that a busy machine disturbs it little.</summary>
    internal virtual string Run(double loop)
    {
        Engine.Restart(1);
        SetUp();
        for (var i = 0; i < warmUp; i++) Frame();
        var times = new double[frames];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++)
        {
            var began = Stopwatch.GetTimestamp();
            Frame();
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        var garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;
        Array.Sort(times);
        var time = times[frames / 2];
        return string.Create(CultureInfo.InvariantCulture,
            $"{name,-12} {time,8:0.000} ms a frame, {time / loop,6:0.00} loops, {garbage} bytes: {what}{details}");
    }

    /// <summary>The game's content as it is in the repository.</summary>
    protected internal static Packer.GameContent content => new(Path.Combine(Repository(AppContext.BaseDirectory), "content"));

    private static string Repository(string from) =>
        File.Exists(Path.Combine(from, "Game.slnx")) ? from : Repository(Path.GetDirectoryName(from)!);

    protected static void LoadTables()
    {
        Assets.Open(content);
        KestResourceManager.Create_Resources(null);
        Common.InitConfig(new SceneObject("Loader").Add<Loader>());
        while (Common.configLoadWait) Engine.Frame(0.02f);
    }

    protected sealed class Loader : Component;
}
