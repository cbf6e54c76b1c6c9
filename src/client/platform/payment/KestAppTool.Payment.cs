/*
 * Gives the game one static entry to the payment bridge of its channel. IAPInit makes the bridge
 * once and hands it two local functions as callbacks; a result runs from the bridge through them
 * to the game's own delegates and to analytics. Before IAPInit, actions reach no store and log an
 * error, while questions answer with defaults: a price of 0, no product data, no choice of
 * payment.
 */
using static Game.KestAnalyticsServerInterface;

namespace Game;

/// <content>Purchases for money; each request and each result is also an analytics event.</content>
public static partial class KestAppTool
{
    /// <summary>Null until <see cref="IAPInit"/>.</summary>
    public static IKestIAP? iap { get; private set; }

    public static string iapPlatformName => iap?.platformName ?? "";

    public static void IAPInit(string[] items, string[] consumeItems, IAPResultSuccDelegate? onPurchaseSucc,
        IAPResultFailDelegate? onPurchaseFail)
    {
        // A later IAPInit keeps the bridge but initialises it again with the new items and
        // callbacks.
        iap ??= KestChlFactory.CreateIAP(cfg);
        iap.Init(cfg, new KestIAPInitParams
        {
            items = items,
            consumeItems = consumeItems,
            onPurchaseSucc = Succeeded,
            onPurchaseFail = Failed
        });

        bool Succeeded(string productId, string? transactionId, string? receipt)
        {
            // Without a delegate the answer is false, so a purchase that no game code has accepted
            // isn't counted as a success.
            var isAccepted = onPurchaseSucc?.Invoke(productId, transactionId, receipt) ?? false;
            if (isAccepted) AnalyticsEvent(Event_PurchaseSuccess, 1, productId);
            return isAccepted;
        }

        void Failed(string productId, string? errorMsg)
        {
            onPurchaseFail?.Invoke(productId, errorMsg);
            AnalyticsEvent(Event_PurchaseFail, 1, productId);
        }
    }

    public static void InitIAP(string[] items, string[] consumeItems, IAPResultSuccDelegate? onPurchaseSucc,
        IAPResultFailDelegate? onPurchaseFail) =>
        IAPInit(items, consumeItems, onPurchaseSucc, onPurchaseFail);

    public static void IAPPurchase(string id)
    {
        NeededStore(nameof(IAPPurchase))?.Purchase(id);
        // The id may carry a whole order for the union bridge, so the event gets ProductOf(id) and
        // not the raw id.
        AnalyticsEvent(Event_PurchaseRequest, 1, UnionOrder.ProductOf(id));
    }

    public static void IAPConsumeConfirm(string succProductId, string? transactionId, string? receipt) =>
        NeededStore(nameof(IAPConsumeConfirm))?.ConsumeConfirm(succProductId, transactionId, receipt);

    public static void IAPRestore() => NeededStore(nameof(IAPRestore))?.Restore();

    public static float IAPGetProductPrice(string id) => iap?.GetProductPrice(id) ?? 0;
    public static KestIAPProductMeta? IAPGetProductMeta(string id) => iap?.GetProductMeta(id);
    public static bool IAPNeedPayWaySelect() => iap?.payWaySelect ?? false;
    public static void IAPShowPayWaySelectPanel(Action<string?>? onSelected) => iap?.ShowPayWaySelectPanel(onSelected);

    private static IKestIAP? NeededStore(string operation)
    {
        if (iap is null) KestLog.Error($"KestAppTool.{operation}: iap is null");
        return iap;
    }
}
