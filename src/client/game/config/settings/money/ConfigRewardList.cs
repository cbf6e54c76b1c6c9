using System.Xml.Serialization;

namespace Game;

/// <summary>Rewards as one entry of a table.</summary>
public sealed class ConfigRewardList
{
    [XmlElement("Reward")] public List<InfoReward> rewards = [];
}
