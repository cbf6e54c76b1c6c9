namespace Game;

/// <summary>Lets an action run at most once in a period.</summary>
public class KestCooldown(float cd, Action? action = null)
{
    private float _cdTimer;
    private bool _autoAction;

    /// <summary>Takes a new period and action, and is ready.</summary>
    public void Set(float newCd, Action? newAction)
    {
        cd = newCd;
        action = newAction;
        _cdTimer = 0;
    }

    /// <summary>Runs the action by itself whenever the period is over.</summary>
    public void SetAuto(bool autoAction) => _autoAction = autoAction;

    public KestCooldown Update(float deltaTime)
    {
        if (_cdTimer > 0) _cdTimer -= deltaTime;
        if (_autoAction) return Do();
        _cdTimer = Math.Max(0, _cdTimer);
        return this;
    }

    /// <summary>Runs the action if the period is over, and begins a new one.</summary>
    public KestCooldown Do() => Do(action);

    public KestCooldown Do(Action? other)
    {
        if (_cdTimer > 0) return this;
        other?.Invoke();
        _cdTimer = cd;
        return this;
    }
}
