/*
 * Checks the random side of the economy: drop tables, chest items, pools and the good luck that
 * builds up over battles and opened chests. Tables come from inline XML or from config objects
 * built in place, and AssertShares compares the outcomes of a draw with expected percentages. What
 * a draw may yield also depends on the player's level and passed missions, which the tests set in
 * QXWorldData or through PassMissions. The good luck tests build a new state object for each step,
 * so only what was saved carries over.
 */
using static ClientTests.Economy.Samples;

namespace ClientTests.Economy;

public class ChanceTests
{
    /// <summary>
    /// The category weights decide first, then those of the items within the chosen category.
    /// Blueprint is closed until enough missions are passed, Part needs content level 10, and
    /// FuelBox is shut out for the condition Boss.
    /// </summary>
    private const string drops = """
        <RewardRandom>
          <Category category="Account.Money" prob="10" probMFExp="30"><Item prob="1" min="1" max="2" align="100"/></Category>
          <Category category="PlayerItem.FuelBox" prob="30" limitCondition="~Boss"><Item prob="1" min="2.9" max="5.9"/></Category>
          <Category category="Blueprint" prob="40" limitType="TutorialL1"><Item prob="1" quality="2"/></Category>
          <Category category="Part" prob="60" CLevelReq="10">
            <Item prob="3" quality="1" CLevelMax="40"/>
            <Item prob="1" quality="2" limitType="TutorialL2"/>
          </Category>
        </RewardRandom>
        """;

    public ChanceTests() => TestGame.Start();

    [Fact]
    public void DropsComeByTheWeightsOfWhatIsOpenToThePlayer()
    {
        var table = Xml<ConfigRewardRandom>(drops);
        Func<string?> Drop(int luck, int cLevel) =>
            () => table.Create(luck, cLevel, 1000) is { } reward ? $"{reward.clazz}{reward.quality}" : null;
        // With luck 99 Account still weighs 10 against 30, hence 25 percent. With luck 200 it
        // weighs 50, and 50 of 80 is 62.5.
        AssertShares(Drop(99, 9), ("Account0", 25), ("PlayerItem1", 75));
        AssertShares(Drop(200, 9), ("Account0", 62.5), ("PlayerItem1", 37.5));
        // Part's weight of 60 is split 3 to 1 into 45 and 15. At level 40 its first item drops
        // out, as CLevelMax is exclusive, and the second takes all 60.
        AssertShares(Drop(0, 39), ("Account0", 10), ("PlayerItem1", 30), ("Part1", 45), ("Part2", 15));
        AssertShares(Drop(0, 40), ("Account0", 10), ("PlayerItem1", 30), ("Part2", 60));
        PassMissions(3);
        // Only Account with 10 and the now open Blueprint with 40 remain, which makes 20 and 80
        // percent.
        AssertShares(() => table.GetCategory("Boss", 0, 0), ("Account.Money", 20), ("Blueprint", 80));
    }

    [Fact]
    public void CountsLieWithinTheirRangesAndOnTheirSteps()
    {
        // With at most four equally likely values, 500 draws practically cannot miss one.
        static int[] Outcomes(Func<int> draw) => [.. Enumerable.Range(0, 500).Select(_ => draw()).Distinct().Order()];
        var table = Xml<ConfigRewardRandom>(drops);
        // The factors 1 to 2 turn 300 into a range up to 600, but the top itself is not reached.
        Assert.Equal([300, 400, 500], Outcomes(() => table.CategoryList[0].items[0].RandomCount(300)));
        Assert.Equal([2, 3, 4, 5], Outcomes(table.CategoryList[1].items[0].RandomCount));

        QXWorldData.playerBase.level = 10;
        var money = new ConfigChestItem { type = "Money", min = 150, max = 250, align = 0, addition = 2.5f };
        // The amounts come in hundreds even with align 0, so the base is 100 or 200, and level 10
        // times 2.5 adds 25.
        Assert.Equal([125, 225], Outcomes(() => RewardFactory.CreateFromChest(money, 0)!.amount));

        var group = new ConfigPlayerCollectionRandomSubclass { min = 10, max = 20, clevelMinExp = 30, clevelMaxExp = 60, align = 10 };
        // At level 50 both ends have moved halfway to their Exp values: 10 towards 30 gives 20,
        // and 20 towards 60 gives 40. Here both ends can be drawn.
        Assert.Equal([20, 30, 40], Outcomes(() => group.GetAmount(50)));
    }

    [Fact]
    public void APoolIsDrawnByItsWeights()
    {
        // Weights belong to rewards by position, and one without prob counts as 1, which makes 3
        // to 1.
        var item = Xml<ConfigChestItem>("""
            <Item><Pool>
              <Weight prob="3"/><Weight/>
              <Reward name="Money" amount="1"/><Reward name="Bill" amount="1"/>
            </Pool></Item>
            """);
        AssertShares(() => RewardFactory.CreateFromChest(item, 0)!.name, ("Money", 75), ("Bill", 25));
    }

