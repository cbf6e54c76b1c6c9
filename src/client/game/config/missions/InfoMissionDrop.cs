using System.Xml.Serialization;

namespace Game;

/// <summary>What a mission drops at one difficulty.</summary>
[XmlType("Drop")]
public class InfoMissionDrop
{
    private static InfoMissionDropList drops = [];

    [XmlAttribute] public int missionId, diffcult;
    [XmlElement("Reward")] public InfoReward? reward;

    public static bool Init() => Tables.Load<InfoMissionDropList>(Tables.define, "MissionDrop", Use, nameof(InfoMissionDrop));

    public static InfoReward? GetReward(int diffcult, int missionId) =>
        drops.Find(drop => drop.diffcult == diffcult && drop.missionId == missionId)?.reward;

    /// <summary>The missions that drop something of this name, each as often as it does.</summary>
    public static List<int> GetMission(string name) => [.. drops.Where(drop => drop.reward?.name == name).Select(drop => drop.missionId)];

    private static void Use(InfoMissionDropList table)
    {
        foreach (var drop in table)
        {
            if (drop.reward is null) KestLog.Error("MissionDrop: 未配置Reward");
            else if (drop.reward.clazz is not (RewardClazz.Part or RewardClazz.Blueprint or RewardClazz.PlayerItem))
                KestLog.Error("MissionDrop: Drop类型只能为Part,Blueprint或Item");
        }
        drops = table;
    }
}

/// <summary>The drops in the order of their file.</summary>
[XmlRoot("MissionDropList")]
public class InfoMissionDropList : List<InfoMissionDrop>;
