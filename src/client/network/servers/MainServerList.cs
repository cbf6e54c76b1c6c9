namespace Game;

/// <summary>The entries and game servers that the entry server has named; its component lets failed queries try again.</summary>
public sealed class MainServerList : Component
{
    static MainServerList() => Engine.OnReset(() => Init(""));

    public static MainServerList? instance { get; private set; }
    public static List<ServerEntryInfo> entryList { get; } = [];
    public static List<ServerInfo> serverList { get; } = [];

    /// <summary>The language in which every entry has a name.</summary>
    public static string defaultLang { get; private set; } = "";

    private static IEnumerable<ServerEntryInfo> validEntries => entryList.Where(entry => entry.isValid);

    public static MainServerList Create(SceneObject? goAttachOn = null)
    {
        if (instance == null) instance = (goAttachOn.Living() ?? new SceneObject(nameof(MainServerList))).Add<MainServerList>();
        return instance;
    }

    public static void Init(string defaultLang)
    {
        entryList.Clear();
        serverList.Clear();
        MainServerList.defaultLang = defaultLang;
    }

    public static void AddServer(ServerInfo info) => serverList.Add(info);
    public static void AddServerEntry(ServerEntryInfo info) => entryList.Add(info);
    public static bool HasServerEntry() => entryList.Count > 0;

    public static ServerEntryInfo? GetServerEntry(string? entryId) =>
        string.IsNullOrEmpty(entryId) ? null : entryList.Find(entry => entry.entryId == entryId);

    /// <summary>The entry of this id, or else the most recommended one.</summary>
    public static ServerEntryInfo? FindServerEntry(string? entryId) => GetServerEntry(entryId) ?? GetMostRecommandServerEntry();

    public static ServerInfo? GetServer(int serverId) => serverId < 1 ? null : serverList.Find(server => server.serverId == serverId);

    /// <summary>The open entries of a server, the last one first.</summary>
    public static List<ServerEntryInfo> GetServerEntryWithServer(int serverId) =>
        [.. validEntries.Where(entry => entry.serverId == serverId).Reverse()];

    /// <summary>One of the open entries with the largest weight, by chance; the last of all when there is none.</summary>
    public static ServerEntryInfo? GetMostRecommandServerEntry()
    {
        var best = validEntries.Select(entry => entry.recommond).Append(-1).Max();
        return validEntries.Where(entry => entry.recommond == best).ToArray() switch
        {
            [] => entryList.LastOrDefault(),
            [var only] => only,
            var several => several[KestRandom.RangeInt(0, several.Length)],
        };
    }

    public static List<ServerEntryInfo> GetRecommandServerEntry() =>
        [.. validEntries.Where(entry => entry.recommond > 0).OrderByDescending(entry => entry.recommond)];

    /// <summary>Asks each server whose main entry is open for the account's roles.</summary>
    public static void LoadUserData()
    {
        foreach (var server in serverList)
            if (server.mainEntry is { isValid: true }) server.LoadUserData();
    }

    protected override void OnCreate() => sceneObject.KeepAcrossScenes();

    protected override void OnStep()
    {
        foreach (var server in serverList) server.OnUpdate();
    }
}
