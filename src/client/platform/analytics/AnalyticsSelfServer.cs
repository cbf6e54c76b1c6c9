/*
 * Turns events into JSON bodies and posts them to the server named in the channel's parameters.
 * Both Event forms and Online start from CreateReq, add their own fields and end in the last Post,
 * which adds the install mark and works out the address. The receiver that sends is static and
 * shares its scene object with an AnalyticsSelfServerTool, which calls Online at intervals while
 * login is true. Init has to come first, since it reads the url and makes the receiver.
 */
namespace Game;

/// <summary>Posts each event to the game's own analytics server and waits for no answer.</summary>
public sealed class AnalyticsSelfServer : KestAnalyticsBase
{
    private const int timeout = 1;

    private static KestStdWebService? web;

    private readonly AnalyticsVocabulary vocabulary = new();
    private string appName = "";
    private string url = "";
    private string chlName = "";
    private bool _inNewInstall;

    /// <summary>True between a login event and a logout event.</summary>
    public bool login { get; private set; }

    protected override string logName => nameof(AnalyticsSelfServer);

    public override void Init(KestChlCfg cfg, int index)
    {
        // The field itself is the default, so a missing parameter leaves it as it was.
        appName = GetValue(cfg.analyticsParamsList[index], "appName", appName);
        url = GetValue(cfg.analyticsParamsList[index], "url", url);
        chlName = cfg.chlName;
        // Another Init keeps the receiver and adds no second tool, which would double the online
        // posts.
        if (web == null)
        {
            web = Phone.Receiver<KestStdWebService>(nameof(AnalyticsSelfServer));
            web.sceneObject.Add<AnalyticsSelfServerTool>().Init(this);
        }
        Log($"Init OK, url={url}");
    }

    /// <summary>
    /// The mark stays set, so every later post of this object carries newInstall.
    /// </summary>
    public override void SetNewInstall() => _inNewInstall = true;

    /// <summary>
    /// Overridden to do nothing, because the base method would log an error.
    /// </summary>
    public override void Call(string p1, string p2, string p3, string p4) { }

    public override void Event(string name, KestAnalyticsParameter[] parameters)
    {
        base.Event(name, parameters);
        var body = CreateReq();
        body.Add("name", name);
        foreach (var parameter in parameters) body.Add(parameter.name, ValueOf(parameter));
        Post("event", body, newInstall: true);
    }

    public override void Event(KestAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat)
    {
        base.Event(interfaceType, valueInt, valueStr, valueFloat);
        // AnalyticsSelfServerTool reads this flag at each step, so these two lines start and stop
        // the online posts.
        if (interfaceType == KestAnalyticsServerInterface.Event_Login) login = true;
        if (interfaceType == KestAnalyticsServerInterface.Event_Logout) login = false;
        // A kind without a name in the vocabulary still goes out, with the common fields only.
        Post("event", vocabulary.Name(interfaceType, valueInt, valueStr, valueFloat));
    }

    public void Online() => Post("online", new NamedEvent("online"));

    /// <summary>What every post begins with: who plays, as far as that is known, and with which game.</summary>
    public Json CreateReq()
    {
        var body = new Json();
        if (DataUser.instance is { } user) AddPlayer(body, user);
        // HandleCharForJSON takes its argument by reference, so the model needs a local variable.
        var model = Device.model;
        KestLog.HandleCharForJSON(ref model);
        body.Add("v", QXConst.version);
        body.Add("appVer", Application.version);
        body.Add("appId", Application.id);
        body.Add("appName", appName);
        body.Add("chlName", chlName);
        body.Add("deviceModel", model);
        body.Add("deviceId", Device.id);
        return body;
    }

    private static void AddPlayer(Json body, DataUser user)
    {
        if (user.id != "") body.Add("id", user.id);
        if (user.gid != "") body.Add("gid", user.gid);
        if (user.useUserAgentLogin) body.Add("aid", user.userAgentId);
        // Server and entry are left out until the world's user is initialised.
        if (QXWorldData.user is not { init: true } role) return;
        body.Add("serverId", DataUser.serverId);
        body.Add("entryId", role.serverEntryId);
    }

    private static Json ValueOf(KestAnalyticsParameter parameter) => parameter.type switch
    {
        KestAnalyticsParameter.ValueType.Long => (float)parameter.valueLong,
        KestAnalyticsParameter.ValueType.Double => (float)parameter.valueDouble,
        _ => parameter.valueString,
    };

    private void Post(string verb, NamedEvent? named)
    {
        var body = CreateReq();
        if (named is not null) body.Add("name", named.name);
        foreach (var (name, value) in named?.fields ?? []) body.Add(name, value);
        // Here the install mark is the text "true", while an event given by name sends a boolean.
        Post(verb, body, newInstall: "true");
    }

    private void Post(string verb, Json body, Json newInstall)
    {
        if (_inNewInstall) body.Add("newInstall", newInstall);
        // The verb is appended as it is, so the url has to end in a slash: "/log/" and "event"
        // give "/log/event". Without an address or a living receiver the post is dropped.
        if (BaseUrl() is { } server) web.Living()?.Post(server + verb, body, timeout);
    }

    /// <summary>A bare path lies on the host of the account service; our own server has another port at each start.</summary>
    private string? BaseUrl()
    {
        if (!url.StartsWith('/')) return url;
        // Only scheme, host and port of the account address are kept. If there is no absolute one,
        // the result is null.
        return Uri.TryCreate(UserGlobalServer.instance.Living()?.url, UriKind.Absolute, out var accounts)
            ? accounts.GetLeftPart(UriPartial.Authority) + url
            : null;
    }
}
