namespace Game;

/// <summary>Fires impulses from all fire points at once.</summary>
public sealed class ImpulseShooterTogether : ImpulseWeapon
{
    public override int attackCount => _firePoints.Count;

    protected override bool FireImp()
    {
        if (!canFire) return false;
        for (var i = 0; i < _firePoints.Count; i++) Strike(i, lockedTarget!);
        PlayBeamSound();
        return true;
    }
}
