namespace Game;

/// <summary>Hands out queued items one at a time, some seconds apart; an item can hold the queue until its work is over.</summary>
public class KestQueueExecutor<T>(bool unscaledTime = false)
{
    private const float none = -1;

    private readonly Queue<T> _queue = [];
    private float _time = none;
    private bool _inParallelAction;
    private bool parallelAutoEnd;
    private float parallelAutoEndTime;

    /// <summary>While set, nothing goes out.</summary>
    public bool isBlock { get; set; }

    public int Count => _queue.Count;

    private float now => unscaledTime ? Time.unscaledNow : Time.now;

    public void Enqueue(T e) => _queue.Enqueue(e);

    public T? Peek() => _queue.TryPeek(out var first) ? first : default;

    public void Clear() => _queue.Clear();

    /// <summary>Holds the queue until <see cref="EndParallelAction"/>.</summary>
    public void StartParallelAction() => (_inParallelAction, parallelAutoEnd) = (true, false);

    /// <summary>Holds the queue, at the longest for this many seconds.</summary>
    public void StartParallelAction(float autoEndDuration)
    {
        (_inParallelAction, parallelAutoEnd) = (true, true);
        parallelAutoEndTime = now + autoEndDuration;
    }

    public void EndParallelAction()
    {
        _inParallelAction = false;
        _time = now;
    }

    /// <summary>Hands out the next item if it is due; called every frame.</summary>
    public void Update(float interval, Action<T> action, Func<bool>? blockFunc = null)
    {
        if (isBlock || blockFunc?.Invoke() == true) return;
        if (_inParallelAction)
        {
            if (parallelAutoEnd && now > parallelAutoEndTime) EndParallelAction();
            return;
        }
        if (!IsDue(interval)) return;
        if (_queue.Count == 0)
        {
            if (interval > 0) _time = none;
            return;
        }
        var begin = now;
        action(_queue.Dequeue());
        if (!_inParallelAction) _time = begin;
    }

    /// <summary>Shows the first item to the action without taking it out.</summary>
    public void UpdatePeek(float interval, Action<T> action, Func<bool>? blockFunc = null)
    {
        if (isBlock || blockFunc?.Invoke() == true || _inParallelAction || !IsDue(interval)) return;
        if (_queue.TryPeek(out var first)) action(first);
    }

    private bool IsDue(float interval) => interval <= 0 || _time < 0 || now > _time + interval;
}
