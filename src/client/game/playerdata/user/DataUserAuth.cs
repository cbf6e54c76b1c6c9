using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>The signed-in user, as the game's server knows him.</summary>
public class DataUserAuth
{
    public string nickName = "";
    public string avatar = "";

    /// <summary>How often he may still change his name.</summary>
    public int nickNameModifyCount;

    public bool nickNameFirstModified;
    public DateTime createTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>Goes with every request; never to be shown or logged.</summary>
    public string token = "";

    /// <summary>Whether this login has created the player.</summary>
    public bool isNew;

    public bool isServerMerge;

    /// <summary>Where he began.</summary>
    public int createServerId = -1;

    public string createEntryId = "", createEntryName = "";
    public bool super;
    public bool robot;
    public string robotName = "", roleName = "";

    public bool init { get; private set; }

    public bool isLogined => token != "";
    public bool isNormalUser => !super && !robot;
    public bool roleMaster => roleName == "Master";
    public bool roleSale => roleName == "Sale";
    public bool roleDev => roleName == "Dev";
    public bool roleTest => roleName == "Test";

    public int serverId => DataUser.serverId;
    public ServerInfo? serverInfo => MainServerList.GetServer(serverId);
    public ServerEntryInfo? serverCreateEntryInfo => MainServerList.GetServerEntry(createEntryId);
    public ServerEntryInfo? serverMainEntryInfo => DataUser.mainEntryInfo;
    public ServerEntryInfo? serverLoginEntryInfo => DataUser.loginEntryInfo;

    /// <summary>The entry by which he knows his server: the one where he began, as long as it is listed.</summary>
    public ServerEntryInfo? serverEntryInfo => serverCreateEntryInfo ?? serverMainEntryInfo;

    public string serverEntryId => serverEntryInfo?.entryId ?? "";
    public string serverEntryName => serverEntryInfo?.name ?? "";
    public string serverFullName => serverEntryInfo?.fullName ?? "";
    public string serverShortName => serverEntryInfo?.shortName ?? "";

    public string serverDebugInfo
    {
        get
        {
            var text = $"{serverFullName} [{serverId}]";
            if (serverMainEntryInfo != serverEntryInfo) text += serverMainEntryInfo?.fullName;
            if (super) text += " - super";
            if (robot) text += " - robot";
            if (roleName != "") text += $" - {roleName}";
            return text;
        }
    }

    /// <summary>Reads the answer to a login; one without token, name or avatar is a client error.</summary>
    public void Rsp_Login(Json dataRsp)
    {
        try
        {
            Read(dataRsp);
            init = true;
        }
        catch (FormatException error)
        {
            GameClient.SetRspDataParseError("DataUserAuth.Rsp_Login", dataRsp, error.Message, error.StackTrace);
        }
    }

    private void Read(Json data)
    {
        token = data.Text("token");
        nickName = data.Text("nickName");
        avatar = data.Text("avatar");
        nickNameModifyCount = ReadInt(data, "nickNameModifyCount");
        nickNameFirstModified = ReadBool(data, "nickNameFirstModified");
        createTime = ReadDateTimeTS(data, "createTimestamp");
        isNew = ReadBool(data, "isNew");
        isServerMerge = ReadBool(data, "isServerMerge");
        createServerId = ReadInt(data, "createServerId", -1);
        createEntryId = ReadStr(data, "createEntryId");
        createEntryName = ReadStr(data, "createEntryName");
        super = ReadBool(data, "super");
        robot = ReadBool(data, "robot");
        roleName = ReadStr(data, "roleName");
        robotName = ReadStr(data, "robotName");
    }
}
