namespace Game;

/// <summary>A shown number that glides to its real value.</summary>
public class KestGradientNumber
{
    private const float arrived = 0.0001f;

    private float _value;
    private GlidingValue shown;

    public KestGradientNumber(float value, float speed, float maxChangeTime) => Init(value, speed, maxChangeTime);

    public float curValue => shown.value;

    public void Init(float value, float speed, float maxChangeTime)
    {
        shown = new() { speed = speed, maxTime = maxChangeTime };
        Init(value);
    }

    /// <summary>Takes a value at once.</summary>
    public void Init(float value) => _value = shown.value = value;

    /// <summary>Sets the real value; a negative speed keeps the speed.</summary>
    public void Set(float newValue, float speed)
    {
        if (speed >= 0) shown.speed = speed;
        _value = newValue;
        shown.Aim(newValue, neverSlower: true);
    }

    /// <summary>The shown value.</summary>
    public float Get() => curValue;

    public float GetReal() => _value;

    public void Update(float delatTime)
    {
        shown.Move(_value, delatTime);
        if (MathF.Abs(shown.value - _value) < arrived) shown.EndFast();
    }
}
