using System.Xml.Serialization;

namespace Game;

/// <summary>What the battles of a cruise bring.</summary>
[XmlRoot("CruiseDrop")]
public sealed class ConfigCruiseDrop : BattleDropRules
{
    /// <summary>What fast fights bring: of other modes, against a fleet, against a boss.</summary>
    public required ConfigRewardRandom FastRewardRandom, FastRewardNormalRandom, FastRewardBossRandom;

    /// <summary>How lucky the battles of a fleet are, by its id.</summary>
    [Entries("FleetId", 2)] public required KestXmlFieldInt[] FleetMFLevel;

    /// <summary>What a battle is worth in money, by the level of the player's base.</summary>
    public required KestXmlValueGrowthInt QuestGuerrillaMoneyBase, QuestNormalMoneyBase, QuestBossMoneyBase, QuestPVPMoneyBase;

    public static ConfigCruiseDrop _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigCruiseDrop>(Tables.config, "CruiseDrop", table => _ = table);

    public static int GetQuestMoneyBase(QXCruiseMode mode) => MoneyOf(mode)?.Get(QXWorldData.playerBase.level, 0) ?? 0;

    private static KestXmlValueGrowthInt? MoneyOf(QXCruiseMode mode) => mode switch
    {
        QXCruiseMode.Guerrilla => _.QuestGuerrillaMoneyBase,
        QXCruiseMode.Normal => _.QuestNormalMoneyBase,
        QXCruiseMode.Boss => _.QuestBossMoneyBase,
        QXCruiseMode.PVP => _.QuestPVPMoneyBase,
        _ => null,
    };
}
