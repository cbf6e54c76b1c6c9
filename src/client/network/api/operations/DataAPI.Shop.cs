namespace Game;

/// <content>What the scripts of shop and hold trade.</content>
public static partial class DataAPI
{
    public static KestRequest? Shop_Buy(InfoShopProduct product, List<IReward> rewards) => Queue("shop.buy", body =>
    {
        body.Add("product", product.name);
        return product.gameCost!.AS_Cost(body) && Grant(rewards, body);
    }, Refusal.NoRequest);

    /// <param name="chest">Named like the item that it costs.</param>
    /// <param name="luck">Has counted these openings; none for a chest without good luck.</param>
    public static KestRequest? Chest_Open(string chest, int count, List<IReward> rewards, DtrlPlayerStateGoodLuckOpenChest? luck) =>
        Queue("chest.open", body =>
        {
            body.Add("chest", chest);
            body.Add("count", count);
            if (!QXWorldData.items.AS_Cost(new PlayerItemChange(chest, count), body)) return false;
            luck?.AS_SetState(body);
            return Grant(rewards, body);
        }, Refusal.NoRequest);
}
