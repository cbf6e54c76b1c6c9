/*
 * Keeps criteria as bits in type, with the wanted values in fields beside them, and picks the
 * player's parts that meet them all. The setters go through With, which stores a value and sets
 * its bit, or Without, which puts back a default and clears the bit; a value whose bit is clear
 * has no effect. Get and Has read the parts and the fields anew on each call, so a filter can be
 * kept and changed between searches. The consume lock has no bit and counts as soon as it is
 * there.
 */
namespace Game;

/// <summary>Selects among the player's parts. Each setter turns one criterion on and returns the filter, so that they chain.</summary>
public class PartFilter
{
    public PartFilterType type;
    public PartSub[] partSub = [];
    public string[] partSub2 = [], partCategoryMain = [];
    public PartRType partRType = PartRType._Error;
    public SlotLayer slotLayer = SlotLayer.None;
    /// <summary>
    /// True from the start, yet installed parts pass until SetOnlyNoInstall sets the bit.
    /// </summary>
    public bool onlyNoInstalled = true;
    public string name = "";

    /// <summary>What must be allowed for the part's quality: "Resolve", "Sell" or "StarUp".</summary>
    public string operEnable = "";

    public bool isLock, isHalfLock;
    public int[] quality = [];
    public int starMin, starMax, levelMin, levelMax;

    /// <summary>The parts that it holds never pass.</summary>
    public ConsumeLock? consumeLock;

    /// <summary>
    /// Callers of Get hold this very list, so another Get while one of them loops over it makes
    /// that loop throw.
    /// </summary>
    private List<DataPart> result = [];

    /// <summary>
    /// A consume lock sets no bit, so this can be true while parts are still held back.
    /// </summary>
    public bool noFilter => type == PartFilterType.None;

    public PartFilter Clear()
    {
        type = PartFilterType.None;
        partSub = [];
        partSub2 = partCategoryMain = [];
        partRType = PartRType._Error;
        slotLayer = SlotLayer.None;
        onlyNoInstalled = true;
        name = operEnable = "";
        quality = [];
        starMin = starMax = levelMin = levelMax = 0;
        consumeLock = null;
        return this;
    }

    /// <summary>A filter that shares nothing with this one.</summary>
    public PartFilter Copy()
    {
        // The clone is shallow: its arrays and its result list are still those of this filter
        // until they are replaced below. With a shared result list, Get on one filter would empty
        // what the other had returned.
        var copy = (PartFilter)MemberwiseClone();
        copy.partSub = [.. partSub];
        copy.partSub2 = [.. partSub2];
        copy.partCategoryMain = [.. partCategoryMain];
        copy.quality = [.. quality];
        copy.result = [];
        return copy.SetLock(consumeLock?.Copy());
    }

    /// <summary>
    /// None is 0, so With stores the lock and leaves the bits as they are.
    /// </summary>
    public PartFilter SetLock(ConsumeLock? consumeLock) => With(PartFilterType.None, out this.consumeLock, consumeLock);

    public PartFilter SetPartSub(PartSub sub) => sub == PartSub._Error ? UnsetPartSub() : SetPartSub([sub]);
    /// <summary>
    /// The array is kept, not copied, and takes the place of earlier subs. An empty one still sets
    /// the bit, so that no part passes; UnsetPartSub is the way to let all subs through.
    /// </summary>
    public PartFilter SetPartSub(PartSub[] subs) => With(PartFilterType.PartSub, out partSub, subs);
    public PartFilter UnsetPartSub() => Without(PartFilterType.PartSub, out partSub, []);

    public PartFilter SetPartSub2(string? sub) => string.IsNullOrEmpty(sub) ? UnsetPartSub2() : SetPartSub2([sub]);
    public PartFilter SetPartSub2(string[] subs) => With(PartFilterType.PartSub2, out partSub2, subs);
    public PartFilter UnsetPartSub2() => Without(PartFilterType.PartSub2, out partSub2, []);

