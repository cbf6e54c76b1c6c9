/*
 * Spends, improves and marks parts and inventory items. Most operations are chains in one queued
 * delegate: the cost is taken first, and the gain follows only if that gave true. Earn and Grant
 * always give true and therefore stand last. Resolving goes through Resolve, which queues without
 * the guard, and the Q10 recast builds and sends its body by hand.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Parts and the inventory.</content>
public static partial class DataAPI
{
    /// <summary>
    /// Passed to parts.AS_Cost to tell it why the parts are leaving.
    /// </summary>
    private const string selling = "Sell", resolving = "Resolve";

    public static KestRequest? Parts_LevelUp(DataPart part, int levelAdd, AccountChange accountCost) =>
        Queue("parts.levelUp", body => account.AS_Cost(accountCost, body) && parts.AS_LevelUp(part, levelAdd, body), Refusal.NoRequest);

    /// <summary>
    /// One accountCost pays for the whole list, so it has to be the sum over all the entries.
    /// </summary>
    public static KestRequest? Parts_LevelUp(List<DataPartList.PartLevelUp> partLevelUps, AccountChange accountCost) =>
        Queue("parts.levelUp", body => account.AS_Cost(accountCost, body) && parts.AS_LevelUp(partLevelUps, body), Refusal.NoRequest);

    /// <summary>
    /// The part is given up before the money is added, so a part that AS_Cost turns down earns
    /// nothing.
    /// </summary>
    public static KestRequest? Parts_Sell(DataPart part, AccountChange accountAdd) =>
        Queue("parts.sell", body => parts.AS_Cost(part, body, selling) && Earn(accountAdd, body), Refusal.ErrorRequest);

    public static KestRequest? Parts_Sell(List<DataPart> sold, AccountChange accountAdd) =>
        Queue("parts.sell", body => parts.AS_Cost(sold, body, selling) && Earn(accountAdd, body), Refusal.NoRequest);

    public static KestRequest? Parts_Resolve(DataPart part, List<IReward> rewards) =>
        Resolve("parts.resolve", body => parts.AS_Cost(part, body, resolving) && Grant(rewards, body));

    public static KestRequest? Parts_Resolve(List<DataPart> resolved, List<IReward> rewards) =>
        Resolve("parts.resolve", body => parts.AS_Cost(resolved, body, resolving) && Grant(rewards, body));

    /// <summary>For a part with stars whose quality was rolled.</summary>
    public static KestRequest? Parts_ResolveStarUpRQ(DataPart part, AccountChange accountCost, IReward? reward) =>
        Resolve("parts.resolveStarUpRQ", body =>
            parts.AS_Cost(part, body, resolving) && account.AS_Cost(accountCost, body) && Grant(reward is null ? [] : [reward], body));

    /// <summary>For a special part with stars; its reward is the server's to grant.</summary>
    public static KestRequest? Parts_ResolveStarUpSQ(DataPart part, AccountChange accountCost, IReward? reward) =>
        Resolve("parts.resolveStarUpSQ", body => parts.AS_Cost(part, body, resolving) && account.AS_Cost(accountCost, body));

    /// <summary>
    /// Raises the part by one star per request, after every consume has been paid; an empty list
    /// counts as paid.
    /// </summary>
    public static KestRequest? Parts_StarUp(DataPart part, ConsumeList consumes) =>
        Queue("parts.starUp", body => Pay(consumes, "StarUpConsume", body) && parts.AS_StarUp(part, 1, body), Refusal.ErrorRequest);

    public static KestRequest? Parts_UserFlagSet(DataPart part, string userFlag) =>
        Queue("parts.userFlagSet", body => parts.AS_UserFlagSet(part, userFlag, body), Refusal.NoRequest);

    public static KestRequest? Inventoris_UserFlagSet(DataInventory item, string userFlag) =>
        Queue("inventories.userFlagSet", body => inventories.AS_UserFlagSet(item, userFlag, body), Refusal.NoRequest);

    /// <param name="recast">The part's record of its new affixes.</param>
    public static KestRequest? ForgeImmortality_Q10Recast(Json recast, bool isUp, List<IReward> rewards, List<IConsume> consumes)
    {
        const string eventName = "parts.q10Recast";
        // Checked before anything is paid or granted, so a client that is not allowed leaves its
        // state unchanged.
        if (!isAllowed) return new KestRequestGameClientLuaError();
        var body = GameClient.GenReqJson();
        body.Add("partAffixRecast", recast);
        body.Add("isUp", isUp);
        // The event name serves as the cost type too. Pay stops at the first consume that gives
        // false, and the rewards below are then not granted.
        if (!Pay(consumes, eventName, body)) return Refuse(Refusal.ErrorRequest);
        Grant(rewards, body);
        // LineUp has the first say; only when it returns null is the same body sent in parallel.
        return LineUp(eventName, body) ?? SendParallel(eventName, body);
    }

    // Parts are resolved whatever state the client is in.
    private static KestRequest? Resolve(string eventName, Func<Json, bool> steps) => QueueUnguarded(eventName, steps, Refusal.ErrorRequest);
}
