namespace Game;

/// <summary>The first server that the game talks to: it names all other services, and takes the lines of the log.</summary>
public sealed class EntryServer : KestStdWebService
{
    private const int logTimeout = 5;

    public static EntryServer? instance { get; private set; }

    /// <summary>Ends in a slash.</summary>
    public string url { get; private set; } = "";

    /// <summary>The address that the server has given as its own; empty until then.</summary>
    public string realUrl { get; private set; } = "";

    public bool previewMode { get; private set; }
    public bool regression { get; private set; }

    public static void SetRealUrl(string realUrl)
    {
        if (instance != null) instance.realUrl = realUrl;
    }

    /// <summary>Which game asks; all requests to entry server and account service begin with it.</summary>
    public static Json GenReqJsonVersionWithoutIdToken() => new()
    {
        { "v", QXConst.version },
        { "appVer", Application.version },
        { "appId", Application.id },
        { "platform", QXConst.platform },
        { "chlName", KestAppTool.chlName },
    };

    /// <summary>Uploads one line of the log, while there is an entry server.</summary>
    public static void ClientLog(string type, string msg, string trace)
    {
        if (instance == null || instance.url == "") return;
        var logUrl = (instance.realUrl == "" ? instance.url : instance.realUrl) + "log";
        // A failed upload writes a line itself, which would fail again, without end.
        if (msg.Contains(logUrl)) return;
        KestLog.HandleCharForJSON(ref msg!);
        KestLog.HandleCharForJSON(ref trace!);
        var body = GenReqJsonVersionWithoutIdToken();
        body.Add("deviceId", Device.id);
        body.Add("type", type);
        body.Add("msg", msg);
        body.Add("trace", trace);
        instance.PostSilent(logUrl, body, logTimeout);
    }

    /// <summary>Also chooses the saved files of that address: a server that doesn't know an account makes the game delete it.</summary>
    public void Init(string url, bool previewMode, bool regression)
    {
        this.url = WithSlash(url);
        this.previewMode = previewMode;
        this.regression = regression;
        realUrl = "";
        KestPersistentFile.SetRootDir(LocalServer.IsOwn(url) ? "" : $"entries/{KestSecurity.MD5(this.url, upperOrLower: false)}");
    }

    /// <summary>Asks for services and servers; the answer has been read, also that of a refusal, when the caller hears of it.</summary>
    public EntryInfo GetEntryInfo(int timeout)
    {
        var body = GenReqJsonVersionWithoutIdToken();
        if (previewMode) body.Add("previewMode", true);
        if (regression) body.Add("regression", true);
        var info = Post<EntryInfo>(url + "info", body, timeout);
        info.AddRspFail(_ => info.Load()).AddRspSucc(_ =>
        {
            info.Load();
            if (info.isRspOK && info.entryURL != "") realUrl = info.entryURL;
        });
        return info;
    }

    protected override void OnEnable() => instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
