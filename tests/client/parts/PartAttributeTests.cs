/*
 * Checks how part attributes add up their shares, apply limits, grow with level and stars, and
 * turn into text. The constructor loads small growth, language and icon tables, so expected
 * strings are built from those texts and each icon appears as its name in brackets. Most tests
 * fill the share fields directly, call SumChar where the characteristic share must be computed,
 * and then read the total or the text.
 */
using System.Xml;

namespace ClientTests;

public class PartAttributeTests
{
    private readonly Part part;

    public PartAttributeTests()
    {
        // The restart comes first, since the resources, tables and scene object below are set up
        // in the new engine.
        Engine.Restart();
        KestResourceManager.Create_Resources(null);
        PartTables.LoadGrowth();
        PartTables.LoadTexts(
            """
            <Default><SecondShort>{0}s</SecondShort></Default>
            <DamageType><Normal>Plain</Normal><Kinetic>Kinetic</Kinetic><Energy>Energy</Energy><AntiHeavy>Heavy</AntiHeavy></DamageType>
            """,
            """
            <Attribute><Hp>Hull</Hp><Cooldown>Cooldown</Cooldown><Immune>Immune</Immune><WeaponAnti>Against</WeaponAnti>
              <Resistance>Resists</Resistance><DamageType>Damage</DamageType></Attribute>
            <AttributeDesc><Hp>Has {0}</Hp><Deflection>{1} {5} {6}</Deflection>
              <Resistance>{5} of {0}</Resistance><Resist>?</Resist></AttributeDesc>
            """);
        // AntiHull is appended because the combined bonus against hulls shows an icon of that
        // name, which is tested below.
        var icons = PartAttributePercentArrayAnti.types.Concat(ResistanceListInfo.types).Append("AntiHull");
        var table = string.Concat(icons.Select(name => $"<Item name='{name}' value='({name})'/>"));
        PartTables.Load(ConfigInlineIcon.Init, ("Data/Config/InlineIcon.xml", $"<InlineIcon>{table}</InlineIcon>"));
        part = new SceneObject("Frame").Add<Part>();
        part.InitEmpty();
    }

    private static string Plain(string text) => KestLog.PureText(text);

    [Fact]
    public void AWholeNumberSumsItsShares()
    {
        // The percentage applies to base_ plus sub but not to sp: 10 percent of 2000 is 200, plus
        // 50 gives 250. The bracket in the text holds everything beyond base_: 500 + 100 + 250 =
        // 850.
        var hp = new PartAttributeInt("hp", "Hp", 0) { base_ = 1500, sub = 500, sp = 100, charAdd = 50, charAddPercent = 10 };
        hp.SumChar();
        Assert.Equal((250, 2350), (hp.char_, hp.total));
        Assert.Equal("Hull 2350<color=#00DA00FF>(+850)</color>", hp.ToTextString());
        Assert.Equal("Has 2350", hp.ToDetailDescText(part));
    }

    /// <summary>
    /// The shares sum to 135. A limit of zero or below means no limit.
    /// </summary>
    [Theory]
    [InlineData(0, 135)]
    [InlineData(120, 120)]
    [InlineData(-1, 135)]
    public void ALimitCapsTheTotal(int limit, int total) =>
        Assert.Equal(total, new PartAttributeInt("hp", "Hp", limit) { base_ = 100, sub = 20, sp = 5, char_ = 10 }.total);

    /// <summary>
    /// Fractions are dropped from each share before adding. In the last row 1 percent of 199 is
    /// 1.99, cut to 1, twice; with charAdd that makes 3, where cutting the sum of 4.98 would give
    /// 4. The maximum percentage is taken from the value passed to SumChar.
    /// </summary>
    [Theory]
    [InlineData(3, 15, 110, 0, 0, 19)]
    [InlineData(0, 0, 110, 2.5, 999, 24)]
    [InlineData(1, 1, 199, 1, 199, 3)]
    public void EachShareOfAWholeNumberIsCut(int charAdd, float percent, int base_, float maxPercent, int max, int char_)
    {
        var value = new PartAttributeInt("", "", 0)
        {
            base_ = base_,
            charAdd = charAdd,
            charAddPercent = percent,
            charAddMaxPercent = maxPercent
        };
        value.SumChar(max);
        Assert.Equal(char_, value.char_);
    }

