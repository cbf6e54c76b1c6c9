using System.Xml.Serialization;

namespace Game;

/// <summary>What drops in one sort of battles, and what they are worth.</summary>
public abstract class BattleDropRules
{
    /// <summary>How much money a boss scatters, as a share of what the battle is worth.</summary>
    public KestXmlFieldFloat BossDropMoneyBasedQuestFactor = new();

    /// <summary>Among how many small bosses that money is shared.</summary>
    public KestXmlFieldInt HumanLittleBossCountAssumed = new();

    /// <summary>How much money, and blueprints of how many units, one battle brings at most.</summary>
    public KestXmlFieldInt LootMoneyAmountMaxLimit = new(), DropBlueprintTypeMaxCount = new();

    /// <summary>The share of the loot that a loser keeps.</summary>
    public KestXmlFieldFloat LoseLootFactor = new();

    /// <summary>How many points of destroyed units make the next drop.</summary>
    public KestXmlValueGrowthFloat PointForDrop = new();

    /// <summary>Where there are several bosses: the chance in percent that one drops something, and how many do at most.</summary>
    public KestXmlFieldFloat MultiBossDropRandom = new();

    public KestXmlFieldInt MultiBossDropMaxCount = new();
    public KestXmlFieldInt QuestPlayerBaseExp = new();

    /// <summary>What units drop, what bosses drop, and what good luck brings.</summary>
    public ConfigRewardRandom? DropRandom, BossDropRandom, GoodLuckDropRandom;

    public ConfigGoodLuckDrop? GoodLuckDrop;
}

/// <summary>Rules of drops with one worth for all battles.</summary>
[XmlRoot("BattleDrop")]
public sealed class ConfigBattleDrop : BattleDropRules
{
    public KestXmlFieldInt QuestMoneyBase = new();

    /// <summary>For battles in which nothing drops.</summary>
    public static ConfigBattleDrop empty { get; } = new();

    public bool isEmpty => this == empty;
}
