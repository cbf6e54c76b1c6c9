/*
 * Sells orders that already exist: the purchase id carries the way of paying, the order id, the
 * game's product and the payment text. Init sets up one canvas, ties the code panel and the app
 * receiver to this bridge, and marks itself ready at once, without a store message. Purchase reads
 * the id and passes the order to one of the two, which reports through the inherited Msg methods.
 */
namespace Game;

/// <summary>Lets the player pay an order of the game server in one of two ways: by a code, or in a payment app.</summary>
public sealed class IAPKestUnionServerModel : KestIAPBase
{
    private IAPKestUnionAlipaySDK alipaySDK = null!;
    private IAPKestUnionWeixinSDK weixinSDK = null!;
    private SceneObject? goUICanvas;

    public override bool payWaySelect => true;

    public override void Init(KestChlCfg cfg, KestIAPInitParams p)
    {
        // Makes MsgPurchaseSucc report straight to the game, with no consume step.
        hasConsumeAPI = false;
        // Replaces base.Init, as results come from the two helpers and not from a
        // KestIAPMsgReceiver; the Parameter calls below read what it stores.
        Keep(cfg, p);
        if (goUICanvas == null)
        {
            goUICanvas = BuiltInTemplate.Copy(Parameter("iapUICanvasPrefabPath", "IAPKestUnion/IAPUICanvas"), "IAPKestUnionUICanvas");
            goUICanvas.KeepAcrossScenes();
        }
        alipaySDK = IAPKestUnionAlipaySDK.Create(this, goUICanvas, Parameter("alipaySDKPanelPrefabPath", "IAPKestUnion/AlipaySDKPanel"));
        weixinSDK = IAPKestUnionWeixinSDK.FindOrCreate(this);
        weixinSDK.Init(Parameter("weixinAppId"));
        EngineLog.Info("IAPIKestUnionServerModel - Init ");
        started = iabSetup = true;
    }

    public override void Free() => started = iabSetup = false;

    public override void ShowPayWaySelectPanel(Action<string?>? onSelected) => KestIAPUnionPayWaySelectPanel.Show(
        chlCfg, onSelected, goUICanvas, Parameter("payWaySelectPrefabPath", "IAPKestUnion/PayWaySelectPanel"));

    public override void Purchase(string purchseId)
    {
        if (!iabSetup) return;
        if (UnionOrder.Read(purchseId) is not { } order)
        {
            KestLog.Error("IAPKestUnionServerModel - Purchase Fail: a purchase id has four fields");
            return;
        }
        EngineLog.Info($"IAPKestUnionServerModel - Purchase,purchseId={order.payWay}|{order.orderId}|{order.gameProductId}");
        if (order.payWay == UnionOrder.byCode) alipaySDK.Purchase(order.orderId, order.gameProductId, order.paymentText);
        else if (order.payWay == UnionOrder.byApp) weixinSDK.Purchase(order.orderId, order.gameProductId, order.paymentText);
        else EngineLog.Info("No supported payWay");
    }
}
