namespace Game;

/// <summary>Entries of the server list one below the other: given ones, or those on which the account has a role.</summary>
public sealed class QXFirstLoadingServerSelectListPanel : Component
{
    /// <summary>Shown only above entries; the tabs stand in its place where there are any.</summary>
    [Authored] public SceneObject? heading;

    [Authored] public SceneObject contentList = null!;
    [Authored] public SceneObject gridTemplate = null!;

    private Action<QXFirstLoadingServerSelectGridPanel>? onServerChange;

    public void Init(IEnumerable<ServerEntryInfo> entryList, Action<QXFirstLoadingServerSelectGridPanel> onServerChange)
    {
        this.onServerChange = onServerChange;
        StopListening();
        contentList.DestroyChildren();
        heading.Living()?.SetActive(false);
        foreach (var entry in entryList) Add(entry);
    }

    /// <summary>Servers that haven't answered yet join the list when they do.</summary>
    public void Init_HasUser(Action<QXFirstLoadingServerSelectGridPanel> onServerChange)
    {
        Init([], onServerChange);
        foreach (var server in MainServerList.serverList)
        {
            if (server.isUserDataLoaded) AddIfPlayed(server);
            else server.onUserDataLoaded += AddIfPlayed;
        }
    }

    protected override void OnDisable() => StopListening();

    private void StopListening() => MainServerList.serverList.ForEach(server => server.onUserDataLoaded -= AddIfPlayed);

    private void AddIfPlayed(ServerInfo server)
    {
        if (!server.hasUser || server.mainEntry is not { } entry) return;
        // Two queries may be out at once, and each is answered.
        server.onUserDataLoaded -= AddIfPlayed;
        var before = contentList.GetAllInChildren<QXFirstLoadingServerSelectGridPanel>()
            .Count(grid => string.CompareOrdinal(grid.serverEntryInfo.entryId, entry.entryId) <= 0);
        Add(entry).siblingIndex = before;
    }

    private SceneObject Add(ServerEntryInfo entry)
    {
        var grid = SceneObject.Instantiate(gridTemplate, contentList);
        grid.name = $"Server{entry.entryId}";
        heading.Living()?.SetActive(true);
        grid.Get<QXFirstLoadingServerSelectGridPanel>()!.Init(entry, OnClickGrid);
        return grid;
    }

    private void OnClickGrid(QXFirstLoadingServerSelectGridPanel grid)
    {
        if (grid.Admit(grid)) onServerChange?.Invoke(grid);
    }
}
