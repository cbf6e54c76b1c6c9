/*
 * Drives load tasks and their two queues by hand: LoadTaskQueue stops at a failure,
 * LoadTaskQueueBackground goes on. Nothing advances by itself, so a test adds its tasks and Run
 * alternates OnUpdate with an engine frame. The outcome is read from rspCode, the callbacks or the
 * shared list ran, in which the tasks made by Note leave their names in the order they ran. The
 * constructor restarts the engine without a game, so tests that need a server's answers call
 * TestGame.Start first.
 */
namespace ClientTests;

public class LoadTaskTests
{
    private readonly List<string> ran = [];

    public LoadTaskTests() => Engine.Restart();

    private LoadTaskSimpleSync Note(string name, bool succeeds = true, Func<bool>? isReady = null) => new(name, () =>
    {
        ran.Add(name);
        return succeeds;
    }, isReady);

    /// <summary>
    /// The fixed number of rounds is a bound: a queue that hangs fails the assertions after it
    /// instead of looping forever.
    /// </summary>
    private static void Run(Action step)
    {
        for (var i = 0; i < 12; i++)
        {
            step();
            Engine.Frame(0);
        }
    }

    private static int RunAlone(ILoadTask task)
    {
        var queue = new LoadTaskQueue(checkIOState: false);
        queue.AddTask(task);
        Run(queue.OnUpdate);
        return queue.rspCode;
    }

    [Fact]
    public void AQueueEndsAtItsFirstFailure()
    {
        var queue = new LoadTaskQueue(checkIOState: false);
        foreach (var name in new[] { "a", "b", "c" }) queue.AddTask(Note(name, succeeds: name != "b"));
        // The first callback is for the end of the whole queue, the second for a failure. As b
        // returns false, c isn't run and "all" isn't noted.
        queue.SetFinish(() => ran.Add("all"), (task, code) => ran.Add($"{task.taskName} {code}"));
        Run(queue.OnUpdate);
        TestLog.Expect("LoginTaskSimple:b: return false", "task fail [LoadTaskSimpleSync.b]");
        Assert.Equal(["a", "b", "b -9"], ran);
        Assert.True(queue.isErrorOrFail);
    }

    [Fact]
    public void AQueueCountsItsRunningTasksShareAndWaitsForItsConnection()
    {
        LoginTaskAsyncResultWait? job = null;
        var queue = new LoadTaskQueue(checkIOState: false);
        queue.AddTask(Note("a"));
        queue.AddTask(new LoadTaskAsync_Function("job", null, (wait, _) => job = wait));
        Run(queue.OnUpdate);
        (job!.totalCount, job.completeCount) = (4, 2);
        // Of the two tasks a counts 1 and job 2 of 4, so the progress is (1 + 0.5) / 2 = 0.75.
        Assert.Equal(0.75f, queue.progress);
        job.isComplete = job.isOK = true;
        queue.OnUpdate();
        Assert.Equal((true, 1f), (queue.isAllDone, queue.progress));

        // Nothing is connected after the constructor's restart, so a queue that checks the
        // connection doesn't start its task.
        var offline = new LoadTaskQueue(checkIOState: true);
        offline.AddTask(Note("never"));
        Run(offline.OnUpdate);
        Assert.Equal(["a"], ran);
    }

    [Fact]
    public void TheBackgroundRunsWhatIsReadyByPriorityAndGoesOnAfterAFailure()
    {
        var queue = new LoadTaskQueueBackground(checkIOState: false);
        // Larger numbers go first, but a task that isn't ready is passed over even with the
        // largest.
        queue.AddTask(Note("unready", isReady: () => false), 9);
        // The two tasks with 5 keep the order in which they were added. Those with 0 can come
        // first only through JumpQueue and Start.
        foreach (var (name, priority) in new[] { ("first", 5), ("last", 1), ("second", 5), ("jumps", 0), ("gone", 3), ("urgent", 0) })
            queue.AddTask(Note(name, succeeds: name != "first"), priority);
        queue.JumpQueue("jumps");
        queue.Remove("gone");
        queue.Urgent("urgent")!.Start();
        var ended = new List<string>();
        // Failures go to the first callback, successes to the second. The end of urgent is
        // reported although it was started before they were set.
        queue.SetCallback((task, code) => ended.Add($"{task.taskName} {code}"), task => ended.Add(task.taskName));
        Run(queue.OnUpdate);
        TestLog.Expect("first");
        Assert.Equal(["urgent", "jumps", "first -9", "second", "last"], ended);
        Assert.NotNull(queue.Get("unready"));
    }

