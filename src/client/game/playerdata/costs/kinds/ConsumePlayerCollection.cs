namespace Game;

/// <summary>A number of collected things.</summary>
public class ConsumePlayerCollection : ConsumeBase
{
    public ConsumePlayerCollection() { }
    public ConsumePlayerCollection(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerCollection;

    public ConsumePlayerCollection Init(string name, int count)
    {
        Set(name, count, InfoPlayerCollection.GetQuality(name), InfoPlayerCollection.GetIcon(name));
        return this;
    }

    /// <summary>Takes a name of a table, which may mean the collection of the target; one that means none changes nothing.</summary>
    public ConsumePlayerCollection InitBind(string name, int count, object? bindTarget) =>
        GoodsRules.BindCollection(nameof(ConsumePlayerCollection), name, bindTarget) is { } meant ? Init(meant, count) : this;

    public override bool AS_ApplyCost(Json req, string costType) =>
        QXWorldData.collections.AS_Cost(new PlayerCollectionChange(name, amount), req);

    public override void ASRollback() => QXWorldData.collections.ASRollback_Cost(new PlayerCollectionChange(name, amount));
}
