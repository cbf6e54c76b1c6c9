/*
 * Checks two schedulers: BattleTimer, which counts seconds, and BattleLogicFrame, which counts
 * frames. xUnit makes a new instance for each test, so the constructor restarts the engine and
 * creates both anew, and the list of calls starts empty. Callbacks write into that list while Run
 * drives the engine frame by frame, and the tests compare what has been written.
 */
namespace ClientTests;

public class BattleTimerTests
{
    private readonly List<string> calls = [];

    public BattleTimerTests()
    {
        Engine.Restart();
        BattleTimer.Create(null);
        BattleLogicFrame.Create(null);
    }

    private static void Run(int frames, float seconds = 0.1f)
    {
        for (var i = 0; i < frames; i++) Engine.Frame(seconds);
    }

    [Fact]
    public void TimersRunOnRealTimeAndEndWithTheirTicks()
    {
        // With game time at a standstill, timers that still fire must be running on real time.
        // Twelve frames of 0.1 s give twelve calls at interval 0, and one call for the single tick
        // due after 0.5 s.
        Time.scale = 0;
        var owner = new object();
        BattleTimer.AddTimer(owner, 0.5f, 1, () => calls.Add("once"), "once");
        BattleTimer.AddTimer(0, () => calls.Add("always"), "always");
        Run(12);
        Assert.Equal(12, calls.Count(call => call == "always"));
        Assert.Equal(1, calls.Count(call => call == "once"));
        Assert.Equal("", BattleTimer.DebugTimer(owner));
    }

    [Fact]
    public void TheLowestFreeSlotIsUsedAgain()
    {
        var owner = new object();
        for (var i = 0; i < 3; i++) Assert.Equal(i, BattleTimer.AddTimer(i == 1 ? owner : this, 1, () => { }, $"t{i}"));
        BattleTimer.RemoveTimer(owner);
        // Slots 0 to 2 were handed out in order. Removing the owner's timer frees slot 1, which is
        // given out before slot 3.
        Assert.Equal(1, BattleTimer.AddTimer(1, () => { }, ""));
        Assert.Matches("^debugName=t0isFree =False.*timeScale=FalsedebugName=t2isFree =", BattleTimer.DebugTimer(this));
    }

    [Fact]
    public void ATimerMayReplaceItselfAndFailWithoutHarm()
    {
        var id = 0;
        // The callback captures the variable, so by the time it runs it sees the id assigned here.
        // It frees its own slot while running and gets the same one back. The replacement is due
        // 0.25 s after the first tick at about 0.1 s: too late for three frames, in time for five.
        id = BattleTimer.AddTimer(0.1f, 1, () =>
        {
            BattleTimer.RemoveTimer(id);
            Assert.Equal(id, BattleTimer.AddTimer(0.25f, 1, () => calls.Add("second"), "second"));
        }, "first");
        BattleTimer.AddTimer(0, 1, () => throw new InvalidOperationException("broken"), "broken");
        Run(3);
        Assert.Empty(calls);
        Run(2);
        Assert.Equal(["second"], calls);
        TestLog.Expect("broken");
    }

    [Fact]
    public void WithoutABattleNothingIsScheduled()
    {
        EngineObject.DestroyNow(BattleTimer.instance!.sceneObject);
        Assert.Equal(-1, BattleTimer.AddTimer(0, () => calls.Add("never"), ""));
        BattleTimer.RemoveTimer(0);
        Assert.Equal("no-instance", BattleTimer.DebugTimer(this));
    }

    [Fact]
    public void FrameTimersCountFramesAndSpreadOverTheirPeriod()
    {
        BattleLogicFrame.AddTimer(3, () => calls.Add($"plain {Time.frame}"));
        for (var i = 0; i < 4; i++)
        {
            // A copy per pass; the callbacks run after the loop, when a captured i would be 4 for
            // all of them.
            var name = $"balanced{i}";
            BattleLogicFrame.AddAutoBalanceTimer(3, () => calls.Add($"{name} {Time.frame}"), 0);
        }
        Run(7);
        // With a period of 3, the balanced timers begin at frames 3, 4 and 5, and the fourth
        // shares frame 3 again. The next turn of balanced2 would be frame 8, past the seven that
        // are run.
        Assert.Equal(
            ["plain 3", "balanced0 3", "balanced3 3", "balanced1 4", "balanced2 5", "plain 6", "balanced0 6", "balanced3 6", "balanced1 7"],
            calls);
    }
}
