/*
 * Tests purchases from the call in KestAppTool to the callbacks, over several bridges: prices, the
 * store's own ids, a simulated purchase, payment by code and the payment app. Sell installs a
 * bridge and starts it with the ids a and b, whose results go into heard. For payment by code,
 * OrderByCode opens the checkout and gives its address, and Settle then tells the server how the
 * payment ended. ScriptedPhone stands in for the device and has to be in place before a purchase
 * reaches it.
 */
using static ClientTests.Channel;

namespace ClientTests;

public sealed class PaymentTests
{
    private const string product = "com.tarnwick.ferrow.bill1";

    private readonly List<string> heard = [];

    public PaymentTests() => Engine.Restart();

    [Theory]
    [InlineData("bill1", 1)]
    [InlineData("bill10", 10)]
    [InlineData("gift_7", 3)]
    [InlineData("x(", 4)]
    [InlineData("other", 0)]
    public void AListedIdGoesBeforeAPattern(string id, float price)
    {
        // As a pattern, bill1 would also match bill10 and give 1, so the exact id has to win. The
        // lone "(" is no valid regular expression, yet it gives 4 for "x(", so it must be taken as
        // plain text. An id that nothing matches costs 0.
        Sell("KestIAPBase", """
            <Product id="bill1" price="1"/> <Product id="(" price="4"/> <Product id="bill10" price="10"/> <Product id="gift_\d" price="3"/>
            """);
        Assert.Equal(price, KestAppTool.IAPGetProductPrice(id));
    }

    [Fact]
    public void TheStoreKnowsItemsByItsOwnIds()
    {
        var phone = ScriptedPhone.Use();
        // The mapping pairs up by position with the ids given to IAPInit, so a is A and b is B.
        // The price list is one entry shorter, which leaves b at 0.
        var store = Sell("IAPAndroidDefault", Param("publicKey", "k")
            + "<ItemsMapping><Item>A</Item><Item>B</Item></ItemsMapping> <ItemsPrice><Item>2.5</Item></ItemsPrice>");
        var receiver = SceneObject.FindActive("IAPMsgReceiver")!.Get<KestIAPMsgReceiver>()!;
        store.hasConsumeAPI = true;
        // This purchase comes before InitFinished and the later one is of an unlisted id; neither
        // may reach the phone, whose calls show IAP_Purchase(B) alone.
        KestAppTool.IAPPurchase("a");
        receiver.InitFinished();
        KestAppTool.IAPPurchase("unlisted");
        KestAppTool.IAPPurchase("b");
        // With hasConsumeAPI set, a paid item must first be consumed, so "paid b" waits for
        // ConsumeSucc.
        receiver.PurchaseSucc("B", "t", "receipt");
        Assert.Empty(heard);
        receiver.ConsumeSucc("B");
        receiver.PurchaseFail("A");
        Assert.Equal((2.5f, 0f), (KestAppTool.IAPGetProductPrice("a"), KestAppTool.IAPGetProductPrice("b")));
        KestAppTool.FreeAll();
        Assert.Equal(["IAP_Init(k)", "IAP_Purchase(B)", "IAP_Consume(B)", "IAP_Free()"], phone.calls);
        Assert.Equal(["paid b", "failed a"], heard);
    }

    [Fact]
    public void ASimulatedPurchaseTakesAMoment()
    {
        Sell("KestIAPBase").SetSimMode();
        KestAppTool.IAPPurchase("transid=1");
        Finger.Run(1.4f);
        Assert.Empty(heard);
        Finger.Run(0.2f);
        Assert.Equal([$"paid {product}"], heard);
    }

