/*
 * Answers calendar questions by the server's days instead of the device's. The methods shift the
 * local time into the server's zone, pick the day there, and leave it to Result whether that day
 * is shifted back. They depend on KestNetworkTime's serverZoneDiff, which is 0 until a server
 * answer has been read.
 */
namespace Game;

/// <summary>Days, weeks and months as the server's time zone has them.</summary>
/// <remarks>Each takes a local time. With returnWithLocal it gives the local time at which that day begins on the server.</remarks>
public class KestNetworkTimeUtils
{
    public static DateTime GetServerTime(DateTime localTime) => KestNetworkTime.LocalTimeToServer(localTime);

    /// <summary>
    /// The shift comes first because the weekday can differ near midnight: with serverZoneDiff at
    /// 3600, Monday 00:30 local is still Sunday 23:30 on the server.
    /// </summary>
    public static int GetServerDayOfWeek(DateTime localTime, bool isoWeekday = false) => GetServerTime(localTime).GetDayOfWeek(isoWeekday);

    public static DateTime GetServerDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).Date, returnWithLocal);

    public static DateTime GetServerLastMondayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetLastMondayDate(), returnWithLocal);

    public static DateTime GetServerLastWeekDayDate(DateTime localTime, int dayOfWeek, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetLastWeekDayDate(dayOfWeek), returnWithLocal);

    public static DateTime GetServerNextMondayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetNextMondayDate(), returnWithLocal);

    public static DateTime GetServerNextWeekDayDate(DateTime localTime, int dayOfWeek, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetNextWeekDayDate(dayOfWeek), returnWithLocal);

    public static DateTime GetServerCurrentMonthFirstDayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetCurrentMonthFirstDayDate(), returnWithLocal);

    public static DateTime GetServerCurrentMonthLastDayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetCurrentMonthLastDayDate(), returnWithLocal);

    public static DateTime GetServerNextMonthFirstDayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetNextMonthFirstDayDate(), returnWithLocal);

    public static DateTime GetServerLastMonthLastDayDate(DateTime localTime, bool returnWithLocal) =>
        Result(GetServerTime(localTime).GetLastMonthLastDayDate(), returnWithLocal);

    /// <summary>
    /// The time of day is cut off before shifting back, since the server's midnight is seldom the
    /// local one. With serverZoneDiff at 3600, local 5 May 00:30 gives 4 May 00:00 for
    /// GetServerDate, or 4 May 01:00 with returnWithLocal.
    /// </summary>
    private static DateTime Result(DateTime serverTime, bool returnWithLocal) =>
        returnWithLocal ? KestNetworkTime.ServerTimeToLocal(serverTime.Date) : serverTime;
}
