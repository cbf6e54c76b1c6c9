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
    private Routine? coFireGuiding;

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

    protected override void _LoadInfo(XmlElement? info) => _fireCDTimer = _initFireCDTime = InitialDelay.Draw(info, period, halfAPeriod);

    protected override void OnEnable()
    {
        base.OnEnable();
        _fireCDTimer = _initFireCDTime;
    }

    protected override void OnDisable() => StopRoutine(coFireGuiding);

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
        if (_fireGuidingEffects?[firePoint] is not { } guiding)
        {
            Shoot(firePoint);
            return;
        }
        guiding.Play("");
        if (fireGuildingAudio != "") QXAudioPlayer.Play(fireGuildingAudio, loop: false, 1);
        coFireGuiding = StartRoutine(ShootLater(firePoint));
    }

    private IEnumerator<Wait> ShootLater(int firePoint)
    {
        yield return Wait.Seconds(fireGuildingEffectTime);
        coFireGuiding = null;
        Shoot(firePoint);
    }

    private void Shoot(int firePoint)
    {
        if (!OneShootImp(firePoint)) return;
        PlayFireEffect(firePoint);
        if (fireAudio != "") QXAudioPlayer.Play(fireAudio, loop: false, 1);
    }
}
