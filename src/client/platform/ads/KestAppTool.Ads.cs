/*
 * Runs the channel's advertising bridges as one pool and links them to the game and to analytics.
 * AutoAdsInit stores the game's callbacks and, the first time, has UseAds take over the bridges,
 * set their weights and initialise each with one shared set of handlers. Prepare, ready and show
 * calls go to one of two AdKind objects, which receive the bridge list and act through the
 * delegates given to them. What a bridge reports comes back through the handlers, which send an
 * analytics event and, for load failures and rewards, also call the game.
 */
using static Game.KestAnalyticsServerInterface;

namespace Game;

/// <content>All advertising bridges of the channel as one pool.</content>
public static partial class KestAppTool
{
    private static List<IKestAds>? _adsList;
    private static AdsCallback_VideoReward? _videoRewardCallback;
    private static AdsCallback_LoadFail? _interstitalLoadFail;
    private static AdsCallback_LoadFail? _bannerLoadFail;
    private static AdsCallback_LoadFail? _rewardedVideoLoadFail;
    private static AdKind interstitials = Interstitials();
    private static AdKind videos = Videos();

    public static float[] adsInterstitialWeight => interstitials.weights;
    public static float[] adsRewardedVideoWeight => videos.weights;

    /// <summary>Bridges are chosen by weighted chance instead of in turn.</summary>
    public static bool adsWeightRandom { get; private set; }

    /// <summary>
    /// Before the bridges are made this is an empty list, so callers need no null check.
    /// </summary>
    internal static IReadOnlyList<IKestAds> ads => _adsList ?? [];

    /// <summary>Replaces the game's callbacks, also by none; the first call makes the bridges.</summary>
    public static void AutoAdsInit(AdsCallback_VideoReward? videoRewardCallback = null, AdsCallback_LoadFail? interstitalLoadFail = null,
        AdsCallback_LoadFail? bannerLoadFail = null, AdsCallback_LoadFail? rewardedVideoLoadFail = null)
    {
        _videoRewardCallback = videoRewardCallback;
        _interstitalLoadFail = interstitalLoadFail;
        _bannerLoadFail = bannerLoadFail;
        _rewardedVideoLoadFail = rewardedVideoLoadFail;
        // Later calls change only the callbacks; bridges and weights stay as they are.
        if (_adsList is null) UseAds(KestChlFactory.CreateAdsList(cfg));
    }

    public static void AutoAdsApplyFromAppConfig(string paramNameInterstitialWeight, string paramNameRewardedVideoWeight,
        string paramNameWeightRandom)
    {
        // This has to run after the first AutoAdsInit, because UseAds sets the weights to 1 and
        // would overwrite those read here.
        interstitials.ReadWeights(GetAppConfig(paramNameInterstitialWeight));
        videos.ReadWeights(GetAppConfig(paramNameRewardedVideoWeight));
        adsWeightRandom = GetAppConfigBool(paramNameWeightRandom);
    }

    public static void AutoAdsPrepareInterstitial() => interstitials.Prepare(ads);
    public static void AutoAdsPrepareRewardedVideo() => videos.Prepare(ads);
    public static bool AutoAdsIsInterstitialReady() => interstitials.IsReady(ads);
    public static bool AutoAdsIsRewardedViedoReady() => videos.IsReady(ads);

    public static void AutoAdsShowInterstitial()
    {
        // The request is reported before a bridge is chosen, hence index 0 and no bridge name, and
        // it counts even if nothing can be shown.
        AnalyticsEvent(Event_Ads_Interstitial_Request, 0, "", 0);
        interstitials.Show(ads, adsWeightRandom);
    }

    public static void AutoAdsShowVideo()
    {
        AnalyticsEvent(Event_Ads_RewardedVideo_Request, 0, "", 0);
        videos.Show(ads, adsWeightRandom);
    }

    public static string AutoAdsConfigDebug()
    {
        return $"adsInterstitialWeight={{ {Text(interstitials)}}}\nadsRewardedVideoWeight={{ {Text(videos)}}}\n"
            + $"adsWeightRandom={adsWeightRandom}\n";

        // Each weight is followed by a blank, so the texts 1 and 2 come out as "{ 1 2 }".
        static string Text(AdKind kind) => string.Concat(kind.weights.Select(weight => $"{Numbers.Text(weight)} "));
    }

