/*
 * Mounts a LanceBattery when a battle starts and offers the target to every lance at each firing.
 * The cast counts as broken off once no lance is in attack any more.
 */
namespace Game;

/// <summary>Burns its target with a lance from each fire point.</summary>
public class LanceShooter : WeaponDPC
{
    private protected readonly LanceBattery battery;

    public LanceShooter() => battery = new LanceBattery(this);

    public override int attackCount => _firePoints.Count;

    protected override void OnStart()
    {
        if (!isInBattle) return;
        battery.Mount();
        base.OnStart();
    }

    protected override bool FireImp()
    {
        var hasFired = false;
        // The |= still calls Light after an earlier lance has fired, where || would skip the rest.
        for (var i = 0; i < battery.lances.Length; i++) hasFired |= Light(i);
        return hasFired;
    }

    protected bool Light(int firePoint)
    {
        if (!battery.Offer(firePoint)) return false;
        PlayBeamSound();
        return true;
    }

    protected override bool IsCastingBreakOff() => !battery.isBurning;
    protected override Unit? GetCurTarget() => battery.target;
    protected override void StopFireImp() => battery.End();
}
