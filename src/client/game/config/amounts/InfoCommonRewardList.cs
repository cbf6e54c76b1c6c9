using System.Xml.Serialization;

namespace Game;

/// <summary>Rewards with free values, in the order of their file.</summary>
[XmlRoot("CommonRewardList")]
public class InfoCommonRewardList : List<InfoCommonReward>
{
    public int GetCount() => Count;
}
