namespace Game;

/// <summary>The fields by which a request tells who sends it, and from which program.</summary>
internal static class ClientIdentity
{
    /// <summary>Stands for the login record while none is loaded.</summary>
    private static readonly DataUser nobody = new();

    public static DataUser record => DataUser.instance ?? nobody;

    /// <summary>What begins the requests that carry no token.</summary>
    public static Json WithoutToken(bool robot, bool super)
    {
        var body = new Json();
        if (record.id != "") body.Add("id", record.id);
        AddUserAgent(body);
        body.Add("v", QXConst.version);
        AddApplication(body);
        AddMarks(body, robot, super);
        return body;
    }

    public static void AddUserAgent(Json body)
    {
        if (record.useUserAgentLogin) body.Add("aid", record.userAgentId);
    }

    public static void AddApplication(Json body)
    {
        body.Add("appVer", Application.version);
        body.Add("appId", Application.id);
        body.Add("platform", QXConst.platform);
        body.Add("chlName", KestAppTool.chlName);
    }

    public static void AddMarks(Json body, bool robot, bool super)
    {
        if (robot) body.Add(nameof(robot), true);
        if (super) body.Add(nameof(super), true);
    }
}
