/*
 * Checks what the shop and its neighbours offer: products that a server overrides, purchase orders
 * kept over a restart, privileges, and the records and calls that Lua scripts use. Products and
 * records are read from inline XML, and server changes come as Json. The last test runs a whole
 * trade in a script and counts what it wrote to the request body.
 */
using static ClientTests.Economy.Samples;

namespace ClientTests.Economy;

public class OfferTests
{
    /// <summary>
    /// The starting state that the server tests compare with: a price of 9 Money, one reward and
    /// the content "old".
    /// </summary>
    private const string product = """
        <Product name="Crate" quality="3" content="old"><GameCost type="Money" amount="9"/><Reward name="Bill" amount="1"/></Product>
        """;

    public OfferTests() => TestGame.Start();

    [Fact]
    public void AServerChangesWhatItNamesOfAProduct()
    {
        var crate = Xml<InfoShopProduct>(product);
        // Quality -1 and the empty content leave the product's own values in place, while sort is
        // taken over. The price names its currency under type instead of name, and where a reward
        // has both a and amount, the latter wins with 7.
        crate.LoadFromServer(Json.Parse("""
            {"costType": "IAP", "quality": -1, "discount": 0, "content": "", "sort": 2,
             "gameCost": {"clazz": "PlayerItem", "type": "FuelBox"}, "rewards": [{"n": "Money", "a": 5, "amount": 7}]}
            """));
        Assert.Equal((true, true, 3, 70, "old", 2),
            (crate.enable, crate.fromServer, crate.quality, crate.discount, crate.content, crate.sort));
        Assert.Equal(("FuelBox", 7), (crate.gameCost!.name, crate.rewardList.Single().amount));
        Assert.Equal("PurchaseIAPRecordServer", crate.infoPurchaseController!.name);
    }

    /// <summary>
    /// One answer disables the product, one lacks its rewards and one has an unknown price class.
    /// In none of them may the new content, which is readable by itself, get through.
    /// </summary>
    [Theory]
    [InlineData("""{"enable": false, "content": "new", "rewards": []}""")]
    [InlineData("""{"content": "new", "gameCost": {"name": "Bill", "amount": 1}}""")]
    [InlineData("""{"content": "new", "gameCost": {"clazz": "Shells"}, "rewards": []}""")]
    public void AProductThatCannotBeReadIsWithdrawnUnchanged(string json)
    {
        var crate = Xml<InfoShopProduct>(product);
        crate.LoadFromServer(Json.Parse(json));
        Assert.Equal((false, false, "old"), (crate.enable, crate.fromServer, crate.content));
        // Price and rewards must be the old ones as well, so a failed load leaves no half-changed
        // product.
        Assert.Equal((9, 1), (crate.gameCost!.amount, crate.rewardList.Length));
        TestLog.TakeErrors();
    }

    [Fact]
    public void OrdersOutlastARestartUntilTheyAreRestored()
    {
        var cache = ShopPurchaseCache.Load();
        foreach (var order in new[] { "1", "2", "3" }) cache.Add("Store", "Crate", order);
        // Takes back order 3, the newest of that store.
        cache.RemoveLast("Store");

        // Loading again stands for the restart, so the orders must come from storage and not from
        // the first object.
        cache = ShopPurchaseCache.Load();
        Assert.True(cache.TryRestore("Crate", out var shop, out var first));
        // The oldest order is handed out first and removed by that, which leaves only 2.
        Assert.Equal(("Store", "1", "2"), (shop, first, cache.items.Single().orderId));
        Assert.False(cache.TryRestore("Barrel", out _, out _));
    }

    [Fact]
    public void PrivilegesAddUpOverContractsAndVipLevels()
    {
        // The level is looked up rather than fixed, so the test follows the table as to which
        // level grants the fuel.
        var level = ConfigPrivilege.GetVipLevelWithPrivilege(PrivilegeType.FuelCapacityAdd);
        (QXWorldData.topUp.vipLevel, QXWorldData.topUp.contract1) = (level, true);
        // The VIP level's 20 and the contract's 40 add up.
        Assert.Equal(60, ConfigPrivilege.fuelCapacityAdd);
        Assert.Equal("Your tanks hold 20 more fuel", ConfigPrivilege.GetVipPrivilegeDescText(level));
        Assert.Equal("1.Your tanks hold 40 more fuel\n2.No advertising is shown", ConfigPrivilege.contract1PrivilegeDescText);
        // A privilege that no level grants gives -1, and a level outside the table gives an empty
        // list instead of an error.
        Assert.Equal((-1, 0),
            (ConfigPrivilege.GetVipLevelWithPrivilege(PrivilegeType.ForgeBatch), ConfigPrivilege.GetVipReward(99).Length));
    }

    [Fact]
    public void TheRecordsOfScriptsAreReadAsTheirFilesHaveThem()
    {
        var quest = Xml<InfoQuestList>("""
            <QuestList><Quest id="7" quest="Main" target="Boss"><Reward name="Money" amount="5" randomDataId="0"/></Quest></QuestList>
            """).Single();
        // Changes the reward of the instance only; the record must still say 5, or one quest's run
        // would alter the next.
        quest.Instantiate().rewards[0].amount = 9;
        // The mere presence of randomDataId makes the reward random, even with the value 0.
        Assert.Equal(("id=7,quest=Main,target=Boss,", 5, true), ($"{quest}", quest.rewards[0].amount, quest.isRandomReward));

        var task = Xml<TaskList>("""<TaskList><Task taskType="Star"><RewardController name="Chest" count="2"/></Task></TaskList>""")
            .Single();
        Assert.Equal((TaskType.Star, 2), (task.taskType, task.rewardControllers.Single().GetInt("count")));
        // Repeated Id elements directly under Galaxy are gathered into one list, with no element
        // around them.
        Assert.Equal([4, 5], Xml<GalaxyList>("<GalaxyList><Galaxy><Id>4</Id><Id>5</Id></Galaxy></GalaxyList>").Single().ids);
    }

    [Fact]
    public void AScriptOpensAChestAndPaysForARecipe()
    {
        // The order inside the script matters: the reward has to be applied before the filter can
        // find an epic weapon, and the cost needs its pick before it is checked and applied. The
        // one body passes through all steps and is returned to C#.
        KestLuaClient.instance!.lua!.Load("""
            function Trade()
                local body = Json()
                InfoPartPick.Init()
                local choice = InfoPartPick.GetCommonInfoRewardsByTypeName("EpicWeapon", "Pick")
                RewardFactory.Create(choice[1]):AS_ApplyAdd(body)

                local item = ConfigChestList.Get("PartChest").items[0]
                DtrlPlayerStateGoodLuckOpenChest(ConfigChestList.GetGoodLuck("Part")):AS_SetState(body)
                RewardFactory.CreateFromChest(item, ConfigCLevel.GetRandom_Shop()):AS_ApplyAdd(body)

                local epic = PartFilter():SetQuality(3):SetPartRType(PartRType.WeaponLight):Get()
                local cost = ConsumeFactory.Create(InfoConsume(Json.Parse('{"c": "Part", "q": 3}')), 0, 0, nil, ConsumeLock())
                cost:Pick(epic[0])
                assert(cost:CheckBalanceOrPick() and cost:AS_ApplyCost(body, "forge"))
                return body
            end
            """u8, "trade").Run();
        var body = KestLuaClient.Invoke<Json>("Trade")!;
        // The chosen reward and the chest item each add a part, the recipe takes one, and the good
        // luck saves one state.
        Assert.Equal((2, 1, 1), (body["partAdds"]!.count, body["partCosts"]!.count, body["playerStateValues"]!.count));
    }
}
