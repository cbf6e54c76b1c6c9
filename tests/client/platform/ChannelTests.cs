/*
 * Checks how a channel's text becomes settings, products and bridges, and what the game does when
 * a bridge is missing or cannot be made. Most tests call Use with a few elements, which frees the
 * old bridges and reads the new channel, and then look at the returned configuration. Settings may
 * later be overlaid by JSON or by a text fetched from a server. The last tests cover sharing,
 * messages and the question whether an app is installed, on the desktop and on a scripted phone.
 */
using static ClientTests.Channel;

namespace ClientTests;

public sealed class ChannelTests
{
    public ChannelTests() => Engine.Restart();

    [Fact]
    public void TheShippedChannelCallsNoOutsideService()
    {
        Content.OpenGame();
        KestAppTool.InitChlCfg();
        var cfg = KestAppTool.cfg;
        Assert.Empty(cfg.adsClassNameList.Concat(cfg.analyticsClassNameList).Concat(cfg.userAgentClassNameList));
        Assert.True(cfg.iapClassName == "" && KestAppTool.userAgentModeIsOwnAccountOnly && !cfg.GetAppConfigBool("SimpleAntiAddiction"));
    }

    [Fact]
    public void BridgesKeepTheirParametersAndSettingsIgnoreCase()
    {
        // The parameter of the Ads element without a class name must not leak into Second, and a
        // product with nothing but an id is not taken.
        var cfg = Use($"""
            <Ads>{Param("a", "lost")}</Ads> {Bridge("Ads", "Second", Param("a", "kept"))} <IAP><Product id="unsold"/></IAP>
            <AppConfig>{Param("Loud", "TRUE")} {Param("Soft", "On")} {Param("Flags", "1")} {Param("Count", "many")}</AppConfig>
            """);
        Assert.Equal(("kept", 0, "Fleet"), (cfg.GetAdsParams("Second")!["a"], cfg.iapProducts.Count, cfg.appName));
        // Names are matched without regard to case, but values are not all alike: TRUE reads as
        // false and On as true. A text that is no number gives the default.
        Assert.Equal((false, true, 7), (cfg.GetAppConfigBool("loud", true), cfg.GetAppConfigBool("SOFT"), cfg.GetAppConfigInt("Count", 7)));
        // The setting is one flag long and covers the first place; the rest comes from the default
        // 0101.
        Assert.Equal([true, true, false, true], cfg.GetAppConfigBoolFlag("flags", "0101"));
        // As case is ignored, a and A are the same name twice, which is refused.
        Assert.Throws<InvalidDataException>(() => Use($"<AppConfig>{Param("a", "")}{Param("A", "")}</AppConfig>"));
    }

    [Fact]
    public void TheEntryServersSettingsWin()
    {
        var cfg = Use(Bridge("IAP", "", "<Product id='p2' price='1'/>") + $"<AppConfig>{Param("Mode", "file")}</AppConfig>");
        cfg.LoadAppConfigJson(Json.Parse("""
            {"MODE": true, "nested": {}, "appURL": "no", "IAPProductList": ["p1|Gold pack||CNY|6", "id=p2|price=12", "id=a|id=b", 5]}
            """));
        Assert.Equal(("true", false, ""), (cfg.GetAppConfig("mode"), cfg.HasAppConfig("nested"), cfg.appUrl));
        // The named form changes p2 in place from 1 to 12 and keeps it first, while the form by
        // position adds p1. The entry that repeats id is logged and dropped, and the 5 is passed
        // over silently.
        Assert.Equal([("p2", "", 12m), ("p1", "Gold pack", 6m)],
            cfg.iapProducts.Select(product => (product.id, product.title, product.price)));
        TestLog.Expect("id=a|id=b");
    }

