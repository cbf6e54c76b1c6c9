using System.Globalization;

namespace Game;

/// <summary>Dates as the player's data and the servers write them, and the days on which weeks and months begin.</summary>
public static class KestDateTime
{
    public const string NO_INIT_DATE_STR = "1888-08-08";

    private const long firstTimestamp = -62135596800000;
    private const long lastTimestamp = 253402300799999;

    /// <summary>Stands for a time that nobody has set.</summary>
    public static readonly DateTime NO_INIT_DATETIME = new(1888, 8, 8);

    public static bool IsNoInitTime(DateTime time) => time.Year < 1889;
    public static bool IsNoInitDate(string date) => date == NO_INIT_DATE_STR;

    public static DateTime StringToDateTime(string? str) => StringToDateTime(str, NO_INIT_DATETIME);

    public static DateTime StringToDateTime(string? str, DateTime defaultValue) =>
        DateTime.TryParse(str, Numbers.culture, DateTimeStyles.None, out var time) ? time : defaultValue;

    public static string DateTimeToString(DateTime dateTime) => dateTime.ToString("yyyy-MM-dd HH:mm:ss", Numbers.culture);
    public static string DateTimeToDateString(DateTime dateTime) => dateTime.ToString("yyyy-MM-dd", Numbers.culture);

    /// <summary>The local time of a text of milliseconds since 1970; a text that is none gives the time that nobody has set.</summary>
    public static DateTime TimestampToDateTime(string? timestampStr)
    {
        var isNumber = long.TryParse(timestampStr, NumberStyles.Integer, Numbers.culture, out var milliseconds);
        if (!isNumber || milliseconds is < firstTimestamp or > lastTimestamp) return NO_INIT_DATETIME;
        return DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime;
    }

    public static string DateTimeToTimestamp(DateTime time) =>
        IsNoInitTime(time) ? "" : Numbers.Text((time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond);

    /// <summary>0 for Sunday to 6 for Saturday; the ISO numbers have 7 for Sunday.</summary>
    public static int GetDayOfWeek(DateTime dt, bool isoWeekday = false) =>
        isoWeekday && dt.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)dt.DayOfWeek;

    /// <summary>The latest such weekday up to this one, at the same time of day.</summary>
    public static DateTime GetLastWeekDayDate(DateTime dt, int dayOfWeek) => dt.AddDays(-DaysBetween(dayOfWeek, GetDayOfWeek(dt)));

    /// <summary>The next such weekday from this one on, at the same time of day.</summary>
    public static DateTime GetNextWeekDayDate(DateTime dt, int dayOfWeek) => dt.AddDays(DaysBetween(GetDayOfWeek(dt), dayOfWeek));

    private static int DaysBetween(int from, int to) => (to - from + 14) % 7;

    public static DateTime GetLastMondayDate(DateTime dt) => GetLastWeekDayDate(dt, 1);
    public static DateTime GetNextMondayDate(DateTime dt) => GetNextWeekDayDate(dt, 1);

    public static DateTime GetCurrentMonthFirstDayDate(DateTime dt) => new(dt.Year, dt.Month, 1, 0, 0, 0, dt.Kind);
    public static DateTime GetCurrentMonthLastDayDate(DateTime dt) => GetNextMonthFirstDayDate(dt).AddDays(-1);
    public static DateTime GetNextMonthFirstDayDate(DateTime dt) => GetCurrentMonthFirstDayDate(dt).AddMonths(1);
    public static DateTime GetLastMonthLastDayDate(DateTime dt) => GetCurrentMonthFirstDayDate(dt).AddDays(-1);
}
