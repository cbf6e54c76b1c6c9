/*
 * Gives a number of one named item to QXWorldData.items; rollback takes the same number out as a
 * cost.
 */
namespace Game;

/// <summary>A number of items.</summary>
public class RewardPlayerItem : RewardBase
{
    public RewardPlayerItem() { }
    public RewardPlayerItem(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.PlayerItem;

    public RewardPlayerItem Init(string name, int count, int quality = -1)
    {
        Set(name, count, GoodsRules.ItemQuality(name, quality), GoodsIcons.Item(name));
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.items.AS_Add(new PlayerItemChange(name, amount), req);
    /// <summary>
    /// Spent into a Json that is dropped, so the request of the grant doesn't record it.
    /// </summary>
    public override void ASRollback() => QXWorldData.items.AS_Cost(new PlayerItemChange(name, amount), new Json());
}
