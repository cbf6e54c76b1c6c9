using System.Xml.Serialization;

namespace Game;

/// <summary>The rules of fights of five against five.</summary>
[XmlRoot("P5v5")]
public sealed class ConfigP5v5
{
    /// <summary>The price of each battle beyond the daily ones; there are no more than these.</summary>
    [Entries("Item")] public required KestXmlFieldInt[] ExtraBattleCountBillCost;

    /// <summary>What each attack that is won pays.</summary>
    [Entries("Reward")] public required AmountChange[] WinRewards;

    public required KestXmlFieldInt DailyBattleCount, DailyRefreshHour, TonnageLimitBase, TonnageMinRequire;

    public static ConfigP5v5 _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigP5v5>(Tables.config, "P5v5", table => _ = table);
}
