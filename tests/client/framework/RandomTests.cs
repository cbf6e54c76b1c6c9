/*
 * Checks the random generators and the weighted choices built on them. Except for the twister's
 * fixed sequence, results are judged by frequency: Shares draws 20000 times and turns the counts
 * into rounded percentages that can be compared as text. The constructor restarts the engine with
 * a fixed seed. The table tests also read the log, because a table reports bad weights there.
 */
namespace ClientTests;

public class RandomTests
{
    private const int draws = 20000;

    public RandomTests() => Engine.Restart(7);

    /// <summary>
    /// Rounds each share to steps of five percent, so 5100 of 20000 draws give 5.1 twentieths and
    /// are shown as 25. A value that was never drawn is missing from the text.
    /// </summary>
    private static string Shares<T>(Func<T> draw) where T : notnull =>
        string.Join(" ", Enumerable.Range(0, draws).Select(_ => draw()).GroupBy(x => x).OrderBy(g => g.Key)
            .Select(g => $"{g.Key}:{(int)Math.Round(g.Count() * 20.0 / draws) * 5}"));

    [Fact]
    public void TheTwisterGivesItsReferenceNumbers()
    {
        var twister = new MersenneTwister([0x123, 0x234, 0x345, 0x456]);
        Assert.Equal([1067595299, 955945823, 477289528, 4107218783, 4228976476], Enumerable.Range(0, 5).Select(_ => twister.Next()));
        // Five numbers are used up above, so after 994 more the next is the thousandth.
        for (var i = 0; i < 994; i++) twister.Next();
        Assert.Equal(3460025646, twister.Next());
    }

    [Theory]
    [InlineData(RandomFunction.EngineRandom)]
    [InlineData(RandomFunction.HostRandom)]
    [InlineData(RandomFunction.MersenneTwister)]
    public void EveryGeneratorDrawsEvenly(RandomFunction function)
    {
        // Whole numbers and floats have separate settings; both are switched so that every call
        // below uses the generator under test.
        KestRandom.randomFunction = KestRandom.randomFunctionForFloat = function;
        Assert.Equal("-1:25 0:25 1:25 2:25", Shares(() => KestRandom.Range(-1, 3)));
        Assert.Equal("2:50 3:50", Shares(() => (int)KestRandom.Range(2f, 4f)));
        Assert.Equal("0:50 1:50", Shares(() => (int)(KestRandom.Value() * 2)));
        Assert.Equal(5, KestRandom.Range(5, 5));
    }

    [Fact]
    public void ChoicesFollowTheirWeights()
    {
        Assert.Equal("0:25 2:75", Shares(() => KestRandom.Choose([1, 0, 3])));
        // The last choice takes what is left of 100, here 70 instead of its 30.
        Assert.Equal("0:30 1:70", Shares(() => KestRandom.ChooseWithPercent([30, 30])));
        // The chances are weights: 1 against 4 makes true one time in five.
        Assert.Equal("False:80 True:20", Shares(() => KestRandom.ChooseInTwo(1, 4)));
        // With nothing but zero weights Choose gives the last index; with no choices at all the
        // answer is -1.
        Assert.Equal((1, -1, -1), (KestRandom.Choose([0, 0]), KestRandom.Choose(Array.Empty<float>()), KestRandom.ChooseWithPercent([])));
        // The tests of a chain share one draw and their chances add up: 10, then 25 up to 35, then
        // 40 up to 75, which leaves 25 for the rest.
        Assert.Equal("0:10 1:25 2:40 3:25", Shares(() =>
        {
            var chain = KestProbability.FastNew(100);
            return chain.Test(10) ? 0 : chain.Test(25) ? 1 : chain.Test(40) ? 2 : 3;
        }));
    }

    [Fact]
    public void OrdersAndSlotsUseEachPlaceOnce()
    {
        Assert.Equal(Enumerable.Range(0, 50), KestRandom.CreateDisorderNumberArray(50).Order());
        bool[] slots = [true, true, true, false];
        // True marks a used slot, and both bounds belong to the search. The second call takes slot
        // 3, the last free one, so the third finds none; the calls must stay in this order.
        Assert.Equal((-1, 3, -1), (KestRandom.LoopPick(slots, 0, 2), KestRandom.LoopPick(slots, 3, 3), KestRandom.LoopPick(slots)));
    }

