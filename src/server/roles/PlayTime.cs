using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Counts how long a role has played on the server's present day, for the limits that hold for minors.</summary>
public static class PlayTime
{
    private const string field = "playTime";

    /// <summary>At a login: the time since the role was last seen doesn't count.</summary>
    public static void Begin(Role role) => Note(role, SecondsToday(role));

    /// <summary>Adds the time since the last call, and gives the whole minutes of today.</summary>
    public static int Count(Role role)
    {
        var since = Seen(role).Date == DateTime.Today ? Seen(role) : DateTime.Today;
        var seconds = SecondsToday(role) + Math.Max(0, (int)(DateTime.Now - since).TotalSeconds);
        Note(role, seconds);
        return seconds / 60;
    }

    private static DateTime Seen(Role role) => ReadDateTimeTS(role.data[field], "seen");

    private static int SecondsToday(Role role) =>
        Seen(role).Date == DateTime.Today ? ReadInt(role.data[field], "seconds") : 0;

    private static void Note(Role role, int seconds) =>
        role.data.Set(field, new Json { { "seen", DateTime.Now.ToTimestamp() }, { "seconds", seconds } });
}
