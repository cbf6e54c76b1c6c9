/*
 * Checks how texts become values: flags, enum sets, colours and lists from parameters and XML
 * attributes, then growth formulas, stepped random ranges and weighted choices. Parameters and
 * attributes have separate readers that disagree on some inputs, so several tests pass the same
 * text to both. The random tests draw often enough that each possible value turns up.
 */
using System.Xml;

namespace ClientTests.Data;

public class ValueReadersTests
{
    private static XmlElement Element(string xml)
    {
        var doc = new XmlDocument();
        doc.LoadXml(xml);
        return doc.DocumentElement!;
    }

    private static KestXmlParam Param(string value) => new() { ["x"] = value };

    /// <summary>
    /// The last column holds the attribute reader's answer, and null there means that it throws.
    /// "2" is true as an attribute but false as a parameter.
    /// </summary>
    [Theory]
    [InlineData("true", true, true)]
    [InlineData("on", true, true)]
    [InlineData("2", false, true)]
    [InlineData("-1", false, false)]
    [InlineData("off", false, false)]
    [InlineData("No", false, null)]
    public void FlagsHaveTheirWords(string text, bool asParameter, bool? asAttribute)
    {
        Assert.Equal(asParameter, Param(text).GetBool("x"));
        var element = Element($"<A x='{text}'/>");
        if (asAttribute is { } expected) Assert.Equal(expected, KestXmlUtils.ReadAttrBool(element, "x", false));
        else Assert.Throws<FormatException>(() => KestXmlUtils.ReadAttrBool(element, "x", false));
    }

    [Fact]
    public void FlagSetsCombineTheirMembers()
    {
        const UnitType both = UnitType.Ship | UnitType.Base;
        Assert.Equal(both, Param("Ship|Base").GetEnumCombin("x", UnitType._None));
        Assert.Equal(UnitType.Ship, Param("").GetEnumCombin("x", UnitType.Ship));
        Assert.Throws<FormatException>(() => Param("Ship||Base").GetEnumCombin("x", UnitType._None));
        // A blank parameter throws, while a blank attribute counts as missing and gives the
        // default. The attribute reader also trims spaces around each member.
        Assert.Throws<FormatException>(() => Param(" ").GetEnumCombin("x", UnitType._None));
        Assert.Equal(UnitType.Base, KestXmlUtils.ReadAttrEnumCombin(Element("<A x=' '/>"), "x", UnitType.Base));
        Assert.Equal(both, KestXmlUtils.ReadAttrEnumCombin(Element("<A x=' Ship | Base '/>"), "x", UnitType.Base));
    }

    [Fact]
    public void WhatIsMissingGivesTheDefault()
    {
        // The attribute reader accepts a null element and returns the default.
        Assert.Equal(("d", 7, 2.5f), (Param("").GetStr("y", "d"), Param("").GetInt("y", 7), KestXmlUtils.ReadAttrFloat(null, "x", 2.5f)));
        Assert.Equal(["a", "", "b"], Param("a,,b").GetStrList("x")!);
        Assert.Null(Param("").GetStrList("x"));
        Assert.Equal(Color.red, Param("#FF0000FF").GetColor("x", Color.white));
        Assert.Equal(default, KestXmlUtils.ReadAttrColor(Element("<A x='#FF0000FF'/>"), "x", Color.white));
    }

    [Fact]
    public void AParameterTextIsReadByNameOrPlace()
    {
        var product = new KestParamDictionary();
        // The six pieces count as places 0 to 5. The one with two equals signs and the empty one
        // are not stored, but they still take up a place, so x is found under "5" and four entries
        // remain.
        product.ReadStringParam("id=gold|title = Gold|4.99|a=b=c||x", '|');
        Assert.Equal(("gold", "Gold", 4.99f, 0f),
            (product.GetStr(0, "id"), product.GetStr("title"), product.GetFloat(2, "price"), product.GetFloat(4, "price")));
        Assert.Equal("x", product.GetStr("5"));
        Assert.Equal(4, product.Count);
        // The separator is a comma unless another is given, and a repeated name throws.
        Assert.Throws<ArgumentException>(() => product.ReadStringParam("a=1,a=2"));
    }

