namespace Game;

/// <summary>Dates as the server's time zone has them; without a server it is the device's.</summary>
public static class KestNetworkTimeExtern
{
    public static DateTime GetServerLastMondayDate(DateTime localTime, bool returnWithLocal) =>
        returnWithLocal ? localTime.GetLastMondayDate().Date : localTime.GetLastMondayDate();

    public static DateTime GetServerDate(DateTime localTime, bool returnWithLocal) => localTime.Date;
}
