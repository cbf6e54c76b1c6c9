namespace Game;

/// <summary>The receiver for a store that names the product in each result.</summary>
public sealed class KestIAPMsgReceiver : StoreReceiver
{
    public static KestIAPMsgReceiver FindOrCreate(KestIAPBase iap, string name) => Bind<KestIAPMsgReceiver>(iap, name);

    public override void PurchaseSucc(string id, string? transactionId, string? receipt) => iap.MsgPurchaseSucc(id, transactionId, receipt);

    public void PurchaseFail(string id) => iap.MsgPurchaseFail(id, null);
}
