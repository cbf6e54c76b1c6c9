namespace Game;

/// <summary>Runs tasks by their priority whenever they are ready; one that fails doesn't hold up the others.</summary>
/// <param name="checkIOState">Whether it stands still while the socket isn't connected.</param>
public class LoadTaskQueueBackground(bool checkIOState)
{
    private readonly List<ILoadTask> waiting = [];
    private readonly List<ILoadTask> urgent = [];
    private Action<ILoadTask, int>? onFail;
    private Action<ILoadTask>? onSucc;

    public bool checkIOState { get; } = checkIOState;
    public ILoadTask? inDoingTask { get; private set; }

    /// <summary>The higher priority goes first, of the same the older task.</summary>
    public void AddTask(ILoadTask task, int priority = 0)
    {
        task.priority = priority;
        var lower = waiting.FindIndex(other => other.priority < priority);
        waiting.Insert(lower < 0 ? waiting.Count : lower, task);
    }

    public void SetCallback(Action<ILoadTask, int>? onFail, Action<ILoadTask>? onTaskSucc) => (this.onFail, onSucc) = (onFail, onTaskSucc);

    public ILoadTask? IsInDoing(string taskName) => inDoingTask?.taskName == taskName ? inDoingTask : null;

    /// <summary>The running or a waiting task; urgent ones aren't found.</summary>
    public ILoadTask? Get(string taskName) => IsInDoing(taskName) ?? FindWaiting(taskName);

    /// <summary>Takes out a waiting task.</summary>
    public ILoadTask? Remove(string taskName)
    {
        var task = FindWaiting(taskName);
        if (task is not null) waiting.Remove(task);
        return task;
    }

    /// <summary>Lets a waiting task be the next one.</summary>
    public ILoadTask? JumpQueue(string taskName) => IsInDoing(taskName) ?? Move(taskName, task => waiting.Insert(0, task));

    /// <summary>Lets a waiting task run beside the others; the caller has to start it.</summary>
    public ILoadTask? Urgent(string taskName) => IsInDoing(taskName) ?? Move(taskName, urgent.Add);

    public void Clear()
    {
        inDoingTask?.GiveUp();
        inDoingTask = null;
        waiting.Clear();
        foreach (var task in urgent.ToArray()) task.GiveUp();
        urgent.Clear();
    }

    public void OnUpdate()
    {
        if (checkIOState && !KestSocketIOClient.isMainConnected) return;
        StepUrgent();
        if (inDoingTask is null) StartNext();
        else if (Step(inDoingTask, "task")) inDoingTask = null;
    }

    private ILoadTask? FindWaiting(string taskName) => waiting.Find(task => task.taskName == taskName);

    private ILoadTask? Move(string taskName, Action<ILoadTask> put)
    {
        var task = Remove(taskName);
        if (task is not null) put(task);
        return task;
    }

    private void StepUrgent()
    {
        for (var i = 0; i < urgent.Count; i++)
        {
            var task = urgent[i];
            if (Step(task, "task(urgent)") && urgent.Remove(task)) i--;
        }
    }

    private void StartNext()
    {
        if (waiting.Find(task => task.ReadyCheck()) is not { } next) return;
        waiting.Remove(next);
        inDoingTask = next;
        next.Start();
        KestLog.Debug($"LoadTaskQueueBackground: start task [{next.taskName}]");
    }

    /// <returns>Whether the task has ended.</returns>
    private bool Step(ILoadTask task, string kind)
    {
        task.Update();
        if (!task.isComplete) return false;
        if (task.isOK)
        {
            KestLog.Debug($"LoadTaskQueueBackground: {kind} finish [{task.taskName}]");
            onSucc?.Invoke(task);
        }
        else
        {
            KestLog.Error($"LoadTaskQueueBackground: {kind} fail [{task.taskName}]");
            onFail?.Invoke(task, task.rspCode);
        }
        return true;
    }
}
