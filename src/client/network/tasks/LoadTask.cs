namespace Game;

/// <summary>What the tasks share that aren't requests themselves: their names, and work whose failure never escapes.</summary>
public abstract class LoadTask(string taskName, string debugName, Func<bool>? onReadyCheck) : ILoadTask
{
    public string taskName { get; } = taskName;
    public string debugName { get; } = debugName;
    public int priority { get; set; }
    public bool isStart { get; set; }
    public virtual bool isComplete { get; set; }
    public virtual bool isOK { get; set; }
    public virtual int rspCode { get; set; }
    public virtual float progress => 0;
    public abstract string debugMsg { get; }

    public virtual void Start() => isStart = true;
    public virtual void GiveUp() { }
    public virtual void Update() { }
    public bool ReadyCheck() => IsReady(onReadyCheck, debugName);

    protected static int CodeOf(bool succeeded) => succeeded ? RspCode.Succ : RspCode.UserDataLoadError;

    /// <summary>A check that throws lets the task begin: it would else stand in the way of all others.</summary>
    internal static bool IsReady(Func<bool>? onReadyCheck, string debugName)
    {
        try
        {
            return onReadyCheck?.Invoke() ?? true;
        }
        catch (Exception error)
        {
            KestLog.Error($"{debugName}:{error.Message}\n{error.StackTrace}");
            return true;
        }
    }

    protected bool Attempt(Action work) => Attempt(() =>
    {
        work();
        return true;
    });

    /// <summary>Runs a caller's work; that it says no or throws is logged, and both give false.</summary>
    protected bool Attempt(Func<bool> work, string label = "LoginTaskSimple", string refusal = "return false")
    {
        try
        {
            if (work()) return true;
            KestLog.Error($"{label}:{taskName}: {refusal}");
        }
        catch (Exception error)
        {
            KestLog.Error($"{label}:{taskName}:{error.Message}\n{error.StackTrace}");
        }
        return false;
    }
}
