using System.Xml.Serialization;

namespace Game;

/// <summary>Something that the player is rewarded for when he has done it often enough; scripts keep track of it.</summary>
[XmlType("Task")]
public class InfoTask
{
    [XmlAttribute] public string name = "", icon = "";
    [XmlAttribute] public TaskType taskType;

    /// <summary>The progress that completes it.</summary>
    [XmlAttribute] public int scheduleTotal;

    /// <summary>The script that begins it anew, and those that reward it.</summary>
    [XmlElement("RefreshController")] public InfoControllerParam? refreshController;

    [XmlElement("RewardController")] public InfoControllerParam[] rewardControllers = [];

    static InfoTask() => Engine.OnReset(() => taskList = null);

    /// <summary>Null until it has been read.</summary>
    public static TaskList? taskList { get; private set; }

    public static void Init() => taskList ??= Tables.resources.LoadXmlData<TaskList>(Tables.define, "Task");
}

/// <summary>The tasks in the order of their file.</summary>
[XmlRoot("TaskList")]
public class TaskList : List<InfoTask>;

/// <summary>The kinds of tasks.</summary>
public enum TaskType
{
    Daily, Star, Achievement, Welfare,
}
