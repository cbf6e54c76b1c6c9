namespace Game;

/// <summary>What a channel tells about one product that is sold for money.</summary>
public class KestIAPProductMeta
{
    public string id = "";
    public string title = "";
    public string description = "";
    public string isoCurrencyCode = "";
    public decimal price;

    /// <summary>The price as the player sees it.</summary>
    public string priceString = "";

    /// <summary>The id by which the payment service knows the product.</summary>
    public string payProductId = "";
}