    /// <summary>
    /// An exact tie such as 0.25 goes to the even digit. As floats, 0.35 lies just below its tie
    /// and 0.15 just above, so they become 0.3 and 0.2.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.2f)]
    [InlineData(0.35f, 0.3f)]
    [InlineData(0.15f, 0.2f)]
    public void FractionsAreRoundedToOneDecimal(float charAdd, float char_)
    {
        var value = new PartAttributeFloat("", "", 0) { charAdd = charAdd };
        value.SumChar();
        Assert.Equal(char_, value.char_);
    }

    private static XmlElement Element(string text)
    {
        var doc = new XmlDocument();
        doc.LoadXml(text);
        return doc.DocumentElement!;
    }

    [Fact]
    public void TheBaseGrowsWithLevelAndStars()
    {
        (part.levelBase, part.star) = (11, 4);
        var hp = new PartAttributeInt("hp", "Hp", 0);
        // Level 11 means ten steps of 10, so 100. Each star gives its own 3 plus half a level's
        // 10, so 8, and four stars give 32. With the base of 100 the sum is 232.
        hp.LoadBase(part, Element("<a hp='100'/>"), Element("<a hp='10'/>"), Element("<a hp='3'/>"), 0);
        Assert.Equal((100, 32, 232), (hp.levelUp, hp.starUp, hp.base_));
        Assert.Equal("Hull +10", hp.ToTextString(part, PartAttributeShowContent.LevelUpAdd));
        Assert.Equal("Hull +8", hp.ToTextString(part, PartAttributeShowContent.StarUpAdd));

        // Without elements the last argument becomes the base, and a row with no growth yields
        // empty text.
        hp.LoadBase(part, null, null, null, 1);
        Assert.Equal((1, ""), (hp.base_, hp.ToTextString(part, PartAttributeShowContent.LevelUpAdd)));
        // An attribute without a name does not pick up the hp value and keeps the default. The
        // total stays 1.005 although the text shows 1.
        var named = new PartAttributeFloat2("", "Hp", 0);
        named.LoadBase(part, Element("<a hp='100'/>"), null, null, 1.005f);
        Assert.Equal((1.005f, "Hull 1"), (named.total, named.ToTextString()));
    }

    /// <summary>
    /// Here sp and char_ are subtracted and sub is left out. 3 - 1 - 2.5 would be negative, so the
    /// total stops at the limit or at zero, yet the text still shows the full reduction of 3.5.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 2.5, 0, 0)]
    [InlineData(3, 1, 2.5, 0.5, 0.5)]
    [InlineData(10, 0, 2, 0, 8)]
    public void GainsShortenACooldown(float base_, float sp, float char_, float limit, float total)
    {
        var cooldown = new PartAttributeFloatReduce("cooldown", "Cooldown", limit) { base_ = base_, sp = sp, char_ = char_, sub = 5 };
        Assert.Equal(total, cooldown.total);
        Assert.Equal($"Cooldown {Numbers.Text(total)}(-{Numbers.Text(sp + char_)})", Plain(cooldown.ToTextString()));
    }

    [Fact]
    public void VariantsHaveTheirOwnRules()
    {
        // The percentage works on info here, as base_ is left at zero: 10 percent of 300 is 30.
        var speed = new PartAttributeIntInfo("moveSpeed", "Hp", 0) { info = 300, charAddPercent = 10 };
        speed.SumChar();
        Assert.Equal((30, 330), (speed.char_, speed.total));
        Assert.Equal("60%", new PartAttributePercent("dodge", "Dodge", 60) { base_ = 75 }.GetTotalText());
        var (duration, cooldown) = (new PartAttributeFloat("", "", 0)
        {
            base_ = 3
        }, new PartAttributeFloatReduce("", "", 0) { base_ = 10 });
        Assert.Equal("Cooldown 3/10s", new PartAttributeFloatWrapTwoValue("Cooldown", duration, cooldown, "SecondShort").ToTextString());
        Assert.Equal("Damage (Kinetic)Kinetic (AntiHeavy)Heavy",
            new PartAttributeTextDamageType(DamageType.Kinetic | DamageType.AntiHeavy).ToTextString());
        Assert.Equal("Plain", new PartAttributeTextDamageType(DamageType.Normal).GetValueText());
        // The limit also holds for a value that comes from characteristics alone.
        Assert.Equal(5, new PartAttributeIntChar("Hp", 5) { char_ = 7 }.total);
    }

