namespace Game;

/// <summary>Makes rewards from what describes them. What describes none gives null and a line in the log.</summary>
public static partial class RewardFactory
{
    /// <summary>Makes the reward of an entry of a table.</summary>
    /// <param name="x">With <paramref name="y"/>, what its amount grows by; when both are below 0 the amount is drawn.</param>
    /// <param name="bindTarget">What an entry means that stands for the collection of something.</param>
    public static IReward? Create(InfoReward info, int x = -1, int y = -1, object? bindTarget = null)
    {
        var amount = x < 0 && y < 0 ? info.RandomValue(0) : info.GetAmount(x, y);
        return info.clazz switch
        {
            RewardClazz.Account => new RewardAccount(info.name, amount, info.quality),
            RewardClazz.Blueprint => new RewardBlueprint(info.name, amount, info.quality),
            RewardClazz.PlayerItem => new RewardPlayerItem(info.name, amount, info.quality),
            RewardClazz.PlayerCollection => new RewardPlayerCollection().InitBind(info.name, amount, bindTarget),
            RewardClazz.PlayerBaseExp => new RewardPlayerBaseExp(amount),
            RewardClazz.TopUpPoint => new RewardTopUpPoint(info.amount, info.quality),
            RewardClazz.PlayerPermission => new RewardPlayerPermission(info.name, info.amount),
            RewardClazz.PlayerRenown => new RewardPlayerRenown(info.name, info.amount),
            RewardClazz.PassPoint => new RewardPassPoint(info.RandomValue(0)),
            RewardClazz.CustomUnit => new RewardCustomUnit(info.name),
            RewardClazz.Part => CreatePart(info),
            _ => Refuse($"RewardFactory: unknown info type: {info.clazz}:{info.name}"),
        };
    }

    public static IReward? CreateFromQuest(InfoReward info) => Create(info);

    public static RewardList CreateByBaseList(List<InfoReward> infos, int x = -1, int y = -1, object? bindTarget = null) =>
        CreateByArray([.. infos], x, y, bindTarget);

    public static RewardList CreateByArray(InfoReward[]? infos, int x = -1, int y = -1, object? bindTarget = null) =>
        [.. (infos ?? []).Select(info => Create(info, x, y, bindTarget)).OfType<IReward>()];

    /// <summary>Null, without a word, for collections and points.</summary>
    public static IReward? CreateFromAmountChange(AmountChange change) => change.clazz switch
    {
        AmountClazz.Account => new RewardAccount(change.name, change.amount),
        AmountClazz.Blueprint => new RewardBlueprint(change.name, change.amount),
        AmountClazz.PlayerItem => new RewardPlayerItem(change.name, change.amount),
        _ => null,
    };

    private static IReward? CreatePart(InfoReward info) => info.partMode switch
    {
        RewardPartMode.Random =>
            new RewardPart().Init_Random(info.quality, info.name, ConfigCLevel.GetRandom_HighReward(), info.partRType, info.partStar),
        RewardPartMode.Data when info.partData is { } data => new RewardPart().Init_Data(data),
        RewardPartMode.Data => Refuse("RewardFactory.CreateFromQuest: part采用Data类型但未配置PartData"),
        RewardPartMode.Template => CreateTemplatePart(info.partTemplate, nameof(CreateFromQuest)),
        RewardPartMode.UserData => Refuse($"IReward.Create 暂不支持除了Special外的其他模式:{info.partMode}"),
        _ => new RewardPart().Init_Special(info.name, info.partStar),
    };

    private static IReward? CreateTemplatePart(string template, string operation) => template == ""
        ? Refuse($"RewardFactory.{operation}: part采用Template类型但未配置partTemplate")
        : new RewardPart().Init_Template(template);

    /// <summary>Turns whatever goes wrong into a line of the log.</summary>
    private static IReward? Guarded(string failure, Func<IReward?> create)
    {
        try
        {
            return create();
        }
        catch (Exception error)
        {
            return Refuse($"{failure}{error.Message}\n{error.StackTrace}");
        }
    }

    private static IReward? Refuse(string reason)
    {
        EngineLog.Error(reason);
        return null;
    }
}
