namespace Game;

/// <summary>Counts what drops in one battle, and keeps it within the limits. The settlement makes rewards of the counts.</summary>
public partial class QXBattleLoot
{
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
}
