using System.Xml.Serialization;

namespace Game;

/// <summary>A table of random rewards: it draws a category, in that an item, and for that a count.</summary>
[XmlType("RewardRandom")]
public class ConfigRewardRandom
{
    public const string money = "Account.Money";

    /// <summary>For the scripts.</summary>
    [XmlAttribute] public int id, number;

    [XmlAttribute] public string name = "", target = "";
    [XmlAttribute] public string? type;
    [XmlAttribute] public float value;

    [XmlElement("Category")] public ConfigRewardRandomCategory[] CategoryList = [];

    /// <summary>Whether the rewards of a category have counts that add up; the others are drawn one by one.</summary>
    public static bool IsSummative(string categoryName) => categoryName.Split('.')[0]
        is not (nameof(RewardClazz.Blueprint) or nameof(RewardClazz.Part) or nameof(RewardClazz.PlayerCollection));

    public static IReward? _Create(string category, int quality, int count, int cLevel, string subclass)
    {
        var words = category.Split('.', 2);
        var clazz = Enums.Parse<RewardClazz>(words[0]);
        var name = words.ElementAtOrDefault(1) ?? "";
        return RewardFactory.CreateForDrop(clazz, name, count, quality, cLevel, subclass);
    }

    public static IReward? CreateForSummary(string category, int count) =>
        IsSummative(category) ? _Create(category, -1, count, 0, "") : Refuse<IReward>("CreateForSummary只用于可汇总计算的随机项");

    public IReward? CreateForSingleRandom(string category, int MFLevel, int cLevel) =>
        IsSummative(category) ? Refuse<IReward>("CreateForSingleRandom只可用于单个随机的掉落") : CreateIn(category, MFLevel, cLevel, 0);

    /// <summary>Draws a reward; null when the player can get none of the table.</summary>
    public IReward? Create(int MFLevel, int cLevel, int moneyRewardBase) =>
        GetCategory(MFLevel, cLevel) is { } category ? CreateIn(category, MFLevel, cLevel, moneyRewardBase) : null;

    /// <summary>Draws the name of a category; null when none is open.</summary>
    public string? GetCategory(int MFLevel, int CLevel) => DrawAmong(CategoryList, MFLevel, CLevel);

    /// <summary>Draws among the categories for a condition; gives the first of the table when none is open.</summary>
    public string? GetCategory(string condition, int MFLevel, int CLevel)
    {
        if (DrawAmong(CategoryList.Where(entry => entry.CheckCondition(condition)), MFLevel, CLevel) is { } drawn) return drawn;
        KestLog.Error($"ConfigRewardRandom: no item found, condition={condition}");
        return CategoryList.FirstOrDefault()?.category;
    }

    public ConfigRewardRandomCategory? GetCategory(string catagory) => Array.Find(CategoryList, entry => entry.category == catagory);
    public int GetDropMax(string catagory) => GetCategory(catagory)?.maxDrop ?? 0;

    /// <summary>Draws an item of a category.</summary>
    public ConfigRewardRandomItem? GetInCategory(string catagory, int MFLevel, int CLevel)
    {
        if (GetCategory(catagory) is not { } found)
            return Refuse<ConfigRewardRandomItem>($"ConfigRewardRandom.GetInCatagory: catagory is no found: {catagory}");
        return WeightedDraw.From(found.OpenItems(MFLevel, CLevel).Select(item => (item, item.GetProb(MFLevel))))
            ?? Refuse<ConfigRewardRandomItem>($"ConfigRewardRandom.GetInCatagory: catagory has no valid item: {catagory}:{MFLevel}");
    }

    private IReward? CreateIn(string category, int MFLevel, int cLevel, int moneyRewardBase)
    {
        if (GetInCategory(category, MFLevel, cLevel) is not { } item) return null;
        var count = 0;
        if (category == money) count = item.RandomCount(moneyRewardBase);
        else if (IsSummative(category)) count = item.RandomCount();
        return _Create(category, item.quality, count, cLevel, item.subclass);
    }

    private static string? DrawAmong(IEnumerable<ConfigRewardRandomCategory> categories, int MFLevel, int CLevel)
    {
        var open = categories.Where(entry => entry.IsOpen(MFLevel, CLevel));
        return WeightedDraw.From(open.Select(entry => (entry.category, entry.GetProb(MFLevel))));
    }

    private static T? Refuse<T>(string reason) where T : class
    {
        KestLog.Error(reason);
        return null;
    }
}

/// <summary>Tables of random rewards in the order of their file.</summary>
[XmlRoot("RewardRandomList")]
public class ConfigRewardRandomList : List<ConfigRewardRandom>
{
    public int GetCount() => Count;
}
