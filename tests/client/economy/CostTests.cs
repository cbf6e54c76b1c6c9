/*
 * Checks what the player pays: fixed amounts, prices of several amounts, and parts that he picks.
 * Costs are made from JSON or XML by ConsumeFactory, checked for balance or a pick, then applied
 * with AS_ApplyCost, which changes the local holdings and records the payment in a Json body.
 * ASRollback undoes an applied cost. Costs that belong to one action share a ConsumeLock, and
 * PartFilter finds the parts that fit.
 */
using static ClientTests.Economy.Samples;

namespace ClientTests.Economy;

public class CostTests
{
    public CostTests() => TestGame.Start();

    [Theory]
    [InlineData("""{"c":"Account","n":"Money","a":5}""", "accountCosts")]
    [InlineData("""{"c":"Blueprint","n":"Human_Fighter","a":5}""", "blueprintCosts")]
    [InlineData("""{"c":"PlayerItem","n":"FuelBox","a":5}""", "playerItemCosts")]
    [InlineData("""{"c":"PlayerCollection","n":"Relic.Core","a":5}""", "playerCollectionCosts")]
    public void AnAmountIsPaidOnlyWhenAllOfItIsThere(string json, string record)
    {
        QXWorldData.account.money = 0;
        var (cost, body) = (Cost(json), new Json());
        // One less than the price is credited, so the balance is 4 against a cost of 5.
        cost.ToAmountChange()!.Add(-1).AS_Add(new Json());
        Assert.False(cost.CheckBalanceOrPick(out var message));
        Assert.StartsWith("Not enough: ", message);
        Assert.Equal("<color=grey>5/4</color>", cost.stateText);
        Assert.False(cost.AS_ApplyCost(body, ""));
        // A refused cost must neither write to the body nor take the 4 that are there.
        Assert.Equal((0, 4), (body.count, cost.balance));
        TestLog.TakeErrors();

        // Adds the single missing unit, after which the balance is exactly enough and paying
        // leaves 0.
        cost.ToAmountChange()!.Amount0().Add(1).AS_Add(new Json());
        Assert.True(cost.isBalanceEnoughOrPicked && cost.AS_ApplyCost(body, ""));
        Assert.Equal((true, 0), (body.Has(record), cost.balance));
        cost.ASRollback();
        Assert.Equal(5, cost.balance);
    }

    [Fact]
    public void APriceOfSeveralAmountsIsPaidWholeOrNotAtAll()
    {
        static AmountChange Money(int amount) => AmountChange.Create(AmountClazz.Account, "Money", amount);
        var (held, body) = (QXWorldData.account.money, new Json());
        // Each entry alone could be paid, but entries for the same currency must be summed, and
        // together they exceed the money by 1.
        Assert.False(AmountChangeList.Create([Money(held), Money(1)]).AS_Cost(body));
        // The glass is lacking, so the affordable money in front of it must not be taken either.
        Assert.False(AmountChangeList.Create([Money(1), AmountChange.Create(AmountClazz.PlayerItem, "MaterialGlass", 99999)])
            .AS_Cost(body));
        Assert.Equal((held, 0), (QXWorldData.account.money, body.count));
        // The negative entry counts as nothing. Were it a refund, 9 would be left instead of 0.
        Assert.True(AmountChangeList.Create([Money(held - 1), Money(-9), Money(1)]).AS_Cost(body));
        Assert.Equal(0, QXWorldData.account.money);
    }

    [Fact]
    public void AnUnknownCurrencyCannotBePaidWithMoney()
    {
        var cost = Cost("""{"c":"Account","n":"Shells","a":1}""");
        Assert.False(cost.isBalanceEnoughOrPicked || cost.AS_ApplyCost(new Json(), ""));
        TestLog.Expect("change amount type fail");
    }

    [Fact]
    public void AListLeavesOutWhatCostsNothingAndTellsWhatLacksFirst()
    {
        // With x at 2 the growth gives 4 + 3 * 2 = 10. The entry of amount 0 and the PlayerRenown
        // are left out, the latter with a log entry.
        var costs = ConsumeFactory.CreateByArray(Xml<InfoForgeFormula>("""
            <Forge>
              <Consume clazz="Account" name="Bill" amount="0"/>
              <Consume clazz="Account" name="Money"><Growth basic="4" addition="3"/></Consume>
              <Consume clazz="PlayerItem" name="MaterialGlass" amount="999"/>
              <Consume clazz="PlayerRenown" name="Navy" amount="1"/>
              <Consume clazz="Part" quality="3"/>
              <Consume clazz="Account" name="Money" amount="5"/>
            </Forge>
            """).consumes, x: 2);
        TestLog.Expect("PlayerRenown todo");
        Assert.Equal("Money:10 MaterialGlass:999 :1 Money:5", Listed(costs));
        Assert.False(costs.CheckBalanceOrHasPickable(out var message));
        // Names the first entry that lacks, by its display text; the money in front of it is
        // there.
        Assert.Equal("Not enough: Glass", message);
        Assert.Equal("MaterialGlass:999 :1", Listed(costs.Cull(RewardClazz.Account)));
        // Merging adds 10 and 5 to one entry at the place of the first, and leaves out the part.
        Assert.Equal("Money:15 MaterialGlass:999", Listed(ConsumeList.MergeConsume(costs)));
    }

