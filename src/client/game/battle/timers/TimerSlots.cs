using System.Text;

namespace Game;

/// <summary>Timers in slots; the lowest free slot is used next, and its number is the timer's id.</summary>
public sealed class TimerSlots
{
    private readonly List<Timer> timers = [];

    private sealed class Timer
    {
        public object? owner;
        public Action? callBack;
        public string debugName = "";
        public bool timeScale;

        /// <summary>The time between two calls.</summary>
        public float rate;

        /// <summary>How many calls there will be; 0 means without end.</summary>
        public int ticks;

        public int ticksElapsed;
        public float last;

        /// <summary>Steps to wait before the time runs.</summary>
        public int delay;

        public bool isFree => callBack is null;

        public void Free()
        {
            owner = null;
            callBack = null;
            rate = 0;
            ticks = 0;
            ticksElapsed = 0;
            last = 0;
        }
    }

    public int Add(object? owner, float rate, int ticks, Action callBack, string debugName = "", bool timeScale = false, int delay = 0)
    {
        var id = timers.FindIndex(timer => timer.isFree);
        if (id < 0)
        {
            id = timers.Count;
            timers.Add(new Timer());
        }
        var slot = timers[id];
        slot.owner = owner;
        slot.callBack = callBack;
        slot.debugName = debugName == "" ? "No" : debugName;
        slot.timeScale = timeScale;
        slot.rate = Math.Max(rate, 0);
        slot.ticks = Math.Max(ticks, 0);
        slot.ticksElapsed = 0;
        slot.last = 0;
        slot.delay = delay;
        return id;
    }

    public void Remove(int id)
    {
        if (id >= 0 && id < timers.Count) timers[id].Free();
    }

    public void Remove(object? owner)
    {
        if (owner is null) return;
        foreach (var timer in timers)
            if (ReferenceEquals(timer.owner, owner)) timer.Free();
    }

    public void Clear() => timers.Clear();

    /// <summary>Lets time pass; callbacks may add and remove timers, and one that fails stops no other.</summary>
    public void Advance(float scaled, float real)
    {
        for (var i = 0; i < timers.Count; i++)
            if (!timers[i].isFree) Advance(timers[i], timers[i].timeScale ? scaled : real);
    }

    private static void Advance(Timer timer, float time)
    {
        if (timer.delay > 0)
        {
            timer.delay--;
            return;
        }
        timer.last += time;
        if (timer.last < timer.rate) return;
        timer.last = 0;
        timer.ticksElapsed++;
        Guarded.Run(timer.debugName, timer.callBack!);
        // The callback may have given the slot to a new timer, whose count has just begun.
        if (timer.ticks > 0 && timer.ticksElapsed >= timer.ticks) timer.Free();
    }

    public string Debug(object? owner)
    {
        if (owner is null) return "null-objectId";
        var text = new StringBuilder();
        for (var id = 0; id < timers.Count; id++)
            if (ReferenceEquals(timers[id].owner, owner)) Debug(text, id, timers[id]);
        return text.ToString().Trim();
    }

    private static void Debug(StringBuilder text, int id, Timer timer)
    {
        text.Append($"debugName={timer.debugName}isFree ={timer.isFree},isActive={!timer.isFree},id ={id}");
        text.Append($",rate={Numbers.Text(timer.rate)},ticksElapsed={timer.ticksElapsed}");
        text.Append($",last={Numbers.Text(timer.last)},timeScale={timer.timeScale}");
    }
}
