/*
 * Tests the arithmetic and wording of amounts: prices against balances, growing costs, rewards
 * read from JSON, random rolls, and the number formats of AttributeValueFmt, whose methods are
 * called here without a class name. The constructor restarts the engine and sets up resources for
 * each test; those that need an account sign in through PartTables, and the last one opens the
 * game's content. Marked shortens colour tags so that expected strings stay readable.
 */
using static Game.AttributeValueFmt;

namespace ClientTests.Config;

public class AmountTests
{
    public AmountTests()
    {
        Engine.Restart(5);
        KestResourceManager.Create_Resources(null);
    }

    [Fact]
    public void ASharedAmountNeverChanges()
    {
        var shared = new AmountChange { clazz = AmountClazz.Blueprint, name = "A", amount = 7 };
        // Multiplying a shared amount returns a copy: 7 × 1.5 is 10.5, cut to 10, while the source
        // keeps 7.
        var own = shared.Multiply(1.5f);
        Assert.Equal((10, 7), (own.amount, shared.amount));
        // The copy is changed in place from then on, so both calls return the same object. Adding
        // 9 has no effect, because the name a differs from A in case, and the amount stays at -5.
        Assert.Same(own, own.Multiply(-0.5f).Add(new AmountChange { clazz = AmountClazz.Blueprint, name = "a", amount = 9 }));
        Assert.Equal((-5, "B", "A"), (own.amount, own.BindType("B").name, shared.name));
        var money = new AmountChange { name = "Money" };
        // Money is not a kind that takes a bound name, so the same object comes back.
        Assert.Same(money, money.BindType("B"));
    }

    [Fact]
    public void APriceIsHeldAgainstTheBalanceAsAWhole()
    {
        PartTables.SignIn();
        var most = QXWorldData.account.money;
        static AmountChange Money(int amount) => AmountChange.Create(AmountClazz.Account, "Money", amount);
        // The two parts add up to exactly the balance, which is still enough.
        Assert.True(AmountChangeList.Create([Money(most - 1), Money(1)]).CheckBalance(out var message));
        Assert.Equal("", message);
        // A negative entry doesn't pay for the others: counting it would give four less than the
        // balance and pass.
        Assert.False(AmountChangeList.Create([Money(most), Money(-5), Money(1)]).CheckBalance(out message));
        Assert.Equal("Not enough: Credits", message);
        // Added as int these two wrap round to -2, which would look affordable, so the sum must
        // not overflow.
        Assert.False(AmountChangeList.Create([Money(int.MaxValue), Money(int.MaxValue)]).CheckBalance());
        Assert.Equal((0, 0),
            (AmountClazzHelper.GetBalance(AmountClazz.Account, "0"), AmountClazzHelper.GetBalance(AmountClazz.Account, "99")));
        TestLog.Expect("change amount type fail");
    }

    [Fact]
    public void AmountsAreWrittenWithTheirThing()
    {
        PartTables.SignIn();
        const KestAmount.Format plain = KestAmount.Format.None;
        AmountChange money = AmountChange.Create(AmountClazz.Account, "Money", 120),
            prints = AmountChange.Create(AmountClazz.Blueprint, "Human_Medic", 5);
        // The zeroed copy leaves no term in the text below. Instantiate comes first so that
        // Amount0 doesn't clear money itself.
        var price = AmountChangeList.Create([money, money.Instantiate().Amount0(), prints]);
        Assert.Equal("[#Money]120 + [#Blueprint]5", price.ToString(plain, " + ", errorCheck: false));
        Assert.Equal("5 Medic blueprints", prints.ToString(plain, errorCheck: false, strFormat: AmountStringFormat.TextFormatName));
        // The price is followed by the balance, and this player has none of these blueprints.
        Assert.Matches(@"^<color=.+>\[#Blueprint\]5/0</color>$", prints.ToString(plain, costAndBalanceFormat: true));
        Assert.Equal("Credits ×1,200\nPays for the levels of ships and parts, and for chests.",
            AmountClazzHelper.GetLongDesc(AmountClazz.Account, "Money", 1200));
        var relics = AmountChange.Create(AmountClazz.PlayerCollection, "Relic.Core", 2);
        Assert.False(relics.CheckBalance(out var message));
        Assert.Equal(("Not enough: Alien core", "Alien core"), (message, relics.nameText));
        Assert.StartsWith("Alien core ×2\nAn alien core, ", AmountClazzHelper.GetLongDesc(relics.clazz, relics.name, 2));
        // An undefined class has neither title nor description, so only the line break between
        // them remains.
        Assert.Equal("\n", AmountClazzHelper.GetLongDesc((AmountClazz)7, "", 1));
        Assert.Equal("Unknown", AmountClazzHelper.GetIcon(AmountClazz.PlayerItem, "NoSuchItem")!.name);
    }

