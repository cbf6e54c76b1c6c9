/*
 * Runs a cycle of three states: Ready waits for a fire command, Casting lasts for the duration,
 * and Cooldown follows. The base class settles the fire mode each frame and then calls
 * _UpdateFire, which advances the present state only. Subclasses start and stop their effect in
 * FireImp and StopFireImp, and can end it early through IsCastingBreakOff.
 */
using System.Xml;

namespace Game;

/// <summary>Base of weapons that attack for a while and then cool down.</summary>
public abstract class WeaponDPC : Weapon
{
    private const float aWholePeriod = -1;

    /// <summary>Seconds of attack left.</summary>
    public float _fireDUTimer;

    public float _fireCDTimer;
    public SkillState _state;
    public float _initFireCDTime;

    public override bool isInAttacking => false;
    public override bool isFireReady => _fireCDTimer <= 0;
    public override int attackCount => 1;
    public override int attackCountChar => 0;
    public override AttackMode attackMode => AttackMode.DPC;
    public override DamageMode defaulDamageMode => DamageMode.DPC;

    /// <summary>Starts the attack and tells whether it did.</summary>
    protected abstract bool FireImp();

    /// <summary>True ends the attack early.</summary>
    protected virtual bool IsCastingBreakOff() => false;

    protected virtual Unit? GetCurTarget() => null;
    protected virtual void StopFireImp() { }

    protected override void _LoadInfo(XmlElement? info)
    {
        _initFireCDTime = InitialDelay.Draw(info, cooldownBuffed, aWholePeriod);
        Restart();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Restart();
    }

    private void Restart()
    {
        _fireDUTimer = 0;
        _fireCDTimer = _initFireCDTime;
        // A drawn delay of zero or less skips the first cooldown.
        _state = _initFireCDTime > 0 ? SkillState.Cooldown : SkillState.Ready;
    }

    protected override void _UpdateFire()
    {
        if (_state == SkillState.Ready) Begin();
        else if (_state == SkillState.Casting) GoOn();
        else CoolDown();
        if (_fireMode == FireControl.OnceRightNow) _fireMode = FireControl.Release;
    }

    private void Begin()
    {
        if (_fireMode == FireControl.Release || !FireImp()) return;
        _myUnit!.OnFire(this, sustained: true, startOrEnd: true);
        (_state, _fireDUTimer) = (SkillState.Casting, durationBuffed);
        if (_fireMode == FireControl.Once) _fireMode = FireControl.Release;
    }

    private void GoOn()
    {
        _fireDUTimer -= Time.step;
        // Releasing fire ends the attack too: a part's weapon that loses its target has its mode
        // set to Release in _Update_Part and stops in that same frame.
        if (_fireDUTimer > 0 && !IsCastingBreakOff() && _fireMode != FireControl.Release) return;
        _myUnit!.OnFire(this, sustained: true, startOrEnd: false);
        StopFireImp();
        _state = SkillState.Cooldown;
        _fireDUTimer = 0;
        // Cooldown starts at the end of the attack, so 2 seconds of duration and 3 of cooldown
        // make a cycle of 5; WeaponInfo.CalDPS counts on that.
        _fireCDTimer = cooldownBuffed;
    }

    private void CoolDown()
    {
        _fireCDTimer = MathF.Max(_fireCDTimer - Time.step, 0);
        if (_fireCDTimer <= 0) _state = SkillState.Ready;
    }
}