    [Fact]
    public void NormalNumbersSpreadAsTold()
    {
        foreach (var draw in new Func<float, float, float>[]
        {
            KestRandom._GaussianNoise,
            KestRandom.GaussianDistribution,
            KestRandom.GaussianDistributionFast
        })
        {
            var all = Enumerable.Range(0, draws).Select(_ => draw(5, 2)).ToList();
            Assert.Equal(5, all.Average(), 0.1);
            // About 68 percent of a normal distribution lies within one standard deviation, here 2
            // on either side of 5.
            Assert.Equal(0.68, all.Count(x => Math.Abs(x - 5) < 2) / (double)draws, 0.02);
        }
    }

    [Fact]
    public void ATableDrawsByWeight()
    {
        var table = KestWeightEvent<string>.New().AddEvent("c", 60).AddEvent("a", 10).AddEvent("b", 30).AddEvent("z", 0);
        Assert.Equal("a:10 b:30 c:60", Shares(() => table.Get()!));
        // The entries are listed by rising weight and not in the order they were added.
        Assert.Equal("totalWeight=100\n1: id=z,weight=0\n2: id=a,weight=10\n3: id=b,weight=30\n4: id=c,weight=60\n", table.Debug());
        table.AddEventMerge("a", 20).AddEventMerge("b", -5);
        // Merging raises a from 10 to 30, while the negative weight for b changes nothing: 100
        // becomes 120 with the same four entries.
        Assert.Equal((120f, 4), (table.totalWeight, table.Count));
        Assert.Empty(TestLog.TakeAll());
        table.Clear();
        Assert.Null(table.Get());
        table.AddEvent("x", 0).AddEvent("y", 0);
        // A cleared table and one with only zero weights both give null, but the two calls leave a
        // single log entry.
        Assert.Null(table.Get());
        Assert.Contains("pick none", Assert.Single(TestLog.TakeAll()));
    }

    [Fact]
    public void TheDefaultTakesWhatTheOthersLeave()
    {
        // A negative weight marks a default, and the lowest one wins: 5 with -5 beats both the
        // earlier -1 and the later -3. It gets the 70 that the 30 leaves.
        var table = KestWeightEvent<int>.New().AddEvent(1, -1).AddEvent(2, 30).AddEvent(5, -5).AddEvent(3, -3);
        Assert.Equal("2:30 5:70", Shares(() => table.Get()));
        // 30 and 90 exceed 100, which leaves nothing for a default and is logged.
        table.AddEvent(4, 90).Get();
        Assert.Contains("greater than maxProb", Assert.Single(TestLog.TakeAll()));
        Assert.False(table.AddEventMerge(9, 1).hasDefault);
    }

    [Fact]
    public void ConditionsAndCategoriesNarrowTheDraw()
    {
        var table = KestConditionalWeightEvent<string, int>.New().AddEvent("a", 1, 10).AddEvent("b", 2, 30).AddEvent("c", 3, 70);
        Assert.Equal("b:30 c:70", Shares(() => table.Get(condition => condition > 1)!));
        // A condition that no entry meets is an ordinary result: null, and nothing logged.
        Assert.Null(table.Get(_ => false));
        Assert.Empty(TestLog.TakeAll());
        var categories = KestWeightEvent2L<int, string>.New();
        // AddCatagory returns the table of the new category, so the events chained to it belong to
        // that category alone. Its own weight follows the same rule for defaults, so y gets the 70
        // that x leaves.
        categories.AddCatagory("x", 30).AddEvent(1, 1).AddEvent(2, 3);
        categories.AddCatagory("y", -1).AddEvent(3, 1);
        Assert.Equal("x:30 y:70", Shares(() => categories.GetCatagory()!));
        Assert.Equal("1:25 2:75", Shares(() => categories.GetInCatagory("x")));
        // An unknown category gives the default of the event type, which for int is 0.
        Assert.Equal(0, categories.GetInCatagory("z"));
    }
}
