using System.Xml.Serialization;

namespace Game;

/// <summary>Something that can happen to a player, with its ways out. Scripts read and play incidents.</summary>
[XmlType("Incident")]
public class InfoIncident
{
    public static List<InfoIncident> list { get; } = [];
    public static Dictionary<string, List<InfoIncident>> dict { get; } = [];

    [XmlAttribute] public string name = "";
    [XmlAttribute] public int id, weight;
    [XmlAttribute] public string NPC = "";
    [XmlAttribute] public int total, missionId, difficult;
    [XmlAttribute] public bool isRandomReward, isRandomConsume;
    [XmlElement("Reward")] public List<InfoReward> rewards = [];
    [XmlElement("Consume")] public List<InfoConsume> consumes = [];
    [XmlElement("PlayController")] public InfoController? controller;
    [XmlElement("Result")] public IncidentResult[] result = [];
}

/// <summary>One way out of an incident.</summary>
[XmlType("Result")]
public class IncidentResult
{
    [XmlAttribute] public string value = "";
    [XmlElement("Reward")] public List<InfoReward> rewards = [];
    [XmlElement("Consume")] public List<InfoConsume> consumes = [];
}

/// <summary>Incidents as they stand in a file.</summary>
[XmlRoot("IncidentList")]
public class InfoIncidents : List<InfoIncident>;
