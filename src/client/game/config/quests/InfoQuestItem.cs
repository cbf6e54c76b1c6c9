using System.Xml.Serialization;

namespace Game;

/// <summary>One quest with its rewards and costs. Scripts run quests, and give the free values their meaning.</summary>
[XmlType("Quest")]
public class InfoQuestItem
{
    [XmlAttribute] public int id;
    [XmlAttribute] public string? quest;
    [XmlAttribute] public string name = "", lang = "", target = "";
    [XmlAttribute] public int difficult, missionId, count = 1;
    [XmlAttribute] public float sort;
    [XmlAttribute] public bool enable = true;

    /// <summary>The file and id of the quest that comes before it; an id of -1 for none.</summary>
    [XmlAttribute] public int preConditionFileName, preConditionId = -1;

    /// <summary>Free values; the first three are all whole numbers.</summary>
    [XmlAttribute] public int paramInt, paramFloat, paramStr, id2, number, number2;

    [XmlAttribute] public float value, value2;
    [XmlAttribute] public string? type, data, data2;

    [XmlElement("Loot")] public InfoReward? loot;
    [XmlElement("Reward")] public List<InfoReward> rewards = [];
    [XmlElement("Consume")] public List<InfoConsume> consumes = [];

    public bool isRandomReward => rewards.Exists(reward => reward.isRandom);
    public bool isRandomConsume => consumes.Exists(cost => cost.isRandom);

    /// <summary>A copy for one run, whose rewards may be changed; the costs are shared.</summary>
    public InfoQuestItem Instantiate()
    {
        var copy = (InfoQuestItem)MemberwiseClone();
        copy.loot = loot?.Clone();
        copy.rewards = rewards.ConvertAll(reward => reward.Clone());
        return copy;
    }

    public override string ToString() => $"id={Numbers.Text(id)},quest={quest},target={target},";
}

/// <summary>The quests of one file.</summary>
[XmlRoot("QuestList")]
public class InfoQuestList : List<InfoQuestItem>
{
    public int GetCount() => Count;
}
