namespace Game;

/// <summary>The client of the account service. Each verb has changed the login record before its caller hears of the answer.</summary>
public sealed partial class UserGlobalServer : KestStdWebService
{
    private const int timeout = 5;
    private const int retries = 3;

    public static UserGlobalServer? instance { get; private set; }

    /// <summary>Ends in a slash.</summary>
    public string url { get; private set; } = "";

    private static DataUser user => DataUser.instance ??= DataUser.Load();

    public static UserGlobalServer Create(string url, SceneObject? goAttachOn = null)
    {
        var server = instance.Living() ?? AddTo<UserGlobalServer>(goAttachOn);
        server.Init(url);
        return server;
    }

    public static Json GenReqJsonVersionWithoutIdToken() => EntryServer.GenReqJsonVersionWithoutIdToken();

    /// <summary>Tells which game asks, and for which account if one is known.</summary>
    public static Json GenReqJsonVersionWithoutToken()
    {
        var body = new Json();
        if (DataUser.instance is { gid: not "" } known) body.Add("id", known.gid);
        Append(body, GenReqJsonVersionWithoutIdToken());
        return body;
    }

    /// <summary>Adds the device, the password's digest and the proofs that they come from a genuine game.</summary>
    public static void SetCommon(Json req, string password)
    {
        var deviceId = Device.id;
        req.Add("deviceId", deviceId);
        req.Add("password", password);
        req.Add("auth", SecurityCfg.MakeAuth(deviceId, password, out var hello));
        req.Add("hello", hello);
        req.Add("pcert", SecurityCfg.MakePCert(deviceId, password));
        AddUnlessEmpty(req, "uniqueDeviceId", KestAppTool.systemUtils?.GetUniqueDeviceId());
        AddUnlessEmpty(req, "macAddress", KestAppTool.systemUtils?.GetMacAddress());
        req.Add("chlName", KestAppTool.chlName);
        req.Add("platform", QXConst.platform);
        req.Add("deviceModel", Harmless(Device.model));
        req.Add("deviceName", Harmless(Device.name));
    }

    public void Init(string url) => this.url = WithSlash(url);

    protected override void OnCreate() => instance = this;

    /// <summary>Sends a verb; with a pause it is sent again a few times while no answer comes.</summary>
    private static KestStdWebServiceRequest Send(string verb, Json body, string password, Json? fields = null, float? retryPause = null)
    {
        if (instance == null) return new KestStdWebServiceRequestError($"{verb} before the account service is known");
        SetCommon(body, password);
        if (fields is not null) Append(body, fields);
        return retryPause is { } pause
            ? instance.PostRetry(instance.url + verb, body, timeout, retries, pause)
            : instance.Post(instance.url + verb, body, timeout);
    }

    private static void Append(Json body, Json fields)
    {
        foreach (var (name, value) in fields.fields.Zip(fields.items)) body.Add(name, value);
    }

    private static void AddUnlessEmpty(Json body, string name, string? value)
    {
        if (!string.IsNullOrEmpty(value)) body.Add(name, value);
    }

    private static string Harmless(string? text)
    {
        KestLog.HandleCharForJSON(ref text);
        return text;
    }

    private static Json Contact(string phoneNumber, string email) => new() { { "phoneNumber", phoneNumber }, { "email", email } };

    /// <summary>Notes the social platform in the login record, and gives it as the fields of a request.</summary>
    private static Json UsePlatform(string type, string id)
    {
        (user.socialPlatformType, user.socialPlatformId) = (type, id);
        return new Json { { "socialPlatformType", type }, { "socialPlatformId", id } };
    }

    private static void ClearPlatform() => user.socialPlatformType = user.socialPlatformId = "";
    private static void ClearAgent() => user.userAgentId = user.userAgentPlatformName = user.userAgentLoginData = "";
}
