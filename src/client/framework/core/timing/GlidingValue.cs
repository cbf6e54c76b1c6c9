namespace Game;

/// <summary>A value on its way to a target: at its speed, or faster where that would take too long.</summary>
internal struct GlidingValue
{
    private float fastSpeed;

    internal float value;
    internal float speed;
    internal float maxTime;

    internal bool isFast { get; private set; }

    internal void Init(float start) => (value, isFast) = (start, false);

    /// <summary>Chooses the speed for the way to a target.</summary>
    internal void Aim(float target, bool neverSlower = false)
    {
        var gap = MathF.Abs(value - target);
        if (gap == 0) return;
        if (neverSlower && isFast) fastSpeed = MathF.Max(fastSpeed, gap / maxTime);
        else if (isFast = gap > speed * maxTime) fastSpeed = gap / maxTime;
    }

    internal void Move(float target, float seconds)
    {
        if (seconds <= 0) return;
        var step = (isFast ? fastSpeed : speed) * seconds;
        var gap = target - value;
        value = MathF.Abs(gap) <= step ? target : value + MathF.CopySign(step, gap);
    }

    internal void EndFast() => isFast = false;
}
