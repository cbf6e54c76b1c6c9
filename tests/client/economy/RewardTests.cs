/*
 * Follows rewards from their JSON form through display, granting and rollback, and checks how
 * lists of them are summed and limited. RewardFactory builds a reward from JSON or from an
 * InfoReward entry, AS_ApplyAdd changes the player's holdings and writes a record into a request
 * body, and ASRollback undoes the change. Samples.Holdings turns the possessions into one text, so
 * that two moments can be compared.
 */
using static ClientTests.Economy.Samples;

namespace ClientTests.Economy;

public class RewardTests
{
    public RewardTests() => TestGame.Start();

    /// <summary>
    /// The second argument is the key that the request body must contain. It does not always follow
    /// the class: the Part named Frame must give customUnitAdds, and the CustomUnit Human_Mini must
    /// give partAdds.
    /// </summary>
    [Theory]
    [InlineData("""{"c":"Account","n":"Money","a":500,"q":2}""", "accountAdds")]
    [InlineData("""{"c":"Blueprint","n":"Human_Fighter","a":12,"q":1}""", "blueprintAdds")]
    [InlineData("""{"c":"PlayerItem","n":"FuelBox","a":3}""", "playerItemAdds")]
    [InlineData("""{"c":"PlayerCollection","n":"Relic.Core","a":2}""", "playerCollectionAdds")]
    [InlineData("""{"c":"PlayerRenown","n":"Navy","a":1}""", "playerRenownAdds")]
    [InlineData("""{"c":"PlayerPermission","n":"Affix_Level1","a":1}""", "playerPermissionAdds")]
    [InlineData("""{"c":"PlayerBaseExp","a":7}""", "playerBaseExpAdd")]
    [InlineData("""{"c":"Part","q":2,"pm":"Random","n":"Gun","pc":20}""", "partAdds")]
    [InlineData("""{"c":"Part","q":1,"n":"Frame","pm":"Data","pd":{"n":"Frame","q":1,"i":1,"l":1,"s":0,"p":0}}""", "customUnitAdds")]
    [InlineData("""{"c":"CustomUnit","n":"Human_Mini"}""", "partAdds")]
    public void EachKindIsReadWrittenShownGivenAndTakenBack(string json, string record)
    {
        // Going through a copy shows that Copy keeps all that toJSON writes. The texts are
        // compared exactly, so the order of the keys counts.
        var reward = Reward(json)!.Copy();
        Assert.Equal(json, reward.toJSON.ToString());
        Assert.All([reward.desc, reward.nameText, reward.shortDesc, reward.longDesc], text => Assert.Matches("^[^%]+$", text));
        Assert.NotSame(GoodsIcons.unknown, reward.image);

        var (before, body) = (Holdings(), new Json());
        reward.AS_ApplyAdd(body);
        Assert.True(body.Has(record), $"{body}");
        // Without this check the rollback below would also pass for a reward that changes nothing.
        Assert.NotEqual(before, Holdings());
        reward.ASRollback();
        Assert.Equal(before, Holdings());
    }

    [Theory]
    [InlineData("""{"c":"PlayerItem","n":"FuelBox","a":3,"q":12}""", "invalid quality")]
    [InlineData("""{"c":"Treasure"}""", "CreateFromJson Fail")]
    [InlineData("""{"c":"Account","n":"7","a":1}""", "CreateFromJson Fail")]
    [InlineData("""{"c":"Account","n":"Money"}""", "CreateFromJson Fail")]
    [InlineData("""{"c":"Part","pm":"Data"}""", "data missing")]
    [InlineData("""{"c":"Part","pm":"Template","pt":""}""", "partTemplate")]
    [InlineData("""{"c":"Inventory"}""", null)]
    public void WhatIsNoRewardGivesNothing(string json, string? error)
    {
        Assert.Null(Reward(json));
        if (error is not null) TestLog.Expect(error);
    }

