using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>One game server: its addresses, and the roles that the signed-in account has on it.</summary>
public class ServerInfo
{
    public const int UserDataLoadState_Fail_N1 = -1;
    public const int UserDataLoadState_NoStart_0 = 0;
    public const int UserDataLoadState_NoUser_1 = 1;
    public const int UserDataLoadState_HasUser_2 = 2;

    private const int mostRetries = 3;
    private const int queryTimeout = 5;

    /// <summary>One role of the account.</summary>
    public class User
    {
        public string id = "";
        public string avatar = "";
        public int level;
        public string nickName = "";
        public string robotName = "";
    }

    /// <summary>The address of the game socket.</summary>
    public string mainURL = "";

    /// <summary>Where the paths of its web queries begin.</summary>
    public string liteURL = "";

    public int serverId;

    /// <summary>The id of the server's main entry.</summary>
    public string entryId = "";

    public List<User> users = [];
    public int userDataLoadState;

    /// <summary>Hears each answer to the query for roles, and each failure.</summary>
    public Action<ServerInfo>? onUserDataLoaded;

    private bool tryAgain;
    private float tryAgainTimer;
    private int tryAgainCount;

    public ServerEntryInfo? mainEntry => MainServerList.GetServerEntry(entryId);
    public List<ServerEntryInfo> allEntries => MainServerList.GetServerEntryWithServer(serverId);
    public bool isUserDataLoaded => hasUser || noUser;
    public bool hasUser => userDataLoadState == UserDataLoadState_HasUser_2;
    public bool noUser => userDataLoadState == UserDataLoadState_NoUser_1;
    public bool isUserDataLoadFail => userDataLoadState == UserDataLoadState_Fail_N1;
    public bool isUserDataLoadFinalFail => isUserDataLoadFail && tryAgainCount > mostRetries;

    /// <summary>Asks the server for the account's roles; a failure is tried again after one, two and three seconds.</summary>
    public void LoadUserData()
    {
        users.Clear();
        userDataLoadState = UserDataLoadState_NoStart_0;
        if (LiteServer.Query_User_BaseInfo(liteURL, queryTimeout) is { } query) query.AddRspSucc(TakeRoles).AddRspFail(_ => Failed("fail"));
        else Failed("request is null");
    }

    public void OnUpdate()
    {
        if (!tryAgain || tryAgainCount > mostRetries) return;
        tryAgainTimer += Time.unscaledStep;
        if (tryAgainTimer <= tryAgainCount) return;
        tryAgain = false;
        LoadUserData();
    }

    private void TakeRoles(IKestRequest query)
    {
        var roles = query.dataRsp?["userBaseInfos"];
        // Two queries may be out at once, and each answer holds all roles.
        users.Clear();
        users.AddRange(roles?.items.Select(ReadRole) ?? []);
        userDataLoadState = roles is null ? UserDataLoadState_NoUser_1 : UserDataLoadState_HasUser_2;
        tryAgain = false;
        onUserDataLoaded?.Invoke(this);
    }

    private static User ReadRole(Json role) => new()
    {
        id = ReadStr(role, "id"),
        nickName = ReadStr(role, "nickName"),
        avatar = ReadStr(role, "avatar"),
        level = ReadInt(role, "playerBaseLevel"),
        robotName = ReadStr(role, "robotName"),
    };

    private void Failed(string how)
    {
        userDataLoadState = UserDataLoadState_Fail_N1;
        tryAgain = true;
        tryAgainTimer = 0;
        tryAgainCount++;
        onUserDataLoaded?.Invoke(this);
        KestLog.Warning($"ServerInfo.Query_User_BaseInfo, {how}");
    }
}