    internal static void UseAds(List<IKestAds> bridges)
    {
        // List and weights are set before the Init calls, so a bridge that calls back from within
        // Init already finds them in place.
        _adsList = bridges;
        // A weight belongs to the bridge at the same index. Three bridges start with 1, 1, 1 and
        // so with equal chances.
        interstitials.weights = [.. bridges.Select(_ => 1f)];
        // This is a copy, so changing one kind's array in place leaves the other's alone.
        videos.weights = [.. interstitials.weights];
        var callbacks = AdCallbacks();
        // The list order decides the index that a bridge gets and later gives back in its
        // callbacks.
        for (var i = 0; i < bridges.Count; i++) bridges[i].Init(cfg, i, callbacks);
    }

    /// <summary>
    /// One object serves all bridges, which tell themselves apart by the name and index they pass.
    /// </summary>
    private static KestAdsCallbackInfo AdCallbacks() => new()
    {
        onBannerShow = (name, index) => ReportAd(Event_Ads_Banner_Show, name, index),
        onBannerClick = (name, index) => ReportAd(Event_Ads_Banner_Click, name, index),
        onBannerLoadFail = LoadFailure(Event_Ads_Banner_LoadFail, () => _bannerLoadFail),
        onInterstitialShow = (name, index) => ReportAd(Event_Ads_Interstitial_Show, name, index),
        onInterstitialClick = (name, index) => ReportAd(Event_Ads_Interstitial_Click, name, index),
        onInterstitialLoadFail = LoadFailure(Event_Ads_Interstitial_LoadFail, () => _interstitalLoadFail),
        onRewardedVideoShow = (name, index) => ReportAd(Event_Ads_RewardedVideo_Show, name, index),
        onRewardedViedoClick = (name, index) => ReportAd(Event_Ads_RewardedVideo_Click, name, index),
        onRewardedVideoLoadFail = LoadFailure(Event_Ads_RewardedVideo_LoadFail, () => _rewardedVideoLoadFail),
        onRewardedViedoPlayFail = (name, index, _) => ReportAd(Event_Ads_RewardedVideo_ShowFail, name, index),
        onVideoReward = OnVideoReward,
    };

    /// <summary>The game's callback is looked up when the failure comes, since it may have been replaced by then.</summary>
    private static AdsEvent_LoadFail LoadFailure(KestAnalyticsServerInterface kind, Func<AdsCallback_LoadFail?> gameCallback) =>
        (name, index, error) =>
        {
            // The event carries no error text; only the game's callback gets it.
            ReportAd(kind, name, index);
            gameCallback()?.Invoke(error);
        };

    private static void OnVideoReward(string name, int index, string rewardType, int amount)
    {
        // The game gets its reward before the event is sent, and the event leaves out type and
        // amount.
        _videoRewardCallback?.Invoke(rewardType, amount);
        ReportAd(Event_Ads_RewardedVideo_VideoReward, name, index);
    }

    /// <summary>
    /// The index travels as the event's number and the bridge's name as its text, which
    /// AnalyticsVocabulary gives out as ads_name.
    /// </summary>
    private static void ReportAd(KestAnalyticsServerInterface kind, string name, int index) => AnalyticsEvent(kind, index, name, 0);

    private static void ResetAds()
    {
        // New objects replace the old ones, so the weights held by those are dropped too.
        interstitials = Interstitials();
        videos = Videos();
        adsWeightRandom = false;
    }

    private static AdKind Interstitials() => new()
    {
        prepare = bridge => bridge.PrepareInterstitial(),
        isReady = bridge => bridge.IsInterstitialReady(),
        show = bridge => bridge.ShowInterstitial(),
        byChanceLabel = "Interstitial Show",
        inTurnLabel = "Interstitial Show",
    };

    private static AdKind Videos() => new()
    {
        prepare = bridge => bridge.PrepareRewardedVideo(),
        isReady = bridge => bridge.IsRewardedVideoReady(),
        show = bridge => bridge.ShowRewardedVideo(),
        byChanceLabel = "Show",
        inTurnLabel = "RewardedVideo Show",
    };
}
