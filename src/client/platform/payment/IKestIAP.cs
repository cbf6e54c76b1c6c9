namespace Game;

/// <summary>Tells the game of a purchase; true when the game has accepted it.</summary>
public delegate bool IAPResultSuccDelegate(string productId, string? transactionId, string? receipt);

/// <summary>Tells the game that a purchase has failed.</summary>
public delegate void IAPResultFailDelegate(string productId, string? errorMsg);

/// <summary>What a payment bridge is to sell, and where it tells how purchases end.</summary>
public class KestIAPInitParams
{
    public IAPResultSuccDelegate? onPurchaseSucc;
    public IAPResultFailDelegate? onPurchaseFail;
    public string[] items = [];

    /// <summary>The items that can be bought again.</summary>
    public string[] consumeItems = [];
}

/// <summary>The bridge to the store or payment service of a channel.</summary>
public interface IKestIAP : IKestBridge
{
    /// <summary>The player has to choose a way of paying before each purchase.</summary>
    bool payWaySelect { get; }

    string platformName { get; }

    void Init(KestChlCfg cfg, KestIAPInitParams p);
    void Purchase(string productId);
    void Consume(string id);
    void Restore();
    void ConsumeConfirm(string succProductId, string? transactionId, string? receipt);
    float GetProductPrice(string id);
    KestIAPProductMeta? GetProductMeta(string productId);

    /// <summary>The callback gets the chosen way, or null when the player has closed the panel.</summary>
    void ShowPayWaySelectPanel(Action<string?>? onSelected);
}