    [Fact]
    public void SettingsAreFetchedUntilThatHasSucceeded()
    {
        using var web = new ScriptedWeb((404, ""), (200, "# a = no\r\n\r\nA = 1 = 2\r\nloose"));
        var cfg = Use("");
        var host = new SceneObject().Add<NotDestroy>();
        var ends = "";
        for (var i = 0; i < 3; i++)
        {
            var fetch = host.StartRoutine(cfg.LoadAppConfigFromNet(web.url, true, () => ends += "+", () => ends += "-"));
            Session.Until(() => fetch.isDone);
        }
        // The first answer fails and the second succeeds; the third round reports success without
        // asking again, hence two requests.
        Assert.Equal(("-++", 2, "/Fleet/Default/Test.ini"), (ends, web.asked.Count, web.asked.Last().path));
        // The comment line and the line without an equals sign are skipped, and the value ends at
        // the second equals sign.
        Assert.Equal(new() { ["a"] = "1" }, cfg.appConfig);
    }

    [Fact]
    public void ABridgeThatCantBeMadeIsReplaced()
    {
        var cfg = Use(Bridge("Ads", "AdsAndroidDefault") + Bridge("Ads", "KestIAPBase") + Bridge("UserAgent", "Gone"));
        // One class cannot be made here and the other is no ads bridge, yet each place in the list
        // is filled by the base class.
        Assert.Equal([typeof(KestAdsBase), typeof(KestAdsBase)], KestChlFactory.CreateAdsList(cfg).Select(bridge => bridge.GetType()));
        Assert.IsType<KestShareBase>(KestChlFactory.CreateShare(cfg));
        TestLog.Expect("Type not found: KestIAPBase", "AdsAndroidDefault not created", "KestIAPBase not created");

        UserAgentTool.Init();
        KestAppTool.UserAgentUseDefault();
        UserAgentTool.Login("");
        Assert.Equal(UserAgentTool.LoginState_SDKFail, UserAgentTool.userAgentLoginState);
        TestLog.Expect("Type not found: Gone");
    }

    [Theory]
    [InlineData("", "", false, true)]
    [InlineData("ExclusiveAnget", "", false, false)]
    [InlineData("ExclusiveAnget", "KestUserAgentBase", true, false)]
    [InlineData("exclusiveanget", "KestUserAgentBase", false, false)]
    public void TheWayOfSigningInNeedsItsAgent(string mode, string agent, bool isExclusive, bool isAggregate)
    {
        Use($"<AppConfig>{Param("UserAgentMode", mode)}</AppConfig>" + (agent == "" ? "" : Bridge("UserAgent", agent)));
        UserAgentTool.Init();
        Assert.Equal((isExclusive, isAggregate), (KestAppTool.userAgentModeIsExclusiveAnget, KestAppTool.userAgentModeIsAggregate));
    }

    [Fact]
    public void TheDesktopShowsMessagesAndSharesToTheClipboard()
    {
        Stage.Begin();
        UseTestChannel();
        KestAppTool.InitShare(null, null);
        KestAppTool.share!.Open("Title", "Look", "https://a.invalid", "");
        Assert.Equal(("Look\nhttps://a.invalid", "Copied to the clipboard"), (Device.clipboard, Finger.Read("SystemMessage")));
        Finger.Run(3);
        KestAppTool.SystemUtilsShowMessage("Next");
        // The message must still go away when its tweens are killed.
        Tweens.KillAll();
        Finger.Run(3);
        // The second message has its own time: six have passed since the first, but it stays for
        // more than three of its own and is gone by four.
        Assert.Equal("Next", Finger.Read("SystemMessage"));
        Finger.Run(1);
        Assert.False(Finger.Sees("SystemMessage") || KestAppTool.systemUtils!.IsAppInstalled("any"));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData("1", true)]
    [InlineData("yes", false)]
    [InlineData(null, false)]
    public void APhoneMayAnswerForAnAppWithAText(object? answer, bool isInstalled)
    {
        ScriptedPhone.Use().Answer("isAppInstalled", answer);
        // The phone may answer with a boolean or a text; 1 counts as yes, other words and no
        // answer as no.
        Assert.Equal(isInstalled, new SystemUtils().IsAppInstalled("app"));
    }
}
