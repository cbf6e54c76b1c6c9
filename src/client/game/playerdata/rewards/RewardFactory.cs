/*
 * Turns table entries, amount changes, chest items, drops and server JSON into IReward objects.
 * Each source has a public Create method that switches on the kind and hands the harder ones,
 * mainly parts, blueprints and collections, to private helpers shared between the sources. Refuse
 * logs a reason and gives null, so it can stand as an arm of any of these switches. CreateForDrop
 * and CreateFromJson also run inside Guarded, which turns exceptions into such a refusal; the
 * other entry points let exceptions through. Callers must be ready for null from the methods that
 * make a single reward.
 */
namespace Game;

/// <summary>Makes rewards from what describes them. What describes none gives null and a line in the log.</summary>
public static class RewardFactory
{
    /// <summary>
    /// Shared by Guarded and the refusals inside Read and ReadPart, so both sorts of failure start
    /// alike in the log.
    /// </summary>
    private const string jsonFailure = "IReward.CreateFromJson Fail: ";
    /// <summary>
    /// Handed to RandomValue for money, where the other chest entries pass 0.
    /// </summary>
    private const int moneyStep = 100;
    private const int mostEarlyBlueprints = 100;

    /// <summary>How often a chest draws again, at other content levels, when it finds no part of the wanted kind.</summary>
    private const int furtherPartDraws = 10;

