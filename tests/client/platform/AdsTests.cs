/*
 * Checks how KestAppTool picks among several ad bridges and how it talks to the one it picked.
 * Pool sets up bridges that note their index when shown, so the list of indices tells the order of
 * the picks. The other tests use bridges made from a channel text.
 */
using static ClientTests.Channel;

namespace ClientTests;

public sealed class AdsTests
{
    private readonly List<int> shown = [];

    public AdsTests() => Engine.Restart(1);

    [Theory]
    [InlineData("", "000", "0120")]
    [InlineData("", "001", "2222")]
    [InlineData("", "101", "0202")]
    [InlineData("1, x, 0, 5", "001", "0101")]
    [InlineData("0,0,0", "111", "")]
    [InlineData("", "", "")]
    public void BridgesWithALoadedAdTakeTurns(string weights, string loaded, string order)
    {
        Pool(weights, loaded, byChance: false);
        for (var i = 0; i < 4; i++) KestAppTool.AutoAdsShowInterstitial();
        Assert.Equal(order, string.Concat(shown));
    }

    [Fact]
    public void ChanceFollowsTheWeights()
    {
        Pool("1,3,50", "110", byChance: true);
        for (var i = 0; i < 2000; i++) KestAppTool.AutoAdsShowInterstitial();
        Assert.DoesNotContain(2, shown);
        // The sum counts the picks of bridge 1, which should get 3 of 4, about 1500. The third has
        // the largest weight but no ad loaded.
        Assert.InRange(shown.Sum(), 1400, 1600);
    }

    [Fact]
    public void ARewardReachesTheCallbackOfTheMoment()
    {
        var rewards = 0;
        Use(Bridge("Ads", "KestAdsBase"));
        KestAppTool.AutoAdsInit();
        ((KestAdsBase)KestAppTool.ads[0]).SetSimMode();
        KestAppTool.AutoAdsInit((_, amount) => rewards += amount);
        KestAppTool.AutoAdsShowVideo();
        // Calling init without a callback removes the earlier one, so the second video adds
        // nothing.
        KestAppTool.AutoAdsInit();
        KestAppTool.AutoAdsShowVideo();
        Assert.Equal((1, true), (rewards, KestAppTool.AutoAdsIsRewardedViedoReady()));
    }

    [Fact]
    public void ThePhonesOwnAdsRespectTheCheck()
    {
        var phone = ScriptedPhone.Use();
        phone.Break("show");
        Use(Bridge("Ads", "AdsAndroidDefault", Param("showInterstitialMethod", "show")));
        KestAppTool.AutoAdsInit();
        KestAppTool.AutoAdsShowInterstitial();
        KestAppTool.ads[0].SetAdsCheck(() => true);
        KestAppTool.AutoAdsShowInterstitial();
        Assert.Equal(["show()"], phone.calls);
    }

    private void Pool(string weights, string loaded, bool byChance)
    {
        Use($"<AppConfig>{Param("Weights", weights)}{Param("Chance", $"{byChance}")}</AppConfig>");
        // Must follow Use, which frees the bridges that exist.
        KestAppTool.UseAds([.. loaded.Select((flag, index) => new Billboard(flag == '1', () => shown.Add(index)))]);
        KestAppTool.AutoAdsApplyFromAppConfig("Weights", "None", "Chance");
    }

    private sealed class Billboard(bool isLoaded, Action show) : KestAdsBase
    {
        public override bool IsInterstitialReady() => isLoaded;
        public override void ShowInterstitial() => show();
    }
}
