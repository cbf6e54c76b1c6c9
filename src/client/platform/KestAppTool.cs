namespace Game;

/// <summary>The way to the services of the store from which the game came; none is connected yet, so these calls do nothing.</summary>
public static class KestAppTool
{
    public static void AutoAdsInit(Action? videoRewardCallback, Action? interstitalLoadFail, Action? bannerLoadFail,
        Action? rewardedVideoLoadFail)
    { }
    public static void AutoAdsPrepareRewardedVideo() { }
    public static void AutoAdsPrepareInterstitial() { }

    public static void AnalyticsInit() { }
    public static void AnalyticsEvent(string eventName, string parameterName, string parameterValue) { }
    public static void AnalyticsLevelStart(string levelName, int levelId) { }
    public static void AnalyticsLevelFinish(string levelName, int levelId) { }
    public static void AnalyticsLevelFail(string levelName, int levelId, int percent) { }
}
