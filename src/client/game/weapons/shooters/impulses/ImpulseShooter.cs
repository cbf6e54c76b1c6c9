namespace Game;

/// <summary>Fires an impulse from one fire point after the other.</summary>
public sealed class ImpulseShooter : ImpulseWeapon
{
    public override int attackCount => 1;

    protected override bool FireImp()
    {
        if (canFire)
        {
            Strike(cursor.index, lockedTarget!);
            PlayBeamSound();
        }
        cursor.MoveOn(_firePoints.Count);
        return true;
    }
}
