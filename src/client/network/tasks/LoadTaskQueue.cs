/*
 * Steps through the tasks in the order they were added, holding the running one in curTask.
 * OnUpdate starts the first, then updates it each time until it completes; GoOn starts the next or
 * finishes the queue, and Fail stops it. After a failure OnUpdate does nothing until Clear sets
 * the state back to waiting.
 */
namespace Game;

/// <summary>Runs tasks one after the other until one fails; its owner steps it in each frame.</summary>
/// <param name="checkIOState">Whether it stands still while the socket isn't connected.</param>
public class LoadTaskQueue(bool checkIOState)
{
    private readonly Queue<ILoadTask> q = [];
    private Action? onAllComplete;
    private Action<ILoadTask, int>? onFail;

    public bool checkIOState { get; } = checkIOState;
    public int totalTaskCount { get; private set; }
    public int rspCode { get; private set; } = RspCode.Unknown;
    public RspState rspState { get; private set; } = RspState.Waiting;
    public ILoadTask? curTask { get; private set; }

    public bool isErrorOrFail => rspState is RspState.RspFail or RspState.Error;
    public bool isAllDone => q.Count == 0 && rspState == RspState.RspSucc;

    /// <summary>
    /// With 4 tasks added, 1 finished and the running one half done, 2 wait: workLeft is 2.5 and
    /// the progress (4 - 2.5) / 4 = 0.375.
    /// </summary>
    public float progress => totalTaskCount == 0 ? 0 : (totalTaskCount - workLeft) / totalTaskCount;

    /// <summary>The waiting tasks, and the share of the running one that is still to do.</summary>
    private float workLeft => q.Count + (curTask is null ? 0 : 1 - curTask.progress);

    public void AddTask(ILoadTask task)
    {
        task.priority = 0;
        totalTaskCount++;
        q.Enqueue(task);
    }

    public void SetFinish(Action? onAllComplete, Action<ILoadTask, int>? onFail) =>
        (this.onAllComplete, this.onFail) = (onAllComplete, onFail);

    public void Clear()
    {
        // Only the running task is given up, as the waiting ones were never started.
        curTask?.GiveUp();
        End(RspState.Waiting, RspCode.Unknown);
        totalTaskCount = 0;
        onAllComplete = null;
    }

    public void OnUpdate()
    {
        if ((checkIOState && !KestSocketIOClient.isMainConnected) || isErrorOrFail) return;
        if (curTask is not { } task)
        {
            if (q.Count > 0) StartFirst();
            return;
        }
        task.Update();
        if (!task.isComplete) return;
        if (task.isOK) GoOn(task);
        else Fail(task);
    }

    private void StartFirst()
    {
        var first = StartNext();
        KestLog.Debug($"LoadTaskQueue: start task [{first.debugName}]");
    }

    private ILoadTask StartNext()
    {
        var task = q.Dequeue();
        curTask = task;
        task.Start();
        return task;
    }

    private void GoOn(ILoadTask finished)
    {
        KestLog.Debug($"LoadTaskQueue: task finish [{finished.debugName}]");
        if (q.Count > 0) StartNext();
        else
        {
            // End comes first because it empties the queue: tasks that the callback adds would
            // otherwise be lost.
            End(RspState.RspSucc, RspCode.Succ);
            onAllComplete?.Invoke();
        }
    }

    private void Fail(ILoadTask task)
    {
        KestLog.Error($"LoadTaskQueue: task fail [{task.debugName}]");
        // Called before End, so curTask is still the failed task inside the callback; the waiting
        // ones are dropped afterwards.
        onFail?.Invoke(task, task.rspCode);
        End(RspState.RspFail, task.rspCode);
    }

    private void End(RspState state, int code)
    {
        (rspState, rspCode) = (state, code);
        curTask = null;
        q.Clear();
    }
}
