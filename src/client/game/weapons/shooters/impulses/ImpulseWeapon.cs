namespace Game;

/// <summary>Base of weapons with an impulse beam on each fire point; they go on turning while they fire.</summary>
public abstract class ImpulseWeapon : WeaponNormal
{
    private AppointImpulse?[] m_myImpulse = [];

    protected override void OnStart()
    {
        if (!isInBattle) return;
        defaultFireRotateStop = false;
        m_myImpulse = MountBeams<AppointImpulse>("Impulse", _firePoints.Count, impulse => impulse.Init(_myUnit!, this));
        base.OnStart();
    }

    /// <summary>There is somebody to fire at, and something to fire with.</summary>
    protected bool canFire => m_myImpulse.Length > 0 && liveTarget != null;

    protected void Strike(int firePoint, Unit target)
    {
        m_myImpulse[firePoint].Living()?.Attack(_myUnit!, target, _attackInfoBuffed!);
        PlayFireEffect(firePoint);
    }
}
