using Category = Game.InfoAffix.Category;

namespace Game;

/// <summary>Makes new parts.</summary>
public static class PartRandom
{
    /// <summary>Which affixes <see cref="CreateImmortal"/> draws.</summary>
    public const int anyAffixes = 0, onlyPrefixes = 1, onlySuffixes = 2;

    private const int lastRolledQuality = PartQuality.Peerless4;
    private const int mostImmortalDraws = 101;

    /// <summary>The quality and the category of each entry from which the affixes of immortal parts are drawn.</summary>
    public static readonly int[] itemQualityArray = [5, 5, 4, 4, 3, 3, 2, 2, 1, 1];

    public static readonly Category[] itemCategoryArray =
        [.. itemQualityArray.Select((_, entry) => entry % 2 == 0 ? Category.Post : Category.Pre)];

    /// <summary>A part as its definition has it, without affixes; null for an unknown name.</summary>
    public static DataPart? CreatePart_DefaultQPI(string name) =>
        Create(name, PartDefine.GetDefaultQuality(name), PartDefine.GetDefaultPotential(name), PartDefine.GetDefaultIlvl(name));

    /// <summary>A part of a quality with the affixes that go with it; qualities that aren't rolled give the usual part.</summary>
    /// <param name="cLevel">How far the player is; below 0 for the usual potential and the best item level.</param>
    public static DataPart? CreatePart_NameQuality(string name, int quality, int cLevel)
    {
        if (quality is < PartQuality.Superior1 or > lastRolledQuality) return CreatePart_DefaultQPI(name);
        var part = cLevel < 0
            ? Create(name, quality, ConfigPartRandom.ProtentialStandard(), ConfigPartRandom.IlvlMax(quality))
            : Create(name, quality, ConfigPartRandom.RandomGet_Protential(cLevel), ConfigPartRandom.RandomGet_Ilvl(quality, cLevel));
        if (part is not null) new AffixRoll(part).Run();
        return part;
    }

    private static DataPart? Create(string name, int quality, int potential, int ilvl)
    {
        if (!PartDefine.Exists(name))
        {
            EngineLog.Error($"partDefine is not exists: {name}");
            return null;
        }
        var part = new DataPart { name = name, quality = quality, potential = potential, ilvl = ilvl, level = 1 };
        part.CalcMemoryData();
        return part;
    }

    /// <summary>The ids of up to so many affixes, in the order of their drawing.</summary>
    /// <param name="prob">The weight of each entry.</param>
    /// <param name="maxCount">How often each entry comes at most.</param>
    public static List<string> CreateImmortal(string partName, int count, float[] prob, int[] maxCount, int targetCate)
    {
        if (prob.Length != itemQualityArray.Length || maxCount.Length != itemQualityArray.Length)
        {
            KestLog.Error("PartRandom.CreateImmortal: itemProb or itemMaxCount's length is wrong");
            return [];
        }
        var data = Create(partName, PartDefine.GetDefaultQuality(partName), 0, ConfigPartRandom.MaxILvl);
        if (data is null || Part.CreateSinglePartForShow(data) is not { } shown) return [];
        var weights = prob.Select((_, entry) => WeightOf(entry, prob, targetCate)).ToArray();
        DrawImmortal(shown, data.affixIds, count, weights, left: [.. maxCount]);
        EngineObject.Destroy(shown.sceneObject);
        return data.affixIds;
    }

    /// <summary>Where one category is wanted, it takes over the weight of the other one of its quality.</summary>
    private static float WeightOf(int entry, float[] prob, int targetCate)
    {
        if (targetCate <= anyAffixes) return prob[entry];
        var wanted = targetCate == onlyPrefixes ? Category.Pre : Category.Post;
        var suffix = entry - entry % 2;
        return itemCategoryArray[entry] == wanted ? prob[suffix] + prob[suffix + 1] : 0;
    }

    private static void DrawImmortal(Part shown, List<string> affixIds, int count, float[] weights, int[] left)
    {
        var open = Enumerable.Range(0, weights.Length).Where(entry => weights[entry] > 0).ToList();
        for (var draws = 0; draws < mostImmortalDraws && affixIds.Count < count && open.Count > 0; draws++)
        {
            var entry = WeightedDraw.From(open.Select(place => (place, weights[place])));
            var affix = InfoAffix.QualityRandom(shown, itemQualityArray[entry], itemCategoryArray[entry]);
            if (affix is not null) affixIds.Add(affix.id);
            if (affix is null || --left[entry] <= 0) open.Remove(entry);
        }
    }

    /// <param name="cLevel">Parts of special qualities that need a higher one aren't drawn; below 1 all of them are.</param>
    public static string? Pick(int quality, int cLevel) => PickAnyType(quality, cLevel, int.MinValue, $"{quality},{cLevel}");

    public static string? Pick(int quality, int maxCLevel, int minCLevel) =>
        PickAnyType(quality, maxCLevel, minCLevel, $"{quality},maxCLevel={maxCLevel},minCLevel={minCLevel}");

    public static string? Pick(int quality, PartRType type, int cLevel) =>
        PickerOf(quality, type)?.Get(Findable(quality, cLevel, int.MinValue));

    /// <summary>Any part of a quality, whatever the player may find.</summary>
    public static DataPart? CreatePart_Quality(int quality, int cLevel)
    {
        var name = PickerOf(quality, ConfigPartRandom.RandomGet_RType(quality))?.Get();
        return CreatePart_NameQuality(name ?? "", quality, cLevel);
    }

    private static string? PickAnyType(int quality, int maxCLevel, int minCLevel, string request)
    {
        var isSpecial = quality > lastRolledQuality;
        var name = isSpecial
            ? PickerOf(quality, null)?.Get(Findable(quality, maxCLevel, minCLevel))
            : Pick(quality, ConfigPartRandom.RandomGet_RType(quality), maxCLevel);
        if (name is not null) return name;
        var specialDraw = maxCLevel < 1 ? "special cLevel<=0" : "special cLevel>0";
        var draw = isSpecial ? specialDraw : "random";
        KestLog.Error($"PartRandom.Pick({request}): {draw} : name is null");
        return null;
    }

    /// <summary>Immortal parts are never drawn.</summary>
    private static KestConditionalWeightEvent<string, PartDefine.WECondition>? PickerOf(int quality, PartRType? type)
    {
        if (quality >= PartQuality.Immortal10) return null;
        return type is { } kind ? PartDefine.GetWERType(quality).GetValueOrDefault(kind) : PartDefine.GetWEAll(quality);
    }

    private static Func<PartDefine.WECondition, bool> Findable(int quality, int maxCLevel, int minCLevel)
    {
        var anyLevel = quality <= lastRolledQuality || maxCLevel < 1;
        bool IsInReach(float cLevel) => anyLevel || (cLevel >= minCLevel && cLevel <= maxCLevel);
        return part => IsInReach(part.cLevelRequire) && QXWorldData.permissions.HasPartPackage(part.package);
    }
}
