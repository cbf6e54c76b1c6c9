/*
 * Checks how immortal affixes are rolled and how a recast puts them on a part.
 * PartRandom.CreateImmortal yields affix ids from a weight and a limit per entry, and
 * PartRecast.GenerateRandomAffix rolls for an existing part before Recast pays and applies the
 * result. The constructor starts the game before each test, because parts and items live in the
 * static QXWorldData.
 */
using static ClientTests.Economy.Samples;

namespace ClientTests.Economy;

public class RecastTests
{
    private static readonly float[] evenOdds = [.. Enumerable.Repeat(1f, 10)];
    private static readonly int[] twiceEach = [.. Enumerable.Repeat(2, 10)];

    public RecastTests() => TestGame.Start();

    [Fact]
    public void ARollKeepsToTheLimitsOfItsEntries()
    {
        // Only the last of the ten entries has weight. Five affixes are asked for, but the limit
        // of 1 on that entry leaves a single one.
        float[] onlyWeakPrefixes = [0, 0, 0, 0, 0, 0, 0, 0, 0, 1];
        var affix = InfoAffix.Get(Assert.Single(PartRandom.CreateImmortal("Gun", 5, onlyWeakPrefixes, [.. Enumerable.Repeat(1, 10)], 0)))!;
        Assert.Equal((1, InfoAffix.Category.Pre), (affix.quality, affix.cate));
        Assert.Empty(PartRandom.CreateImmortal("Gun", 5, [1], twiceEach, 0));
        TestLog.Expect("length is wrong");
    }

    [Fact]
    public void APartWithOnlyPrefixesGetsOnlySuffixes()
    {
        var part = Own("Gun", PartQuality.Immortal10);
        part.affixIds = PartRandom.CreateImmortal("Gun", 2, evenOdds, twiceEach, PartRandom.onlyPrefixes);
        // The part already carries prefixes, so even with equal weights only suffixes may come
        // out.
        var rolled = new PartRecast(part, isUp: false).GenerateRandomAffix(evenOdds, twiceEach, 2);
        Assert.Equal([InfoAffix.Category.Post], rolled.Select(affix => affix.cate).Distinct());
    }

    [Fact]
    public void ARaiseChangesThePartOnlyWhenItCanBePaid()
    {
        var (part, payment) = (Own("Gun", PartQuality.Immortal10), Own("Gun", PartQuality.Legendary6));
        var recast = new PartRecast(part, isUp: true) { partQ6 = payment };
        InfoAffix[] affixes = [.. recast.GenerateRandomAffix(evenOdds, twiceEach, 2)];
        recast.Recast(affixes);
        TestLog.Expect("Not enough");
        Assert.Equal((10, "", true), (part.quality, part.affixStr, payment.isInList));

        // With this one item the same call succeeds: quality goes from 10 to 12 and the item is
        // used up.
        QXWorldData.items.AS_Add(new PlayerItemChange(PlayerItemName.Q10PartCreater, 1), new Json());
        recast.Recast(affixes);
        Assert.Equal((12, 12, false), (part.quality, recast.result!.quality, payment.isInList));
        Assert.Equal(affixes.Select(affix => affix.id), part.affixIds);
        Assert.Equal(0, QXWorldData.items[PlayerItemName.Q10PartCreater]);
    }
}
