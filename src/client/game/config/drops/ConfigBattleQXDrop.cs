using System.Xml.Serialization;

namespace Game;

/// <summary>What lane battles bring: missions, pirates and endless levels.</summary>
[XmlRoot("BattleQXDrop")]
public sealed class ConfigBattleQXDrop : BattleDropRules
{
    private const int moneyOfOtherModes = 200;

    /// <summary>The chance in percent that a fast fight brings the mission's own drop.</summary>
    public required KestXmlFieldFloat MissionDropRewardProb;

    public required ConfigRewardRandom FastRewardRandom;

    /// <summary>How lucky a battle is, by its number; for missions by difficulty first.</summary>
    [Entries("Diffcult", 3)] public required KestXmlValueGrowthFloat[] MFLevelMission;
    public required KestXmlValueGrowthFloat MFLevelEndless, MFLevelPirate;

    /// <summary>What a battle is worth in money, in the same way.</summary>
    [Entries("Diffcult", 3)] public required KestXmlValueGrowthInt[] QuestMissionMoneyBase;
    public required KestXmlValueGrowthInt QuestPirateMoneyBase, QuestEndlessMoneyBase, QuestSideMissionMoneyBase;

    public required KestXmlFieldFloat LootMoneyPirateFactor;

    /// <summary>For the scripts: the points for an endless level.</summary>
    public required KestXmlValueGrowthFloat QuestEndlessWinPoint;

    public static ConfigBattleQXDrop _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigBattleQXDrop>(Tables.config, "BattleQXDrop", table => _ = table);

    public static int GetQuestMoneyBase(string mode, int diffcult, int missionId) => mode switch
    {
        QXGameMode.Pirate => _.QuestPirateMoneyBase.Get(missionId, diffcult),
        QXGameMode.Endless => _.QuestEndlessMoneyBase.Get(missionId, 0),
        QXGameMode.Mission => _.QuestMissionMoneyBase[diffcult].Get(missionId, 0),
        "SideMission" => _.QuestSideMissionMoneyBase.Get(missionId, 0),
        _ => moneyOfOtherModes,
    };

    public static int GetMFLevel(string mode, int diffcult, int missionId)
    {
        var level = mode switch
        {
            QXGameMode.Pirate => _.MFLevelPirate.GetInt(missionId, diffcult),
            QXGameMode.Endless => _.MFLevelEndless.GetInt(missionId, 0),
            QXGameMode.Mission => _.MFLevelMission[diffcult].GetInt(missionId, 0),
            _ => 0,
        };
        return Math.Clamp(level, 0, QXConst.MaxMFLevel);
    }
}
