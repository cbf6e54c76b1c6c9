/*
 * Passes one order at a time to the payment app and then waits for its result, with no timer or
 * polling. FindOrCreate sets the bridge, Init hands over the activity and the app id, and Purchase
 * starts the payment. The order ends in OnPurchaseResult or, when the call itself fails, in
 * Purchase.
 */
namespace Game;

/// <summary>Hands an order to the payment app and takes the result that the device's side reports.</summary>
public sealed class IAPKestUnionWeixinSDK : Component
{
    public const string payClass = "com.tarnwick.lib.pay.wechat.WechatPayUtils";

    private KestIAPBase iap = null!;
    private string curGameProductId = "";

    public bool inPurchase { get; private set; }

    public static IAPKestUnionWeixinSDK FindOrCreate(KestIAPBase iap)
    {
        var receiver = Phone.Receiver<IAPKestUnionWeixinSDK>("IAPKestUnionWeixinMsgReceiver");
        receiver.iap = iap;
        return receiver;
    }

    public void Init(string appId)
    {
        if (Phone.ErrorOf(payClass, "setActivity", Phone.activity, appId) is { } error)
            KestLog.Error($"IAPKestUnionWeixinSDK.Init - Fail:{error}");
    }

    public void Purchase(string orderId, string gameProductId, string payStr)
    {
        if (inPurchase) return;
        curGameProductId = gameProductId;
        inPurchase = true;
        EngineLog.Info($"IAPKestUnionAlipaySDK - call [startPay]:{orderId}");
        if (Phone.ErrorOf(payClass, "startPay", payStr) is not { } error) return;
        KestLog.Error($"IAPKestUnionWeixinSDK.Purchase - Fail:{error}");
        // Cleared before the report, since the game may begin its next purchase from the callback.
        inPurchase = false;
        iap.MsgPurchaseFail(gameProductId, $"The platform call failed: {error}");
    }

    /// <summary>The first of the fields between the "#" is 0 when the order has been paid.</summary>
    public void OnPurchaseResult(string resultInfo)
    {
        EngineLog.Info($"IAPKestUnionWeixinSDK - OnPurchaseResult:resultInfo={resultInfo}");
        // Drops a result without an open order, such as a second one for the same payment.
        if (!inPurchase) return;
        inPurchase = false;
        // "0#ok" gives "0" and counts as paid; a text without "#" is compared whole.
        if (resultInfo.Split('#')[0] == "0") iap.MsgPurchaseSucc(curGameProductId, null, null);
        else iap.MsgPurchaseFail(curGameProductId, null);
    }
}
