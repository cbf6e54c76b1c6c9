namespace Game;

/// <summary>Runs what scripts or tables have a hand in, so that its failure is logged and the battle goes on.</summary>
internal static class Guarded
{
    /// <param name="what">Begins the line in the log.</param>
    internal static void Run(string what, Action step) => Run(what, step, static step => step());

    /// <summary>Hands the step what it needs, so that it captures nothing and leaves no garbage.</summary>
    internal static void Run<T>(string what, T with, Action<T> step)
    {
        try
        {
            step(with);
        }
        catch (Exception error)
        {
            KestLog.Error($"{what}: {error.Message}", error.StackTrace);
        }
    }
}
