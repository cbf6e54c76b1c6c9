namespace Game;

/// <summary>An order that the game server has made, as a purchase id carries it: "way|order|product|payment text".</summary>
internal sealed record UnionOrder(string payWay, string orderId, string gameProductId, string paymentText)
{
    internal const string byCode = "alipay";
    internal const string byApp = "weixin";

    /// <summary>Null for an id of another form.</summary>
    internal static UnionOrder? Read(string purchaseId) =>
        purchaseId.Split('|', 4) is [var way, var order, var product, var text] ? new(way, order, product, text) : null;

    /// <summary>The product of any purchase id; the payment text is signed and belongs in no log.</summary>
    internal static string ProductOf(string purchaseId) => Read(purchaseId)?.gameProductId ?? purchaseId;
}
