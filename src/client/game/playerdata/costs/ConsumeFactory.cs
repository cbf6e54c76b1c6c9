namespace Game;

/// <summary>Makes costs from the entries of tables and servers. An entry that describes none gives null and a line in the log.</summary>
public static class ConsumeFactory
{
    /// <param name="x">With <paramref name="y"/>, what the amount grows by; mostly stars or a level.</param>
    /// <param name="bindTarget">What is paid for: a part, or the name of a unit.</param>
    /// <param name="consumeLock">Shared by the costs of one action.</param>
    public static IConsume? Create(InfoConsume info, int x = 0, int y = 0, object? bindTarget = null, ConsumeLock? consumeLock = null)
    {
        var amount = info.GetAmount(x, y);
        return info.clazz switch
        {
            RewardClazz.Account => new ConsumeAccount(info.name, amount, info.quality),
            RewardClazz.PlayerItem => new ConsumePlayerItem(info.name, amount, info.quality),
            RewardClazz.PlayerCollection => new ConsumePlayerCollection().InitBind(info.name, amount, bindTarget),
            RewardClazz.PlayerPermission => new ConsumePlayerPermission(info.name, amount),
            RewardClazz.Blueprint => new ConsumeBlueprint(info.name, amount, info.quality, bindTarget as string),
            RewardClazz.Part when bindTarget is null or DataPart => new ConsumePart().Init(info, bindTarget as DataPart, consumeLock),
            RewardClazz.Part => Refuse($"ConsumeFactory: the cost of a part can't be bound to {bindTarget}"),
            RewardClazz.PlayerRenown => Refuse("RewardFactory: PlayerRenown todo"),
            _ => Refuse($"RewardFactory: unknown info type: {info.clazz}:{info.name}"),
        };
    }

    public static ConsumeList Create(List<InfoConsume> infos, int x = 0, int y = 0, object? bindTarget = null,
        ConsumeLock? consumeLock = null) =>
        CreateByArray([.. infos], x, y, bindTarget, consumeLock);

    public static ConsumeList CreateByBaseList(
        List<InfoConsume> infos, int x, int y, object? bindTarget, ConsumeLock? consumeLock, Func<InfoConsume, bool>? conditionFilter) =>
        CreateByArray([.. infos], x, y, bindTarget, consumeLock, conditionFilter);

    /// <summary>Leaves out the entries that the filter rejects, and those that cost nothing.</summary>
    public static ConsumeList CreateByArray(
        InfoConsume[]? infos, int x = 0, int y = 0, object? bindTarget = null, ConsumeLock? consumeLock = null,
        Func<InfoConsume, bool>? conditionFilter = null)
    {
        ConsumeList costs = [];
        foreach (var info in infos ?? [])
        {
            if (conditionFilter?.Invoke(info) == false || Create(info, x, y, bindTarget, consumeLock) is not { } cost) continue;
            if (cost.amount >= 1) costs.Add(cost);
            else KestLog.Info2("ConsumeList.Create: a reward's amount <= 0, skip it. maybe it's a configure error");
        }
        return costs;
    }

    private static IConsume? Refuse(string reason)
    {
        EngineLog.Error(reason);
        return null;
    }
}
