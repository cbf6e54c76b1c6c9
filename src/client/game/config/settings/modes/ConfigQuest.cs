/*
 * Holds the counts and rewards of random quests and draws the qualities of the parts and
 * blueprints that they bring. Init publishes the table in _ and turns its two probability lists
 * into weighted draws, which the RandomGet methods then use without looking at the table again.
 * Until Init has run, _ is null and both draws are without entries.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>How many quests there are, and what random ones bring.</summary>
[XmlRoot("Quest")]
public sealed class ConfigQuest
{
    private static KestWeightEvent<int> partQualities = new(), blueprintQualities = new();

    public required KestXmlFieldInt RandomQuestCount, WeekQuestCount;
    public required KestXmlValueGrowthRangeInt RandomQuestPlayerBaseExpReward, RandomQuestMoneyReward;
    [Entries("Quality", 1)] public required KestXmlProb<int>[] RandomQuestBlueprintRewardQualityProb, RandomQuestPartRewardQualityProb;

    public static ConfigQuest _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigQuest>(Tables.config, "Quest", table =>
    {
        _ = table;
        // The draws are built from the table just loaded and replaced together with it. Editing a
        // probability list later has no effect on them until Init builds them anew.
        partQualities = KestXmlProb<int>.CreateWeightEvent(table.RandomQuestPartRewardQualityProb);
        blueprintQualities = KestXmlProb<int>.CreateWeightEvent(table.RandomQuestBlueprintRewardQualityProb);
    });

    public static int RandomGet_PartDropQuality() => partQualities.Get();
    public static int RandomGet_BlueprintDropQuality() => blueprintQualities.Get();
}