    [Fact]
    public void GrowingCostsReuseTheirResult()
    {
        var cost = new AmountGrowthList
        {
            amountGrowths = [new() { name = "Money", formula = GrowthFormula.LevelUp, basic = 100, addition = 20, addition2 = 5 }]
        };
        var (first, second) = (cost.FastGet(1, 2), cost.FastGet(3, 2));
        // FastGet returns one reused list, so a result is valid only until the next call. The
        // first now reads 150, from 100 + 2 × 20 + 2 × 5, though level 1 costs 110; callers that
        // keep a result need Get.
        Assert.Same(first, second);
        Assert.Equal((150, 110), (first.amountChanges[0].amount, cost.Get(1, 2).amountChanges[0].amount));
        // 3 × 33 is 99, aligned down to 90.
        Assert.Equal(90, new InfoNumberGrowth { addition = 33, align = 10 }.Calc(3, 0));
    }

    [Fact]
    public void ServersNameFieldsLongOrShort()
    {
        // When both spellings are present the long one wins, so the name is Gun and not x. A
        // missing quality becomes -1.
        var reward = new InfoReward(Json.Parse(
            """{"c":"Part","n":"x","name":"Gun","a":3,"pm":"Data","pd":{"n":"Gun","q":2,"i":0,"l":1,"s":0,"p":0,"a1":"AAAA"}}"""));
        Assert.Equal((RewardClazz.Part, "Gun", 3, -1, RewardPartMode.Data, "AAAA"),
            (reward.clazz, reward.name, reward.amount, reward.quality, reward.partMode, reward.partData!.a1));
        // Only growth is given, so the amount is 2 × 3 = 6.
        var cost = new InfoConsume(Json.Parse("""{"c":"PlayerItem","co":"x","growth":{"addition1":3}}"""));
        Assert.Equal((RewardClazz.PlayerItem, "x", 6, false, false),
            (cost.clazz, cost.condition, cost.GetAmount(2, 0), cost.hasStar, cost.hasStarRelative));
        // An unknown class is refused while reading, not turned into a default.
        Assert.Throws<ArgumentException>(() => new InfoReward(Json.Parse("""{"c":"Love"}""")));
    }

    [Fact]
    public void RandomRewardsKeepTheirSteps()
    {
        var reward = new InfoReward { randomMinAmout = 10, amount = 50 };
        // Steps of 10 leave five possible values, and 900 draws make missing one practically
        // impossible.
        Assert.Equal([10, 20, 30, 40, 50], Enumerable.Range(0, 900).Select(_ => reward.RandomValue(0)).Distinct().Order());
        // An alignment of 0 removes the steps, so values between the tens appear.
        reward.randomAlign = 0;
        Assert.Contains(Enumerable.Range(0, 50).Select(_ => reward.RandomValue(0)), value => value % 10 != 0);
        var copy = reward.Clone();
        copy.amount = 1;
        Assert.Equal((50, 10), (reward.amount, copy.randomMinAmout));
    }