    /// <summary>
    /// The first five values are hull classes, followed by building, shield and armour. If all five
    /// are equal they merge into AntiHull, and an armour value equal to them is folded in as well.
    /// Zeros are left out. A positive building bonus comes before armour, a negative one after it.
    /// </summary>
    [Theory]
    [InlineData("100,0,0,0,0,0,0,0", "Against (AntiMini)+100% ")]
    [InlineData("20,20,20,20,20,0,50,0", "Against (AntiHull)+20% (AntiShield)+50% ")]
    [InlineData("20,20,20,20,20,0,0,20", "Against (AntiHull)+20% ")]
    [InlineData("1,2,3,4,0,6,0,8", "Against (AntiMini)+1% (AntiLight)+2% (AntiMiddle)+3% (AntiHeavy)+4% (AntiBuilding)+6% (AntiArmor)+8% ")]
    [InlineData("0,0,0,0,-25,-50,0,10", "Against (AntiSuper)-25% (AntiArmor)+10% (AntiBuilding)-50% ")]
    public void ABonusAgainstAllHullsIsShownOnce(string values, string text)
    {
        var anti = new PartAttributePercentArrayAnti(0);
        values.Split(',').Select(Numbers.ParseFloat).ToArray().CopyTo(anti.baseArray, 0);
        Assert.Equal(text, anti.ToTextString());
    }

    [Fact]
    public void ArraysShowWhatTheyHold()
    {
        // Validity depends on the sum, not on the shares: 10 and -10 cancel out, so there is
        // nothing to show.
        var resistance = new PartAttributeIntArray("", "Resistance", ResistanceListInfo.types);
        (resistance.baseArray[0], resistance.charArray[0]) = (10, -10);
        Assert.False(resistance.valid);
        resistance.charArray[0] = 90;
        Assert.Equal("Resists (Kinetic)100(+90) ", Plain(resistance.ToTextString()));
        Assert.Equal("50% of 100", resistance.ToDetailDescText(part));
        // The numbered places in the template take the passed values, so {1} is the 10, while {5}
        // and {6} are computed percentages. Without values the result is empty even though the
        // Resist template has text.
        Assert.Equal("10 0% 13.6%", PartAttributeConfig.GetAttribueDesc(part, "Deflection", new[] { 0, 10, 0, 0, 0 }));
        Assert.Equal("", PartAttributeConfig.GetAttribueDesc(part, "Resist"));

        var immune = new PartAttributeBoolArray("", "Immune", "DamageType", ResistanceListInfo.types);
        // Index 1 is Energy in the type list; its label comes from the DamageType texts.
        immune.array[1] = true;
        Assert.Equal("Immune (Energy)Energy ", Plain(immune.ToTextString()));
    }

    [Fact]
    public void ACollectorKeepsRowsInOrder()
    {
        var first = new PartAttributeInt("", "Hp", 0);
        var second = new PartAttributeInt("", "DPS", 0);
        var third = new PartAttributeInt("", "Hp", 0);
        var collector = new PartShowContentCollector(PartAttributeShowContent.StarUpAdd);
        // The main attribute goes into allAttrList but not into attrList. A row added with true
        // moves ahead of the earlier ones and is also kept in lessAttrList.
        collector.AddMainAttr(first);
        collector.Add(second, false);
        collector.Add(third, true);
        Assert.Equal([third, first, second], collector.allAttrList);
        Assert.Equal([third, second], collector.attrList);
        Assert.Equal([third], collector.lessAttrList);
        // None of the rows has any star growth, so the collector has no text for this kind of
        // content.
        Assert.Equal("", collector.ToString(part));
        foreach (var key in new[] { "Affix.1", "Quality", "PartSet.a", "StarUpUnlock" })
            collector.charList.Add(new CharInfoBlock { key = key });
        // Blocks are ordered by the kind of key, not alphabetically or by when they were added.
        collector.SortCharList();
        Assert.Equal(["Quality", "PartSet.a", "StarUpUnlock", "Affix.1"], collector.charList.Select(block => block.key));
    }
}
