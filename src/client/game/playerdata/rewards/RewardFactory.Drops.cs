namespace Game;

/// <content>What ships leave behind.</content>
public static partial class RewardFactory
{
    /// <param name="subclass">Of blueprints their rarity, of collections the group to draw from; empty for any.</param>
    public static IReward? CreateForDrop(RewardClazz clazz, string name, int amount, int quality, int cLevel, string subclass) =>
        Guarded("RewardFactory.CreateForDrop Fail: ", () => clazz switch
        {
            RewardClazz.Account => new RewardAccount(name, amount, quality),
            RewardClazz.Blueprint => new RewardBlueprint().InitRandom(
                subclass == "" ? UnitRarity._All : Enums.Parse<UnitRarity>(subclass), BlueprintCount(amount, quality, cLevel), quality),
            RewardClazz.PlayerItem => new RewardPlayerItem(name, amount, quality),
            RewardClazz.PlayerCollection => CreateCollection(name, subclass, amount, cLevel),
            RewardClazz.Part when name == "" => CreateDrawnPart(PartRandom.Pick(quality, cLevel), quality, cLevel),
            RewardClazz.Part => new RewardPart().Init_Special(name),
            _ => Refuse($"RewardFactory.CreateForDrop 不支持clazz{clazz}"),
        });

    private static int BlueprintCount(int amount, int quality, int cLevel) =>
        amount >= 1 ? amount : ConfigBlueprintRandom.RandomGet_RewardCount(quality, cLevel);

    private static IReward? CreateCollection(string name, string subclass, int amount, int cLevel) =>
        InfoPlayerCollection.IsWildcardKind(name)
            ? ConfigPlayerCollectionRandom.CreateRandom(name, subclass, amount, cLevel)
            : new RewardPlayerCollection(name, amount);

    /// <summary>When no name was drawn, a part of a rolled quality draws again later; a special one would be no part at all.</summary>
    private static RewardPart? CreateDrawnPart(string? name, int quality, int cLevel) =>
        name is null && quality >= PartQuality.Rare5 ? null : new RewardPart().Init_Random(quality, name, cLevel);
}
