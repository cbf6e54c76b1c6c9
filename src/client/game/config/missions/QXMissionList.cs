using System.Xml.Serialization;

namespace Game;

/// <summary>The missions of one table.</summary>
[XmlRoot("QXMissionList")]
public partial class QXMissionList
{
    public const int hardModeStarCount = 2;

    [XmlElement("Mission")] public List<Mission> missions = [];

    public List<Mission> GetAll() => missions;

    /// <summary>Sorts the missions by id and makes each of them complete.</summary>
    public void Check()
    {
        missions = [.. missions.OrderBy(mission => mission.id)];
        foreach (var mission in missions) mission.Check();
    }
}
