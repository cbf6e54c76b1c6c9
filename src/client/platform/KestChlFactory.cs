namespace Game;

/// <summary>Makes the bridges that a channel names; where one can't be made, a bridge without a service takes its place.</summary>
public static class KestChlFactory
{
    public static List<IKestAds> CreateAdsList(KestChlCfg cfg) => AllOrNone<IKestAds, KestAdsBase>(cfg.adsClassNameList);

    public static List<IKestAnalytics> CreateAnalysis(KestChlCfg cfg) =>
        AllOrNone<IKestAnalytics, KestAnalyticsBase>(cfg.analyticsClassNameList);

    public static IKestIAP CreateIAP(KestChlCfg cfg) => _CreateInstance<IKestIAP>(cfg.iapClassName, logFailure: true) ?? new KestIAPBase();

    public static IKestShare CreateShare(KestChlCfg cfg) => _CreateInstance<IKestShare>(cfg.shareClassName) ?? new KestShareBase();

    public static IKestSystemUtils CreateSystemUtils(KestChlCfg cfg) =>
        _CreateInstance<IKestSystemUtils>(cfg.systemUtilsClassName) ?? new KestSystemUtilsBase();

    /// <summary>One agent for each name of the channel, whatever the list holds: their places must match their parameters.</summary>
    public static List<IKestUserAgent> CreateUserAgent(KestChlCfg cfg, string[] disableList) =>
        [.. cfg.userAgentClassNameList.Select(name => _CreateInstance<IKestUserAgent>(name) ?? new MissingUserAgent(name))];

    private static List<T> AllOrNone<T, TBase>(List<string> classNames) where T : class where TBase : T, new()
    {
        var bridges = new List<T>();
        foreach (var name in classNames)
        {
            if (_CreateInstance<T>(name, logFailure: true) is not { } bridge) break;
            bridges.Add(bridge);
        }
        if (bridges.Count == classNames.Count) return bridges;
        foreach (var name in classNames) EngineLog.Error($"{name} not created");
        return [.. classNames.Select(_ => new TBase())];
    }

    private static T? _CreateInstance<T>(string className, bool logFailure = false) where T : class
    {
        if (ClassRegistry<T>.Find(className)?.GetConstructor([]) is not null) return ClassRegistry<T>.Create(className);
        if (logFailure) EngineLog.Error($"Type not found: {className}");
        return null;
    }
}
