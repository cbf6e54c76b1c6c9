namespace Game;

/// <summary>Which entry server the game asks; where none is named, it runs a server of its own.</summary>
public static class EntryAddress
{
    private static LocalServer? own;

    static EntryAddress() => Engine.OnReset(() =>
    {
        EndOwnServer();
        forced = "";
    });

    /// <summary>Named for this run, in place of the built-in addresses.</summary>
    public static string forced { get; set; } = "";

    /// <summary>The path of the server's program.</summary>
    internal static string program { get; set; } = Path.Combine(AppContext.BaseDirectory, "server", "Server.dll");

    /// <summary>Empty when the game is to run its own server.</summary>
    /// <param name="forTester">The address that the account service has given to a tester.</param>
    public static string Configured(string forTester = "")
    {
        string[] byRank = [forTester, forced, ServerINI.instance.Get("UnivEntry.URL"), ServerINI.instance.Get("Entry.URL")];
        return byRank.FirstOrDefault(url => url != "", "");
    }

    /// <summary>The server that is running or starting; one that has failed is tried again.</summary>
    public static LocalServer StartOwnServer()
    {
        if (own is null or { isStarting: false, entryUrl: null })
            own = new LocalServer(program, Path.Combine(Storage.dataFolder, "server"), Storage.packagedFolder);
        return own;
    }

    /// <summary>Waits until the game's own server, if there is one, has let go of its files; the next start begins another.</summary>
    public static void EndOwnServer()
    {
        own?.Dispose();
        own = null;
    }
}
