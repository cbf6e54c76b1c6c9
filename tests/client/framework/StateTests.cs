/*
 * Drives the state machines, the queue and the linked list and compares the order in which their
 * callbacks ran. Callbacks write short texts to a log, which Take joins and empties, so a check
 * sees only what came since the last one. The skill machine and the queue follow the engine's
 * clock and are moved through Step, while the fleet machine is handed its seconds directly. Clock
 * and time scale are static, so the constructor restarts the engine before each test.
 */
namespace ClientTests;

public class StateTests
{
    private enum Skill { Casting, Cooldown, Ready }

    private readonly List<string> calls = [];

    public StateTests() => Engine.Restart();

    private string Take()
    {
        var text = string.Join(" ", calls);
        calls.Clear();
        return text;
    }

    private StateMachine<Skill> NewSkill()
    {
        var machine = new StateMachine<Skill>();
        // Logging curState shows that the callback runs while the machine is still in the state it
        // leaves.
        void Entered(Skill from, Skill to, string? e) => calls.Add($"{from}>{to}:{e}({machine.curState})");
        machine.AddState(Skill.Casting, () => { calls.Add("cast"); return Skill.Casting; }, Entered);
        machine.AddState(Skill.Cooldown, null, Entered);
        machine.AddState(Skill.Ready, null, Entered);
        machine.SetStateAutoNext(Skill.Casting, Skill.Cooldown, 0.1f);
        machine.SetStateAutoNext(Skill.Cooldown, Skill.Ready, 0.2f);
        machine.AddEvent(Skill.Ready, "Cast", Skill.Casting);
        machine.AddEvent(Skill.Casting, "Cancel", Skill.Cooldown);
        return machine;
    }

