/*
 * Remembers the one order that is open and reports each result for its game product, whatever id
 * the store's message names. SetCurPurchse has to run before the store answers, because
 * PurchaseSucc and PurchaseFail read the fields it sets. inPurchasing tells a bridge whether an
 * order is still waiting.
 */
namespace Game;

/// <summary>The receiver for a store whose orders the server makes: each result counts for the order that is open.</summary>
public sealed class KestIAPMsgReceiverServerModel : StoreReceiver
{
    private string curGameProductId = "";
    private string curOrderId = "";
    private string curPayProductId = "";

    public bool inPurchasing { get; private set; }

    private string order => $"curOrderId={curOrderId},curGameProductId={curGameProductId},curPayProductId={curPayProductId}";

    public static KestIAPMsgReceiverServerModel FindOrCreate(KestIAPBase iap, string name) =>
        Bind<KestIAPMsgReceiverServerModel>(iap, name);

    /// <summary>
    /// A second call replaces the open order, so a caller that wants one order at a time has to
    /// look at inPurchasing first.
    /// </summary>
    public void SetCurPurchse(string orderId, string gameProductId, string payProductId)
    {
        curOrderId = orderId;
        curGameProductId = gameProductId;
        curPayProductId = payProductId;
        inPurchasing = true;
        EngineLog.Info($"KestIAP-SetCurPurchse: {order}");
    }

    public override void PurchaseSucc(string id, string? transactionId, string? receipt)
    {
        EngineLog.Info($"KestIAP-PurchaseSucc: id={id},transactionId={transactionId},{order}");
        inPurchasing = false;
        iap.MsgPurchaseSucc(curGameProductId, transactionId, receipt);
    }

    public void PurchaseFail(string id, string? errMsg)
    {
        EngineLog.Info($"KestIAP-PurchaseFail: id={id},errMsg={errMsg},{order}");
        inPurchasing = false;
        iap.MsgPurchaseFail(curGameProductId, errMsg);
    }
}
