namespace Game;

/// <summary>One of the jobs of an object that knows them by their ids.</summary>
public class LoadTaskAsync(string name, LoadTaskAsync.ILoginTaskAsyncBridge bridge, string taskId = "") : JobTask(
    name, taskId == "" ? $"LoadTaskAsync.{name}" : $"LoadTaskAsync.{name}.{taskId}",
    wait => bridge.Start(wait, taskId), () => bridge.GiveUp(taskId), () => bridge.ReadyCheck(taskId))
{
    /// <summary>Does each job by its id.</summary>
    public interface ILoginTaskAsyncBridge
    {
        void Start(LoginTaskAsyncResultWait wait, string taskId);
        void GiveUp(string taskId);
        bool ReadyCheck(string taskId);
    }
}
