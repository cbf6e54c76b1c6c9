/*
 * Handles results, product ids and prices for the payment bridges, while derived bridges override
 * the steps that talk to a store. A store's message reaches a Msg method, which turns the store's
 * product id into the game's and calls the delegates that Init was given; consumable items may go
 * through Consume first. In simulation mode the receiver's timers play the store, so Purchase and
 * Consume end in the same Msg methods.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <summary>The payment bridge without a store: it knows the products, and all bridges report their results through it.</summary>
public class KestIAPBase : IKestIAP
{
    private const string msgReceiverName = "IAPMsgReceiver";
    private const string simulatedProductId = "com.tarnwick.ferrow.bill1";

    /// <summary>
    /// Empty until Keep runs, so items and callbacks can be read before Init.
    /// </summary>
    private KestIAPInitParams sale = new();
    private KestIAPMsgReceiver? msgReceiver;
    private bool simMode;

    public virtual bool isInitOK => true;
    public virtual bool payWaySelect => false;
    public virtual string platformName => nameof(KestIAPBase);

    /// <summary>The store counts the purchase of a consumable item only after a consume step.</summary>
    public bool hasConsumeAPI { get; set; }

    /// <summary>For a bridge whose store forgets purchases: it keeps those of <see cref="purchased"/> in a file of the device.</summary>
    protected bool useLocalPurchaseFile { get; set; }

    protected string purchaseFilename { get; set; } = "Purchases.PUR";
    protected List<string> purchased { get; } = [];

    protected KestChlCfg chlCfg { get; private set; } = new();
    protected string[] items => sale.items;
    /// <summary>
    /// Tells that a start is under way or done; iabSetup follows once the store answers.
    /// MsgInitFail clears both, which lets a bridge start again.
    /// </summary>
    protected bool started { get; set; }

    /// <summary>The store has said that it is ready.</summary>
    protected bool iabSetup { get; set; }

    /// <summary>From now on every purchase succeeds after a moment.</summary>
    public void SetSimMode() => simMode = true;

    public virtual void Init(KestChlCfg cfg, KestIAPInitParams p)
    {
        // Comes first, so that a message arriving right after the binding finds the new products
        // and callbacks.
        Keep(cfg, p);
        msgReceiver = KestIAPMsgReceiver.FindOrCreate(this, msgReceiverName);
    }

    public virtual void Free() { }
    public virtual void Restore() { }
    public virtual void LoadPurchaseFile() { }
    public virtual void SavePurchaseFile() { }
    public virtual void ShowPayWaySelectPanel(Action<string?>? onSelected) { }

    public virtual void Purchase(string productId)
    {
        if (!simMode) return;
        EngineLog.Info($"KestIAPBase: SimPurchase {productId}");
        msgReceiver.Living()?.SimPurchase(productId.Contains("transid=") ? simulatedProductId : productId);
    }

    public virtual void Consume(string id)
    {
        if (simMode) msgReceiver.Living()?.SimConsume(id);
    }

    public virtual void ConsumeConfirm(string succProductId, string? transactionId, string? receipt) =>
        EngineLog.Info($"KestIAPBase: ConsumeConfirm[null function]: id={succProductId},transactionId={transactionId}");

    public virtual void MsgPurchaseSucc(string payProductId, string? transactionId, string? receipt)
    {
        var gameId = MapPayToGame(payProductId);
        EngineLog.Info($"KestIAP-MsgPurchaseSucc: payProductId={payProductId},gameProductId={gameId},transactionId={transactionId}");
        // A consumable item isn't reported yet: Consume begins the second step, and MsgConsumeSucc
        // or MsgConsumeFail tells the game. The test needs the game's id, because consumeItems is
        // matched against that and not the store's.
        if (hasConsumeAPI && sale.consumeItems.Contains(gameId)) Consume(gameId);
        else sale.onPurchaseSucc?.Invoke(gameId, transactionId, receipt);
    }

    public virtual void MsgPurchaseFail(string id, string? errorMsg)
    {
        EngineLog.Info($"KestIAP-MsgPurchaseFail: {id}");
        sale.onPurchaseFail?.Invoke(MapPayToGame(id), errorMsg);
    }

    public virtual void MsgConsumeSucc(string id, string? transactionId, string? receipt)
    {
        EngineLog.Info($"KestIAP-MsgConsumeSucc: {id}");
        sale.onPurchaseSucc?.Invoke(MapPayToGame(id), transactionId, receipt);
    }

    public virtual void MsgConsumeFail(string id, string? errorMsg)
    {
        EngineLog.Info($"KestIAP-MsgConsumeFail: {id}");
        sale.onPurchaseFail?.Invoke(MapPayToGame(id), errorMsg);
    }

    public virtual void MsgInitSucc()
    {
        EngineLog.Info("KestIAP-MsgInitSucc ");
        iabSetup = true;
    }

    public virtual void MsgInitFail(string errorInfo)
    {
        EngineLog.Info($"KestIAP-MsgInitFail: {errorInfo}");
        iabSetup = started = false;
    }

    protected void Keep(KestChlCfg cfg, KestIAPInitParams p)
    {
        chlCfg = cfg;
        sale = p;
    }

    /// <summary>
    /// The fallback replaces only a missing key; a key with an empty text gives that empty text.
    /// </summary>
    protected string Parameter(string name, string otherwise = "") => chlCfg.iapParams.GetValueOrDefault(name, otherwise);

    private List<KestIAPProductMeta> products => chlCfg.iapProducts;
    private string[] itemsMapping => Parameter(nameof(itemsMapping)) is { Length: > 0 } joined ? joined.Split(',') : [];

    /// <summary>
    /// Without a product list, items and itemsMapping are matched by position: with items "gem",
    /// "gold" and the mapping "s1,s2", "gold" has index 1 and becomes "s2". An unknown id has index
    /// -1, finds nothing and comes back unchanged, as does one beyond the end of a shorter mapping.
    /// </summary>
    public string MapGameToPay(string gameId) => products.Count > 0
        ? products.Find(product => product.id == gameId)?.payProductId ?? gameId
        : itemsMapping.ElementAtOrDefault(items.IndexOf(gameId)) ?? gameId;

    /// <summary>
    /// The way back, with the same fallback. Bridges that already report the game's id rely on it:
    /// the id passes unchanged as long as it isn't also the store's id of another product.
    /// </summary>
    public string MapPayToGame(string channelId) => products.Count > 0
        ? products.Find(product => product.payProductId == channelId)?.id ?? channelId
        : items.ElementAtOrDefault(itemsMapping.IndexOf(channelId)) ?? channelId;

    public virtual float GetProductPrice(string id) => products.Count > 0
        ? (float)(GetProductMeta(id)?.price ?? 0)
        : chlCfg.itemsPrice?.ElementAtOrDefault(items.IndexOf(id)) ?? 0;

    /// <summary>A listed id may be a pattern for several products; one that is listed as it is goes before all patterns.</summary>
    public virtual KestIAPProductMeta? GetProductMeta(string productId)
    {
        // The first match in list order wins among patterns. IsMatch isn't tied to the ends of the
        // text, so a listed "gem" also matches "gem_100" unless it is written "^gem$".
        var listed = products.Find(product => product.id == productId) ?? products.Find(product => Matches(productId, product.id));
        // A copy with the id that was asked for, so that the listed entry keeps its pattern.
        return listed is null ? null : new KestIAPProductMeta
        {
            id = productId,
            title = listed.title,
            description = listed.description,
            isoCurrencyCode = listed.isoCurrencyCode,
            price = listed.price,
            priceString = listed.priceString,
        };
    }

    private static bool Matches(string id, string pattern)
    {
        try
        {
            return Regex.IsMatch(id, pattern);
        }
        catch (RegexParseException)
        {
            // A listed id that isn't a valid expression, such as "gem(", is searched for as plain
            // text.
            return id.Contains(pattern);
        }
    }
}
