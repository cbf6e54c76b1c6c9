using System.Xml.Serialization;

namespace Game;

/// <summary>The slots, qualities and costs of drivers.</summary>
[XmlRoot("Driver")]
public sealed class ConfigDriver
{
    private static KestWeightEvent<int> qualities = new();

    public required KestXmlFieldInt InstallSlotCount;

    /// <summary>The factor of a driver's value by quality.</summary>
    [Entries("Quality", 1)] public required KestXmlFieldFloat[] ValueFactor;
    [Entries("Quality", 1)] public required KestXmlProb<int>[] QualityProb;

    public required KestXmlFieldFloat SlotLevelUpAttrAdd;
    [Entries("Slot")] public required AmountChange[] SlotUnlockCost;
    [Entries("Slot")] public required KestXmlFieldInt[] SlotUnlockLevelRequire;
    public required AmountChangeList CreateRandomCost;
    public required AmountGrowthList LevelUpCost;
    public required AmountChange UninstallCost;

    public static ConfigDriver _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigDriver>(Tables.config, "Driver", table =>
    {
        _ = table;
        qualities = KestXmlProb<int>.CreateWeightEvent(table.QualityProb);
    });

    public static int RandomGet_Quality() => qualities.Get();

    /// <summary>The chance in percent of this quality or a better one; the common quality, which takes the rest, doesn't count.</summary>
    public static float ChanceOf(int quality) => _.QualityProb.Where(entry => entry.type >= quality && entry.prob > 0).Sum(entry => entry.prob);
}
