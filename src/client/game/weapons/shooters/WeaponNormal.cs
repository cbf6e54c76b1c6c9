using System.Xml;

namespace Game;

/// <summary>Base of weapons that fire at a rate.</summary>
public abstract class WeaponNormal : Weapon
{
    private const float halfAPeriod = -0.5f;

    /// <summary>Seconds until the next shot.</summary>
    public float _fireCDTimer;

    public float _initFireCDTime;
    public bool defaultFireRotateStop = true;

    private protected readonly FirePointCursor cursor = new();
    private readonly List<PlannedShot> planned = [];

    /// <summary>The unit that was locked when the shot that now leaves was planned.</summary>
    protected Unit? plannedTarget { get; private set; }

    public override bool isInAttacking => false;
    public override bool isFireReady => _fireCDTimer <= 0;
    public override AttackMode attackMode => AttackMode.Normal;
    public override DamageMode defaulDamageMode => DamageMode.Normal;
    public override int attackCountChar => 0;

    protected float period => 1 / fireRateBuffed;

    /// <summary>Fires one shot and tells whether it did.</summary>
    protected abstract bool FireImp();

    /// <summary>True when a shot left this fire point.</summary>
    protected virtual bool OneShootImp(int firePoint) => true;

    /// <summary>The weapon's first shot doesn't wait.</summary>
    protected virtual bool isReadyAtOnce => false;

    protected override void _LoadInfo(XmlElement? info)
    {
        cursor.Load(info);
        _fireCDTimer = _initFireCDTime = isReadyAtOnce ? 0 : InitialDelay.Draw(info, period, halfAPeriod);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _fireCDTimer = _initFireCDTime;
        cursor.Reset();
    }

    protected override void OnDisable() => planned.Clear();

    protected override void OnStep()
    {
        if (planned.Count > 0 && !KestGlobal.pause) ShootDue();
        base.OnStep();
    }

    protected override void _UpdateFire()
    {
        if (_fireMode == FireControl.Release)
        {
            if (_fireCDTimer > 0) _fireCDTimer = MathF.Max(_fireCDTimer - Time.step, 0);
            return;
        }
        var wait = period;
        _fireCDTimer -= Time.step;
        if (_fireCDTimer <= 0)
        {
            _myUnit!.OnFire(this, sustained: false, startOrEnd: true);
            FireImp();
            _fireCDTimer += wait;
            if (defaultFireRotateStop) FireRotateStopCD();
            if (_fireMode == FireControl.Once) _fireMode = FireControl.Release;
        }
        if (_fireMode == FireControl.OnceRightNow) _fireMode = FireControl.Release;
    }

    /// <summary>A shot from one fire point with its effects and sounds, after the effect that announces it.</summary>
    protected void FirePointShoot(int firePoint)
    {
        if (_fireGuidingEffects?[firePoint].Living() is not { } guiding)
        {
            Shoot(firePoint);
            return;
        }
        guiding.Play("");
        if (fireGuildingAudio != "") QXAudioPlayer.Play(fireGuildingAudio, loop: false, 1);
        Plan(firePoint, fireGuildingEffectTime, frames: 1);
    }

    private void Shoot(int firePoint)
    {
        if (!OneShootImp(firePoint)) return;
        PlayFireEffect(firePoint);
        if (fireAudio != "") QXAudioPlayer.Play(fireAudio, loop: false, 1);
    }

    /// <summary>Lets a simple unit fire at its target without facing it.</summary>
    protected void LockUnaimed()
    {
        if (_fireMode != FireControl.Release) _attackInfoBuffed!.targetLocked = simpleUnitTarget;
    }

    /// <summary>One shot along the direction of its fire point.</summary>
    protected void ShootAhead(int firePoint)
    {
        PlayFireSound();
        FireBullet(firePoint, _firePoints[firePoint].up);
    }

    /// <summary>The fire point whose turn it is; null for a weapon without any.</summary>
    protected SceneObject? nextPoint => _firePoints.Count == 0 ? null : _firePoints[cursor.index];

    /// <summary>Fires from that point, and from the one across if two shoot at once.</summary>
    protected void ShootNext(Vector3 direction, bool withAcross = false)
    {
        PlayFireSound();
        FireBullet(cursor.index, direction);
        var across = _firePoints.Count - 1 - cursor.index;
        if (withAcross) FireBullet(across, _firePoints[across].up);
        cursor.MoveOn(_firePoints.Count);
    }

    private void ShootDue()
    {
        for (var i = 0; i < planned.Count; i++)
        {
            var shot = planned[i];
            if (shot.due > Time.now || shot.firstFrame > Time.frame) continue;
            planned.RemoveAt(i--);
            Release(shot);
        }
    }

    private void Release(PlannedShot shot)
    {
        plannedTarget = shot.target;
        ShootPlanned(shot.firePoint, shot.number);
    }

    /// <summary>Plans one of the shots of a salvo; with nothing to wait for it leaves at once.</summary>
    /// <param name="frames">It waits so many frames at least, however short its delay.</param>
    protected void Plan(int firePoint, float delay, int frames, int number = 0)
    {
        var shot = new PlannedShot(Time.now + delay, Time.frame + frames, firePoint, number, lockedTarget);
        if (delay > 0 || frames > 0) planned.Add(shot);
        else Release(shot);
    }

    /// <summary>Plans one shot for each fire point, evenly from now until the end of the duration.</summary>
    /// <param name="order">The order of the fire points, to be drawn anew; null for their own.</param>
    protected void PlanEvenly(float duration, int[]? order)
    {
        var count = _firePoints.Count;
        if (order is not null) KestRandom.Shuffle(order);
        if (count == 1)
        {
            ShootPlanned(firePoint: 0, number: 0);
            return;
        }
        var interval = duration / (count - 1);
        for (var i = 0; i < count; i++)
        {
            if (order is null) Plan(i, interval * i, frames: i);
            else Plan(order[i], interval * i, frames: 1);
        }
    }

    /// <summary>Plans one shot for each fire point, each at a time of its own.</summary>
    protected void PlanAtRandom(float duration)
    {
        if (_firePoints.Count == 1)
        {
            ShootPlanned(firePoint: 0, number: 0);
            return;
        }
        for (var i = 0; i < _firePoints.Count; i++) Plan(i, EngineRandom.Range(0, duration), frames: 1);
    }

    /// <summary>Fires a planned shot; its number tells the place in its burst.</summary>
    protected virtual void ShootPlanned(int firePoint, int number) => Shoot(firePoint);

    private readonly record struct PlannedShot(float due, int firstFrame, int firePoint, int number, Unit? target);
}
