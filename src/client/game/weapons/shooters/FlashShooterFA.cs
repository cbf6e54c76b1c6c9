/*
 * Mounts an AppointFlash on each fire point and lets them all strike the same living target in one
 * shot.
 */
namespace Game;

/// <summary>Throws a lightning from each fire point that has turned to the target.</summary>
public sealed class FlashShooterFA : WeaponNormalFA
{
    private AppointFlash?[] m_myFlash = [];

    public override int attackCount => 1;

    protected override void OnStart()
    {
        if (!isInBattle) return;
        // Nulls stay in the array, so an index also fits its fire point.
        m_myFlash = MountBeams<AppointFlash>("Flash", _firePoints.Count, flash => flash.Init(_myUnit!));
        base.OnStart();
    }

    protected override bool FireImp()
    {
        if (liveTarget == null) return false;
        var hasFired = false;
        for (var i = 0; i < m_myFlash.Length; i++)
        {
            // The |= still calls Attack after an earlier success.
            hasFired |= m_myFlash[i].Living()?.Attack(_myUnit!, liveTarget, _attackInfoBuffed!) ?? false;
            PlayFireEffect(i);
        }
        if (hasFired) PlayBeamSound(QXAudio.FireFlash);
        return hasFired;
    }
}
