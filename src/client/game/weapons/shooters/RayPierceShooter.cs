/*
 * Mounts one RayPierce at the start of a battle and fires it with the buffed attack values.
 */
namespace Game;

/// <summary>Sends a ray through everything before its first fire point.</summary>
public sealed class RayPierceShooter : WeaponNormal
{
    private RayPierce? m_MyRay;

    public override int attackCount => 1;

    protected override void OnStart()
    {
        if (!isInBattle) return;
        m_MyRay = MountBeams<RayPierce>("RayPierce", 1, ray => ray.Init(_myUnit!)).FirstOrDefault();
        base.OnStart();
    }

    protected override bool FireImp()
    {
        // Only the ray is needed: unlike the flash shooters, it fires without a target.
        if (m_MyRay == null) return false;
        m_MyRay.Attack(_attackInfoBuffed!);
        PlayFireEffect(0);
        PlayBeamSound();
        return true;
    }
}
