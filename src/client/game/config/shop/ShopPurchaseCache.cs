namespace Game;

/// <summary>The purchases in a store that are not settled yet; they are saved, so that a restart loses no order.</summary>
public class ShopPurchaseCache
{
    public const string filename = "ShopPurchaseCache";

    [Entries(nameof(ShopPurchaseCacheItem))] public List<ShopPurchaseCacheItem> items = [];

    /// <summary>The saved purchases, the earliest first.</summary>
    public static ShopPurchaseCache Load()
    {
        if (!KestXmlSavingFile.Exists(filename))
        {
            KestLog.Info($"[{filename}] no cache file");
            return new();
        }
        if (KestXmlSavingFile.LoadData<ShopPurchaseCache>(filename) is not { } cache) return new();
        cache.items = [.. cache.items.OrderBy(item => item.time)];
        var lines = string.Concat(cache.items.Select((item, place) => $"\n{place + 1}. {item.DebugMsg()} ;"));
        KestLog.Info($"[{filename}] record count in file = {cache.items.Count}{lines}");
        return cache;
    }

    public void Save() => KestXmlSavingFile.SaveData(this, filename);

    /// <summary>Doesn't save.</summary>
    public void Add(string shopName, string productId, string orderId) => items.Add(new(shopName, productId, orderId));

    /// <summary>Takes out the first purchase of a product; doesn't save.</summary>
    public bool TryRestore(string productId, out string shopName, out string orderId)
    {
        var found = items.Find(item => item.productId == productId);
        (shopName, orderId) = (found?.shopName ?? "", found?.orderId ?? "");
        return found is not null && items.Remove(found);
    }

    /// <summary>Drops the latest purchase in a shop, and saves.</summary>
    public void RemoveLast(string shopName)
    {
        if (items.FindLast(item => item.shopName == shopName) is not { } last) return;
        items.Remove(last);
        Save();
    }
}

/// <summary>One purchase in a store.</summary>
public class ShopPurchaseCacheItem(string shopName, string productId, string orderId)
{
    public string productId = productId, shopName = shopName, orderId = orderId;
    public DateTime time = DateTime.Now;

    public ShopPurchaseCacheItem() : this("", "", "") { }

    public string DebugMsg() => $"productId={productId},shopName={shopName},orderId={orderId},time={KestDateTime.DateTimeToString(time)}";
}
