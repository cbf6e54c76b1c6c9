namespace Game;

/// <summary>Runs actions at intervals, each on the clock of its numbered slot.</summary>
public class KestRepeatExecutor(bool unscaledTime, KestRepeatExecutor.CatchUpMode catchUpMode)
{
    private const float notStarted = -1;

    private readonly List<float> _execTime = [];

    /// <summary>What happens after a call that came more than one interval late.</summary>
    public enum CatchUpMode
    {
        /// <summary>Missed runs are dropped.</summary>
        Simple = 0,

        /// <summary>Missed runs are made up one call after the other.</summary>
        OneExecuteInOneFrame = 1,

        /// <summary>Missed runs are all made up at once.</summary>
        LoopExcueteInOneFrame = 2,
    }

    private float now => unscaledTime ? Time.unscaledNow : Time.now;

    public void Update(float interval, Action action) => Update(interval, 0, action);

    /// <summary>
    /// Called every frame; the first call only starts the clock, and with an interval of 0 all later ones run the action.
    /// </summary>
    public void Update(float interval, int slot, Action action)
    {
        AddSlots(slot);
        if (_execTime[slot] < 0) _execTime[slot] = now;
        else if (interval <= 0) action();
        else if (catchUpMode == CatchUpMode.LoopExcueteInOneFrame) while (IsDue(slot, interval))
            Run(slot, _execTime[slot] + interval, action);
        else if (IsDue(slot, interval)) Run(slot, catchUpMode == CatchUpMode.Simple ? now : _execTime[slot] + interval, action);
    }

    /// <summary>Counts the interval from now on.</summary>
    public void Touch(int slot = 0)
    {
        AddSlots(slot);
        _execTime[slot] = now;
    }

    private bool IsDue(int slot, float interval) => now > _execTime[slot] + interval;

    private void Run(int slot, float time, Action action)
    {
        _execTime[slot] = time;
        action();
    }

    private void AddSlots(int slot)
    {
        while (_execTime.Count <= slot) _execTime.Add(notStarted);
    }
}
