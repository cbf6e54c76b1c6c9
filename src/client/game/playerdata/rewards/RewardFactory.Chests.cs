/*
 * Turns an item drawn from a chest into a reward. CreateFromChest tries the item's extra pool
 * first and otherwise goes by its type text, handing blueprints, parts and money to methods of
 * their own. Those lean on the shared helpers of the factory: Create for table entries,
 * CreateDrawnPart for parts, and Refuse, which logs and gives null. Nothing here catches
 * exceptions, so a failing parse reaches the caller.
 */
namespace Game;

/// <content>What chests hold.</content>
public static partial class RewardFactory
{
    private const int moneyStep = 100;
    private const int furtherPartDraws = 10;
    private const int mostEarlyBlueprints = 100;

    /// <summary>Makes the reward of the item that was drawn from a chest.</summary>
    public static IReward? CreateFromChest(ConfigChestItem item, int cLevel)
    {
        // A pool wins over the type, which then isn't looked at.
        if (item.extraPool is { } pool) return CreateFromPool(pool);
        // The limit of 2 keeps later dots in the name: "PlayerItem.A.B" gives "PlayerItem" and
        // "A.B". The number of pieces must match too, so a bare "PlayerItem" is refused.
        return item.type.Split('.', 2) switch
        {
            ["Blueprint"] => CreateChestBlueprints(item, cLevel),
            ["Part"] => CreateChestPart(item, cLevel),
            ["PlayerCollection", var kind] => CreateCollection(kind, item.subclass, item.RandomValue(0), 0),
            ["PlayerItem", var name] => new RewardPlayerItem(name, item.RandomValue(0)),
            ["Money"] or ["Account", "Money"] => CreateChestMoney(item),
            ["Bill"] or ["Account", "Bill"] => new RewardAccount(AccountType.Bill, item.RandomValue(0), item.quality),
            ["Reward"] when item.reward is { } reward => Create(reward),
            ["Reward"] => Refuse($"RewardFactory: use Reward but no Reward-Node found: {item.type}"),
            ["PlayerRenown", var name] => new RewardPlayerRenown(name, item.RandomValue(0)),
            _ => Refuse($"RewardFactory: unknown chest type: {item.type}"),
        };
    }

    private static RewardAccount CreateChestMoney(ConfigChestItem item)
    {
        var forLevel = Numbers.Truncate(item.addition * QXWorldData.playerBase.level);
        return new RewardAccount().InitMoney(item.quality, item.RandomValue(moneyStep) + forLevel);
    }

    private static IReward? CreateFromPool(ConfigChestPool pool)
    {
        if (pool.rewards.Length == 0) return Refuse("RewardFactory.CreateFromChest extraPool.rewards not found.");
        if (pool.weights.Length == 0) return Create(pool.rewards[KestRandom.RangeInt(0, pool.rewards.Length)]);
        // Zip would stop at the shorter array and silently leave rewards out of the draw.
        if (pool.weights.Length != pool.rewards.Length)
            return Refuse("RewardFactory.CreateFromChest extraPool.weights.Length != infoRewards.Length.");
        var drawn = WeightedDraw.From(pool.rewards.Zip(pool.weights, (reward, weight) => (reward, weight.GetFloat("prob", 1))));
        return drawn is null ? null : Create(drawn);
    }

    /// <summary>A beginner gets a part instead, and then for a while only a few common blueprints.</summary>
    private static IReward? CreateChestBlueprints(ConfigChestItem item, int cLevel)
    {
        if (!RandomGetUserLimitTypeChecker.Check(RandomGetUserLimitType.TutorialL1))
            return CreateDrawnPart(PartRandom.Pick(PartQuality.Superior1, cLevel), item.quality, cLevel);
        var amount = BlueprintCount(item.RandomValue(0), item.quality, cLevel);
        if (RandomGetUserLimitTypeChecker.Check(RandomGetUserLimitType.TutorialL2))
            return new RewardBlueprint().InitRandom(item.rarity, amount, item.quality);
        // Until the second check passes, quality is capped at Epic3 and the amount at 100, so 250
        // becomes 100 and 30 stays 30.
        var earlyQuality = Math.Min(item.quality, PartQuality.Epic3);
        return new RewardBlueprint().InitRandom(UnitRarity.Normal, Math.Min(amount, mostEarlyBlueprints), earlyQuality);
    }

    private static RewardPart? CreateChestPart(ConfigChestItem item, int cLevel)
    {
        if (item.partRType == "") return CreateDrawnPart(PartRandom.Pick(item.quality, cLevel), item.quality, cLevel);
        PartRType[] types =
            [.. item.partRType.Split('|').Select(name => name == "" ? PartRType.WeaponHeavy : Enums.Parse<PartRType>(name))];
        var type = ConfigPartRandom.RandomGet_RType(item.quality, types);
        var part = PartRandom.Pick(item.quality, type, cLevel);
        // The type stays as drawn and just the content level changes, which makes at most 11 picks
        // with the one above.
        for (var i = 0; part is null && i < furtherPartDraws; i++)
        {
            cLevel = ConfigCLevel.GetRandom_Shop();
            part = PartRandom.Pick(item.quality, type, cLevel);
        }
        // cLevel is by now the level of the last pick, so name and level belong together.
        return CreateDrawnPart(part, item.quality, cLevel);
    }
}
