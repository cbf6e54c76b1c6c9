namespace Game;

/// <summary>The one way to the services of the channel through which the game came; it owns their bridges.</summary>
public static partial class KestAppTool
{
    /// <summary>Names a channel file that is read instead of the one that comes with the game.</summary>
    private const string channelVariable = "GAME_CHANNEL";

    private const string noAdsPreference = "NoAds";

    static KestAppTool() => Engine.OnReset(Reset);

    /// <summary>Empty until <see cref="InitChlCfg"/> has read it.</summary>
    public static KestChlCfg cfg { get; set; } = new();

    public static IKestShare? share { get; set; }
    public static IKestSystemUtils? systemUtils { get; set; }
    public static string defaultNoAdsPrefName { get; set; } = noAdsPreference;

    public static string chlName => cfg.chlName;
    public static string appName => cfg.appName;

    /// <summary>Whose wording the legal notices have.</summary>
    public static string publisherName => GetAppConfig("PublisherName", "Default");

    /// <summary>Reads the channel; a faulty file throws.</summary>
    public static void InitChlCfg()
    {
        cfg = new KestChlCfg();
        if (Environment.GetEnvironmentVariable(channelVariable) is { Length: > 0 } path) cfg.InitTest(path);
        else cfg.Init();
    }

    public static void InitChlCfgTest(string testFilePath)
    {
        cfg = new KestChlCfg();
        cfg.InitTest(testFilePath);
    }

    public static string GetAppConfig(string name, string defaultValue = "") => cfg.GetAppConfig(name, defaultValue);
    public static bool HasAppConfig(string name) => cfg.HasAppConfig(name);
    public static int GetAppConfigInt(string name, int defaultValue = 0) => cfg.GetAppConfigInt(name, defaultValue);
    public static bool GetAppConfigBool(string name, bool defaultValue = false) => cfg.GetAppConfigBool(name, defaultValue);
    public static bool[] GetAppConfigBoolFlag(string name, string defaultFlag) => cfg.GetAppConfigBoolFlag(name, defaultFlag);

    public static void SystemUtilsInit()
    {
        systemUtils ??= KestChlFactory.CreateSystemUtils(cfg);
        systemUtils.Init(cfg);
    }

    public static void SystemUtilsShowMessage(string msg) => systemUtils?.ShowMessage(msg);

    public static void InitShare(ShareResultDelegate? onShareSucc, ShareResultDelegate? onShareFail)
    {
        share ??= KestChlFactory.CreateShare(cfg);
        share.Init(cfg, new KestShareInitParams { onShareSucc = onShareSucc, onShareFail = onShareFail });
    }

    public static void OpenAppRatePage()
    {
        EngineLog.Info(cfg.appUrl);
        Device.OpenUrl(cfg.appUrl);
    }

    public static bool DefaultNoAdsCheck() => Preferences.GetInt(defaultNoAdsPrefName) == 1;

    /// <summary>Whether all bridges that have been made, and of the login agents the one in use, are ready.</summary>
    public static bool IsInitOK() => Bridges().All(bridge => bridge.isInitOK);

    public static void FreeAll()
    {
        foreach (var bridge in Bridges()) bridge.Free();
        DropBridges();
    }

    private static IEnumerable<IKestBridge> Bridges()
    {
        IKestBridge?[] all = [.. ads, iap, .. analytics, share, systemUtils, userAgent];
        return all.OfType<IKestBridge>();
    }

    private static void DropBridges()
    {
        _adsList = null;
        iap = null;
        _analyticsList = null;
        share = null;
        systemUtils = null;
        userAgent = null;
    }

    private static void Reset()
    {
        DropBridges();
        ResetAds();
        cfg = new KestChlCfg();
        userAgentList = null;
        defaultNoAdsPrefName = noAdsPreference;
    }
}
