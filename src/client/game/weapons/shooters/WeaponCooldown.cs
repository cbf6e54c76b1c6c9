/*
 * Runs a cycle of two states: Ready, in which a wanted shot is tried each frame, and Cooldown, in
 * which a timer runs down. The base class settles the fire mode and then calls _UpdateFire;
 * subclasses supply the shot in FireImp. Recalculating or enabling the weapon restarts the cycle
 * with the drawn delay.
 */
using System.Xml;

namespace Game;

/// <summary>Base of weapons that fire once and then cool down.</summary>
public abstract class WeaponCooldown : Weapon
{
    private const float halfAPeriod = -0.5f;

    public float _fireCDTimer;
    public SkillState _state;
    public float _initFireCDTime;
    public bool defaultFireRotateStop = true;

    public override bool isInAttacking => false;
    public override bool isFireReady => _fireCDTimer <= 0;
    public override AttackMode attackMode => AttackMode.Cooldown;
    public override DamageMode defaulDamageMode => DamageMode.Normal;
    public override int attackCountChar => 0;

    /// <summary>Fires and tells whether it did.</summary>
    protected abstract bool FireImp();

    protected override void _LoadInfo(XmlElement? info)
    {
        _initFireCDTime = InitialDelay.Draw(info, cooldownBuffed, halfAPeriod);
        Restart();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Restart();
    }

    private void Restart()
    {
        _fireCDTimer = _initFireCDTime;
        _state = _initFireCDTime > 0 ? SkillState.Cooldown : SkillState.Ready;
    }

    protected override void _UpdateFire()
    {
        if (_state == SkillState.Ready) Shoot();
        else CoolDown();
        // OnceRightNow is valid for this frame alone, even during cooldown, while Once is kept
        // here until a shot succeeds.
        if (_fireMode == FireControl.OnceRightNow) _fireMode = FireControl.Release;
    }

    private void Shoot()
    {
        // A FireImp that returns false costs no cooldown, so the shot is tried again next frame.
        if (_fireMode == FireControl.Release || !FireImp()) return;
        if (defaultFireRotateStop) FireRotateStopCD();
        (_state, _fireCDTimer) = (SkillState.Cooldown, cooldownBuffed);
        _myUnit!.OnFire(this, sustained: false, startOrEnd: true);
        if (_fireMode == FireControl.Once) _fireMode = FireControl.Release;
    }

    private void CoolDown()
    {
        // With a cooldown of 2 and steps of 0.5 the state is Ready after four frames, and the next
        // shot can leave in the fifth.
        _fireCDTimer = MathF.Max(_fireCDTimer - Time.step, 0);
        if (_fireCDTimer <= 0) _state = SkillState.Ready;
    }
}
