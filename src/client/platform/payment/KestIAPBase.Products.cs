using System.Text.RegularExpressions;

namespace Game;

/// <content>Prices, and the ids by which game and store know a product; a channel has a product list, or lists beside the items.</content>
public partial class KestIAPBase
{
    private List<KestIAPProductMeta> products => chlCfg.iapProducts;
    private string[] itemsMapping => Parameter(nameof(itemsMapping)) is { Length: > 0 } joined ? joined.Split(',') : [];

    public string MapGameToPay(string gameId) => products.Count > 0
        ? products.Find(product => product.id == gameId)?.payProductId ?? gameId
        : itemsMapping.ElementAtOrDefault(items.IndexOf(gameId)) ?? gameId;

    public string MapPayToGame(string channelId) => products.Count > 0
        ? products.Find(product => product.payProductId == channelId)?.id ?? channelId
        : items.ElementAtOrDefault(itemsMapping.IndexOf(channelId)) ?? channelId;

    public virtual float GetProductPrice(string id) => products.Count > 0
        ? (float)(GetProductMeta(id)?.price ?? 0)
        : chlCfg.itemsPrice?.ElementAtOrDefault(items.IndexOf(id)) ?? 0;

    /// <summary>A listed id may be a pattern for several products; one that is listed as it is goes before all patterns.</summary>
    public virtual KestIAPProductMeta? GetProductMeta(string productId)
    {
        var listed = products.Find(product => product.id == productId) ?? products.Find(product => Matches(productId, product.id));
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
            return id.Contains(pattern);
        }
    }
}
