/*
 * Pays a cost in items by taking the amount from the player's stock, and gives it back if the
 * payment is rolled back.
 */
namespace Game;

/// <summary>A number of items.</summary>
public class ConsumePlayerItem : ConsumeBase
{
    public ConsumePlayerItem() { }
    public ConsumePlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.PlayerItem;

    public ConsumePlayerItem Init(string name, int count, int quality = -1)
    {
        Set(name, count, GoodsRules.ItemQuality(name, quality), GoodsIcons.Item(name));
        return this;
    }

    public override bool AS_ApplyCost(Json req, string costType) => QXWorldData.items.AS_Cost(new PlayerItemChange(name, amount), req);
    /// <summary>
    /// The refund is an ordinary gain whose record goes into a throwaway Json, so no request
    /// carries it.
    /// </summary>
    public override void ASRollback() => QXWorldData.items.AS_Add(new PlayerItemChange(name, amount), new Json());
}
