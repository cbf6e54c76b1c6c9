namespace Game;

/// <summary>A value on its way to a target: at its speed, or faster where that would take too long.</summary>
internal struct GlidingValue
{
    private float fastSpeed;
    private bool isFast;

    internal float value;
    internal float speed;
    internal float maxTime;

    /// <summary>Chooses the speed for the way to a target.</summary>
    internal void Aim(float target, bool neverSlower = false)
    {
        var gap = MathF.Abs(value - target);
        var least = neverSlower && isFast ? fastSpeed : 0;
        isFast = least > 0 || gap > speed * maxTime;
        if (isFast && gap > 0) fastSpeed = MathF.Max(least, gap / maxTime);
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
