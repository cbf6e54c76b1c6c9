/*
 * Starts a payment from a code and learns its result by polling the game server, since the
 * platform call tells only whether it failed itself. Purchase opens one order, OnStep asks through
 * Query at intervals, and both buttons start CheckFinally, which forces a decision. These ways
 * lead to Succ or Fail and so to End, which closes the order and reports to the bridge.
 */
namespace Game;

/// <summary>The panel of a payment by code: it asks the game server again and again whether the order has been paid.</summary>
public sealed class IAPKestUnionAlipaySDK : PaymentPanel
{
    public const string payClass = "com.tarnwick.lib.pay.PayUtils";
    public const string payMethod = "zhifubaoPay";

    private const int paid = 0;
    private const int failed = 1;
    private const float pauseInFocus = 1;
    private const float pauseOutOfFocus = 5;
    private const float headStart = 3;

    private static IAPKestUnionAlipaySDK? instance;

    private KestIAPBase iap = null!;
    private Routine? finalCheck;
    /// <summary>
    /// True from the sending of a poll until its answer, good or bad; CheckFinally waits for it, so
    /// the two don't ask at the same time.
    /// </summary>
    private bool inQuery;
    private string curGameProductId = "";
    private string curOrderId = "";
    private float queryTimer;

    public bool inPurchasing { get; private set; }

    protected override float fadeSeconds => 0.2f;

    public static IAPKestUnionAlipaySDK Create(KestIAPBase iap, SceneObject parent, string prefabPath)
    {
        if (instance == null)
        {
            instance = BuiltInTemplate.Copy(prefabPath, "AlipaySDKPanel", parent).GetOrAdd<IAPKestUnionAlipaySDK>();
            instance.sceneObject.SetActive(false);
        }
        // A later bridge takes over the existing panel, and results go to the one that called
        // Create last.
        instance.iap = iap;
        return instance;
    }

    public void Purchase(string orderId, string gameProductId, string qrCode)
    {
        if (inPurchasing) return;
        FadeIn();
        curOrderId = orderId;
        curGameProductId = gameProductId;
        inPurchasing = true;
        // A start at 3 is already past the pause of 1 in focus, so the next step may ask at once;
        // out of focus about 2 more seconds are needed to pass 5.
        queryTimer = headStart;
        EngineLog.Info($"IAPKestUnionAlipaySDK - call [zhifubaoPay]:{orderId}");
        if (Phone.ErrorOf(payClass, payMethod, qrCode) is not { } error) return;
        KestLog.Error($"IAPKestUnionAlipaySDK.Init - Fail:{error}");
        Fail();
    }

    /// <summary>Asks once, unless a question is still out; an answer that says neither paid nor failed leaves the order open.</summary>
    public void Query()
    {
        if (inQuery || finalCheck is not null || !inPurchasing || !GameClient.isLoginOK) return;
        inQuery = true;
        Ask("Query").AddRspFail(_ => inQuery = false).AddRspSucc(answer =>
        {
            inQuery = false;
            if (StatusOf(answer) == paid) Succ();
            else if (StatusOf(answer) == failed) Fail();
        });
    }

    /// <summary>Ends the purchase by what the server knows now: an order that isn't paid has failed.</summary>
    public void OnClickPayFinish()
    {
        // A second click keeps the running check. The cancel button leads here too, so an order
        // that was paid before the click still ends as a success.
        if (inPurchasing && GameClient.isLoginOK) finalCheck ??= StartRoutine(CheckFinally());
    }

    public void Succ() => End(product => iap.MsgPurchaseSucc(product, null, null));
    public void Fail() => End(product => iap.MsgPurchaseFail(product, null));

    protected override void OnCreate()
    {
        base.OnCreate();
        Bind("MainPanel/PayFinishButton", OnClickPayFinish);
        Bind("MainPanel/PayCancelButton", OnClickPayFinish);
    }

    protected override void OnStep()
    {
        base.OnStep();
        if (!inPurchasing) return;
        queryTimer += Time.step;
        if (queryTimer <= (Engine.hasFocus ? pauseInFocus : pauseOutOfFocus)) return;
        queryTimer = 0;
        Query();
    }

    protected override void OnApplicationFocus(bool focused)
    {
        // A timer that reached 4 outside would be past the limit of 1 at once, so it starts again
        // and the next question waits about a second.
        if (focused) queryTimer = 0;
    }

    private IEnumerator<Wait> CheckFinally()
    {
        // The poll that is still out may settle the order; End then stops this routine, and
        // nothing below runs.
        yield return Wait.Until(() => !inQuery);
        var request = Ask("PayFinishQuery");
        yield return Wait.Until(() => request.isRsp);
        // Only a request that was answered properly may decide. Others are repeated after a
        // second, once the login stands, with no limit on the tries.
        while (!request.isRspOK)
        {
            yield return Wait.RealSeconds(pauseInFocus);
            yield return Wait.Until(() => GameClient.isLoginOK);
            request = Ask("PayFinishQuery");
            yield return Wait.Until(() => request.isRsp);
        }
        var isPaid = StatusOf(request) == paid;
        if (!isPaid) KestAppTool.SystemUtilsShowMessage("查询支付结果失败");
        yield return Wait.frame;
        if (isPaid) Succ();
        else Fail();
    }

    private IKestRequest Ask(string occasion)
    {
        EngineLog.Info($"IAPKestUnionAlipaySDK - {occasion} : curOrderId={curOrderId}");
        var body = GameClient.GenReqJson();
        body.Add("orderId", curOrderId);
        return GameClient.RTRequestManager.StartKey("alipay.query", body, allowError: true);
    }

    /// <summary>
    /// An answer without a status gives -1: polling goes on, but the final check counts it as not
    /// paid.
    /// </summary>
    private static int StatusOf(IKestRequest answer) => KestJSONObjectReader.ReadInt(answer.dataRsp, "status", -1);

    // The game hears of the result last, so that it may begin the next purchase at once.
    private void End(Action<string> report)
    {
        // The first result wins; a later one finds no open order and reports nothing.
        if (!inPurchasing) return;
        var product = curGameProductId;
        StopRoutine(finalCheck);
        finalCheck = null;
        inPurchasing = false;
        curOrderId = curGameProductId = "";
        FadeOut();
        report(product);
    }
}
