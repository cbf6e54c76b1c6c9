/*
 * Sells by calling methods on the phone's activity, whose names come from the channel's parameters
 * or else from defaults such as IAP_Purchase. The calls go through CallStore, which gives an error
 * text or null; null means only that the call went through, and the result of a purchase arrives
 * later through the receiver that base.Init binds. Init has to come first, and Purchase and
 * Restore do nothing until the store's ready message sets iabSetup.
 */
namespace Game;

/// <summary>Sells through methods of the application's window, which the channel may rename; results come through the receiver.</summary>
public sealed class IAPAndroidDefault : KestIAPBase
{
    public override void Init(KestChlCfg cfg, KestIAPInitParams p)
    {
        // Runs on a repeated Init too, so new items and callbacks take effect although the store
        // isn't started twice.
        base.Init(cfg, p);
        if (iabSetup || started) return;
        // Set first, since a store that refuses at once takes it back.
        started = true;
        if (CallStore("initMethod", "IAP_Init", Parameter("publicKey")) is { } error)
        {
            started = false;
            Log($"Init fail: {error}");
        }
        Log("Init OK ");
    }

    public override void Purchase(string productID)
    {
        if (!iabSetup || !items.Contains(productID)) return;
        var error = CallStore("purchaseMethod", "IAP_Purchase", MapGameToPay(productID));
        Log(error is null ? "Purchase OK" : $"Purchase Fail: {error}");
    }

    public override void Consume(string productID)
    {
        var error = CallStore("consumeMethod", "IAP_Consume", MapGameToPay(productID));
        Log(error is null ? "Consume OK" : $"Consume Fail: {error}");
    }

    public override void Restore()
    {
        if (iabSetup && CallStore("restoreMethod", "IAP_Restore") is { } error) Log($"Restore Fail: {error}");
    }

    public override void Free()
    {
        if (!started) return;
        if (CallStore("freeMethod", "IAP_Free") is { } error) Log($"Free fail: {error}");
        else started = iabSetup = false;
    }

    private string? CallStore(string parameter, string usualMethod, params object?[] arguments) =>
        Phone.ErrorOf(Phone.activity, Parameter(parameter, usualMethod), arguments);

    private static void Log(string line) => EngineLog.Info($"IAPAndroidDefault - {line}");
}