    /// <summary>
    /// The bound part is a Gun of quality 3 with 2 stars, and __Bind__ takes over the name, sub
    /// type or random type in whose place it stands. A psr is added to its stars but never goes
    /// below 0: 2 - 1 is 1, and 2 - 5 becomes 0. A quality given in the JSON goes before the part's
    /// own.
    /// </summary>
    [Theory]
    [InlineData("""{"c":"Part","n":"__Bind__","psr":-1}""", "Gun 3 1 _Error _Error")]
    [InlineData("""{"c":"Part","n":"__Bind__","psr":-5,"q":1}""", "Gun 1 0 _Error _Error")]
    [InlineData("""{"c":"Part","psub":"__Bind__","ps":4}""", " 3 4 _Error WeaponLight")]
    [InlineData("""{"c":"Part","pr":"__Bind__"}""", " 3 0 WeaponLight _Error")]
    public void APartCostCanAskForOneLikeThePartThatItIsPaidFor(string json, string demand)
    {
        var cost = (ConsumePart)Cost(json, Own("Gun", 3, star: 2));
        Assert.Equal(demand, $"{cost.name} {cost.quality} {cost.star} {cost.randomType} {cost.subType}");
    }

    [Fact]
    public void TheCostsOfOneActionNeverPickTheSamePart()
    {
        const string anyEpicGun = """{"c":"Part","q":3,"psub":"WeaponLight"}""";
        var reserved = new ConsumeLock();
        var (first, second) = (Cost(anyEpicGun, reserved: reserved), Cost(anyEpicGun, reserved: reserved));
        var gun = Own("Gun", 3);
        // Has the right quality and kind, yet its marks keep it from being picked, so it is no way
        // out for the second cost.
        Own("Gun", 3, marks: "01");

        first.Pick(gun);
        // A part of too low quality does not replace the pick, so the first gun stays reserved.
        first.Pick(Own("Gun", 2));
        Assert.Equal((true, false), (first.isPicked, second.hasPickable));
        Assert.StartsWith("None fits", second.stateText);
        first.Unpick();
        Assert.True(second.hasPickable);

        // The id is kept because the gun leaves the player's parts when the cost is applied.
        var (id, body) = (gun.id, new Json());
        second.Pick(gun);
        Assert.True(second.AS_ApplyCost(body, "test"));
        // Applying used up the pick, so a second attempt fails instead of paying again.
        Assert.False(QXWorldData.parts.all.ContainsKey(id) || second.AS_ApplyCost(body, "test"));
        TestLog.Expect("no pick");
        second.ASRollback();
        Assert.Same(gun, QXWorldData.parts.Get(id));
    }

    [Fact]
    public void AFilterFindsThePartsThatPassAllItsCriteriaTheBestFirst()
    {
        var plain = Own("Gun", 1);
        var rare = Own("Gun", 5);
        var legendary = Own("Gun", 6);
        var starred = Own("Gun", 0, star: 1);
        var locked = Own("Gun", 0, marks: "02");
        var shield = Own("Shield", 1);
        var filter = new PartFilter().SetOnlyNoInstall(true);
        // Quality 5 comes before 6, so the order does not follow the plain number. Parts that are
        // installed are left out, which is why only those made here appear.
        Assert.Equal([locked, starred, rare, legendary, plain, shield], filter.Get());

        // The copy takes further criteria without narrowing the filter it came from, which still
        // finds the shield below.
        var copy = filter.Copy().SetSlotLayer(SlotLayer.Weapon).SetStar(0, 0).SetUserFlagLock(false, false).SetQuality([0, 1, 6]);
        Assert.Equal([legendary, plain], copy.Get());
        Assert.Equal([shield], filter.SetPartRType(PartRType.ShieldGen).Get());
        // An empty set of sub types lets no part pass, rather than all of them.
        Assert.False(filter.SetPartSub([]).Has());
        Assert.Equal(QXWorldData.parts.all.Count, filter.Clear().Get().Count);
    }
}
