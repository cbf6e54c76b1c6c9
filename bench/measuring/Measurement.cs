namespace Bench;

/// <summary>Something that is measured and held against its aims.</summary>
public abstract class Measurement
{
    /// <summary>The seconds of a frame.</summary>
    protected const float step = 1 / 60f;

    /// <summary>What it is called for on the command line.</summary>
    public abstract string name { get; }

    /// <summary>Its figures are times, so nothing else may run beside it.</summary>
    internal virtual bool isTimed => true;

    /// <summary>It opens a window, and there is no display to show it.</summary>
    internal bool lacksDisplay => needsDisplay && !HasDisplay();

    protected virtual bool needsDisplay => false;

    /// <summary>The game's content as it is in the repository.</summary>
    protected internal static Packer.GameContent content => new(Path.Combine(Repository(AppContext.BaseDirectory), "content"));

    /// <summary>What is measured, in a few words.</summary>
    protected abstract string what { get; }

    internal void Run()
    {
        Console.WriteLine($"{name}: {what}");
        Engine.Restart(1);
        Measure();
    }

    /// <summary>Tells its figures to <see cref="Report"/>.</summary>
    protected abstract void Measure();

    /// <summary>A frame with all the work of drawing that needs no window.</summary>
    protected static void ShownFrame()
    {
        Engine.Frame(step);
        Drawing.BuildFrame();
    }

    private static bool HasDisplay() =>
        Array.Exists(["DISPLAY", "WAYLAND_DISPLAY"], name => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name)));

    private static string Repository(string from) =>
        File.Exists(Path.Combine(from, "Game.slnx")) ? from : Repository(Path.GetDirectoryName(from)!);
}