    private static void Step(Action step, int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            // A sixteenth of a second is exact in binary, so summed frames compare without
            // rounding. The clock must move before the step, which reads this frame's time.
            Engine.Frame(0.0625f);
            step();
        }
    }

    /// <summary>
    /// The first cooldown is cut to 0.05 seconds, so one frame ends it. Casting lasts 0.1: the
    /// second frame still runs the action and then switches. The 0.025 seconds overshot are not
    /// taken off the next timer, which starts at its full 0.2.
    /// </summary>
    [Fact]
    public void ASkillCastsCoolsDownAndIsReady()
    {
        var skill = NewSkill();
        skill.SetInitState(Skill.Cooldown, 0.05f);
        Assert.False(skill.TriggerEvent("Cast"));
        Step(skill.OnUpdate);
        Assert.True(skill.TriggerEvent("Cast"));
        Step(skill.OnUpdate, 2);
        Assert.Equal("Cooldown>Ready:(Cooldown) Ready>Casting:Cast(Ready) cast cast Casting>Cooldown:(Casting)", Take());
        Assert.Equal(0.2f, skill.leftTime);
        Time.scale = 0;
        Step(skill.OnUpdate, 9);
        Assert.Equal(Skill.Cooldown, skill.curState);
    }

    /// <summary>
    /// The timer runs down only while the state named in the call is the current one. It then stops
    /// at 0 without switching, and the next plain OnUpdate makes the switch.
    /// </summary>
    [Fact]
    public void AFrozenTimerWaitsAtItsEnd()
    {
        var skill = NewSkill();
        skill.SetInitState(Skill.Cooldown);
        Step(() => skill.OnUpdateFreezeAction(Skill.Casting), 9);
        Assert.Equal(0.2f, skill.leftTime);
        Step(() => skill.OnUpdateFreezeAction(Skill.Cooldown), 9);
        Assert.Equal((Skill.Cooldown, 0f), (skill.curState, skill.leftTime));
        Step(skill.OnUpdate);
        Assert.Equal(Skill.Ready, skill.curState);
    }

    [Fact]
    public void AResetFillsTimersAndEndsSettingsForOneVisit()
    {
        var skill = NewSkill();
        skill.SetStateAutoNextOnce(Skill.Cooldown, Skill.Ready, 3);
        skill.SetInitState(Skill.Ready);
        skill.ResetCurState(Skill.Ready, true);
        skill.ResetCurState(Skill.Cooldown);
        Assert.Equal("", Take());
        Assert.Equal((3f, 3f), (skill.leftTime, skill.duration));
        // 99 frames last over 6 seconds, yet the machine stays: the reset filled the timer with 3
        // seconds and used up the setting, so no next state is left.
        Step(skill.OnUpdate, 99);
        Assert.Equal(Skill.Cooldown, skill.curState);
        skill.ResetCurState(Skill.Ready, true);
        Assert.Equal("Cooldown>Ready:(Cooldown)", Take());
        Assert.Throws<KeyNotFoundException>(() => skill.ResetCurState((Skill)9, true));
    }

    [Fact]
    public void AFleetMovesByTimerEventAndWish()
    {
        var wish = "sail";
        var fleet = new KestStateMachine<string>();
        fleet.AddState("sail", _ => { calls.Add("sail"); return wish; }, () => calls.Add("in"), () => calls.Add("out:" + fleet.curState));
        fleet.AddState("fight", null, () => calls.Add("fight"));
        fleet.AddEvent("sail", "again", "sail", () => calls.Add("trigger"));
        fleet.SetStateAutoNextOnce("sail", "fight", 1);
        Assert.ThrowsAny<ArgumentException>(() => fleet.Update(1));
        fleet.Reset("sail");
        Assert.ThrowsAny<ArgumentException>(() => fleet.AddState("sail"));
        Assert.Equal("", Take());
        fleet.SetStateAutoNextOnce("sail", "fight", 1);
        fleet.Update(0.5f);
        wish = "nowhere";
        // The timer reaches its 1 second in the update that also wishes for an unknown state. The
        // timer wins; following the wish would throw, as it does further down.
        fleet.Update(0.5f);
        Assert.Equal("sail sail out:sail fight", Take());
        fleet.Reset("sail");
        Assert.Equal(0, fleet.duration);
        Assert.True(fleet.TriggerEvent("again"));
        // An event that leads back to the same state still leaves and enters it, with the event's
        // own action in between.
        Assert.Equal("out:sail trigger in", Take());
        Assert.Throws<KeyNotFoundException>(() => fleet.Update(9));
        Assert.Equal("sail", fleet.curState);
    }

    [Fact]
    public void DataTravelsWithATransition()
    {
        var machine = new KestStateMachine<int, char>();
        // The run number counts updates since the state was entered, from 0. The state's own value
        // outlives a visit: "new" is still there when event 'b' leads back, while the run number
        // is 0 again and the data is that of the event.
        machine.AddState(1, "own", (float _, int run, object? data, ref object? own, out object? next) =>
        {
            calls.Add($"{run}{data}{own}");
            own = "new";
            next = run;
            return run + 1;
        });
        // A switch without an event passes the default char, logged as 0, so "1201" reads from 1,
        // to 2, no event, data 1.
        machine.AddState(2, null, null, (from, to, e, data) => calls.Add($"{from}{to}{(int)e}{data}"));
        machine.AddEvent(2, 'b', 1);
        machine.Reset(1, "!");
        machine.Update(0);
        machine.Update(0);
        machine.TriggerEvent('b', "?");
        machine.Update(0);
        Assert.Equal("0!own 1!new 1201 0?new", Take());
    }

    [Fact]
    public void AQueueHandsOutOneItemAtATime()
    {
        var queue = new KestQueueExecutor<int>();
        void Run(int frames, float interval) => Step(() => queue.Update(interval, x =>
        {
            calls.Add($"{x}@{Time.now}");
            if (x == 3) queue.StartParallelAction(0.25f);
        }), frames);
        for (var i = 1; i <= 5; i++) queue.Enqueue(i);
        Run(5, 0.125f);
        // Item 2 comes three frames after item 1, not two: a gap of exactly 0.125 seconds is not
        // yet enough.
        Assert.Equal("1@0.0625 2@0.25", Take());
        queue.isBlock = true;
        Run(1, 0);
        queue.isBlock = false;
        Run(7, 0);
        // Item 3 starts an action of 0.25 seconds, which holds item 4 back for six frames even
        // though the interval is 0.
        Assert.Equal("3@0.4375 4@0.8125", Take());
        queue.UpdatePeek(0, x => calls.Add($"peek{x}"));
        Assert.Equal(1, queue.Count);
        queue.Clear();
        Run(5, 0.125f);
        queue.Enqueue(9);
        Run(1, 0.125f);
        Assert.Equal("peek5 9@1.1875", Take());
    }

    [Fact]
    public void AListSortsStablyAndCanChangeWhileWalked()
    {
        var list = new KestLinkedList<(int key, char name)>();
        foreach (var item in new[] { (3, 'a'), (1, 'b'), (2, 'c'), (1, 'd') }) list.AddLast(item);
        var node = list.First!;
        list.Sort((a, b) => a.key - b.key);
        Assert.Equal("bdca", string.Concat(list.Select(x => x.name)));
        // Sorting relinks the nodes and leaves their values in place, so a node held from outside
        // stays valid: 'a' moves from first to last.
        Assert.Same(list.Last, node);
        list.RemoveIf(x => x.key == 1);
        list.ForEach(x => { calls.Add($"{x.name}"); if (x.name == 'a') list.AddLast((0, 'z')); });
        // The first walk still reaches the 'z' appended during it. In this one, removing the
        // visited item ends the walk, so only 'c' is logged.
        list.ForEach(x => { calls.Add($"{x.name}"); list.Remove(x); });
        Assert.Equal("c a z c", Take());
    }
}
