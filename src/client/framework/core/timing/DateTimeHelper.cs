/*
 * Forwards each call on a DateTime to the static method of KestDateTime that does the work, so
 * rules and formats are kept only there.
 */
namespace Game;

/// <summary>The operations of <see cref="KestDateTime"/> on a time itself.</summary>
public static class DateTimeHelper
{
    public static bool IsNoInitTime(this DateTime time) => KestDateTime.IsNoInitTime(time);
    public static string ToStdString(this DateTime time) => KestDateTime.DateTimeToString(time);
    public static string ToStdDateString(this DateTime time) => KestDateTime.DateTimeToDateString(time);
    /// <summary>
    /// Milliseconds since 1970 as text, or an empty text for a time before 1889, which counts as
    /// not set.
    /// </summary>
    public static string ToTimestamp(this DateTime time) => KestDateTime.DateTimeToTimestamp(time);
    public static int GetDayOfWeek(this DateTime dt, bool isoWeekday = false) => KestDateTime.GetDayOfWeek(dt, isoWeekday);
    /// <summary>
    /// Gives the same day if it already is that weekday. From a Wednesday (3) to Monday (1) it goes
    /// back (3 - 1 + 14) % 7 = 2 days.
    /// </summary>
    public static DateTime GetLastWeekDayDate(this DateTime dt, int dayOfWeek) => KestDateTime.GetLastWeekDayDate(dt, dayOfWeek);
    /// <summary>
    /// From a Wednesday to Monday it goes on (1 - 3 + 14) % 7 = 5 days.
    /// </summary>
    public static DateTime GetNextWeekDayDate(this DateTime dt, int dayOfWeek) => KestDateTime.GetNextWeekDayDate(dt, dayOfWeek);
    public static DateTime GetLastMondayDate(this DateTime dt) => KestDateTime.GetLastMondayDate(dt);
    public static DateTime GetNextMondayDate(this DateTime dt) => KestDateTime.GetNextMondayDate(dt);
    public static DateTime GetCurrentMonthFirstDayDate(this DateTime dt) => KestDateTime.GetCurrentMonthFirstDayDate(dt);
    /// <summary>
    /// Midnight at the start of the last day, not its end.
    /// </summary>
    public static DateTime GetCurrentMonthLastDayDate(this DateTime dt) => KestDateTime.GetCurrentMonthLastDayDate(dt);
    public static DateTime GetNextMonthFirstDayDate(this DateTime dt) => KestDateTime.GetNextMonthFirstDayDate(dt);
    public static DateTime GetLastMonthLastDayDate(this DateTime dt) => KestDateTime.GetLastMonthLastDayDate(dt);
}
