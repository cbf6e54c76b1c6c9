/*
 * Answers advertising calls without a service behind them: prepare, show, hide and destroy calls
 * are logged, and an ad becomes ready only in simulation. Init keeps the callbacks and the index,
 * which a simulated video hands back with its reward. Prepare copies simMode into the ready flag
 * at that moment, so SetSimMode has to come before the Prepare calls it should affect.
 */
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>The advertising bridge without a service: it logs each call and never has an ad, unless it simulates.</summary>
public class KestAdsBase : IKestAds
{
    private IsNoAdsDelegate? noAdsCheckCallback;
    private KestAdsCallbackInfo? _callback;
    private int _index = -1;
    private bool _isInterstitialReady;
    private bool _isBannerlReady;
    private bool _isRewardedVideoReady;
    private bool simMode;

    public virtual bool isInitOK => true;

    /// <summary>From now on every ad is ready once it is prepared, and a video gives its reward at once.</summary>
    public void SetSimMode() => simMode = true;

    /// <summary>
    /// Without a check from SetAdsCheck, advertising counts as allowed.
    /// </summary>
    public bool IsNoAds() => noAdsCheckCallback?.Invoke() ?? false;
    public virtual void SetAdsCheck(IsNoAdsDelegate? call) => noAdsCheckCallback = call;
    public virtual string GetAdsName() => nameof(KestAdsBase);

    public virtual void Init(KestChlCfg cfg, int index, KestAdsCallbackInfo callback)
    {
        LogCall();
        _index = index;
        _callback = callback;
    }

    public virtual void Free()
    {
        LogCall();
        // These calls are virtual, so a bridge that overrides them has its own ads destroyed here.
        DestroyInterstitial();
        DestroyBanner();
        DestroyRewardedVideo();
    }

    public virtual void PrepareInterstitial() => Prepare(ref _isInterstitialReady);
    public virtual void ShowInterstitial() => LogCall();
    public virtual void DestroyInterstitial() => LogCall();
    public virtual bool IsInterstitialReady() => _isInterstitialReady;

    public virtual void PrepareBanner() => Prepare(ref _isBannerlReady);
    public virtual void ShowBanner() => LogCall();
    public virtual void DestroyBanner() => LogCall();
    public virtual void HideBanner() => LogCall();
    public virtual bool IsBannerlReady() => _isBannerlReady;

    public virtual void PrepareRewardedVideo() => Prepare(ref _isRewardedVideoReady);
    public virtual void DestroyRewardedVideo() => LogCall();
    public virtual bool IsRewardedVideoReady() => _isRewardedVideoReady;

    public virtual void ShowRewardedVideo()
    {
        LogCall();
        if (!simMode) return;
        // The simulated reward arrives inside this call, with the amount 1.
        _callback?.onVideoReward?.Invoke(GetAdsName(), _index, "", 1);
        _isRewardedVideoReady = false;
    }

    /// <summary>
    /// The compiler fills in the calling method's name, which must be passed on; otherwise LogCall
    /// would log "Prepare" for all three kinds.
    /// </summary>
    private void Prepare(ref bool isReady, [CallerMemberName] string operation = "")
    {
        LogCall(operation);
        isReady = simMode;
    }

    private static void LogCall([CallerMemberName] string operation = "") => EngineLog.Info($"KestAdsBase - {operation} Call ");
}
