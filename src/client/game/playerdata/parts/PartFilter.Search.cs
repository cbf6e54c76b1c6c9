/*
 * Goes through the player's parts and tests each against the criteria whose bits are set in type;
 * a criterion without its bit lets everything through. Passes joins three groups of tests, so one
 * failed test is enough to drop a part. Get also asks AllowsOperation and then sorts with
 * BestFirst, whereas Has stops at the first part that passes and leaves the operation out.
 */
namespace Game;

/// <content>Finds the parts that pass, and puts them in order.</content>
public partial class PartFilter
{
    /// <summary>The parts that pass, the best first. The next call fills the same list anew.</summary>
    public List<DataPart> Get()
    {
        result.Clear();
        result.AddRange(QXWorldData.parts.all.Values.Where(part => Passes(part) && AllowsOperation(part)));
        result.Sort(BestFirst);
        return result;
    }

    /// <summary>Whether a part passes, whatever may be done with it.</summary>
    public bool Has() => QXWorldData.parts.all.Values.Any(Passes);

    private bool Passes(DataPart part) => IsFree(part) && IsOfKind(part) && IsOfGrade(part);

    /// <summary>
    /// The consume lock is asked whether or not any bit is set; without a lock, the comparison with
    /// true lets the part on to the next tests.
    /// </summary>
    private bool IsFree(DataPart part) => consumeLock?.ContainsPart(part.id) != true
        && (Ignores(PartFilterType.OnlyNoInstall) || !onlyNoInstalled || !part.isInstalled)
        && (Ignores(PartFilterType.LockFlag) || part.isLock == isLock);

    private bool IsOfKind(DataPart part) => (Ignores(PartFilterType.Name) || part.name == name)
        && (Ignores(PartFilterType.PartRType) || PartRTypeHelper.SubToRandomType(part.sub) == partRType)
        && (Ignores(PartFilterType.PartSub) || partSub.Contains(part.sub))
        && (Ignores(PartFilterType.PartSub2) || partSub2.Contains(PartDefine.GetSub2(part.name)))
        && (Ignores(PartFilterType.PartCategoryMain) || partCategoryMain.Contains(PartDefine.GetCategoryMain(part.name)))
        && (Ignores(PartFilterType.SlotLayer) || PartRTypeHelper.SlotLayerToSub(slotLayer).Contains(part.sub));

    private bool IsOfGrade(DataPart part) => (Ignores(PartFilterType.Quality) || quality.Contains(part.quality))
        && (Ignores(PartFilterType.Level) || (part.level >= levelMin && part.level <= levelMax))
        && (Ignores(PartFilterType.Star) || (part.star >= starMin && part.star <= starMax));

    private bool AllowsOperation(DataPart part)
    {
        if (Ignores(PartFilterType.OperEnable)) return true;
        return operEnable switch
        {
            "Resolve" => part.allowed.resolve,
            "Sell" => part.allowed.sell,
            "StarUp" => part.allowed.starUp,
            _ => true,
        };
    }

    private bool Ignores(PartFilterType criterion) => (type & criterion) == 0;

    private static int BestFirst(DataPart a, DataPart b)
    {
        // Here b is compared with a, so the higher rank comes first; names then go upwards by
        // character code, and levels downwards.
        var order = RankOf(b).CompareTo(RankOf(a));
        if (order == 0) order = string.CompareOrdinal(a.name, b.name);
        return order != 0 ? order : b.level.CompareTo(a.level);
    }

    /// <summary>
    /// The sub is negated because the whole tuple sorts downwards: of subs 2 and 4, -2 outranks -4
    /// and comes first.
    /// </summary>
    private static (int, int, int, int, int, int) RankOf(DataPart part) =>
        (part.lockGroupOrder, part.star, PartQuality.sort[part.quality], part.quality, -(int)part.sub, part.genericScore);
}