    public PartFilter SetPartCategoryMain(string? category) =>
        string.IsNullOrEmpty(category) ? UnsetPartCategoryMain() : SetPartCategoryMain([category]);

    public PartFilter SetPartCategoryMain(string[] categories) => With(PartFilterType.PartCategoryMain, out partCategoryMain, categories);
    public PartFilter UnsetPartCategoryMain() => Without(PartFilterType.PartCategoryMain, out partCategoryMain, []);

    public PartFilter SetPartRType(PartRType kind) =>
        kind == PartRType._Error ? UnsetPartRType() : With(PartFilterType.PartRType, out partRType, kind);

    public PartFilter UnsetPartRType() => Without(PartFilterType.PartRType, out partRType, PartRType._Error);

    /// <summary>
    /// Quality 0 is looked for like any other; -1 and below turn the criterion off.
    /// </summary>
    public PartFilter SetQuality(int quality) => quality < 0 ? UnsetQuality() : SetQuality([quality]);
    public PartFilter SetQuality(int[] qualities) => With(PartFilterType.Quality, out quality, qualities);
    public PartFilter UnsetQuality() => Without(PartFilterType.Quality, out quality, []);

    /// <summary>
    /// SlotLayer.None doesn't switch this off: the bit is set, and the subs that SlotLayerToSub
    /// gives for it decide.
    /// </summary>
    public PartFilter SetSlotLayer(SlotLayer layer) => With(PartFilterType.SlotLayer, out slotLayer, layer);
    public PartFilter SetOnlyNoInstall(bool only) => With(PartFilterType.OnlyNoInstall, out onlyNoInstalled, only);
    public PartFilter SetName(string name) => With(PartFilterType.Name, out this.name, name);
    public PartFilter SetOperEnable(string operation) => With(PartFilterType.OperEnable, out operEnable, operation);

    /// <summary>
    /// Both ends count: SetStar(3, 5) lets 3, 4 and 5 through, and a min above the max lets nothing
    /// through.
    /// </summary>
    public PartFilter SetStar(int min, int max)
    {
        starMin = min;
        return With(PartFilterType.Star, out starMax, max);
    }

    public PartFilter SetLevel(int min, int max)
    {
        levelMin = min;
        return With(PartFilterType.Level, out levelMax, max);
    }

    public PartFilter SetUserFlagLock(bool isLock, bool isHalfLock)
    {
        this.isHalfLock = isHalfLock;
        return With(PartFilterType.LockFlag, out this.isLock, isLock);
    }

    /// <summary>
    /// The out parameter writes straight into the caller's field. Other bits stay: with Quality
    /// (32) on, adding Level (2048) makes type 2080.
    /// </summary>
    private PartFilter With<T>(PartFilterType criterion, out T field, T value)
    {
        field = value;
        type |= criterion;
        return this;
    }

    private PartFilter Without<T>(PartFilterType criterion, out T field, T value)
    {
        field = value;
        type &= ~criterion;
        return this;
    }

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

    /// <summary>
    /// Has may find a part where Get returns nothing, since the operation isn't tested here.
    /// </summary>
    private bool Passes(DataPart part) => IsFree(part) && IsOfKind(part) && IsOfGrade(part);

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
        // An operation other than these three lets the part through, even with the bit set.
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
        // The order within the lock group outweighs the stars: a rank of (1, 2, ...) comes before
        // (0, 5, ...).
        var order = RankOf(b).CompareTo(RankOf(a));
        if (order == 0) order = string.CompareOrdinal(a.name, b.name);
        // List.Sort isn't stable, so parts equal in rank, name and level may come in either order.
        return order != 0 ? order : b.level.CompareTo(a.level);
    }

    private static (int, int, int, int, int, int) RankOf(DataPart part) =>
        (part.lockGroupOrder, part.star, PartQuality.sort[part.quality], part.quality, -(int)part.sub, part.genericScore);
}
