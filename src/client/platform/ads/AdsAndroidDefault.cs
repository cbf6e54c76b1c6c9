namespace Game;

/// <summary>Shows interstitials through a method of the application's window; it has no other ads and tells no events.</summary>
public sealed class AdsAndroidDefault : KestAdsBase
{
    private string showInterstitialMethod = "showSpotAd";

    public override void Init(KestChlCfg cfg, int index, KestAdsCallbackInfo callback) =>
        showInterstitialMethod = cfg.adsParamsList[index].GetValueOrDefault("showInterstitialMethod", showInterstitialMethod);

    public override void ShowInterstitial()
    {
        if (IsNoAds()) return;
        if (Phone.ErrorOf(Phone.activity, showInterstitialMethod) is { } error) EngineLog.Info($"StartInAppBilling fail\n{error}");
        EngineLog.Info("AdsAndroidDefault - ShowInterstitialAds OK");
    }

    public override void PrepareInterstitial() { }
    public override void DestroyInterstitial() { }
    public override void PrepareBanner() { }
    public override void ShowBanner() { }
    public override void HideBanner() { }
    public override void DestroyBanner() { }
    public override void PrepareRewardedVideo() { }
    public override void ShowRewardedVideo() { }
    public override void DestroyRewardedVideo() { }
}
