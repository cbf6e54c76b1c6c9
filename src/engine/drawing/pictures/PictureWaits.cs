using System.Diagnostics;

namespace Orrery;

/// <summary>Lets a frame wait a moment for the pictures that it shows for the first time, so that they don't pop up later.</summary>
internal static class PictureWaits
{
    private static readonly List<Task> works = [];

    internal static TimeSpan longest { get; set; } = TimeSpan.FromMilliseconds(30);

    internal static void Add(Task work) => works.Add(work);

    /// <summary>Waits for all new pictures together; tells whether there were any.</summary>
    internal static bool Wait()
    {
        if (works.Count == 0) return false;
        var began = Stopwatch.GetTimestamp();
        foreach (var work in works)
        {
            var rest = longest - Stopwatch.GetElapsedTime(began);
            // What went wrong is told by whoever takes the result.
            if (rest > TimeSpan.Zero) Task.WaitAny([work], rest);
        }
        works.Clear();
        return true;
    }
}
