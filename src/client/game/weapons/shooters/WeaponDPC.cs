namespace Game;

/// <summary>Base of weapons that attack for a while and then cool down.</summary>
public abstract class WeaponDPC : Weapon
{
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
    protected override void _UpdateFire() => throw new NotImplementedException();
}
