using System.Xml.Serialization;

namespace Game;

/// <summary>One lesson of the guide: steps that run in their order.</summary>
[XmlType("Stage")]
public sealed class KestUIGuideStage
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public bool isAllowSkip = true;
    [XmlElement("Item")] public List<KestUIGuideInfoItem> items = [];
    [XmlElement("ShowCondition")] public KestUIGuideInfoShowCondition? showCondition;
}

/// <summary>When the scripts offer a stage by themselves; the guide never reads it.</summary>
public sealed class KestUIGuideInfoShowCondition
{
    [XmlAttribute] public bool isAutoShow = true;
    [XmlAttribute] public string tutorialStateName = "";
    [XmlAttribute] public int playerLevel;
    [XmlAttribute] public int missionPass;
    [XmlAttribute] public int difficult;
    [XmlAttribute] public string page = "";
    [XmlAttribute] public int questMainId = -1;
    [XmlAttribute] public int questSideId = -1;
}
