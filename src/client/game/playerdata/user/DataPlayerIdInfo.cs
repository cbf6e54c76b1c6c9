namespace Game;

/// <summary>Another player: his name and picture, his server and his guild.</summary>
public class DataPlayerIdInfo() : DataMirror(dataTarget)
{
    public const string dataTarget = "idInfo";

    public string userId = "", userNickName = "", userAvatar = "";
    public int userBaseLevel, userTopUpVipLevel;

    /// <summary>The server that he plays on, and the entry that leads to it.</summary>
    public int serverId;

    public string serverEntryId = "", serverEntryName = "";

    /// <summary>The entry that he came in by.</summary>
    public string serverLoginEntryId = "", serverLoginEntryName = "";

    /// <summary>Where he began.</summary>
    public int serverCreateServerId;

    public string serverCreateEntryId = "", serverCreateEntryName = "";
    public string guildId = "", guildName = "", guildAvatar = "";
    public int guildLevel, guildUserRole;

    public DataPlayerIdInfo(Json data) : this() => Load(data);

    /// <summary>What the server list knows of these; null where it knows nothing.</summary>
    public ServerInfo? serverInfo => MainServerList.GetServer(serverId);

    public ServerEntryInfo? serverCreateEntryInfo => MainServerList.GetServerEntry(serverCreateEntryId);
    public ServerEntryInfo? serverMainEntryInfo => MainServerList.GetServerEntry(serverEntryId);
    public ServerEntryInfo? serverLoginEntryInfo => MainServerList.GetServerEntry(serverLoginEntryId);

    /// <summary>The entry that he is known by.</summary>
    public ServerEntryInfo? serverEntryInfo => serverCreateEntryInfo ?? serverMainEntryInfo;

    public string serverFullName => serverEntryInfo?.fullName ?? "";
    public string serverShortName => serverEntryInfo?.shortName ?? "";
    public string serverFullNameFromData => ServerEntryInfo.FullName(serverEntryName, serverEntryId);
    public string serverShortNameFromData => ServerEntryInfo.ShortName(serverEntryName, serverEntryId);

    protected override bool isCounted => false;

    protected override void Read(Json data) => Load(data);

    /// <summary>Reads either form of the record; the short one may lack server and guild, which then stay.</summary>
    public void Load(Json data)
    {
        if (data.Has("userId")) LoadLong(data);
        else LoadShort(data);
    }

    private void LoadLong(Json data)
    {
        userId = Text(data, "userId");
        userNickName = Text(data, "userNickName");
        userAvatar = Text(data, "userAvatar");
        userBaseLevel = Int(data, "playerBaseLevel");
        userTopUpVipLevel = Int(data, "topUpVipLevel");
        serverId = Int(data, "serverId");
        (serverEntryId, serverEntryName) = (Text(data, "serverEntryId"), Text(data, "serverEntryName"));
        (serverLoginEntryId, serverLoginEntryName) = (Text(data, "serverLoginEntryId"), Text(data, "serverLoginEntryName"));
        (serverCreateServerId, serverCreateEntryId) = (Int(data, "serverCreateServerId"), Text(data, "serverCreateEntryId"));
        serverCreateEntryName = Text(data, "serverCreateEntryName");
        guildId = Text(data, "guildId");
        guildName = Text(data, "guildName");
        guildAvatar = Text(data, "guildAvatar");
        (guildLevel, guildUserRole) = (Int(data, "guildLevel"), Int(data, "guildUserRole"));
    }

    private void LoadShort(Json data)
    {
        userId = Text(data, "id");
        userNickName = Text(data, "n");
        userAvatar = Text(data, "a");
        (userBaseLevel, userTopUpVipLevel) = (Int(data, "l"), Int(data, "v"));
        if (data["s"] is { } server)
        {
            // Servers write the entries inside the server's record or beside it.
            var entries = server.Has("eid") ? server : data;
            serverId = Int(server, "sid");
            (serverEntryId, serverLoginEntryId) = (Text(entries, "eid"), Text(entries, "leid"));
            (serverCreateServerId, serverCreateEntryId) = (Int(entries, "csid"), Text(entries, "ceid"));
        }
        if (data["g"] is not { } guild) return;
        guildId = Text(guild, "id");
        guildName = Text(guild, "n");
        guildAvatar = Text(guild, "a");
        (guildLevel, guildUserRole) = (Int(guild, "l"), Int(guild, "r"));
    }

    private static string Text(Json data, string name) => KestJSONObjectReader.ReadStr(data, name);
    private static int Int(Json data, string name) => KestJSONObjectReader.ReadInt(data, name);
}
