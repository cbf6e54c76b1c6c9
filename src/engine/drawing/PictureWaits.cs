using System.Diagnostics;

namespace Orrery;

/// <summary>Lets a frame wait a moment for pictures that it shows for the first time, so that they don't pop up later.</summary>
internal static class PictureWaits
{
    private const double longest = 30;

    private static int frame;
    private static double spent;

    internal static bool Wait(Task work)
    {
        if (work.IsCompleted) return true;
        if (frame != Time.frame) (frame, spent) = (Time.frame, 0);
        if (spent >= longest) return false;
        var began = Stopwatch.GetTimestamp();
        try
        {
            return work.Wait(TimeSpan.FromMilliseconds(longest - spent));
        }
        catch (AggregateException)
        {
            return true;
        }
        finally
        {
            spent += Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
    }
}