    [Theory]
    [InlineData(100, 0, "100")]
    [InlineData(100, 100, "<100>")]
    [InlineData(120, 20, "120<(+20)>")]
    [InlineData(80, -20, "80<(-20)>")]
    [InlineData(0, 5, "0")]
    public void AddedPartsStandOut(int total, int add, string expected)
    {
        Assert.Equal(expected, Marked(Int(total, add)));
        Assert.Equal(expected, Marked(Int((float)total, add)));
        Assert.Equal(expected, Marked(Float(total, add)));
    }

    [Fact]
    public void ValuesAreRoundedHalfToEven()
    {
        // Rounding sees what the float really holds: 0.35f lies just below the half and gives 0.3,
        // 0.15f just above it and gives 0.2. Only 0.25 is an exact half and goes to the even
        // digit.
        Assert.Equal((0.2f, 0.3f, 0.2f, -0.2f, 1f), (F(0.25f), F(0.35f), F(0.15f), F(-0.25f), F2(1.005f)));
        // Whole numbers are cut towards zero, and positive infinity becomes int.MinValue.
        Assert.Equal((-2, int.MinValue), (I(-2.9f), I(float.PositiveInfinity)));
        Assert.Equal(("2.2", "0.123", "12.3%", "0%", "0"), (Float(2.25f), Float3(0.1234f), Percent(12.345f), Percent(0), Float(-0.01f)));
        // An addition of 0.5 is cut to 0 and vanishes, but -0.5 still shows as (-0), so a loss
        // stays visible.
        Assert.Equal(("5", "5<(-0)>", "", "<(-3)>", "8<(-2)>"),
            (Marked(Int(5f, 0.5f)), Marked(Int(5f, -0.5f)), PercentAddOnly(-3), Marked(FloatAddOnly(-3)), Marked(FloatSub(8, 2))));
    }

    [Theory]
    [InlineData(0, 10, 20)]
    [InlineData(50, 20, 40)]
    [InlineData(100, 30, 50)]
    [InlineData(300, 50, 50)]
    [InlineData(-5, 10, 20)]
    public void RollsRiseWithTheContentLevel(float level, int least, int most)
    {
        var range = new ConfigPartRandom.RandomRange { min = 10, max = 20, clMin = 30, clMax = 60, stMax = 50 };
        // Enough draws to meet both ends of the widest range, so minimum and maximum can be
        // compared exactly.
        var rolls = Enumerable.Range(0, 900).Select(_ => range.Roll(level)).ToList();
        Assert.Equal((least, most), (rolls.Min(), rolls.Max()));
    }

    [Fact]
    public void PartsGrowWithLevelsAndStars()
    {
        Content.OpenGame();
        // The tables are read from the opened content, so OpenGame must come first.
        Assert.True(ConfigPartGrowth.Init() && ConfigPartPrice.Init());
        // The game's table: a star is worth one level, and another one for this quality.
        Assert.Equal((0f, 13f, 9f), (ConfigPartGrowth.GetGenericLevel(1, 0, 3), ConfigPartGrowth.GetGenericLevel(10, 2, 3),
            ConfigPartGrowth.GetGenericLevel(10, 0, -1)));
        Assert.Equal((14f, 14),
            (ConfigPartGrowth.GetCharFloat(10, 2, 0, 1, 3, 0, 0, 3), ConfigPartGrowth.GetCharInt(10, 2, 0, 1, 3, 0, 0, 3)));
        var part = new DataPart { baseValue = 100, level = 11, quality = 0 };
        Assert.Equal((60, 78), (ConfigPartPrice.GetPartLevelUpMoneyCost(part, 2), ConfigPartPrice.GetPartLevelUpMoneyCost(part, 0)));
        Assert.Equal(446, ConfigPartPrice.GetPartSellMoney(part));
    }

    /// <summary>
    /// Only the green of added parts is replaced, so another colour would stay in the text and fail
    /// the comparison.
    /// </summary>
    private static string Marked(string text) => text.Replace("<color=#00DA00FF>", "<").Replace("</color>", ">");
}
