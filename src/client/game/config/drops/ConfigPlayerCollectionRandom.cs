using System.Xml.Serialization;

namespace Game;

/// <summary>Which things of a collection a reward can turn out to be, and how many of them.</summary>
[XmlRoot("PlayerCollectionRandom")]
public sealed class ConfigPlayerCollectionRandom
{
    [XmlElement("WildcardKind")] public ConfigPlayerCollectionRandomWildcardKind[] wildcardKinds = [];

    public static ConfigPlayerCollectionRandom _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigPlayerCollectionRandom>(Tables.config, "PlayerCollectionRandom", table => _ = table);

    /// <summary>Empty when there is nothing to draw.</summary>
    public static string CreateRandomName(string wildcardKindName, string? subclassName) =>
        Find(wildcardKindName, "GetRandomName")?.CreateRandomName(subclassName) ?? "";

    /// <param name="subclassName">Empty to draw one.</param>
    /// <param name="amount">Below 1 to draw it by the content level.</param>
    public static IReward? CreateRandom(string wildcardKindName, string? subclassName, int amount, int clevel) =>
        Find(wildcardKindName, "GetRandom")?.CreateRandom(subclassName, amount, clevel);

    private static ConfigPlayerCollectionRandomWildcardKind? Find(string name, string operation)
    {
        var found = Array.Find(_.wildcardKinds, kind => kind.name == name);
        if (found is null) KestLog.Error($"ConfigPlayerCollectionRandom.{operation}: wildcardKindName not found: {name}");
        return found;
    }
}

/// <summary>One kind of collection, with the groups among which it draws.</summary>
[XmlType("WildcardKind")]
public sealed class ConfigPlayerCollectionRandomWildcardKind
{
    [XmlAttribute] public string name = "";
    [XmlElement("Subclass")] public ConfigPlayerCollectionRandomSubclass[] subclasses = [];

    public string? GetRandomSubclassName() => GetRandomSubclass()?.name;

    public ConfigPlayerCollectionRandomSubclass? GetRandomSubclass() =>
        WeightedDraw.From(subclasses.Select(subclass => (subclass, subclass.prob)), debug: true);

    public string CreateRandomName(string? subclassName) => Choose(subclassName)?.GetRandomItem()?.name ?? "";

    public IReward? CreateRandom(string? subclassName, int amount, int clevel)
    {
        if (Choose(subclassName) is not { } subclass || subclass.GetRandomItem() is not { } item) return null;
        return new RewardPlayerCollection(item.name, amount >= 1 ? amount : subclass.GetAmount(clevel));
    }

    private ConfigPlayerCollectionRandomSubclass? Choose(string? wanted)
    {
        var found = string.IsNullOrEmpty(wanted) ? GetRandomSubclass() : Array.Find(subclasses, subclass => subclass.name == wanted);
        if (found is null) KestLog.Error($"ConfigPlayerCollectionWildcardKind.GetRandomItem: subclass not found: {wanted}");
        return found;
    }
}

/// <summary>A group of things of a collection that come in like amounts.</summary>
[XmlType("Subclass")]
public sealed class ConfigPlayerCollectionRandomSubclass
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public float prob;

    /// <summary>The range of the amount at the content levels 0 and 100.</summary>
    [XmlAttribute] public float min = -1, max, clevelMinExp, clevelMaxExp;

    /// <summary>Amounts are cut off to a multiple of it; below 1 they stay.</summary>
    [XmlAttribute] public int align;

    [XmlElement("Item")] public ConfigPlayerCollectionRandomItem[] items = [];

    public ConfigPlayerCollectionRandomItem? GetRandomItem()
    {
        if (items.Length == 0) KestLog.Error($"ConfigPlayerCollectionWildcardKind.GetInSubclass: subclass has no valid item: {name}");
        return WeightedDraw.From(items.Select(item => (item, item.weight)));
    }

    public int GetAmount(int clevel) => _Align(ContentLevelRange.Draw(clevel, min, max, clevelMinExp, clevelMaxExp));
    public int GetAmount(int clevel, int min, int max) => _Align(ContentLevelRange.Draw(clevel, min, max, clevelMinExp, clevelMaxExp));
    public int _Align(int v) => KestGrowthFormulaCalc.Align(v, align);
}

/// <summary>One thing of a collection, and how often it is drawn.</summary>
[XmlType("Item")]
public sealed class ConfigPlayerCollectionRandomItem
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public float weight;
}
