namespace Game;

/// <content>Decides what a drop becomes, and counts it.</content>
public partial class QXBattleLoot
{
    private const string money = ConfigRewardRandom.money;

    /// <summary>Returns the category that drops, which is money where the wanted one has reached its limit; null for nothing.</summary>
    /// <param name="categoryName">Empty leaves it to the table.</param>
    /// <param name="count">Below 1 leaves it to the table; comes back as the amount, or 0 for what isn't an amount.</param>
    public string? GetDrop(string categoryName, ref int count, bool isHQ)
    {
        var isOfBoss = isHQ && bossDropRandom is not null;
        var table = isOfBoss ? bossDropRandom : dropRandom;
        if (table is null || NamedOrDrawn(categoryName, table) is not { } category) return null;
        var dropped = CountOf(category, isOfBoss ? lootHQDict : lootDict);
        var limit = LimitOf(category, table, isHQ);
        if (category == money || (limit >= 0 && dropped.count >= limit)) return _GetDropMoney(ref count);
        var isAmount = ConfigRewardRandom.IsSummative(category);
        count = isAmount ? AmountOf(category, table, count) : 0;
        dropped.count += isAmount ? count : 1;
        return category;
    }

    /// <summary>Good luck knows no limit.</summary>
    public string? GetDropGoodLuck()
    {
        var count = 0;
        if (goodLuckDropRandom is null || goodLuckDrop is null) return GetDrop("", ref count, isHQ: true);
        if (goodLuckDropRandom.GetCategory(MFLevel, CLevel) is not { } category) return null;
        CountOf(category, lootGLDict).count++;
        return category;
    }

    public string? GetSpecialDrop(ConfigRewardRandom rewardRandom, string categoryName, ref int count)
    {
        if (NamedOrDrawn(categoryName, rewardRandom) is not { } category) return null;
        if (ConfigRewardRandom.IsSummative(category)) count = AmountOf(category, rewardRandom, count);
        lootSpecial.Add(new SpecialDrop(rewardRandom, category, count));
        return category;
    }

    private string? NamedOrDrawn(string category, ConfigRewardRandom table) =>
        category == "" ? table.GetCategory(MFLevel, CLevel) : category;

    private int AmountOf(string category, ConfigRewardRandom table, int wanted) =>
        wanted >= 1 ? wanted : table.GetInCategory(category, MFLevel, CLevel)?.RandomCount() ?? 0;

    private static DropInfo CountOf(string category, Dictionary<string, DropInfo> counts)
    {
        if (!counts.ContainsKey(category)) counts[category] = new DropInfo();
        return counts[category];
    }

    /// <summary>The item on the field keeps its full amount when the total has reached its cap.</summary>
    private string? _GetDropMoney(ref int count)
    {
        var total = CountOf(money, lootDict);
        if (count < 1)
        {
            count = 0;
            if (questMoneyBase < 1 || dropRandom?.GetInCategory(money, MFLevel, CLevel) is not { } item) return null;
            count = item.RandomCount(questMoneyBase);
        }
        total.count = Math.Min(total.count + count, lootMoneyAmountMaxLimit);
        return money;
    }

    /// <summary>How much of a category may drop in this battle; below 0 when there is no limit.</summary>
    private int LimitOf(string category, ConfigRewardRandom table, bool isHQ)
    {
        var most = table.GetCategory(category)?.maxDrop ?? -1;
        if (category != nameof(RewardClazz.Part)) return most;
        if (EarlyPartLimit() is { } early) return isHQ ? early + 1 : early;
        return most < 1 ? most : Math.Max(1, most - PartsWithheld());
    }

    /// <summary>The first missions give few parts, whatever the table says.</summary>
    private static int? EarlyPartLimit() => (QXBattle.gameMode, QXBattle.diffcult, QXBattle.missionId) switch
    {
        (QXGameMode.Mission, 0, < 15) => 0,
        (QXGameMode.Mission, 0, < 30) => 1,
        _ => null,
    };

    /// <summary>Battles with bosses, who bring parts themselves, and the low endless levels give fewer.</summary>
    private int PartsWithheld()
    {
        var bosses = QXBattle.statistics?.enemy1BossTotalCount ?? 0;
        if (bosses > 2 || bossDropCount >= 2) return 2;
        if (bosses >= 1 || bossDropCount == 1) return 1;
        return (QXBattle.gameMode, QXBattle.missionId) switch
        {
            (QXGameMode.Endless, < 50) => 2,
            (QXGameMode.Endless, < 100) => 1,
            _ => 0,
        };
    }
}
