namespace Game;

/// <summary>True while no advertising may be shown.</summary>
public delegate bool IsNoAdsDelegate();

/// <summary>A bridge has an ad ready.</summary>
public delegate void AdsEvent_Loaded(string adsName, int index);

/// <summary>A bridge got no ad.</summary>
public delegate void AdsEvent_LoadFail(string adsName, int index, string error);

/// <summary>A bridge's video broke off.</summary>
public delegate void AdsEvent_PlayFail(string adsName, int index, string error);

/// <summary>A bridge shows an ad.</summary>
public delegate void AdsEvent_Show(string adsName, int index);

/// <summary>The player has clicked a bridge's ad.</summary>
public delegate void AdsEvent_Click(string adsName, int index);

/// <summary>The player has watched a bridge's video to its end.</summary>
public delegate void AdsEvent_VideoReward(string adsName, int index, string rewardType, int amount);

/// <summary>Tells the game that a video has earned its reward.</summary>
public delegate void AdsCallback_VideoReward(string rewardType, int amount);

/// <summary>Tells the game that there is no ad.</summary>
public delegate void AdsCallback_LoadFail(string error);

/// <summary>Where advertising bridges tell what happens to their ads.</summary>
public class KestAdsCallbackInfo
{
    public AdsEvent_Loaded? onInterstitialLoaded;
    public AdsEvent_Loaded? onBannerLoaded;
    public AdsEvent_Loaded? onRewardedVideoLoaded;
    public AdsEvent_LoadFail? onInterstitialLoadFail;
    public AdsEvent_LoadFail? onBannerLoadFail;
    public AdsEvent_LoadFail? onRewardedVideoLoadFail;
    public AdsEvent_PlayFail? onRewardedViedoPlayFail;
    public AdsEvent_Show? onInterstitialShow;
    public AdsEvent_Show? onBannerShow;
    public AdsEvent_Show? onRewardedVideoShow;
    public AdsEvent_Click? onInterstitialClick;
    public AdsEvent_Click? onBannerClick;
    public AdsEvent_Click? onRewardedViedoClick;
    public AdsEvent_VideoReward? onVideoReward;
}