    /// <summary>Makes the reward of an entry of a table.</summary>
    /// <param name="x">With <paramref name="y"/>, what its amount grows by; when both are below 0 the amount is drawn.</param>
    /// <param name="bindTarget">What an entry means that stands for the collection of something.</param>
    public static IReward? Create(InfoReward info, int x = -1, int y = -1, object? bindTarget = null)
    {
        // One of the two being 0 or more is enough for GetAmount: x = 2 with y = -1 still grows
        // the amount, and GetAmount has to cope with the -1.
        var amount = x < 0 && y < 0 ? info.RandomValue(0) : info.GetAmount(x, y);
        // Not each arm uses the amount from above. Top-up points, permissions and renown take
        // info.amount as configured, and pass points draw their own, so x and y don't change
        // these. bindTarget matters to collections alone.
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

    /// <summary>
    /// With x and y left at -1, the amount of a quest reward is drawn.
    /// </summary>
    public static IReward? CreateFromQuest(InfoReward info) => Create(info);

    /// <summary>
    /// The list is copied into an array first, so a null list throws here, whereas CreateByArray
    /// takes a null array as empty.
    /// </summary>
    public static RewardList CreateByBaseList(List<InfoReward> infos, int x = -1, int y = -1, object? bindTarget = null) =>
        CreateByArray([.. infos], x, y, bindTarget);

    /// <summary>
    /// Entries that give null are dropped by OfType. The result can be shorter than infos, so don't
    /// match the two by index.
    /// </summary>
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

    /// <summary>
    /// The Data arm with its condition must stand before the plain one, which catches entries that
    /// lack their data. UserData is refused for table entries although ReadPart accepts it from
    /// JSON. Any mode not named here makes a special part from the name.
    /// </summary>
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

    /// <summary>
    /// The operation is used for the log line alone, to tell table entries from JSON.
    /// </summary>
    private static IReward? CreateTemplatePart(string template, string operation) => template == ""
        ? Refuse($"RewardFactory.{operation}: part采用Template类型但未配置partTemplate")
        : new RewardPart().Init_Template(template);

    /// <summary>Makes the reward of the item that was drawn from a chest.</summary>
    public static IReward? CreateFromChest(ConfigChestItem item, int cLevel)
    {
        // A pool wins over the type, which is then not even parsed.
        if (item.extraPool is { } pool) return CreateFromPool(pool);
        // Split makes at most two pieces, so a name may contain dots: "PlayerItem.A.B" gives the
        // name "A.B". The list patterns also check the number of pieces: "Blueprint.X" or a bare
        // "PlayerItem" fits no arm and is refused as unknown.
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
        // The share for the player's level comes on top of the drawn amount: an addition of 20 at
        // level 3 adds 60.
        var forLevel = Numbers.Truncate(item.addition * QXWorldData.playerBase.level);
        return new RewardAccount().InitMoney(item.quality, item.RandomValue(moneyStep) + forLevel);
    }

    private static IReward? CreateFromPool(ConfigChestPool pool)
    {
        // This check has to come first, because the draws below need at least one reward to choose
        // from.
        if (pool.rewards.Length == 0) return Refuse("RewardFactory.CreateFromChest extraPool.rewards not found.");
        // Leaving out all weights is allowed; the index is then drawn straight from the length.
        if (pool.weights.Length == 0) return Create(pool.rewards[KestRandom.RangeInt(0, pool.rewards.Length)]);
        // Zip stops at the shorter array. With 3 rewards and 2 weights the third reward could
        // never be drawn, and nobody would be told.
        if (pool.weights.Length != pool.rewards.Length)
            return Refuse("RewardFactory.CreateFromChest extraPool.weights.Length != infoRewards.Length.");
        // A weight is read from "prob", with 1 as the fallback.
        var drawn = WeightedDraw.From(pool.rewards.Zip(pool.weights, (reward, weight) => (reward, weight.GetFloat("prob", 1))));
        // A draw without a result gives null and, unlike the refusals above, no log line. The
        // drawn entry goes through Create without x and y, so its own amount is drawn in turn.
        return drawn is null ? null : Create(drawn);
    }

    /// <summary>A beginner gets a part instead, and then for a while only a few common blueprints.</summary>
    private static IReward? CreateChestBlueprints(ConfigChestItem item, int cLevel)
    {
        // This comes before the count is drawn, as the item's amount and rarity play no part while
        // a part is given instead.
        if (!RandomGetUserLimitTypeChecker.Check(RandomGetUserLimitType.TutorialL1))
            return CreateDrawnPart(PartRandom.Pick(PartQuality.Superior1, cLevel), item.quality, cLevel);
        var amount = BlueprintCount(item.RandomValue(0), item.quality, cLevel);
        if (RandomGetUserLimitTypeChecker.Check(RandomGetUserLimitType.TutorialL2))
            return new RewardBlueprint().InitRandom(item.rarity, amount, item.quality);
        // Both caps just lower: a quality below Epic3 stays, an amount of 250 becomes 100 and one
        // of 30 stays 30. The item's rarity is replaced by Normal.
        var earlyQuality = Math.Min(item.quality, PartQuality.Epic3);
        return new RewardBlueprint().InitRandom(UnitRarity.Normal, Math.Min(amount, mostEarlyBlueprints), earlyQuality);
    }

    private static RewardPart? CreateChestPart(ConfigChestItem item, int cLevel)
    {
        // No wanted type means a single pick over all types, without the further draws below. It
        // must return before the split, which would turn the empty text into WeaponHeavy.
        if (item.partRType == "") return CreateDrawnPart(PartRandom.Pick(item.quality, cLevel), item.quality, cLevel);
        // An empty piece stands for WeaponHeavy, so a text that ends in "|" adds that type to the
        // ones named.
        PartRType[] types =
            [.. item.partRType.Split('|').Select(name => name == "" ? PartRType.WeaponHeavy : Enums.Parse<PartRType>(name))];
        // One type is settled here and kept for all further picks.
        var type = ConfigPartRandom.RandomGet_RType(item.quality, types);
        var part = PartRandom.Pick(item.quality, type, cLevel);
        // With the pick above this makes at most 11 tries, so a type that has no parts can't loop
        // forever.
        for (var i = 0; part is null && i < furtherPartDraws; i++)
        {
            // The parameter is overwritten on purpose of the last line: the part must be made with
            // the level at which its name was found.
            cLevel = ConfigCLevel.GetRandom_Shop();
            part = PartRandom.Pick(item.quality, type, cLevel);
        }
        // If all tries failed, part is still null, and the quality decides in CreateDrawnPart
        // between null and a part without a name.
        return CreateDrawnPart(part, item.quality, cLevel);
    }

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

    /// <summary>
    /// An amount of 0 or less means that none was given, and the count is drawn by quality and
    /// content level.
    /// </summary>
    private static int BlueprintCount(int amount, int quality, int cLevel) =>
        amount >= 1 ? amount : ConfigBlueprintRandom.RandomGet_RewardCount(quality, cLevel);

    /// <summary>
    /// subclass and cLevel matter to wildcard names alone; a plain name is taken as the collection
    /// itself.
    /// </summary>
    private static IReward? CreateCollection(string name, string subclass, int amount, int cLevel) =>
        InfoPlayerCollection.IsWildcardKind(name)
            ? ConfigPlayerCollectionRandom.CreateRandom(name, subclass, amount, cLevel)
            : new RewardPlayerCollection(name, amount);

    /// <summary>When no name was drawn, a part of a rolled quality draws again later; a special one would be no part at all.</summary>
    private static RewardPart? CreateDrawnPart(string? name, int quality, int cLevel) =>
        name is null && quality >= PartQuality.Rare5 ? null : new RewardPart().Init_Random(quality, name, cLevel);

    /// <summary>
    /// The reading happens inside the lambda, so that what it throws is caught by Guarded.
    /// </summary>
    public static IReward? CreateFromJson(Json json) => Guarded(jsonFailure, () => Read(json));

    private static IReward? Read(Json json)
    {
        var clazz = Enums.Parse<RewardClazz>(json.Text("c"));
        var quality = KestJSONObjectReader.ReadInt(json, "q");
        // The range is checked for all kinds, even those that don't use the quality. -1 and 0
        // pass, -2 is refused.
        if (quality is < -1 or > PartQuality.ImmortalSet11) return Refuse($"{jsonFailure}invalid quality: {json}");
        // Renown, permissions and custom units are made from their name alone, without "a". A kind
        // that has no arm, such as Inventory, gives null without a log line.
        return clazz switch
        {
            RewardClazz.Account => new RewardAccount(json.Text("n"), json.Int("a"), quality),
            RewardClazz.Blueprint => new RewardBlueprint(json.Text("n"), json.Int("a"), quality),
            RewardClazz.PlayerItem => new RewardPlayerItem(json.Text("n"), json.Int("a")),
            RewardClazz.PlayerCollection => new RewardPlayerCollection(json.Text("n"), json.Int("a")),
            RewardClazz.TopUpPoint => new RewardTopUpPoint(json.Int("a")),
            RewardClazz.PlayerRenown => new RewardPlayerRenown(json.Text("n")),
            RewardClazz.PlayerPermission => new RewardPlayerPermission(json.Text("n")),
            RewardClazz.PlayerBaseExp => new RewardPlayerBaseExp(json.Int("a")),
            RewardClazz.PassPoint => new RewardPassPoint(json.Int("a")),
            RewardClazz.CustomUnit => new RewardCustomUnit(json.Text("n")),
            RewardClazz.Part => ReadPart(json, quality),
            _ => null,
        };
    }

    private static IReward? ReadPart(Json json, int quality)
    {
        var mode = KestJSONObjectReader.ReadEnum(json, "pm", RewardPartMode._Error);
        // This only warns; the switch below then falls to its last arm and makes a special part by
        // name.
        if (mode == RewardPartMode._Error) KestLog.Warning($"{jsonFailure}pm(partMode) is invali and use special:{json}");
        var star = KestJSONObjectReader.ReadInt(json, "ps");
        // "pc" is the content level and goes on as -1 when it is missing. Data needs its "pd"
        // node, and the arm that has it must come before the one that refuses.
        return mode switch
        {
            RewardPartMode.Random or RewardPartMode.UserData =>
                new RewardPart().Init_Random(quality, json.Text("n"), KestJSONObjectReader.ReadInt(json, "pc", -1), star: star),
            RewardPartMode.Data when json["pd"] is { } data => new RewardPart().Init_Data(new InfoPartData(data)),
            RewardPartMode.Data => Refuse($"{jsonFailure}pm==Data but data missing: {json}"),
            RewardPartMode.Template => CreateTemplatePart(KestJSONObjectReader.ReadStr(json, "pt"), nameof(CreateFromJson)),
            _ => new RewardPart().Init_Special(json.Text("n"), star),
        };
    }

    /// <summary>Turns whatever goes wrong into a line of the log.</summary>
    private static IReward? Guarded(string failure, Func<IReward?> create)
    {
        try
        {
            // create must be called within the try; a lazy result that failed after this return
            // would escape the catch.
            return create();
        }
        catch (Exception error)
        {
            return Refuse($"{failure}{error.Message}\n{error.StackTrace}");
        }
    }

    /// <summary>
    /// The null has the type IReward?, which lets callers log and return in one expression.
    /// </summary>
    private static IReward? Refuse(string reason)
    {
        EngineLog.Error(reason);
        return null;
    }
}