    [Fact]
    public void APartThatThisClientDoesNotKnowIsShownButNeverGiven()
    {
        var reward = Reward("""{"c":"Part","pm":"Special","n":"Future"}""")!;
        var body = new Json();
        reward.AS_ApplyAdd(body);
        Assert.Equal((false, "Unknown part", 0), (reward.isValid, reward.desc, body.count));
        Assert.False(GameClient.allowDataAPI);
        TestLog.Expect("Future");
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void ARandomPartIsDrawnOnceAndCanBeKeptAsItIs(int quality)
    {
        var reward = new RewardPart().Init_Random(quality, type: PartRType.Armor, star: 3);
        Assert.Equal("Armour", reward.desc);
        // The first call draws the part, and the second must return the same object instead of
        // drawing again.
        var part = reward.CreateData().dataPart!;
        Assert.Same(part, reward.CreateData().dataPart);
        Assert.Equal((PartType.Armor, quality, 3, (int)ConfigCommon._.PartStarLevelRequire[3]),
            (part.type, part.quality, part.star, part.level));

        // The preservable form carries the drawn part itself, so a reward read back from its JSON
        // yields that part and not a new roll.
        var again = (RewardPart)RewardFactory.CreateFromJson(reward.ToPreservableMode(copyNew: true).toJSON)!;
        Assert.Equal(part.ToSimpleString(false), again.CreateData().dataPart!.ToSimpleString(false));
    }

    [Fact]
    public void SummingKeepsOneAmountOfEachThingAndNoParts()
    {
        IReward money = new RewardAccount("Money", 100);
        RewardList rewards = [money, new RewardPlayerItem("FuelBox", 2), new RewardAccount("Money", 50), new RewardPart().Init_Random(1),
            new RewardAccount("Bill", 4), new RewardPlayerItem("FuelBox", 1)];
        // Money 100 + 50 and FuelBox 2 + 1 are joined in the order of their first appearance, and
        // the part is dropped. Because of deepCopy the entry in the source list keeps its 100.
        Assert.Equal("Money:150 FuelBox:3 Bill:4", Listed(RewardList.MergeReward(rewards, deepCopy: true)));
        Assert.Equal(100, money.amount);
        // Summary works in place and adds into the first entry of each thing, so the object behind
        // money grows to 150.
        rewards.Summary();
        Assert.Equal(("Money:150 FuelBox:3 Bill:4", 150), (Listed(rewards), money.amount));
        Assert.Equal("300(+150)", money.amountStrForDouble);
    }

    [Fact]
    public void ARewardIsOverItsLimitWhenThePlayerHasNoRoom()
    {
        // An amount that fills the account exactly up to the limit still fits.
        var room = ConfigMisc._.AccountLimit - QXWorldData.account.money;
        RewardList rewards = [new RewardAccount("Money", room), new RewardPart().Init_Random(1)];
        Assert.False(rewards.IsAnyOverMaxLimit(out var message));
        Assert.Equal("", message);
        Assert.True(new RewardAccount("Money", int.MaxValue).IsOverMaxLimit(out message));
        Assert.Contains("Credits", message);
        while (!QXWorldData.parts.isFull) Own("Gun", 1);
        // The money would still fit, so the full warehouse alone decides here.
        Assert.True(rewards.IsAnyOverMaxLimit(out message));
        Assert.Contains("warehouse", message);
    }

    /// <summary>
    /// A given quality of -1 leaves the choice to the amount: 120 gives 6, 60 gives 3 and 10 gives
    /// 0, which matches a division by 20 rounded down. A given 2 wins over the amount.
    /// </summary>
    [Theory]
    [InlineData(120, -1, 6)]
    [InlineData(60, -1, 3)]
    [InlineData(10, -1, 0)]
    [InlineData(120, 2, 2)]
    public void BlueprintsWithoutAQualityTakeItFromTheirAmount(int amount, int given, int quality) =>
        Assert.Equal(quality, new RewardBlueprint("Human_Fighter", amount, given).quality);

    [Fact]
    public void AnEntryCanMeanTheCollectionOfItsTarget()
    {
        // The wildcard becomes "Relic." plus the target. A text is used as it is, and a part lends
        // its name, so an owned Gun leads to Relic.Gun.
        var entry = new InfoReward { clazz = RewardClazz.PlayerCollection, name = "__BindWildcard#Relic__", amount = 2 };
        Assert.Equal("Alien core ×2", RewardFactory.Create(entry, bindTarget: "Core")!.desc);
        Assert.Equal("Relic.Gun", RewardFactory.Create(entry, bindTarget: Own("Gun", 1))!.name);
        // Without a target a reward is still created, but its amount is 0 and an error is logged.
        Assert.Equal(0, RewardFactory.Create(entry)!.amount);
        TestLog.Expect("bindTarget is null");
    }
}
