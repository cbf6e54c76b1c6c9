namespace Game;

/// <summary>Base of weapons that fire once and then cool down.</summary>
public abstract class WeaponCooldown : Weapon
{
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

    protected override void _UpdateFire() => throw new NotImplementedException();
}