    [Fact]
    public void WorkThatThrowsFailsItsTask()
    {
        // An exception that escaped from OnUpdate would break off Run, so each kind of task has to
        // turn it into a code and a log entry.
        ILoadTask[] tasks =
        [
            new LoadTaskSimpleSync("t", () => throw new InvalidOperationException("broken")),
            new LoadTaskSimpleUpdateSync("t", () => throw new InvalidOperationException("broken")),
            new LoadTaskWaitRequest("t", _ => throw new InvalidOperationException("broken")),
            new LoadTaskAsync_Function("t", null, (_, _) => throw new InvalidOperationException("broken")),
        ];
        Assert.All(tasks, task => Assert.Equal(RspCode.UserDataLoadError, RunAlone(task)));
        TestLog.Expect(":t:broken", "task fail");
    }

    [Fact]
    public void ATaskWhoseReadyCheckOrEndThrowsHoldsUpNobody()
    {
        var queue = new LoadTaskQueueBackground(checkIOState: false);
        // A ready check that throws doesn't keep its task back: a is expected to run.
        queue.AddTask(Note("a", isReady: () => throw new InvalidOperationException("broken")));
        // The work of b never completes its wait, so b is still open when Clear is called. Its
        // callback throws, and c must run all the same.
        queue.AddTask(new LoadTaskAsync_Function("b", null, (_, _) => { }, _ => throw new InvalidOperationException("broken")));
        Run(queue.OnUpdate);
        queue.Clear();
        queue.AddTask(Note("c"));
        Run(queue.OnUpdate);
        Assert.Equal(["a", "c"], ran);
        TestLog.Expect("broken");
    }

    [Fact]
    public void TasksOfRequestsEndWithTheCodeOfTheFirstThatFailed()
    {
        Assert.Equal(RspCode.NoConnection, RunAlone(new LoadTaskRequest(null, "user.online", () => [], _ => { })));
        TestGame.Start();
        Func<Json> body = GameClient.GenReqJson;
        Action<IKestRequest> read = answered => ran.Add(answered.eventName);
        Assert.Equal(RspCode.Succ, RunAlone(new LoadTaskBatchRequest("all", null, ["user.online"], ["dataPull.parts"], body, read, read)));
        Assert.Equal(["user.online", "dataPull.parts"], ran);
        Assert.Equal(RspCode.ClientError,
            RunAlone(new LoadTaskBatchRequest("one", null, ["no.such"], ["dataPull.parts"], body, read, read)));
        // This answer has no cursor that could lead to a next page.
        Assert.Equal(RspCode.RspDataParseError, RunAlone(new LoadTaskCursorRequest(null, "user.online", body, read)));
        Func<Json> broken = () => throw new InvalidOperationException("broken");
        Assert.Equal(RspCode.UserDataLoadError, RunAlone(new LoadTaskCursorRequest(null, "dataPull.parts", broken, read)));
        // The second request has an empty body, without the token of the login, and its code
        // becomes that of the task.
        Assert.Equal(RspCode.TokenError, RunAlone(new LoadTaskWaitRequest("two", task =>
        {
            task.AddRequest(UserAPI.Online());
            task.AddRequest(new KestRequest().Start("user.online", []));
            return true;
        })));
        TestLog.Expect("cursor data is invalid", "parts:broken", "task fail");
    }

    [Fact]
    public void APageThatLeadsNoFurtherFailsItsTask()
    {
        TestGame.Start();
        // The callback puts the cursor back to 0 before the task takes it from the page. Following
        // it would ask for the same pages again and again.
        var task = new LoadTaskCursorRequest(null, "dataPull.genericUnits", GameClient.GenReqJson, page => page.dataRsp!.Set("cursor", 0));
        Assert.Equal(RspCode.RspDataParseError, RunAlone(task));
        TestLog.Expect("cursor data is invalid", "task fail");
    }
}
