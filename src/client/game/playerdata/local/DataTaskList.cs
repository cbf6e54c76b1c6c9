namespace Game;

/// <summary>The tasks that the player has begun.</summary>
public class DataTaskList
{
    public const string saveName = "TaskRecord";

    public List<DataTaskRecord> taskList = [];

    /// <summary>Tasks refer to nothing, so there is nothing to repair; scripts check all lists alike.</summary>
    public void Check() { }

    /// <summary>Begins a record where there is none.</summary>
    public DataTaskRecord Get(string name)
    {
        if (taskList.Find(task => task.name == name) is { } known) return known;
        taskList.Add(new DataTaskRecord { name = name });
        return taskList[^1];
    }
}
