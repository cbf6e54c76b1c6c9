namespace Game;

/// <summary>The lances of a weapon, one for each fire point; null stands for one that couldn't be made.</summary>
internal sealed class LanceBattery(Weapon weapon)
{
    internal AppointLance?[] lances { get; private set; } = [];

    internal bool isBurning => Array.Exists(lances, static lance => lance != null && lance.inAttack);
    internal Unit? target => Array.Find(lances, static lance => lance != null && lance.target != null).Living()?.target;

    internal void Mount() => lances = weapon.MountBeams<AppointLance>("Lance", weapon._firePoints.Count, Init);

    private void Init(AppointLance lance) => lance.Init(weapon._myUnit!, weapon, weapon._attackInfo!);

    /// <summary>True when the lance of this fire point begins to burn the weapon's target.</summary>
    internal bool Offer(int firePoint)
    {
        if (weapon.liveTarget == null || lances[firePoint].Living() is not { } lance) return false;
        if (!lance.Attack(weapon.liveTarget, weapon._attackInfoBuffed!, weapon.durationBuffed)) return false;
        weapon.PlayFireEffect(firePoint);
        return true;
    }

    internal void End()
    {
        foreach (var lance in lances) lance.Living()?.EndAttack();
    }
}
