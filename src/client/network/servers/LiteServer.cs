namespace Game;

/// <summary>Carries the web queries that a game server answers without a login.</summary>
public sealed class LiteServer : KestStdWebService
{
    public static LiteServer? instance { get; private set; }

    public static LiteServer Create(SceneObject? goAttachOn = null) => instance.Living() ?? AddTo<LiteServer>(goAttachOn);

    /// <summary>Asks for the account's roles; null, after a warning, when there is no account or nobody to carry the query.</summary>
    public static KestStdWebServiceRequest? Query_User_BaseInfo(string url, int timeout)
    {
        if (DataUser.instance is null) KestLog.Warning("LiteServer.Query_User_BaseInfo: DataUser.instance == null");
        else if (instance == null) KestLog.Warning("LiteServer.Query_User_BaseInfo: instance == null");
        else return instance.Post(url + "query/user/baseInfo", GenReqJsonWithLoginToken(), timeout);
        return null;
    }

    public static Json GenReqJsonWithLoginToken()
    {
        var user = DataUser.instance ?? new DataUser();
        var body = new Json { { "v", QXConst.version }, { "gid", user.gid }, { "loginToken", user.loginToken }, { "deviceId", Device.id } };
        ClientIdentity.AddMarks(body, user.robot, user.super);
        return body;
    }

    protected override void OnCreate() => instance = this;
}
