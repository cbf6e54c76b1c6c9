using System.Xml.Serialization;

namespace Game;

/// <summary>The rules of cruise patrols.</summary>
[XmlRoot("Cruise")]
public sealed class ConfigCruise
{
    /// <summary>The build points of a fleet by its level.</summary>
    public required KestXmlValueGrowthInt ArrayBuildPointBase;

    public required KestXmlFieldInt FleetCount;

    /// <summary>By fleet id; the first entry belongs to no fleet.</summary>
    [Entries("Fleet", 2)] public required FleetInfo[] FleetInfoList;

    /// <summary>By cruise mode.</summary>
    [Entries("Mode", 1)] public required KestXmlFieldInt[] WinPointRewardList;

    /// <summary>The base level that opens a fleet, by fleet id.</summary>
    [Entries("Fleet", 2)] public required KestXmlFieldInt[] FleetUnlockLevelCondition;

    /// <summary>What giving up costs: a share of the win points, and a number of battles.</summary>
    public required KestXmlFieldFloat GiveUpPunishmentWinPointReduceRate;
    public required KestXmlRangeInt GiveUpPunishmentBattleReduceCount;

    public required KestXmlFieldInt PVPMFLevel, ReturnCooldownDays, ReturnBattleReduceCount, DailyRefreshHour;
    public required AmountChange PVPDefenceWinReward;

    public static ConfigCruise _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigCruise>(Tables.config, "Cruise", table => _ = table);
    public static FleetInfo GetFleetInfo(int fleetId) => _.FleetInfoList[fleetId];

    /// <summary>How many battles a fleet has a day, and how likely each kind of them is.</summary>
    public sealed class FleetInfo
    {
        [XmlAttribute] public int dailyBattleCount = 30;
        [XmlAttribute] public float noSupplyBattleProb, battleNormalProb = 10, battleBossProb = 10, battlePVPProb = 10;
    }
}
