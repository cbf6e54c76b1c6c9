namespace Game;

/// <summary>Stand-in: signs the saved account or a new guest in, and chooses server and role, without asking the player.</summary>
public sealed class GuestSignIn
{
    private const int timeout = 5;

    /// <summary>The chosen game server; null while it runs, and when it has failed.</summary>
    public ServerInfo? server { get; private set; }

    /// <summary>The last request, which tells why it failed.</summary>
    public KestStdWebServiceRequest? request { get; private set; }

    /// <summary>The host gets the components that carry the requests; <see cref="SecurityCfg"/> has to be ready.</summary>
    public IEnumerator<Wait> Run(SceneObject host, string entryUrl)
    {
        var entryServer = host.GetOrAdd<EntryServer>();
        entryServer.Init(entryUrl, previewMode: false, regression: false);
        LiteServer.Create(host);
        MainServerList.Create();
        var info = entryServer.GetEntryInfo(timeout);
        yield return Wait.For(request = info);
        if (!info.isRspOK) yield break;

        UserGlobalServer.Create(info.userURL, host);
        var user = DataUser.instance = DataUser.Load();
        if (user.gid != "") yield return Wait.For(request = UserGlobalServer.SaveSignIn());
        if (user.gid == "" || RspCode.IsUserError(request.rspCode)) yield return Wait.For(request = UserGlobalServer.NewGuest());
        if (!request.isRspOK || MainServerList.FindServerEntry(user.lastLoginEntryId) is not { server: { } chosen } entry) yield break;

        chosen.LoadUserData();
        yield return Wait.Until(() => chosen.isUserDataLoaded || chosen.isUserDataLoadFinalFail);
        if (!chosen.isUserDataLoaded) yield break;
        DataUser.Apply(entry);
        user.id = chosen.users.FirstOrDefault()?.id ?? "__new__";
        server = chosen;
    }
}