    /// <summary>
    /// After two missions a single part of the same quality replaces the blueprints. After three
    /// they come, but cut to 100 and quality 3, and after five as the item asks.
    /// </summary>
    [Theory]
    [InlineData(2, "Part 1 4")]
    [InlineData(3, "Blueprint 100 3")]
    [InlineData(5, "Blueprint 150 4")]
    public void ChestsHoldBlueprintsOnlyForThoseWhoKnowThem(int passed, string expected)
    {
        PassMissions(passed);
        var reward = RewardFactory.CreateFromChest(new ConfigChestItem { type = "Blueprint", quality = 4, min = 150, max = 150 }, 0)!;
        Assert.Equal(expected, $"{reward.clazz} {reward.amount} {reward.quality}");
    }

    [Fact]
    public void RandomPartsComeInTheKindsOfTheirTable()
    {
        // An entry's index in the table is its PartRType, so Index must run before the filter.
        var kinds = ConfigPartRandom._.ProbRType.Index().Where(kind => kind.Item.qualityRequire <= 3).ToList();
        var sum = kinds.Sum(kind => kind.Item.weight);
        AssertShares(
            () => $"{PartRTypeHelper.SubToRandomType(PartDefine.GetSub(PartRandom.Pick(3, 0)!))}",
            [.. kinds.Select(kind => ($"{(PartRType)kind.Index}", 100.0 * kind.Item.weight / sum))]);
        Assert.Null(RewardFactory.CreateForDrop(RewardClazz.Part, "", 0, 13, 50, ""));
        TestLog.Expect("name is null");
    }

    /// <summary>
    /// Below the relative minimum of -10 a battle earns nothing, and above the maximum of 10 the
    /// points stay at stepMax.
    /// </summary>
    [Theory]
    [InlineData(-11, 0)]
    [InlineData(-5, 1)]
    [InlineData(0, 2)]
    [InlineData(15, 3)]
    public void HarderBattlesBringMorePointsOfGoodLuck(int aboveOwn, int points)
    {
        QXWorldData.playerBase.level = 30;
        var loot = new QXBattleLoot(true)
        {
            goodLuckDrop = new ConfigGoodLuckDrop { CLevelRelativeReqMin = -10, CLevelRelativeMax = 10, stepMax = 3 },
            CLevel = ConfigCLevel.Get_GoodLuckPlayerBaseLevel() + aboveOwn,
        };
        var luck = new DtrlPlayerStateGoodLuckBattleDrop(true, loot);
        Assert.Equal((false, points), (luck.CheckGoodLuck(), luck.curPoint));
    }

    [Fact]
    public void GoodLuckStrikesOnceItsPointsAreThereAndThenRests()
    {
        var rule = new ConfigGoodLuckOpenChest { point = 6, prob = 101, step = 2, playerState = "GoodLuckN_Chest_Part" };
        bool Open()
        {
            // A new object must find the points that the previous call saved, so leaving out
            // AS_SetState would keep the count from growing.
            var luck = new DtrlPlayerStateGoodLuckOpenChest(rule);
            var strikes = luck.CheckGoodLuck();
            luck.AS_SetState(new Json());
            return strikes;
        }
        // Two points per chest reach the needed 6 at the third, and the chests after it fall into
        // the rest.
        Assert.Equal([false, false, true, false, false, false], Enumerable.Range(0, 6).Select(_ => Open()));

        var (later, body) = (new DtrlPlayerStateGoodLuckOpenChest(rule), new Json());
        later.AS_SetState(body);
        // Nothing is written to the body while the rest lasts.
        Assert.Equal((0, 1, 0), (later.curPoint, later.total, body.count));
        Assert.InRange((later.nextGLTime - KestNetworkTime.time).TotalHours, 11.9, 14);
    }

    /// <summary>
    /// An end 13 hours away is believed and the check earns nothing. One a year away is longer than
    /// a rest can be, so the chest earns its 2 points.
    /// </summary>
    [Theory]
    [InlineData(13, 0)]
    [InlineData(365 * 24, 2)]
    public void GoodLuckRestsOnNoLongerThanItMayAfterAClockThatWasAhead(int hoursLeft, int points)
    {
        var rule = new ConfigGoodLuckOpenChest { point = 6, prob = 101, step = 2, playerState = "GoodLuckN_Chest_Part" };
        var end = $"{KestDateTime.DateTimeToString(KestNetworkTime.time.AddHours(hoursLeft))},1";
        QXWorldData.states.AS_SetValue(new PlayerStateValueSet(rule.playerState) { valueStr = end, setStr = true }, new Json());
        var luck = new DtrlPlayerStateGoodLuckOpenChest(rule);
        luck.CheckGoodLuck();
        Assert.Equal(points, luck.curPoint);
    }

    [Fact]
    public void GoodLuckWithASpecifiedChestCountsOnlyThePointsBeyondTheFirst()
    {
        var rule = new ConfigGoodLuckOpenChest { point = 2, prob = 100, step = 150, playerState = "GoodLuckN_Chest_Specify" };
        // No state is saved between the draws, so each starts from the same points.
        AssertShares(() => $"{new DtrlPlayerStateGoodLuckOpenChest(rule).CheckGoodLuckSpecify()}", ("True", 25), ("False", 75));
    }
}