    [Theory]
    [InlineData("paid", "Paid")]
    [InlineData("refused", "Not paid")]
    public void APaymentByCodeIsPolledFromOurServer(string choice, string message)
    {
        var page = OrderByCode();
        // An open order stays open: twelve seconds without a payment neither close the panel nor
        // report anything.
        Finger.Run(12);
        Assert.True(Finger.Sees("AlipaySDKPanel"));
        Settle(page, choice);
        Engine.Focus(true);
        // The result comes between 0.9 and 1.5 seconds after the player is back in the game.
        Finger.Run(0.9f);
        Assert.Empty(heard);
        Finger.Run(0.6f);
        Assert.Equal([$"{message}: {product}"], heard);
        Assert.False(Finger.Sees("AlipaySDKPanel"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FinishingAsksOnceMoreAndEndsThePurchase(bool isPaid)
    {
        var page = OrderByCode();
        Finger.Run(0.5f);
        if (isPaid) Settle(page, "paid");
        var panel = Finger.Find("AlipaySDKPanel").Get<IAPKestUnionAlipaySDK>()!;
        // Finishing twice, by the call and by the button, must still give one result.
        panel.OnClickPayFinish();
        Finger.Click("PayFinishButton");
        Finger.Run(6);
        Assert.Equal(isPaid ? [$"Paid: {product}"] : ["查询支付结果失败", $"Not paid: {product}"], heard);
    }

    [Fact]
    public void ThePaymentAppReportsItsResultAndNoLogHoldsThePaymentText()
    {
        Stage.Begin();
        var phone = ScriptedPhone.Use();
        var log = "";
        EngineLog.received += (line, _, _) => log += line;
        Sell("IAPKestUnionServerModel", more: Bridge("Analytics", "KestAnalyticsBase"));
        KestAppTool.AnalyticsInit();
        var receiver = SceneObject.FindActive("IAPKestUnionWeixinMsgReceiver")!;
        // The number before the "#" decides; the 0 after it in "-2#0" must not be read as success.
        // In both rounds b is asked for while a is under way, and it is dropped without a report.
        foreach (var result in new[] { "0#ok", "-2#0" })
        {
            KestAppTool.IAPPurchase("weixin|order|a|signed");
            KestAppTool.IAPPurchase("weixin|order|b|signed");
            receiver.Send("OnPurchaseResult", result);
        }
        phone.Break("startPay");
        KestAppTool.IAPPurchase("weixin|order|b|signed");
        // This text has no product id, so the failure can be logged but not reported.
        KestAppTool.IAPPurchase("weixin|order");
        Assert.Equal(["paid a", "failed a", "failed b"], heard);
        Assert.DoesNotContain("signed", log);
        TestLog.Expect("IAPKestUnionWeixinSDK.Purchase - Fail:broken", "Purchase Fail");
    }

    /// <summary>Goes through the test channel's command as a tester does; gives the address of the checkout.</summary>
    private string OrderByCode()
    {
        Stage.Begin();
        var phone = ScriptedPhone.Use();
        var page = "";
        phone.Answer("zhifubaoPay", arguments => page = (string)arguments[0]!);
        phone.Answer("showInfomation", arguments => heard.Add((string)arguments[0]!));
        UseTestChannel();
        KestLuaClient.instance!.lua!.RunFile("Debug/TestPurchase");
        // The script has to run first, since it provides the "pay" command.
        Assert.True(KestLogCommand.Call("pay", null, null, null, null, out _));
        Finger.Click("AlipayButton");
        // The address arrives with the bridge's call to zhifubaoPay, some frames after the click.
        Finger.WaitUntil(() => page != "");
        return page;
    }

    private static void Settle(string page, string choice) => Session.Await(UserGlobalServer.instance!.Post($"{page}?{choice}", [], 60));

    private KestIAPBase Sell(string bridge, string elements = "", string more = "")
    {
        Use(Bridge("IAP", bridge, elements) + more);
        KestAppTool.IAPInit(["a", "b"], ["b"], Paid, (id, _) => heard.Add($"failed {id}"));
        return (KestIAPBase)KestAppTool.iap!;
    }

    private bool Paid(string id, string? transactionId, string? receipt)
    {
        heard.Add($"paid {id}");
        return true;
    }
}
