namespace Game;

/// <summary>A number of things to collect.</summary>
public class RewardPlayerCollection : RewardBase
{
    public RewardPlayerCollection() { }
    public RewardPlayerCollection(string name, int count) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerCollection;

    public RewardPlayerCollection Init(string name, int count)
    {
        Set(name, count, InfoPlayerCollection.GetQuality(name), InfoPlayerCollection.GetIcon(name));
        return this;
    }

    /// <summary>Takes a name of a table, which may mean the collection of the target; one that means none changes nothing.</summary>
    public RewardPlayerCollection InitBind(string name, int count, object? bindTarget) =>
        GoodsRules.BindCollection(nameof(RewardPlayerCollection), name, bindTarget) is { } meant ? Init(meant, count) : this;

    public override void AS_ApplyAdd(Json req) => QXWorldData.collections.AS_Add(new PlayerCollectionChange(name, amount), req);
    public override void ASRollback() => QXWorldData.collections.ASRollback_Add(new PlayerCollectionChange(name, amount));
}
