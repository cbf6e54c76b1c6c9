/*
 * Passes a store's messages on to the bridge in iap, and in simulation produces them itself after
 * a delay. Bind ties a named receiver to a bridge and must come first, since iap is null until
 * then. SimPurchase and SimConsume end in PurchaseSucc and ConsumeSucc, the methods that real
 * results use, after 1.5 and 0.5 seconds.
 */
namespace Game;

/// <summary>Takes the messages of a store to its bridge, and plays the store when the bridge simulates.</summary>
public abstract class StoreReceiver : Component
{
    private const float purchaseSeconds = 1.5f;
    private const float consumeSeconds = 0.5f;

    private Routine? purchase;
    private Routine? consume;

    public KestIAPBase iap { get; private set; } = null!;

    public abstract void PurchaseSucc(string id, string? transactionId, string? receipt);

    public void ConsumeSucc(string id) => iap.MsgConsumeSucc(id, null, null);
    public void ConsumeFail(string id) => iap.MsgConsumeFail(id, null);
    public void InitFinished() => iap.MsgInitSucc();
    public void InitFail(string message) => iap.MsgInitFail(message);

    public void SimPurchase(string productID) => Arm(ref purchase, purchaseSeconds, () => PurchaseSucc(productID, null, null));
    public void SimConsume(string productID) => Arm(ref consume, consumeSeconds, () => ConsumeSucc(productID));

    /// <summary>A later bridge takes the receiver over.</summary>
    protected static T Bind<T>(KestIAPBase iap, string name) where T : StoreReceiver
    {
        var receiver = Phone.Receiver<T>(name);
        receiver.iap = iap;
        return receiver;
    }

    private void Arm(ref Routine? timer, float seconds, Action report)
    {
        // A second simulated purchase within the wait replaces the first, which then doesn't
        // report; purchase and consume have separate timers.
        StopRoutine(timer);
        timer = StartRoutine(After(seconds, report));
    }

    private static IEnumerator<Wait> After(float seconds, Action report)
    {
        yield return Wait.RealSeconds(seconds);
        report();
    }
}
