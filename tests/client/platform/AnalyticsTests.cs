/*
 * Checks what analytics events turn into: posts to a ScriptedWeb server for AnalyticsSelfServer,
 * and calls on a ScriptedPhone for AnalyticsUmeng. Each test sets a channel with one such bridge,
 * calls AnalyticsInit and then raises events. Posts arrive some time after the event, so the
 * server tests wait with Session.Until before they read them.
 */
using static ClientTests.Channel;
using static Game.KestAnalyticsServerInterface;

namespace ClientTests;

public sealed class AnalyticsTests
{
    public AnalyticsTests() => Engine.Restart();

    [Fact]
    public void ANewLevelIsReportedOnceItIsStored()
    {
        using var web = new ScriptedWeb("""{"rspCode":0}""");
        Session.SignIn(role => role["playerBase"]!.Set("level", 5));
        Use(Bridge("Analytics", "AnalyticsSelfServer", Param("url", web.url)));
        KestAppTool.AnalyticsInit();
        // Adds exactly the experience the next level needs. CheckLevelUp is then polled until it
        // holds, and the report is awaited after that.
        Session.Await(DataAPI.PlayerBase_ExpAdd(QXWorldData.playerBase.GetLevelUpExpRequire()));
        Session.Until(QXWorldData.playerBase.CheckLevelUp);
        Session.Until(() => web.asked.Count > 0);
        var report = web.asked.Last().body;
        Assert.Equal(("UserLevelUp", 6, 6), (report.Text("name"), report.Int("userLevel"), Session.stored["playerBase"]!.Int("level")));
    }

    [Fact]
    public void OurServerHearsEventsAndAHeartbeatWhileLoggedIn()
    {
        using var web = new ScriptedWeb("""{"rspCode":0}""");
        Use(Bridge("Analytics", "AnalyticsSelfServer", Param("url", web.url)));
        // Raised before AnalyticsInit, so it must not be sent.
        KestAppTool.AnalyticsEvent("too early");
        KestAppTool.AnalyticsInit();
        KestAppTool.AnalyticsSetNewInstall();

        // 16777217 is one more than a float can hold exactly, so the number arrives as 16777216.
        var first = Next(() => KestAppTool.AnalyticsEvent("loading", "step", 16777217L));
        Assert.Equal(("loading", 16777216, true, false),
            (first["name"]!.text, first["step"]!.truncated, first["newInstall"]!.flag, first.Has("gid")));
        DataUser.instance = new DataUser { gid = "g" };
        Next(() => KestAppTool.AnalyticsLevelStart("Mission", 3));
        // The level name comes from the level started just before, and the price is sent as text.
        Assert.EndsWith("""
            "name":"purchase_finish","product_id":"p","price":"1.5","last_level_name":"Mission","newInstall":"true"}
            """, Next(() => KestAppTool.AnalyticsEvent(Event_PurchaseSuccess, 1, "p", 1.5f)).ToString());
        Assert.False(Next(() => KestAppTool.AnalyticsEvent(Event_Ads_Banner_Show)).Has("name"));

        KestAppTool.AnalyticsEvent(Event_Login);
        Finger.Run(16);
        KestAppTool.AnalyticsEvent(Event_Logout);
        Finger.Run(31);
        Session.Until(() => web.asked.Count >= 8);
        // Waiting for eight posts lets late ones arrive before the count. Two heartbeats must be
        // all, although the longer run comes after the logout.
        Assert.Equal(["g", "g"], web.asked.Where(post => post.path == "/online").Select(post => post.body["gid"]!.text));

        // Returns the newest body once the count has grown, so it suits an action that sends a
        // single post.
        Json Next(Action send)
        {
            var before = web.asked.Count;
            send();
            Session.Until(() => web.asked.Count > before);
            return web.asked.Last().body;
        }
    }

    [Fact]
    public void TheOutsideServiceIsStartedOnceAndGetsTexts()
    {
        var phone = ScriptedPhone.Use();
        Use(Bridge("Analytics", "AnalyticsUmeng", Param("appKey", "k") + Param("channelId", "c"))
            + Bridge("IAP", "KestIAPBase", "<Product id='p' price='6' isoCurrencyCode='CNY'/>"));
        KestAppTool.AnalyticsInit();
        KestAppTool.AnalyticsInit();
        KestAppTool.IAPInit(["p"], [], null, null);
        // The key is given twice; the later value wins and is written with two decimals.
        KestAppTool.AnalyticsEvent("hit", [new("a", "lost"), new("a", 2.5)]);
        KestAppTool.AnalyticsEvent(Event_Login);
        KestAppTool.AnalyticsItemUse("box", 3);
        KestAppTool.AnalyticsLevelFail("Mission", 2, 50);
        KestAppTool.AnalyticsEvent(Event_PurchaseSuccess, 1, "p");
        // The second init leaves no trace, nor do the login and the item use. A failed level and a
        // purchase make two calls each, and price and currency come from the product given to the
        // IAP bridge.
        string[] expected =
        [
            "setLogEnabled(False)", "start(k, c)", "getDeviceInfo()", "event(hit, a=2.50)",
            "failLevel(Mission)", "event(level_fail, level_name=Mission, level_id=2, progress=50)",
            "pay(6, 1, p, 1, 0)", "event(purchase_finish, product_id=p, price=6, currency_code=CNY, last_level_name=Mission)",
        ];
        Assert.Equal(expected, phone.calls);
    }
}
