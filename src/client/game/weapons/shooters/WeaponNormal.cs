namespace Game;

/// <summary>Base of weapons that fire at a rate.</summary>
public abstract class WeaponNormal : Weapon
{
    /// <summary>Seconds until the next shot.</summary>
    public float _fireCDTimer;

    public float _initFireCDTime;
    public bool defaultFireRotateStop = true;

    public override bool isInAttacking => false;
    public override bool isFireReady => _fireCDTimer <= 0;
    public override AttackMode attackMode => AttackMode.Normal;
    public override DamageMode defaulDamageMode => DamageMode.Normal;
    public override int attackCountChar => 0;

    /// <summary>Fires one shot and tells whether it did.</summary>
    protected abstract bool FireImp();

    /// <summary>True when a shot left this fire point.</summary>
    protected virtual bool OneShootImp(int firePoint) => true;

    /// <summary>A shot from one fire point with its effects and sounds.</summary>
    protected void FirePointShoot(int firePoint) => throw new NotImplementedException();

    protected override void _UpdateFire() => throw new NotImplementedException();
}
