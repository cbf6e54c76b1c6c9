namespace Game;

/// <summary>The time of day at which something begins anew.</summary>
internal static class DailyReset
{
    private const int secondsOfHour = 3600;
    private const int secondsOfDay = 24 * secondsOfHour;

    /// <summary>The second of the local day at which the server's clock shows an hour.</summary>
    public static int SecondOf(float serverHour) =>
        Numbers.Truncate(KestNetworkTime.serverZoneDiffCircleRefresh + serverHour * secondsOfHour) % secondsOfDay;

    /// <summary>The first reset after a time; for one that only a wrong clock can have noted, it is long over.</summary>
    public static DateTime After(DateTime time, int secondOfDay)
    {
        if (time > KestNetworkTime.time.AddDays(1)) return DateTime.UnixEpoch;
        var sameDay = time.Date.AddSeconds(secondOfDay);
        return sameDay > time ? sameDay : sameDay.AddDays(1);
    }
}
