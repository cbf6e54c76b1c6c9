/*
 * Walks the game's real tables and makes each reward and cost they list, to find entries that
 * cannot be created or lack a picture or text. The main test sets a language, starts a game,
 * collects goods from the helper methods below and inspects them. Texts that are missing show up
 * as warnings in TestLog, so it checks that log last. The helpers need the started game, since
 * they read the player's lists and add a part to them. A further test compares the shop with the
 * mission drops.
 */
namespace ClientTests.Economy;

/// <summary>Whatever the game's tables give or ask for can be made, and has its picture and texts in both languages.</summary>
[Trait("Category", "GameContent")]
public sealed class EconomyContentTests : IDisposable
{
    /// <summary>
    /// Chest items are made at this content level.
    /// </summary>
    private const int highestCLevel = 100;

    /// <summary>
    /// The language is static and outlives the test, so it goes back to English for the tests that
    /// follow.
    /// </summary>
    public void Dispose() => TestGame.language = Language.English;

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.ChineseSimplified)]
    public void EveryRewardAndCostOfTheTablesCanBeShown(Language language)
    {
        TestGame.language = language;
        TestGame.Start();
        // With fewer missions passed, chests replace blueprints with parts or lower their quality,
        // and the entries themselves would go unchecked.
        Samples.PassMissions(5);
        Mistakes.AssertNone(Unlisted());
        // Spreading runs the lazy queries at this point, so all goods are made under the chosen
        // language. Null entries are kept for the loop to report.
        IGoods?[] all = [.. Drops(), .. ChestItems(), .. Items(), .. Blueprints(), .. Offers(), .. Prices(), .. Bonuses()];
        foreach (var goods in all)
        {
            Assert.NotNull(goods);
            // The factories can fall back to a placeholder picture, so a picture that is not null
            // is no proof on its own.
            Assert.True(goods.image != null && goods.image != GoodsIcons.unknown, $"{goods.clazz} {goods.name} has no picture");
            Assert.True(goods.amount > 0 && goods.longDesc != "" && goods.shortDesc != "", $"{goods.clazz} {goods.name} is empty");
        }
        // Comes last because reading the descriptions in the loop can add warnings too. Distinct
        // keeps a text that many goods share from filling the message.
        Assert.True(TestLog.warnings.Length == 0, string.Join('\n', TestLog.warnings.Distinct()));
    }

    // An old mission would bring in minutes what the medals of two weeks buy.
    [Fact]
    public void NoMissionDropsThePartsThatGoOnSaleAfterAVictory()
    {
        TestGame.Start();
        // Products with parameters are taken as those that go on sale only under a condition.
        var late = Tables.resources.LoadXmlData<InfoShopProductList>("Data/Define/Shop", "Products")!
            .Where(product => product.paramList.Length > 0).SelectMany(product => product.rewardList);
        var parts = late.Where(reward => reward.clazz == RewardClazz.Part).Select(reward => reward.name).ToList();
        // Guards the check below, which would pass for an empty list without having compared
        // anything.
        Assert.NotEmpty(parts);
        Assert.DoesNotContain(parts, part => InfoMissionDrop.GetMission(part).Count > 0);
    }

    /// <summary>What the player's lists lack would get lost whenever he gains it.</summary>
    private static IEnumerable<string> Unlisted() =>
    [
        .. InfoGenericUnitResearch.researchDict.Keys.Where(unit => QXWorldData.units.Get(unit) is null)
            .Select(unit => $"NewRole.json lacks {unit} in genericUnits"),
        .. InfoPlayerRenown.all.Where(kind => QXWorldData.renowns.Get(kind.name) is null)
            .Select(kind => $"NewRole.json lacks {kind.name} in playerRenowns"),
        .. InfoPlayerPermission.all.Where(kind => QXWorldData.permissions.Get(kind.name) is null)
            .Select(kind => $"NewRole.json lacks {kind.name} in playerPermissions"),
    ];

    /// <summary>Each item is drawn at the lowest content level at which it comes.</summary>
    private static IEnumerable<IGoods?> Drops()
    {
        var (lanes, cruise) = (ConfigBattleQXDrop._, ConfigCruiseDrop._);
        ConfigRewardRandom?[] tables =
        [
            lanes.DropRandom, lanes.BossDropRandom, lanes.GoodLuckDropRandom, lanes.FastRewardRandom,
            cruise.DropRandom, cruise.BossDropRandom, cruise.GoodLuckDropRandom,
            cruise.FastRewardRandom, cruise.FastRewardNormalRandom, cruise.FastRewardBossRandom,
        ];
        // Goes around the weights and makes each item directly, so that rare ones are covered as
        // surely as common ones. The level is at least 1 even where neither category nor item asks
        // for one: requirements of 0 and 0 give 1, and 10 and 25 give 25.
        return from category in tables.SelectMany(table => table!.CategoryList)
               from item in category.items
               let cLevel = Math.Max(Math.Max(category.CLevelReq, item.CLevelReq), 1)
               select ConfigRewardRandom._Create(category.category, item.quality, 1, cLevel, item.subclass);
    }

    private static IEnumerable<IGoods?> ChestItems()
    {
        var (chests, old) = (ConfigChestList._.Values, ConfigChestOld._);
        // A chest that uses good luck must name another chest that exists, and its rule a player
        // state that is defined.
        Assert.All(chests.Where(chest => chest.goodLuckUse != ""), chest =>
        {
            Assert.NotNull(ConfigChestList.Get(chest.goodLuckChest));
            Assert.NotNull(InfoPlayerState.Get(ConfigChestList.GetGoodLuck(chest.goodLuckUse)!.playerState));
        });
        ConfigChestItem[] items = [.. chests.SelectMany(chest => chest.items), .. old.MissionPass, .. old.Pirate, .. old.Endless,
            .. old.CruiseGuerrilla];
        // Each item is made once, so where it draws from a pool only the drawn reward is
        // inspected.
        return items.Select(item => RewardFactory.CreateFromChest(item, highestCLevel));
    }

    private static IEnumerable<IGoods?> Items() => InfoPlayerItem.all.Select(item => new RewardPlayerItem(item.name, 1));

    /// <summary>
    /// One blueprint for each unit that can be researched, the same keys that Unlisted looks up in
    /// the player's units.
    /// </summary>
    private static IEnumerable<IGoods?> Blueprints() =>
        InfoGenericUnitResearch.researchDict.Keys.Select(unit => new RewardBlueprint(unit, 1));

    private static IEnumerable<IGoods?> Offers()
    {
        var products = Tables.resources.LoadXmlData<InfoShopProductList>("Data/Define/Shop", "Products")!;
        var recipes = Tables.resources.LoadXmlData<InfoForgeFormulaList>("Data/Define/Shop", "Forge")!;
        // The results are dropped on purpose: the lookup matters for the warnings it can leave in
        // the log, which the test reads at its end.
        foreach (var product in products) KestLocalization.Get(Common.Shop, "Product", product.name);
        foreach (var recipe in recipes) KestLocalization.Get(Common.Shop, "Forge", recipe.name);
        // Covers both sides of a trade: the price and goods of each product, and the ingredients
        // and results of each recipe.
        return
        [
            .. products.Select(product => RewardFactory.CreateFromAmountChange(product.gameCost!)),
            .. Made(products.SelectMany(product => product.rewardList).Concat(recipes.SelectMany(recipe => recipe.rewards))),
            .. recipes.SelectMany(recipe => recipe.consumes).Select(cost => ConsumeFactory.Create(cost)),
        ];
    }

    private static IEnumerable<IGoods?> Prices()
    {
        // Costs of a star can refer to the part they are paid for, so a gun is made to stand as
        // that part.
        var (prices, gun) = (ConfigPartPrice._, Samples.Own("Gun", 1));
        // Kept as lists of costs, because the check below needs to know which cost is the first of
        // its list.
        var stars = prices.StarUp.Concat(prices.StarUpMainFrame).Select(list => list.consumes).ToList();

        // Taking the stars off a part gives back the first of their costs, as items.
        Assert.All(stars, costs => Assert.Equal(RewardClazz.PlayerItem, costs[0].clazz));
        return
        [
            .. Made(prices.Resolve.Concat(prices.ResolveMainFrame).SelectMany(list => list.rewards)),
            .. stars.SelectMany(costs => costs).Select(cost => ConsumeFactory.Create(cost, 0, 0, gun)),
        ];
    }

    private static IEnumerable<IGoods?> Bonuses()
    {
        var renowns = InfoPlayerRenown.all.Select(kind => QXWorldData.renowns.Get(kind.name)!);
        // Renown rewards are lists of lists, hence the second SelectMany before the rewards of the
        // VIP levels are joined on.
        return Made(renowns.SelectMany(renown => renown.commonRewards.Concat(renown.affixRewards)).SelectMany(rewards => rewards)
            .Concat(ConfigPrivilege._.vipLevelRewards.SelectMany(level => level.rewards)));
    }

    /// <summary>
    /// A reward that cannot be made stays in the sequence as null, so that the caller's check fails
    /// instead of missing it.
    /// </summary>
    private static IEnumerable<IGoods?> Made(IEnumerable<InfoReward> entries) => entries.Select(entry => RewardFactory.Create(entry, 0, 0));
}
