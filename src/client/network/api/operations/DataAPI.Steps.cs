using static Game.QXWorldData;

namespace Game;

/// <content>Steps that operations share. Those that grant always succeed, so that they can end a chain of costs.</content>
public static partial class DataAPI
{
    private static bool Pay(IEnumerable<IConsume> consumes, string costType, Json body) =>
        consumes.All(consume => consume.AS_ApplyCost(body, costType));

    private static bool PayFuel(int fuelCost, Json body) => fuelCost == 0 || playerInfo.AS_FuelCost(fuelCost, body);

    private static bool Earn(AccountChange add, Json body)
    {
        account.AS_Add(add, body);
        return true;
    }

    private static bool Grant(IEnumerable<IReward>? rewards, Json body)
    {
        foreach (var reward in rewards ?? []) reward.AS_ApplyAdd(body);
        return true;
    }
}
