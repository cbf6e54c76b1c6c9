using Category = Game.InfoAffix.Category;

namespace Game;

/// <content>Rolls the affixes of immortal parts from a table of ten entries, each a quality and a category of affixes.</content>
public static partial class PartRandom
{
    public const int anyAffixes = 0;
    public const int onlyPrefixes = 1;
    public const int onlySuffixes = 2;

    private const int mostImmortalDraws = 101;

    public static readonly int[] itemQualityArray = [5, 5, 4, 4, 3, 3, 2, 2, 1, 1];

    public static readonly Category[] itemCategoryArray =
        [.. itemQualityArray.Select((_, entry) => entry % 2 == 0 ? Category.Post : Category.Pre)];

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
}
