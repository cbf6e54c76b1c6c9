namespace Game;

/// <summary>Counts what drops in one battle, and keeps it within the limits. The settlement makes rewards of the counts.</summary>
public class QXBattleLoot
{
    private const string money = ConfigRewardRandom.money;

    /// <summary>For the settlement: of how many units blueprints are given, what a loser keeps, and what the mode makes of money.</summary>
    public int dropBlueprintTypeMaxCount = -1;

    public float loseLootFactor = 0.5f;
    public float lootMoneyFactor = 1;

    /// <summary>How much money a boss scatters, as a share of <see cref="questMoneyBase"/>.</summary>
    public float bossDropMoneyBasedQuestFactor = 1;

    public int lootMoneyAmountMaxLimit = 5000;

    /// <summary>How many points units must leave for the next drop, by the seconds of battle.</summary>
    public KestXmlValueGrowthFloat? pointForDrop;

    /// <summary>The chance in percent of a boss's item, which the bosses of a battle share.</summary>
    public float multiBossDropRandom = 150;

    /// <summary>With more items than these, bosses leave only money.</summary>
    public int multiBossDropMaxCount = 3;

    /// <summary>How many small bosses a battle is taken to have.</summary>
    public int humanLittleBossCountAssumed = 6;

    public ConfigRewardRandom? dropRandom, bossDropRandom, goodLuckDropRandom;

    /// <summary>Null for a battle without good luck.</summary>
    public ConfigGoodLuckDrop? goodLuckDrop;

    public int bossNoDropCount, bossDropCount, normalDropCount;

    /// <summary>Units that die leave nothing.</summary>
    public bool disableDrop;

    /// <summary>What has dropped by category: from the usual table, from that of bosses, and by good luck.</summary>
    public readonly Dictionary<string, DropInfo> lootDict = [], lootHQDict = [], lootGLDict = [];

    public readonly List<SpecialDrop> lootSpecial = [];

    private readonly bool isBattleQX;

    public QXBattleLoot(bool isBattleQX) => this.isBattleQX = isBattleQX;

    /// <summary>Tells whether a drop is one of good luck. It reads the player's data, so it is made only when it is needed.</summary>
    public DtrlPlayerStateGoodLuckBattleDrop dtrlGoodLuckBattleDrop => field ??= new DtrlPlayerStateGoodLuckBattleDrop(isBattleQX, this);

    /// <summary>The money that the battle's drops and payments are measured by.</summary>
    public int questMoneyBase { get; set; }

    public int questPlayerBaseExp { get; set; }

    /// <summary>The content level of the battle, and how lucky it is.</summary>
    public int CLevel { get; set; }

    public int MFLevel { get; set; }

    /// <summary>Takes over the tables and numbers of a sort of battles.</summary>
    public void Use(BattleDropRules rules)
    {
        questPlayerBaseExp = rules.QuestPlayerBaseExp;
        dropBlueprintTypeMaxCount = rules.DropBlueprintTypeMaxCount;
        bossDropMoneyBasedQuestFactor = rules.BossDropMoneyBasedQuestFactor;
        loseLootFactor = rules.LoseLootFactor;
        lootMoneyAmountMaxLimit = rules.LootMoneyAmountMaxLimit;
        multiBossDropRandom = rules.MultiBossDropRandom;
        multiBossDropMaxCount = rules.MultiBossDropMaxCount;
        humanLittleBossCountAssumed = rules.HumanLittleBossCountAssumed;
        pointForDrop = rules.PointForDrop;
        dropRandom = rules.DropRandom;
        bossDropRandom = rules.BossDropRandom;
        goodLuckDropRandom = rules.GoodLuckDropRandom;
        goodLuckDrop = rules.GoodLuckDrop;
    }

    public void SetLevels(int cLevel, int mfLevel)
    {
        CLevel = Math.Clamp(cLevel, 0, QXConst.MaxExCLevel);
        MFLevel = Math.Clamp(mfLevel, 0, QXConst.MaxExMFLevel);
    }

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

    /// <summary>How many things of a category have dropped, or how much of it.</summary>
    public class DropInfo
    {
        public int count { get; set; }
    }

    /// <summary>A drop from a table of its own.</summary>
    public class SpecialDrop(ConfigRewardRandom random, string category, int count)
    {
        public ConfigRewardRandom random = random;
        public string category = category;
        public int count = count;
    }
}
