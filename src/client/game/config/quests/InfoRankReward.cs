using System.Xml.Serialization;

namespace Game;

/// <summary>What a place in a ranking brings.</summary>
[XmlType("InfoRankReward")]
public class InfoRankReward
{
    [XmlAttribute] public int rank;
    [XmlElement("Reward")] public InfoReward[] rewards = [];
}

/// <summary>The rewards of one ranking.</summary>
[XmlRoot("RankRewardList")]
public class InfoRankRewardList : List<InfoRankReward>
{
    public int GetCount() => Count;
}
