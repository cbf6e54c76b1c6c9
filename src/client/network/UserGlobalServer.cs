using System.Security.Cryptography;
using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>The client of the account service. Each verb has changed the login record before its caller hears of the answer.</summary>
public sealed class UserGlobalServer : KestStdWebService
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

    /// <summary>Gives a guest a name and a password, with which he can sign in on any device.</summary>
    public static KestStdWebServiceRequest Register(string phoneNumber, string email, string password) =>
        Change("register", password, Contact(phoneNumber, email), () =>
        {
            user.password = password;
            user.phoneNumber = phoneNumber;
            user.email = email;
            user.isRegister = true;
        });

    public static KestStdWebServiceRequest PasswordModify(string password, string passwordOld) => user.isRegister
        ? Change("passwordModify", password, new Json { { "passwordOld", passwordOld } }, () => user.password = password)
        : new KestStdWebServiceRequestDataCheckError("PasswordModify when user is not registered");

    /// <summary>Lets the service check the player's name; without an answer the check counts as pending.</summary>
    public static KestStdWebServiceRequest RealNameAuthenticate(string? realName, string? idNumber, Action? onServerCheckSucc,
        Action<string>? onServerCheckFail, Action? onServerCheckInPending)
    {
        var fields = new Json();
        AddUnlessEmpty(fields, "rnRealName", realName);
        AddUnlessEmpty(fields, "rnIdNumber", idNumber);
        var request = Send("realNameAuthenticate", GenReqJsonVersionWithoutToken(), user.password, fields);
        request.AddRspFail(_ => onServerCheckInPending?.Invoke()).AddRspSucc(_ =>
        {
            ReadRealName(request.dataRsp);
            if (user.rnPass) onServerCheckSucc?.Invoke();
            else onServerCheckFail?.Invoke(ReadStr(request.dataRsp, "rnReason"));
        });
        return request;
    }

    public static KestStdWebServiceRequest Bind(string socialPlatformType, string socialPlatformId)
    {
        var request = Change("socialPlatformBind", "", UsePlatform(socialPlatformType, socialPlatformId), () =>
        {
            user.socialPlatformBindUserId = socialPlatformId;
            user.socialPlatformBind = true;
            if (!user.isRegister) user.loginMode = UserLoginMode.SocialPlatform;
        });
        request.AddRspFail(_ => ClearPlatform());
        return request;
    }

    public static KestStdWebServiceRequest RemoveGuest() => Send("removeGuest", GenReqJsonVersionWithoutToken(), "");
    public static KestStdWebServiceRequest DebugModeApply() => Send("debugModeApply", GenReqJsonVersionWithoutToken(), "");
    public static KestStdWebServiceRequest DebugModeCancel() => Send("debugModeCancel", GenReqJsonVersionWithoutToken(), "");

    /// <summary>Sends a verb, and makes and saves the same change in the login record once the service has confirmed it.</summary>
    private static KestStdWebServiceRequest Change(string verb, string password, Json fields, Action change)
    {
        var request = Send(verb, GenReqJsonVersionWithoutToken(), password, fields);
        request.AddRspSucc(_ =>
        {
            change();
            user.Save();
        });
        return request;
    }

    private static void ReadRealName(Json? reply)
    {
        user.rnRealName = ReadStr(reply, "rnRealName", user.rnRealName);
        user.rnIdNumber = ReadStr(reply, "rnIdNumber", user.rnIdNumber);
        user.rnPass = ReadBool(reply, "rnPass");
        user.rnAgeLimit = ReadInt(reply, "rnAgeLimit");
        user.Save();
    }

    public static KestStdWebServiceRequest NewGuest() => SignInBy("newGuest", UserLoginMode.Normal, "");

    public static KestStdWebServiceRequest NewRegister(string phoneNumber, string email, string password) =>
        SignInBy("newRegister", UserLoginMode.Normal, password, Contact(phoneNumber, email));

    public static KestStdWebServiceRequest SignIn(string phoneNumber, string email, string password)
    {
        user.loginMode = UserLoginMode.Normal;
        return SignInBy("signIn", UserLoginMode.Normal, password, Contact(phoneNumber, email), onFail: () => user.password = "");
    }

    public static KestStdWebServiceRequest SocialPlatformSignIn(string socialPlatformType, string socialPlatformId)
    {
        user.loginMode = UserLoginMode.SocialPlatform;
        user.password = "";
        return SignInBy("socialPlatformSignIn", user.loginMode, "", UsePlatform(socialPlatformType, socialPlatformId), onFail: () =>
        {
            user.loginMode = UserLoginMode.Normal;
            ClearPlatform();
        });
    }

    public static KestStdWebServiceRequest UserAgentSignIn(string userAgentPlatformName, string userAgentId, string loginData)
    {
        user.loginMode = UserLoginMode.UserAgent;
        user.password = "";
        user.userAgentId = userAgentId;
        user.userAgentPlatformName = userAgentPlatformName;
        user.userAgentLoginData = loginData;
        var fields = new Json
        {
            { "userAgentId", userAgentId }, { "userAgentLoginData", loginData }, { "userAgentPlatfromName", userAgentPlatformName },
        };
        return SignInBy("userAgentSignIn", user.loginMode, "", fields, retryPause: 0.1f, onFail: ClearAgent);
    }

    /// <summary>Signs in again with what the login record has kept.</summary>
    public static KestStdWebServiceRequest SaveSignIn()
    {
        user.loginMode = UserLoginMode.Normal;
        var fields = new Json { { "id", user.gid } };
        var request = SignInBy("saveSignIn", user.loginMode, user.password, fields, retryPause: 0,
            onFail: () => user.password = user.id = "");
        // Another id would replace the saved one, which is a guest's only way to his role.
        request.check = reply => ReadStr(reply, "id") == fields.Text("id") && TokenOf(reply) is not null;
        return request;
    }

    private static KestStdWebServiceRequest SignInBy(string verb, UserLoginMode mode, string password, Json? fields = null,
        float? retryPause = null, Action? onFail = null)
    {
        var request = Send(verb, GenReqJsonVersionWithoutIdToken(), password, fields, retryPause);
        request.check = reply => ReadStr(reply, "id") != "" && TokenOf(reply) is not null;
        request.AddRspSucc(_ => SignedIn(mode, password, request.dataRsp!)).AddRspFail(_ => onFail?.Invoke());
        return request;
    }

    /// <summary>Null when the answer has none, or one under the key of another deployment.</summary>
    private static string? TokenOf(Json reply)
    {
        try
        {
            return ReadStr(reply, "loginToken") is { Length: > 0 } hex ? SecurityCfg.DecryptMainKey(hex) : null;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    private static void SignedIn(UserLoginMode mode, string password, Json reply)
    {
        user.loginMode = mode;
        user.signInSucc = true;
        user.password = password;
        if (mode != UserLoginMode.SocialPlatform) ClearPlatform();
        if (mode != UserLoginMode.UserAgent) ClearAgent();
        ReadAccount(reply);
        ClientDebugManager.Load(reply["clientDebug"]);
        user.Save();
    }

    private static void ReadAccount(Json reply)
    {
        user.gid = ReadStr(reply, "id");
        user.loginToken = TokenOf(reply)!;
        user.isRegister = ReadBool(reply, "isRegister");
        user.phoneNumber = ReadStr(reply, "phoneNumber");
        user.email = ReadStr(reply, "email");
        user.rnPass = ReadBool(reply, "rnPass");
        user.rnRealName = ReadStr(reply, "rnRealName");
        user.rnIdNumber = ReadStr(reply, "rnIdNumber");
        // Without it a minor would count as an adult on every device but the one on which he proved his name.
        user.rnAgeLimit = ReadInt(reply, "rnAgeLimit", user.rnAgeLimit);
        user.super = ReadBool(reply, "super");
        user.robot = ReadBool(reply, "robot");
        user.lastLoginEntryId = ReadStr(reply, "lastLoginServerEntryId");
    }
}
