namespace Game;

/// <summary>A shown number that glides to its real value, and a trail that follows after a rest, as hit-point bars have it.</summary>
public class KestTrailNumber
{
    public const float trailWaitingValueStayDuration = 0.1f;
    public const float trailWaitingTimeoutDuration = 0.5f;

    private const float same = 0.00001f;

    private float _value;
    private GlidingValue shown;
    private GlidingValue trail;
    private float _trailWaitingValueStayTimer = trailWaitingValueStayDuration;
    private float _trailWaitingTimeoutTimer = trailWaitingTimeoutDuration;

    public KestTrailNumber(float value, float speed, float maxTime, float trailSpeed, float trailMaxTime) =>
        Init(value, speed, maxTime, trailSpeed, trailMaxTime);

    public void Init(float value, float speed, float maxTime, float trailSpeed, float trailMaxTime)
    {
        shown = new() { speed = speed, maxTime = maxTime };
        trail = new() { speed = trailSpeed, maxTime = trailMaxTime };
        Init(value);
    }

    /// <summary>Takes a value at once.</summary>
    public void Init(float value) => _value = shown.value = trail.value = value;

    public void Set(float newValue)
    {
        _value = newValue;
        shown.Aim(newValue);
        trail.Aim(newValue);
    }

    /// <summary>The shown value.</summary>
    public float Value() => shown.value;

    public float Real() => _value;
    public float Trail() => trail.value;

    public void Update(float delatTime)
    {
        shown.Move(_value, delatTime);
        if (!IsTrailWaiting(delatTime)) trail.Move(shown.value, delatTime);
    }

    /// <summary>The trailing number follows once the shown value has rested for a moment, or once it has lagged for long.</summary>
    private bool IsTrailWaiting(float seconds)
    {
        var isResting = MathF.Abs(shown.value - _value) < same;
        _trailWaitingValueStayTimer = isResting ? _trailWaitingValueStayTimer - seconds : trailWaitingValueStayDuration;
        var isThere = MathF.Abs(trail.value - shown.value) < same;
        _trailWaitingTimeoutTimer = isThere ? trailWaitingTimeoutDuration : _trailWaitingTimeoutTimer - seconds;
        return _trailWaitingValueStayTimer > 0 && _trailWaitingTimeoutTimer > 0;
    }
}
