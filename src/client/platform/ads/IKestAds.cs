namespace Game;

/// <summary>The bridge to one advertising service.</summary>
public interface IKestAds : IKestBridge
{
    /// <summary>The index is the bridge's place among those of the channel.</summary>
    void Init(KestChlCfg cfg, int index, KestAdsCallbackInfo callback);

    void PrepareInterstitial();
    void ShowInterstitial();
    void DestroyInterstitial();
    bool IsInterstitialReady();

    void PrepareBanner();
    void ShowBanner();
    void HideBanner();
    void DestroyBanner();
    bool IsBannerlReady();

    void PrepareRewardedVideo();
    void ShowRewardedVideo();
    void DestroyRewardedVideo();
    bool IsRewardedVideoReady();

    void SetAdsCheck(IsNoAdsDelegate? call);
    string GetAdsName();
}
