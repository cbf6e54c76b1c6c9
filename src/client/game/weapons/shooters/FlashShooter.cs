/*
 * Mounts a single AppointFlash at the start of a battle and fires it at the locked target while
 * that lives.
 */
namespace Game;

/// <summary>Throws a lightning from its first fire point.</summary>
public sealed class FlashShooter : WeaponNormal
{
    private AppointFlash? m_myFlash;

    public override int attackCount => 1;

    protected override void OnStart()
    {
        if (!isInBattle) return;
        m_myFlash = MountBeams<AppointFlash>("Flash", 1, flash => flash.Init(_myUnit!)).FirstOrDefault();
        base.OnStart();
    }

    protected override bool FireImp()
    {
        // Attack comes last and can refuse, so effect and sound follow only a real shot.
        if (liveTarget == null || m_myFlash == null || !m_myFlash.Attack(_myUnit!, liveTarget, _attackInfoBuffed!)) return false;
        PlayFireEffect(0);
        PlayBeamSound(QXAudio.FireFlash);
        return true;
    }
}
