namespace Game;

/// <summary>A beam on a fire point that burns one target in ticks for a while; its owner keeps it pointed at the target.</summary>
public class AppointLance : Component, IBulletFix, IBulletFixAttackSustained
{
    /// <summary>The ray is cast on one frame of so many.</summary>
    private const int rayFrames = 3;

    /// <summary>Seconds in which its width sinks, and in which it rises again.</summary>
    private const float loopTime = 0.6f;

    /// <summary>How much of its width it loses then.</summary>
    private const float pulseDepth = 0.6f;

    /// <summary>Seconds of the fade when its unit dies.</summary>
    private const float targetDieDisapperTime = 0.35f;

    /// <summary>The glow at its end comes and goes in this part of the beam's times.</summary>
    private const float glowPart = 0.75f;

    private static readonly Hit[] hits = new Hit[256];

    [Param("width")] public float width;
    [Param("distance")] private float infoDistance = 0;

    /// <summary>Seconds of the fade, in which the weapon doesn't turn.</summary>
    [Param("weaponFireRotateStopCD")] private float _fireRotateStopCD = 0;
    [Param("growthDuration")] private float _growthDuration = 0;

    private readonly TargetPick _targetPick = new();
    protected AttackInfo? m_Info;
    private Unit? m_myUnit;
    private Weapon? _weapon;
    private int m_Faction;
    private float distance;

    /// <summary>Seconds of the burn that are left, and those until its next tick.</summary>
    private float _attackTimer, _dscTimer;

    private BeamPicture? picture;
    private BeamEnd? end;
    private State _state;
    private float _stateTimer;

    /// <summary>The share of its full width.</summary>
    private float _alpha;

    private float _lastAttackDistance;

    public Unit? target { get; private set; }
    public bool inAttack => _attackTimer > 0 && target != null && target.isAlive;
    public bool inDoing => inAttack;

    public bool inDisapper => _state == State.Fade;

    protected virtual float defaultTextureSpeed => 0;

    private float fadeTime => m_myUnit!.isDie ? targetDieDisapperTime : _fireRotateStopCD;

    /// <summary>How long the last burn was meant to last.</summary>
    protected float _duration { get; private set; }

    public virtual void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        m_Faction = unit.faction;
        picture = new BeamPicture(model, width, model.color, defaultTextureSpeed);
        end = new BeamEnd(model, m_Faction, model.color, picture);
    }

    public virtual void Init(Unit unit, Weapon? weapon, AttackInfo attackInfo)
    {
        m_myUnit = unit;
        _weapon = weapon;
        sceneObject.layer = LayerManager.GetLayer(unit).flyerLayer;
        distance = attackInfo.bulletDistance >= 0 ? attackInfo.bulletDistance : infoDistance;
        end!.SetTime(glowPart * _growthDuration, glowPart * _fireRotateStopCD, loopTime);
    }

    /// <summary>A lance is never pooled.</summary>
    public void Free() { }

    /// <summary>False while the last burn still shows, or when the ray doesn't meet the target.</summary>
    public virtual bool Attack(Unit target, AttackInfo attackInfo, float duration)
    {
        if (_state != State.Off) return false;
        this.target = target;
        m_Info = attackInfo;
        _duration = duration;
        _targetPick.Clear();
        _dscTimer = 0.5f * attackInfo.dsc;
        _attackTimer = _dscTimer + duration + 0.01f;
        if (!_TakeAttack(sceneObject.up, test: true))
        {
            _Reset();
            return false;
        }
        // Between two rays nothing is picked yet.
        Appear(_targetPick.isAlive ? _targetPick.point : target.position);
        return true;
    }

    public virtual void EndAttack() => LoseTarget();

    public void PointAt(Vector3 place) => sceneObject.up = (place - sceneObject.position) with { z = 0 };

    private void LoseTarget()
    {
        _Disappear();
        _attackTimer = 0;
        target = null;
    }

    protected override void OnEnable() => _Reset();
    protected override void OnDisable() => _Reset();
    protected override void OnDestroy() => end?.Delete();

    private void _Reset()
    {
        (_attackTimer, _dscTimer) = (0, 0);
        target = null;
        Vanish();
    }

    protected override void OnStep()
    {
        if (_state == State.Off && _attackTimer <= 0) return;
        if (KestGlobal.pause || m_myUnit == null || !m_myUnit.hideFlagMoveEnable) return;
        var isOnTarget = _attackTimer > 0 && Burn();
        if (_state == State.Attack) _OnAttack(_targetPick);
        Animate(isOnTarget ? _targetPick.point : null);
    }

    /// <summary>One frame of the burn; true while the beam rests on its target.</summary>
    private bool Burn()
    {
        _attackTimer -= Time.step;
        if (_attackTimer < _fireRotateStopCD) _Disappear();
        if (inAttack && _TakeAttack(sceneObject.up, test: false)) return _targetPick.isAlive;
        LoseTarget();
        return false;
    }

    /// <summary>Whether the ray meets the target or a shield before it; unless it is a test, it strikes when a tick is due.</summary>
    public bool _TakeAttack(Vector3 up, bool test)
    {
        if (m_Info is null) KestLog.Warning("m_Info == null : " + QXUtils.TraceName(sceneObject));
        if (!test && _dscTimer > 0) _dscTimer -= Time.step;
        if ((Time.frame - QXBattle.firstFrame) % rayFrames != 0) return true;
        if (target == null || !Pick(target, up)) return false;
        _targetPick.ToShield();
        if (test || _dscTimer > 0 || m_Info is null) return true;
        m_Info.AttackOn(_targetPick, sceneObject.position, m_myUnit, m_Faction, null);
        _dscTimer += m_Info.dsc;
        return _targetPick.isAlive;
    }

    private bool Pick(Unit wanted, Vector3 up)
    {
        var count = Contacts.Ray(sceneObject.position, up, distance, LayerManager.GetLayer(wanted).unitMask, hits);
        foreach (ref readonly var hit in hits.AsSpan(0, count))
        {
            if (!_targetPick.From(hit)) continue;
            if (_targetPick.ownUnit == wanted || (_targetPick.shield != null && _targetPick.shield.IsWork())) return true;
        }
        _targetPick.Clear();
        return false;
    }

    /// <summary>Runs in each frame in which the beam is fully grown.</summary>
    protected virtual void _OnAttack(TargetPick pick) { }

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

    private enum State { Off, Grow, Attack, Fade }
}
