namespace Game;

/// <content>How the beam grows, pulses and fades. The damage doesn't wait for any of that.</content>
public partial class AppointLance
{
    /// <summary>Seconds in which its width sinks, and in which it rises again.</summary>
    private const float loopTime = 0.6f;
    private const float pulseDepth = 0.6f;

    /// <summary>Seconds of the fade when its unit dies.</summary>
    private const float targetDieDisapperTime = 0.35f;

    /// <summary>The glow at its end comes and goes in this part of the beam's times.</summary>
    private const float glowPart = 0.75f;

    /// <summary>Seconds of the fade, in which the weapon doesn't turn.</summary>
    [Param("weaponFireRotateStopCD")] private float _fireRotateStopCD = 0;
    [Param("growthDuration")] private float _growthDuration = 0;

    private BeamPicture? picture;
    private BeamEnd? end;
    private State _state;
    private float _stateTimer;

    /// <summary>The share of its full width.</summary>
    private float _alpha;
    private float _lastAttackDistance;

    private enum State { Off, Grow, Attack, Fade }

    public bool inDisapper => _state == State.Fade;

    protected virtual float defaultTextureSpeed => 0;

    private float fadeTime => m_myUnit!.isDie ? targetDieDisapperTime : _fireRotateStopCD;

    private void Appear(Vector2 point)
    {
        _state = State.Grow;
        _stateTimer = 0;
        _alpha = 0;
        _lastAttackDistance = Vector2.Distance(sceneObject.position, point);
        end!.MoveTo(point);
        end.Play();
    }

    private void _Disappear()
    {
        if (_state is not (State.Grow or State.Attack)) return;
        (_state, _stateTimer) = (State.Fade, _alpha * fadeTime);
        if (_weapon != null) _weapon.FireRotateStopCD(_fireRotateStopCD);
        end!.Stop();
    }

    private void Vanish()
    {
        _state = State.Off;
        picture?.Hide();
        end?.Stop();
    }

    /// <param name="point">Where it strikes; without that it keeps its length.</param>
    private void Animate(Vector2? point)
    {
        if (_state == State.Fade) Fade();
        else if (_state == State.Attack) Pulse();
        else if (_state == State.Grow) Grow();
        if (_state == State.Off) return;
        if (point is { } struck) _lastAttackDistance = Vector2.Distance(sceneObject.position, struck);
        end!.MoveTo(point ?? sceneObject.position + sceneObject.up * _lastAttackDistance);
        picture!.Show(_lastAttackDistance, _alpha);
    }

    private void Grow()
    {
        _alpha = _growthDuration > 0 ? _stateTimer / _growthDuration : 1;
        _stateTimer += Time.step;
        if (_stateTimer > _growthDuration) (_state, _stateTimer) = (State.Attack, 0);
    }

    private void Pulse()
    {
        _stateTimer += Time.step;
        _alpha = 1 - pulseDepth * Wave.Triangle(_stateTimer, loopTime);
    }

    private void Fade()
    {
        _alpha = fadeTime > 0 ? _stateTimer / fadeTime : 0;
        _stateTimer -= Time.step;
        if (_stateTimer < 0) Vanish();
    }
}