    /// <summary>
    /// Normal is 100 + 10 * 3 + 5 * 2 = 140. LevelUp counts from level 1, where nothing is added
    /// yet. Accumulation1 sums the levels: 3 * (1 + 2 + 3 + 4) = 30. LevelUpQuality gives 180 in
    /// whole numbers but 124 in floats, so the overloads are not interchangeable. An undefined
    /// formula gives 0.
    /// </summary>
    [Theory]
    [InlineData(GrowthFormula.Normal, 100, 10, 5, 3, 2, 140, 140f)]
    [InlineData(GrowthFormula.LevelUp, 100, 10, 0, 1, 0, 100, 100f)]
    [InlineData(GrowthFormula.LevelUpQuality, 100, 10, 2, 3, 1, 180, 124f)]
    [InlineData(GrowthFormula.ExpRequire, 100, 20, 2, 3, 0, 560, 560f)]
    [InlineData(GrowthFormula.Accumulation1, 0, 3, 0, 4, 0, 30, 30f)]
    [InlineData(GrowthFormula.Accumulation2, 0, 3, 1, 4, 0, 22, 22f)]
    [InlineData((GrowthFormula)6, 100, 20, 2, 3, 0, 0, 0f)]
    public void ValuesGrowByFormula(GrowthFormula formula, int basic, int addition, int addition2, int x, int y, int whole, float number)
    {
        Assert.Equal(whole, KestGrowthFormulaCalc.Calc(formula, basic, addition, addition2, x, y));
        Assert.Equal(number, KestGrowthFormulaCalc.Calc(formula, (float)basic, addition, addition2, x, y));
    }

    [Fact]
    public void DrawnValuesKeepTheirSteps()
    {
        Engine.Restart(1);
        var range = new KestXmlRangeInt { min = 10, max = 20, align = 5 };
        var growing = new KestXmlValueGrowthRangeInt { min = new() { basic = 10 }, max = new() { basic = 31, align = 5 } };
        // Both ends can be drawn. With three possible values, 200 draws are practically sure to
        // hit them all.
        Assert.Equal([10, 15, 20], Enumerable.Range(0, 200).Select(_ => range.randomValue).Distinct().Order());
        // The upper end 31 is brought down to the step below it, 30.
        Assert.Equal([10, 15, 20, 25, 30], Enumerable.Range(0, 400).Select(_ => growing.Get(1, 0)).Distinct().Order());
        // Steps are cut toward zero, so -7 becomes -5 and not -10. A step of 0 leaves the value
        // alone.
        Assert.Equal((-5, 7, 6f),
            (KestGrowthFormulaCalc.Align(-7, 5), KestGrowthFormulaCalc.Align(7, 0), KestGrowthFormulaCalc.Align(7.9f, 2)));
    }

    /// <summary>
    /// A chance of -1 takes what the others leave: 100 - 30 - 20 = 50. A chance of 100 does the
    /// same, giving 70 beside 30. The fixed choices come first in rising order and the remainder
    /// last; the remainder is not stopped at zero, as 60 and 50 show.
    /// </summary>
    [Theory]
    [InlineData("30 20 -1", "B20 A30 C50")]
    [InlineData("30 100", "A30 B70")]
    [InlineData("60 50 -1", "B50 A60 C-10")]
    [InlineData("0.00001 0.00002", "B2E-05")]
    [InlineData("10 -1 -2", "A10 C90")]
    public void OneChoiceTakesWhatTheOthersLeave(string probs, string expected)
    {
        var entries = probs.Split(' ').Select((prob, i) => new KestXmlProb<char>
        {
            type = (char)('A' + i),
            prob = Numbers.ParseFloat(prob)
        });
        // The first and last lines of the Debug text are not entries and are cut off. What follows
        // "id=" is then joined to its weight, as in A30.
        var lines = KestXmlProb<char>.CreateWeightEvent([.. entries]).Debug().Split('\n')[1..^1];
        Assert.Equal(expected, string.Join(' ', lines.Select(line => line.Split("id=")[1].Replace(",weight=", ""))));
    }
}
