namespace Game;

/// <summary>The rules that rewards and costs share when they are made and summed up.</summary>
internal static class GoodsRules
{
    /// <summary>In a table: stands for what the entry is used on, such as the part that gets a star.</summary>
    public const string bound = "__Bind__";

    private const string boundKind = "__BindWildcard#";
    private const int manyBlueprints = 50;

    /// <summary>An item is never shown below its own quality.</summary>
    public static int ItemQuality(string name, int quality) => Math.Max(InfoPlayerItem.Get(name)?.quality ?? 0, quality);

    /// <summary>The quality of blueprints that were given none; null when nothing is special about them.</summary>
    public static int? BlueprintQuality(string name, int amount)
    {
        if (amount >= manyBlueprints) return PartQuality.Epic3;
        return InfoGenericUnitResearch.Get(name)?.rarity is UnitRarity.Radiant or UnitRarity.Elite ? PartQuality.Legendary6 : null;
    }

    /// <summary>What follows a mark such as "__StarUp#" in a name of a table; null when the name doesn't begin with it.</summary>
    public static string? After(string mark, string name) =>
        name.StartsWith(mark, StringComparison.Ordinal) ? name[mark.Length..].Replace("__", "") : null;

    /// <summary>
    /// The collection that a name of a table means, which may be that of a target; null, with a line in the log, for none.
    /// </summary>
    public static string? BindCollection(string who, string name, object? target)
    {
        if (After(boundKind, name) is not { } kind)
            return InfoPlayerCollection.IsValidName(name) ? name : Refuse($"{who}: name is invalid: {name}");
        return target switch
        {
            string item => $"{kind}.{item}",
            DataPart part => $"{kind}.{part.name}",
            null => Refuse($"{who}: name is __BindWildcard but bindTarget is null"),
            _ => Refuse($"{who}: bindTarget is invalid: {target}"),
        };
    }

    /// <summary>One entry for each thing that is counted, in the order of their first coming; parts and units are left out.</summary>
    /// <param name="first">Makes the entry that takes in the later amounts.</param>
    /// <param name="merge">Adds the second to the first if they are the same thing.</param>
    public static List<T> Sum<T>(IEnumerable<T> goods, Func<T, T> first, Func<T, T, bool> merge) where T : IGoods
    {
        List<T> sums = [];
        foreach (var next in goods.Where(entry => RewardClazzHelper.IsAmountType(entry.clazz)))
            if (!sums.Exists(sum => merge(sum, next))) sums.Add(first(next));
        return sums;
    }

    private static string? Refuse(string reason)
    {
        KestLog.Error(reason);
        return null;
    }
}
