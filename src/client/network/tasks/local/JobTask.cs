/*
 * Start hands the job a wait object and returns; the job writes its state there, and the task's
 * properties read it back, so no Update is needed.
 */
namespace Game;

/// <summary>A task that sets off a job and then only reads what the job reports.</summary>
public abstract class JobTask(string name, string debugName, Action<LoginTaskAsyncResultWait> start, Action giveUp, Func<bool> readyCheck)
    : LoadTask(name, debugName, readyCheck)
{
    private readonly LoginTaskAsyncResultWait wait = new();

    public override bool isComplete => wait.isComplete;
    public override bool isOK => wait.isOK;
    public override int rspCode => CodeOf(wait.isOK);
    public override float progress => wait.progress;
    public override string debugMsg => $"{debugName}: {wait}";

    public override void Start()
    {
        wait.isComplete = wait.isOK = false;
        wait.completeCount = 0;
        base.Start();
        // A start that throws may leave no job to report, so the task completes here instead of
        // staying open.
        if (!Attempt(() => start(wait))) wait.isComplete = true;
    }

    public override void GiveUp() => Attempt(giveUp);
}
